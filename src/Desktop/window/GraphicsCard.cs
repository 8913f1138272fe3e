using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>Asks the system whether a card draws, or the processor in its place.</summary>
internal static unsafe partial class GraphicsCard
{
    /// <summary>Nothing else draws into its place, as OpenGL wants it.</summary>
    private const uint Clipped = 0x06000000;

    private const int DrawsToDoubleBufferedWindow = 0x25, Renderer = 0x1F01, SharpOnEachScreen = -4;

    /// <summary>In the names of programs that draw in place of a card.</summary>
    private static readonly string[] programs = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render", "GDI Generic"];

    [StructLayout(LayoutKind.Sequential, Size = 40)]
    private struct PixelFormat
    {
        public short Size, Version;
        public int Flags;
        public byte Kind, ColourBits;
    }

    /// <summary>Whether a name is that of a card. One that nobody knows is.</summary>
    public static bool IsNamed(string renderer) =>
        !programs.Any(program => renderer.Contains(program, StringComparison.OrdinalIgnoreCase));

    /// <summary>Asks Windows with a window that nobody sees: the game's own one must know before it opens.</summary>
    public static bool IsThere()
    {
        // The first window settles whether the system stretches all of them, which blurs them.
        if (!IsSharp()) return true;
        var window = CreateWindow(0, "STATIC", "", Clipped, 0, 0, 1, 1, 0, 0, 0, 0);
        var canvas = GetCanvas(window);
        var format = new PixelFormat
        {
            Size = (short)sizeof(PixelFormat), Version = 1, Flags = DrawsToDoubleBufferedWindow, ColourBits = 24,
        };
        _ = SetFormat(canvas, ChooseFormat(canvas, &format), &format);
        var context = CreateContext(canvas);
        _ = UseContext(canvas, context);
        var isCard = IsAtWork();
        _ = UseContext(0, 0);
        _ = DeleteContext(context);
        _ = ReleaseCanvas(window, canvas);
        _ = DestroyWindow(window);
        return isCard;
    }

    /// <summary>Whether a card draws into the open window. The system may have one, and leave it idle.</summary>
    public static bool IsAtWork() =>
        IsNamed(Marshal.PtrToStringUTF8(OperatingSystem.IsWindows() ? GetString(Renderer) : GetStringOnLinux(Renderer)) ?? "");

    /// <summary>Asks Windows not to stretch our windows, as long as there is none. False when it can't be asked.</summary>
    public static bool IsSharp()
    {
        try
        {
            _ = StaySharp(SharpOnEachScreen);
            return true;
        }
        catch (EntryPointNotFoundException)
        {
            // Windows 10 learnt it in its second year. Before that, only the game's own window can be asked.
            return false;
        }
    }

    [LibraryImport("user32.dll", EntryPoint = "SetProcessDpiAwarenessContext")]
    private static partial int StaySharp(nint how);

    [LibraryImport("user32.dll", EntryPoint = "CreateWindowExW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial nint CreateWindow(
        uint more, string kind, string title, uint style, int x, int y, int width, int height,
        nint parent, nint menu, nint program, nint data);

    [LibraryImport("user32.dll")]
    private static partial int DestroyWindow(nint window);

    [LibraryImport("user32.dll", EntryPoint = "GetDC")]
    private static partial nint GetCanvas(nint window);

    [LibraryImport("user32.dll", EntryPoint = "ReleaseDC")]
    private static partial int ReleaseCanvas(nint window, nint canvas);

    [LibraryImport("gdi32.dll", EntryPoint = "ChoosePixelFormat")]
    private static partial int ChooseFormat(nint canvas, PixelFormat* wish);

    [LibraryImport("gdi32.dll", EntryPoint = "SetPixelFormat")]
    private static partial int SetFormat(nint canvas, int format, PixelFormat* wish);

    [LibraryImport("opengl32.dll", EntryPoint = "wglCreateContext")]
    private static partial nint CreateContext(nint canvas);

    [LibraryImport("opengl32.dll", EntryPoint = "wglMakeCurrent")]
    private static partial int UseContext(nint canvas, nint context);

    [LibraryImport("opengl32.dll", EntryPoint = "wglDeleteContext")]
    private static partial int DeleteContext(nint context);

    [LibraryImport("libGL.so.1", EntryPoint = "glGetString")]
    private static partial nint GetStringOnLinux(int what);

    [LibraryImport("opengl32.dll", EntryPoint = "glGetString")]
    private static partial nint GetString(int what);
}
