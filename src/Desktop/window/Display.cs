using System.Globalization;
using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>Asks the system for what a window needs, before a missing one could end the program.</summary>
internal static partial class Display
{
    private const int TrimThreshold = -1, TopPad = -2, MostArenas = -8;

    /// <summary>Dots per inch, as desktops count them, on a plain screen, and on the densest that there are.</summary>
    private const float PlainDots = 96, MostDots = 480;

    private static bool? hasCard;

    /// <summary>Whether there is a screen to open a window on. A virtual one may end when its last visitor leaves, so we stay.</summary>
    public static bool Exists => !OperatingSystem.IsLinux() || X11.Connect() != 0;

    /// <summary>Whether the desktop is one of those that open windows like ours only by way of XWayland.</summary>
    public static bool IsWayland => Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 };

    /// <summary>Without a graphics card the processor draws, and smooth edges would cost it too much.</summary>
    public static bool HasGraphicsCard => hasCard ??= OperatingSystem.IsWindows() ? GraphicsCard.IsThere()
        : !OperatingSystem.IsLinux() || (Directory.Exists("/dev/dri") && Directory.EnumerateFiles("/dev/dri", "render*").Any());

    /// <summary>How much larger than on a plain screen the desktop draws. A Mac enlarges the windows itself.</summary>
    public static float Density
    {
        get
        {
            var dots = PlainDots;
            if (OperatingSystem.IsLinux()) _ = float.TryParse(X11.Setting("Xft", "dpi"), CultureInfo.InvariantCulture, out dots);
            // Windows tells the truth only to a program that has asked to stay sharp.
            if (OperatingSystem.IsWindows() && GraphicsCard.IsSharp()) dots = FindDots();
            return dots is >= PlainDots and <= MostDots ? dots / PlainDots : 1;
        }
    }

    /// <summary>
    /// To be called when the window is open. For smooth edges it is too late, but the finest filter can keep a processor busy for minutes
    /// with a single frame.
    /// </summary>
    public static void LookAgain()
    {
        if (!OperatingSystem.IsMacOS()) hasCard = HasGraphicsCard && GraphicsCard.IsAtWork();
    }

    /// <summary>
    /// Lets all threads share their memory, for what each keeps in an arena of its own is never given back. To be called before there are
    /// many of them.
    /// </summary>
    public static void ShareMemory()
    {
        if (OperatingSystem.IsLinux()) SetMemoryOption(MostArenas, 1);
    }

    /// <summary>Tells what the game has no window of its own for. On Windows there may be no terminal to read it in.</summary>
    public static void Tell(string text, TextWriter? terminal = null)
    {
        (terminal ?? Console.Error).WriteLine(text);
        if (OperatingSystem.IsWindows() && FindConsole() == 0) MessageBox.Show(text);
    }

    /// <summary>Ends the program, as it can have no window.</summary>
    public static void GiveUp()
    {
        const string Reason = "Zel can't open its window, as it needs OpenGL 3.3.\n"
            + "Install the newest driver of your graphics card. In a virtual machine, switch on its 3D acceleration.";
        Console.Error.WriteLine(Reason);
        MessageBox.Show(Reason);
        Environment.Exit(1);
    }

    /// <summary>Keeps memory that software drawing takes and gives back with every frame.</summary>
    public static void KeepMemory()
    {
        if (!OperatingSystem.IsLinux()) return;
        SetMemoryOption(TrimThreshold, 256 << 20);
        SetMemoryOption(TopPad, 32 << 20);
    }

    /// <summary>Gives the system back what is kept and not in use. To be called by the thread that draws.</summary>
    public static void GiveBackMemory()
    {
        if (!OperatingSystem.IsLinux()) return;
        // The driver starts it again by itself when there is a new shader.
        if (!HasGraphicsCard) ReleaseShaderCompiler();
        TrimMemory(0);
    }

    [LibraryImport("kernel32.dll", EntryPoint = "GetConsoleWindow")]
    private static partial nint FindConsole();

    [LibraryImport("user32.dll", EntryPoint = "GetDpiForSystem")]
    private static partial int FindDots();

    [LibraryImport("libGL.so.1", EntryPoint = "glReleaseShaderCompiler")]
    private static partial void ReleaseShaderCompiler();

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetMemoryOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int TrimMemory(nuint keep);
}
