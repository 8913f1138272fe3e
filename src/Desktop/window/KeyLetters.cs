using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>
/// Says which sign stands on a key. The window's library names keys by their place, after the American keyboard; but whoever wants to undo
/// looks for the Z.
/// </summary>
internal static unsafe partial class KeyLetters
{
    private const int CodeToKey = 1, ServerShift = 8, AnyKeyboard = 0x100, LastPlain = 0x7E;

    /// <summary>The keys that can bear a letter, with the code that the first of each row has on every keyboard.</summary>
    private static readonly (int First, string Signs)[] rows = [(16, "QWERTYUIOP[]"), (30, "ASDFGHJKL;'`"), (43, "\\ZXCVBNM,./")];

    /// <summary>The key that bears this sign in America; the same one where it is in no Latin writing, or nobody knows.</summary>
    public static KeyboardKey On(KeyboardKey key)
    {
        foreach (var (first, signs) in rows)
        {
            if (signs.IndexOf((char)key, StringComparison.Ordinal) is not (>= 0 and var place)) continue;
            var code = first + place;
            var sign = OperatingSystem.IsWindows() ? MapKey((uint)code, CodeToKey) : AskServer((byte)(code + ServerShift));
            return sign is > 0 and <= LastPlain ? (KeyboardKey)char.ToUpperInvariant((char)sign) : key;
        }
        return key;
    }

    /// <summary>Over a new connection, as an old one may still have the keyboard that was there before.</summary>
    private static nuint AskServer(byte code)
    {
        var display = X11.Connect();
        if (display == 0) return 0;
        // Its first byte is the layout in use, of up to four.
        var state = stackalloc byte[32];
        _ = GetState(display, AnyKeyboard, state);
        var sign = SignOn(display, code, state[0], 0);
        _ = X11.Close(display);
        return sign;
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapKey(uint code, uint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbGetState")]
    private static partial int GetState(nint display, uint keyboard, byte* state);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint SignOn(nint display, byte code, int layout, int level);
}
