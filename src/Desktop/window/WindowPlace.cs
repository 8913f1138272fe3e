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
    /// <summary>About as high as any system draws it on a plain screen.</summary>
    private const int TitleBar = 40;

    /// <summary>The same for task bars and panels, which may lie below or to the right.</summary>
    private const int TaskBar = 48;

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
    /// <param name="isNew">Its player has not moved it yet.</param>
    public static void Follow(bool isNew = false)
    {
        if (isLeftToManager || Window.IsAway || (looked != 0 && Stopwatch.GetElapsedTime(looked) < pause)) return;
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
        else Fit(screen, isNew);
    }

    /// <summary>The best place for a window on a screen, and as much of its size as fits there.</summary>
    /// <param name="scale">How large the desktop draws its bars; 0 where it has none.</param>
    /// <param name="isNew">Its player has not moved it yet.</param>
    public static (Vector2 Corner, Vector2 Size) Fitting(
        (Vector2 Corner, Vector2 Size) window, (Vector2 Corner, Vector2 Size) screen, float scale, bool isNew)
    {
        var (start, end) = (screen.Corner, screen.Corner + screen.Size);
        // Whoever sees all of it may have laid it right beside the bars himself, or count on its size.
        var isSettled = !isNew && !Vector2.GreaterThanAny(window.Corner + window.Size, end);
        start.Y += TitleBar * (isSettled ? Math.Min(scale, 1) : scale);
        if (!isSettled) end -= new Vector2(TaskBar * scale);
        var size = Vector2.Min(window.Size, end - start);
        return (Vector2.Clamp(window.Corner, start, end - size), size);
    }

    private static void Fit((Vector2 Corner, Vector2 Size) screen, bool isNew)
    {
        var hasManager = !OperatingSystem.IsLinux() || WindowManager.IsThere;
        var window = (Corner: Raylib.GetWindowPosition(), Size: new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
        var fitting = Fitting(window, screen, hasManager ? Display.Density : 0, isNew);
        if (fitting != window) Put(fitting.Corner, fitting.Size);
        // Only a window manager knows how much room its title bar and other bars leave.
        if (hasManager && fitting.Size != window.Size) Raylib.MaximizeWindow();
    }

    private static void Put(Vector2 corner, Vector2 size)
    {
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }
}
