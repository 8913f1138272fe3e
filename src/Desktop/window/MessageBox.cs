using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>A window of the system with a few words in it, for when the game can have none of its own.</summary>
internal static partial class MessageBox
{
    /// <summary>
    /// Linux leaves it to its desktops, and xmessage needs none. It holds no line to whoever started the game, as he may wait for its end.
    /// </summary>
    private const string OnLinux =
        """
        exec >/dev/null 2>&1
        command -v zenity && exec zenity --title Zel --error --text "$0"
        command -v kdialog && exec kdialog --title Zel --error "$0"
        exec xmessage -center "$0"
        """;

    /// <summary>On Linux it stays when the program ends: nobody would close it on a virtual screen.</summary>
    public static void Show(string text)
    {
        if (OperatingSystem.IsWindows()) _ = ShowMessage(0, text, "Zel", 0);
        if (OperatingSystem.IsLinux()) Process.Start("sh", ["-c", OnLinux, text]).Dispose();
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
