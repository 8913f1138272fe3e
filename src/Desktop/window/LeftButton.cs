using System.Numerics;
using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>
/// Notes how often the left button goes down, and where. The window only says whether it is down when it is asked, and so misses a
/// touchpad's tap or a click that ends while a frame is drawn, and hears of a quick drag when the pointer is far from where it began.
/// </summary>
internal sealed unsafe partial class LeftButton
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

    private readonly Lock gate = new();
    private readonly nint display;
    private readonly bool isHooked;
    private (int Presses, bool IsHeld, Vector2? Start, Vector2? End) noted;

    /// <summary>To be called by the window's thread.</summary>
    public LeftButton()
    {
        if (OperatingSystem.IsWindows()) isHooked = MouseHook.Start(Note);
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
            new Thread(Listen) { IsBackground = true }.Start();
        }
        catch (DllNotFoundException)
        {
            // Then only clicks of the usual length count.
        }
    }

    /// <summary>The button was still down at the last call. The window may hear of it later: a window manager can look first.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Where on the screen it last went down and up, as far as that is known.</summary>
    public Vector2? Start { get; private set; }
    public Vector2? End { get; private set; }

    /// <summary>How often it went down since the last call.</summary>
    public int Take()
    {
        if (OperatingSystem.IsWindows() && !isHooked)
        {
            // Then no place is known.
            var state = GetKeyState(Left);
            IsHeld = state < 0;
            return state & 1;
        }
        lock (gate)
        {
            (var presses, IsHeld, Start, End) = noted;
            noted.Presses = 0;
            return presses;
        }
    }

    /// <summary>Where it went down and up is known again when it does so the next time.</summary>
    public void Forget()
    {
        lock (gate) (noted.Start, noted.End) = (Start, End) = (null, null);
    }

    /// <summary>On a thread of its own: only at once does the pointer still tell the place.</summary>
    private void Listen()
    {
        while (true)
        {
            X11.Event happened;
            X11.NextEvent(display, &happened);
            if (happened.Type != GenericEvent || GetEventData(display, &happened) == 0) continue;
            if (Meaning(((Contents*)happened.Data)->Button) == Left) Note(happened.Kind == RawPress);
            FreeEventData(display, &happened);
        }
    }

    /// <summary>The server tells which button of the mouse it was. A left-hander may have swapped them, also while we play.</summary>
    private int Meaning(int button)
    {
        var meanings = stackalloc byte[256];
        return button <= GetMapping(display, meanings, 256) ? meanings[button - 1] : button;
    }

    private void Note(bool isPress)
    {
        _ = X11.QueryPointer(display, X11.DefaultRootWindow(display), out _, out _, out var x, out var y, out _, out _, out _);
        Note(isPress, new(x, y));
    }

    private void Note(bool isPress, Vector2 place)
    {
        lock (gate)
            noted = isPress ? (noted.Presses + 1, true, place, noted.End) : (noted.Presses, false, noted.Start, place);
    }

    [LibraryImport("user32.dll", EntryPoint = "GetAsyncKeyState")]
    private static partial short GetKeyState(int key);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetPointerMapping")]
    private static partial int GetMapping(nint display, byte* meanings, int count);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")]
    private static partial int GetEventData(nint display, X11.Event* happened);

    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")]
    private static partial void FreeEventData(nint display, X11.Event* happened);

    [LibraryImport("libXi.so.6", EntryPoint = "XIQueryVersion")]
    private static partial int QueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6", EntryPoint = "XISelectEvents")]
    private static partial int SelectEvents(nint display, nuint window, Wish* wishes, int count);
}
