using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>
/// Asks the window manager of an X server for a full screen. A window that only takes the screen's size would have the desktop's bars on
/// it.
/// </summary>
internal static unsafe partial class WindowManager
{
    private const int ClientMessage = 33, Toggle = 2, FromProgram = 1;
    private const nint ToManagers = 1 << 20 | 1 << 19;

    [StructLayout(LayoutKind.Sequential)]
    private struct Message
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window, Kind;
        public int Format;
        public fixed long Data[5];
        private fixed long rest[12];
    }

    /// <summary>Without one a window has no title bar either.</summary>
    public static bool IsThere
    {
        get
        {
            var display = X11.Connect();
            if (display == 0) return false;
            var isThere = IsOn(display);
            _ = X11.Close(display);
            return isThere;
        }
    }

    /// <summary>Enters or leaves it; false when there is nobody to ask.</summary>
    public static bool ToggleFullScreen()
    {
        var display = X11.Connect();
        if (display == 0) return false;
        var isThere = IsOn(display);
        if (isThere)
        {
            // The key that asks for it came to our window, so that has the focus.
            _ = GetFocus(display, out var window, out _);
            var wish = new Message { Type = ClientMessage, Window = window, Kind = Atom(display, "_NET_WM_STATE", 0), Format = 32 };
            (wish.Data[0], wish.Data[1]) = (Toggle, (long)Atom(display, "_NET_WM_STATE_FULLSCREEN", 0));
            wish.Data[3] = FromProgram;
            _ = Send(display, X11.DefaultRootWindow(display), 0, ToManagers, &wish);
        }
        _ = X11.Close(display);
        return isThere;
    }

    private static bool IsOn(nint display) => SelectionOwner(display, Atom(display, "WM_S0", 0)) != 0;

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint Atom(nint display, string name, int onlyIfKnown);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetSelectionOwner")]
    private static partial nuint SelectionOwner(nint display, nuint selection);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetInputFocus")]
    private static partial int GetFocus(nint display, out nuint window, out int next);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int Send(nint display, nuint window, int passesOn, nint mask, Message* message);
}
