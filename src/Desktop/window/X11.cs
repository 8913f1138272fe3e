using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>What the window's library keeps to itself, asked of the X server over connections of our own.</summary>
internal static unsafe partial class X11
{
    /// <summary>
    /// An event that has contents to be fetched, which the system library calls a cookie. Others only tell their type here.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Event
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Cookie;
        public void* Data;
        private fixed long rest[18];
    }

    /// <summary>A new connection; 0 where there is no such server.</summary>
    public static nint Connect()
    {
        if (!OperatingSystem.IsLinux()) return 0;
        try
        {
            return OpenDisplay(0);
        }
        catch (DllNotFoundException)
        {
            return 0;
        }
    }

    /// <summary>What the desktop has settled for all programs; null when it says nothing of it.</summary>
    public static string? Setting(string program, string name)
    {
        var display = Connect();
        if (display == 0) return null;
        var setting = Marshal.PtrToStringUTF8(GetDefault(display, program, name));
        _ = Close(display);
        return setting;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    public static partial nuint DefaultRootWindow(nint display);

    /// <param name="mask">the modifiers and buttons that are held</param>
    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    public static partial int QueryPointer(
        nint display, nuint window, out nuint root, out nuint child, out int x, out int y, out int innerX, out int innerY, out uint mask);

    [LibraryImport("libX11.so.6", EntryPoint = "XSelectInput")]
    public static partial int SelectInput(nint display, nuint window, nint mask);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    public static partial int Pending(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    public static partial int NextEvent(nint display, Event* next);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    public static partial int Close(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetDefault", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetDefault(nint display, string program, string name);
}
