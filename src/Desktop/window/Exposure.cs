using System.Diagnostics;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>
/// Says when the window may have lost its picture: it came back from behind another one, or from the task bar. Not every system keeps what
/// was covered.
/// </summary>
internal sealed unsafe class Exposure
{
    /// <summary>What the server tells of a screen that gets another size, and of windows on it that come, go or move.</summary>
    private const int StructureNotify = 1 << 17, SubstructureNotify = 1 << 19;

    /// <summary>A window manager takes some steps to arrange its windows, and tells of the first.</summary>
    private static readonly TimeSpan aftermath = TimeSpan.FromSeconds(.3);

    private readonly nint display = X11.Connect();

    /// <summary>None before the first picture, which is always shown whole: only then does the driver learn the window's size.</summary>
    private (bool, bool, bool)? state;

    private long last;

    public Exposure()
    {
        if (display != 0) _ = X11.SelectInput(display, X11.DefaultRootWindow(display), StructureNotify | SubstructureNotify);
    }

    /// <summary>To be asked once a frame.</summary>
    public bool IsRecent()
    {
        var now = ((bool)Raylib.IsWindowFocused(), (bool)Raylib.IsWindowMinimized(), (bool)Raylib.IsWindowHidden());
        if (HaveWindowsMoved() || now != state) (state, last) = (now, Stopwatch.GetTimestamp());
        return Stopwatch.GetElapsedTime(last) < aftermath;
    }

    private bool HaveWindowsMoved()
    {
        var isMoved = false;
        while (display != 0 && X11.Pending(display) > 0)
        {
            X11.Event happened;
            isMoved = X11.NextEvent(display, &happened) == 0;
        }
        return isMoved;
    }
}
