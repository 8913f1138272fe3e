using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>Lets the graphics library say what goes wrong, and nothing else.</summary>
internal static unsafe class LibraryLog
{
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
    }
}
