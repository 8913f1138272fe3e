using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>
/// Keeps the screen bright while the player only watches. Every system forgets the wish by itself when the game ends, also by a crash.
/// </summary>
internal static partial class ScreenSleep
{
    private const uint UntilChanged = 1u << 31, NeedsSystem = 1, NeedsScreen = 2;

    /// <summary>Less than any screen saver waits.</summary>
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(10);

    private static readonly nint display = X11.Connect();
    private static bool wasAllowed = true;
    private static long disturbedAt;
    private static Process? caffeine;
    private static IDisposable? wish;

    public static bool IsAllowed { get; set; } = true;

    /// <summary>To be called often, by the window's thread. A match that a machine plays never gets here: nobody watches it.</summary>
    public static void Follow()
    {
        var isAllowed = IsAllowed || Window.IsAway;
        if (isAllowed != wasAllowed) Tell(wasAllowed = isAllowed);
        if (isAllowed || display == 0 || Stopwatch.GetElapsedTime(disturbedAt) < pause) return;
        disturbedAt = Stopwatch.GetTimestamp();
        _ = Disturb(display);
        // This sends it.
        _ = X11.Pending(display);
    }

    private static void Tell(bool isAllowed)
    {
        if (OperatingSystem.IsWindows()) _ = SetState(isAllowed ? UntilChanged : UntilChanged | NeedsSystem | NeedsScreen);
        else if (OperatingSystem.IsMacOS())
        {
            caffeine?.Kill();
            caffeine = isAllowed ? null : StartCaffeine();
        }
        else
        {
            wish?.Dispose();
            // A Wayland desktop doesn't go by the X server's clock.
            wish = isAllowed ? null : SessionBus.Ask("org.freedesktop.ScreenSaver", "Inhibit", "Zel", "The player is watching");
        }
    }

    private static Process? StartCaffeine()
    {
        try
        {
            return Process.Start("/usr/bin/caffeinate", ["-d", "-w", $"{Environment.ProcessId}"]);
        }
        catch (Win32Exception)
        {
            // Then the screen sleeps when it wants to.
            return null;
        }
    }

    [LibraryImport("kernel32.dll", EntryPoint = "SetThreadExecutionState")]
    private static partial uint SetState(uint state);

    [LibraryImport("libX11.so.6", EntryPoint = "XResetScreenSaver")]
    private static partial int Disturb(nint display);
}
