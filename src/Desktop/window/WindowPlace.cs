using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>
/// Keeps the window on its screen: a monitor may be unplugged while we play, or get another resolution. Where the player moves it, it
/// stays, also half on a second monitor.
/// </summary>
internal static class WindowPlace
{
    /// <summary>About as high as any system draws it.</summary>
    private const int TitleBar = 40;

    /// <summary>Asking for the screen's size takes a while.</summary>
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    private static (Vector2 Corner, Vector2 Size)[] screens = [];
    private static long looked;

    /// <summary>In the full screen that a window manager gives, it also follows the screen.</summary>
    private static bool isLeftToManager;

    private static bool IsFullScreen => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);

    public static void ToggleFullScreen()
    {
        if (WindowManager.ToggleFullScreen())
        {
            // Whoever leaves it has his old size in a moment, and not yet.
            (isLeftToManager, looked) = (!isLeftToManager, Stopwatch.GetTimestamp());
            return;
        }
        Raylib.ToggleBorderlessWindowed();
        // The library keeps such a window above all others, and nobody could see a program that he changes to.
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        (screens, looked) = ([], 0);
    }

    /// <summary>To be called often: the screen may have changed.</summary>
    public static void Follow()
    {
        if (isLeftToManager || (looked != 0 && Stopwatch.GetElapsedTime(looked) < pause)) return;
        // A maximised one follows the screen too. What it goes back to may lie on a screen that is gone, and is looked at then.
        if (!IsFullScreen && Raylib.IsWindowMaximized()) return;
        looked = Stopwatch.GetTimestamp();
        var now = new (Vector2, Vector2)[Raylib.GetMonitorCount()];
        for (var i = 0; i < now.Length; i++)
            now[i] = (Raylib.GetMonitorPosition(i), new(Raylib.GetMonitorWidth(i), Raylib.GetMonitorHeight(i)));
        if (now.AsSpan().SequenceEqual(screens)) return;
        screens = now;
        if (now.Length == 0) return;
        var screen = screens[Raylib.GetCurrentMonitor()];
        if (IsFullScreen) Put(screen.Corner, screen.Size);
        else Fit(screen.Corner, screen.Corner + screen.Size);
    }

    private static void Fit(Vector2 start, Vector2 end)
    {
        var hasManager = !OperatingSystem.IsLinux() || WindowManager.IsThere;
        if (hasManager) start.Y += TitleBar;
        var (size, corner) = (new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Raylib.GetWindowPosition());
        var fitting = Vector2.Min(size, end - start);
        var place = Vector2.Clamp(corner, start, end - fitting);
        if ((fitting, place) != (size, corner)) Put(place, fitting);
        // Only a window manager knows how much room its title bar and other bars leave.
        if (hasManager && fitting != size) Raylib.MaximizeWindow();
    }

    private static void Put(Vector2 corner, Vector2 size)
    {
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }
}
