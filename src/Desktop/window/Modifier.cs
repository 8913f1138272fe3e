using System.Diagnostics;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>
/// Shift, Control or Alt. When another program takes the keyboard at a shortcut, as the lock of the screen does, the key goes up there, and
/// the window's library believes it held until it is pressed again. The X server knows better.
/// </summary>
/// <param name="bits">What the server may call these keys: players swap some of them.</param>
internal sealed class Modifier(uint bits, params KeyboardKey[] keys)
{
    private const uint ShiftBit = 1, ControlBit = 4, AltBit = 8, SuperBit = 0x40, AltGrBit = 0x80;

    /// <summary>In slow pictures the library hears of a release later than the server, and of the keys before it, too.</summary>
    private static readonly TimeSpan longestDelay = TimeSpan.FromSeconds(.1);

    private static readonly nint display = X11.Connect();

    private long? upSince;

    public static Modifier Shift { get; } = new(ShiftBit, KeyboardKey.LeftShift, KeyboardKey.RightShift);

    /// <summary>On a Mac it is Command.</summary>
    public static Modifier Control { get; } = new(ControlBit | AltBit | SuperBit,
        KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper, KeyboardKey.RightSuper);

    public static Modifier Alt { get; } = new(ControlBit | AltBit | SuperBit | AltGrBit, KeyboardKey.LeftAlt, KeyboardKey.RightAlt);

    /// <summary>To be asked at each look.</summary>
    public bool IsHeld
    {
        get
        {
            var isDown = Array.Exists(keys, key => Raylib.IsKeyDown(key));
            if (isDown && display != 0 && (Held() & bits) == 0)
                return Stopwatch.GetElapsedTime(upSince ??= Stopwatch.GetTimestamp()) < longestDelay;
            upSince = null;
            return isDown;
        }
    }

    /// <summary>Linux only: the server takes Control for held. It may lie on Caps Lock, or stick until the next key.</summary>
    public static bool IsControlOn => display != 0 && (Held() & ControlBit) != 0;

    public bool Has(KeyboardKey key) => keys.Contains(key);

    private static uint Held()
    {
        _ = X11.QueryPointer(display, X11.DefaultRootWindow(display), out _, out _, out _, out _, out _, out _, out var mask);
        return mask;
    }
}
