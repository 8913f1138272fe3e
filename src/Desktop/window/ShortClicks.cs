using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>
/// Counts how often the left button went down. The window only says whether it is down when it is asked, and so misses a
/// touchpad's tap or a click that ends while a frame is drawn.
/// </summary>
internal sealed unsafe partial class ShortClicks
{
    private const int GenericEvent = 35, RawPress = 15, RawRelease = 16, AllMasters = 1, Left = 1;

    [StructLayout(LayoutKind.Sequential)]
    private struct Contents
    {
        private fixed long before[6];
        public int Device, Source, Button;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Wish
    {
        public int Device, Length;
        public byte* Mask;
    }

    private readonly nint display;

    public ShortClicks()
    {
        var connection = X11.Connect();
        if (connection == 0) return;
        try
        {
            var (major, minor) = (2, 2);
            if (QueryVersion(connection, ref major, ref minor) != 0) return;
            var mask = stackalloc byte[] { 0, 1 << RawPress - 8, 1 << RawRelease - 16, 0 };
            var wish = new Wish { Device = AllMasters, Length = 4, Mask = mask };
            SelectEvents(connection, X11.DefaultRootWindow(connection), &wish, 1);
            display = connection;
        }
        catch (DllNotFoundException)
        {
            // Then only clicks of the usual length count.
        }
    }

    /// <summary>The button was still down at the last call. The window may hear of it later: a window manager can look first.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>How many there were since the last call.</summary>
    public int Take()
    {
        if (OperatingSystem.IsWindows())
        {
            var state = GetKeyState(Left);
            IsHeld = state < 0;
            return state & 1;
        }
        var count = 0;
        while (display != 0 && X11.Pending(display) > 0)
        {
            X11.Event happened;
            X11.NextEvent(display, &happened);
            if (happened.Type != GenericEvent || GetEventData(display, &happened) == 0) continue;
            if (((Contents*)happened.Data)->Button == Left)
            {
                IsHeld = happened.Kind == RawPress;
                if (IsHeld) count++;
            }
            FreeEventData(display, &happened);
        }
        return count;
    }

    [LibraryImport("user32.dll", EntryPoint = "GetAsyncKeyState")]
    private static partial short GetKeyState(int key);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")]
    private static partial int GetEventData(nint display, X11.Event* happened);

    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")]
    private static partial void FreeEventData(nint display, X11.Event* happened);

    [LibraryImport("libXi.so.6", EntryPoint = "XIQueryVersion")]
    private static partial int QueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6", EntryPoint = "XISelectEvents")]
    private static partial int SelectEvents(nint display, nuint window, Wish* wishes, int count);
}
