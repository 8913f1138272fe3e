using System.Numerics;
using System.Runtime.InteropServices;

namespace Zel.Desktop;

/// <summary>
/// Hears on Windows of the left button just before the window does, and where that was. For left-handers who have swapped the buttons it
/// is the right one, as everywhere on their computer.
/// </summary>
internal static unsafe partial class MouseHook
{
    private const int OfMouse = 7, IsTaken = 0, ButtonDown = 0x201, ButtonUp = 0x202;

    private static nint hook;
    private static Action<bool, Vector2> tell = delegate { };

    /// <summary>To be called by the window's thread.</summary>
    /// <param name="listener">Hears whether it went down, and the place on the screen.</param>
    /// <returns>whether Windows lets us</returns>
    public static bool Start(Action<bool, Vector2> listener)
    {
        tell = listener;
        hook = Set(OfMouse, &Hear, 0, CurrentThread());
        return hook != 0;
    }

    public static void End()
    {
        if (hook != 0) _ = Remove(hook);
        hook = 0;
    }

    /// <param name="place">What Windows tells of the message begins with it.</param>
    [UnmanagedCallersOnly]
    private static nint Hear(int code, nint message, int* place)
    {
        if (code == IsTaken && message is ButtonDown or ButtonUp) tell(message == ButtonDown, new(place[0], place[1]));
        return PassOn(0, code, message, place);
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowsHookExW")]
    private static partial nint Set(int kind, delegate* unmanaged<int, nint, int*, nint> hear, nint module, uint thread);

    [LibraryImport("user32.dll", EntryPoint = "UnhookWindowsHookEx")]
    private static partial int Remove(nint hook);

    [LibraryImport("user32.dll", EntryPoint = "CallNextHookEx")]
    private static partial nint PassOn(nint hook, int code, nint message, int* place);

    [LibraryImport("kernel32.dll", EntryPoint = "GetCurrentThreadId")]
    private static partial uint CurrentThread();
}
