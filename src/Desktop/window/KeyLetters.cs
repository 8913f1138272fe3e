using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>
/// Says which sign stands on a key. The window's library names keys by their place, after the American keyboard; but whoever wants to undo
/// looks for the Z.
/// </summary>
internal static unsafe partial class KeyLetters
{
    private const int CodeToKey = 1, ServerShift = 8, AnyKeyboard = 0x100, LastPlain = 0x7E, FirstAccent = 0xFE50, LastAccent = 0xFE93;

    /// <summary>The keys that can bear a letter, with the code that the first of each row has on every keyboard.</summary>
    private static readonly (int First, string Signs)[] rows =
        [(2, "1234567890-="), (16, "QWERTYUIOP[]"), (30, "ASDFGHJKL;'`"), (43, "\\ZXCVBNM,./")];

    /// <summary>The key that bears this sign in America; the same one where it is in no Latin writing, or nobody knows.</summary>
    public static KeyboardKey On(KeyboardKey key)
    {
        var code = Code(key);
        if (code == 0) return key;
        var sign = OperatingSystem.IsWindows() ? MapKey((uint)code, CodeToKey) : AskServer(code, 0);
        return sign is > 0 and <= LastPlain ? (KeyboardKey)char.ToUpperInvariant((char)sign) : key;
    }

    /// <summary>Linux only: the key brings no text of its own, but changes that of the next one.</summary>
    public static bool IsAccent(KeyboardKey key, bool shift, bool altGr) =>
        Code(key) is > 0 and var code && AskServer(code, (shift ? 1 : 0) + (altGr ? 2 : 0)) is >= FirstAccent and <= LastAccent;

    /// <summary>0 for a key that bears no letter.</summary>
    private static int Code(KeyboardKey key)
    {
        foreach (var (first, signs) in rows)
            if (signs.IndexOf((char)key, StringComparison.Ordinal) is >= 0 and var place) return first + place;
        return 0;
    }

    /// <summary>Over a new connection, as an old one may still have the keyboard that was there before.</summary>
    /// <param name="level">Shift adds 1, AltGr 2.</param>
    private static nuint AskServer(int code, int level)
    {
        var display = X11.Connect();
        if (display == 0) return 0;
        // Its first byte is the layout in use, of up to four.
        var state = stackalloc byte[32];
        _ = GetState(display, AnyKeyboard, state);
        var sign = SignOn(display, (byte)(code + ServerShift), state[0], level);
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
