using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>Lets the graphics library say what goes wrong, and nothing else.</summary>
internal static unsafe class LibraryLog
{
    /// <summary>What keeps a window from opening. The library goes on without one, and crashes: it must not hear from us again.</summary>
    private const string NoOpenGL = "65542", NoSuchVersion = "65543", NoSuchFormat = "65545";

    public static void Start()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* text, sbyte* values)
    {
        var message = Logging.GetLogMessage((nint)text, (nint)values);
        // A missing sound device is reported once, by the speaker.
        if (!message.StartsWith("AUDIO", StringComparison.Ordinal)) Console.Error.WriteLine(message);
        var isFatal = message.Split(' ') is ["GLFW:", "Error:", NoOpenGL or NoSuchVersion or NoSuchFormat, ..];
        if (isFatal && !Raylib.IsWindowReady()) Display.GiveUp();
    }
}
