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
        looked = Stopwatch.GetTimestamp();
        var now = new (Vector2, Vector2)[Raylib.GetMonitorCount()];
        for (var i = 0; i < now.Length; i++)
            now[i] = (Raylib.GetMonitorPosition(i), new(Raylib.GetMonitorWidth(i), Raylib.GetMonitorHeight(i)));
        if (now.AsSpan().SequenceEqual(screens)) return;
        screens = now;
        if (now.Length == 0) return;
        var screen = screens[Raylib.GetCurrentMonitor()];
        if (IsFullScreen) Put(screen.Corner, screen.Size);
        else if (!Raylib.IsWindowMaximized()) Fit(screen);
    }

    private static void Fit((Vector2 Corner, Vector2 Size) screen)
    {
        var (size, corner) = (new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Raylib.GetWindowPosition());
        var end = screen.Corner + screen.Size;
        if (size.X > screen.Size.X || size.Y > screen.Size.Y) Put(screen.Corner, Vector2.Min(size, screen.Size));
        else if (Vector2.Clamp(corner, screen.Corner, end - size) != corner) Put(Vector2.Clamp(corner, screen.Corner, end - size), size);
        // Only the window manager knows how much room its title bar and other bars leave. Without one there is no title bar either.
        if (size.X > screen.Size.X || size.Y + TitleBar > screen.Size.Y) Raylib.MaximizeWindow();
    }

    private static void Put(Vector2 corner, Vector2 size)
    {
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }
}
