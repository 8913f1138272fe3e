using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>
/// Brings a part of what was drawn to the window, and keeps the drawing, which swapping would lose. So only what changed needs to be
/// drawn, which saves most of the work where the processor does it.
/// </summary>
internal static unsafe partial class PartialShow
{
    private static readonly Lazy<nint> copy = new(Find);

    public static bool IsPossible => copy.Value != 0;

    public static void Show(PixelArea part) =>
        ((delegate* unmanaged<nint, nuint, int, int, int, int, void>)copy.Value)(
            CurrentDisplay(), CurrentDrawable(), part.Left, part.Low, part.Width, part.Height);

    private static nint Find()
    {
        if (!OperatingSystem.IsLinux() || Display.HasGraphicsCard || CurrentDisplay() is not (not 0 and var display)) return 0;
        var known = Marshal.PtrToStringUTF8(Extensions(display, 0)) ?? "";
        return known.Contains("GLX_MESA_copy_sub_buffer", StringComparison.Ordinal) ? AddressOf("glXCopySubBufferMESA") : 0;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDrawable")]
    private static partial nuint CurrentDrawable();

    [LibraryImport("libGL.so.1", EntryPoint = "glXQueryExtensionsString")]
    private static partial nint Extensions(nint display, int screen);

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetProcAddressARB", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint AddressOf(string function);
}
