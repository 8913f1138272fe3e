using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>
/// Says which sign stands on a key. The window's library names keys by their place, after the American keyboard; but whoever wants to undo
/// looks for the Z.
/// </summary>
internal static unsafe partial class KeyLetters
{
    private const int CodeToKey = 1, ServerShift = 8, AnyKeyboard = 0x100, PadSeven = 71;
    private const int LastPlain = 0x7E, FirstAccent = 0xFE50, LastAccent = 0xFE93, FirstMove = 0xFF95, LastMove = 0xFF9F;
    private const int ShiftBit = 1, AltGrBit = 0x80, LayoutBits = 13, Locks = 9;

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
        Code(key) is > 0 and var code
        && AskServer(code, (shift ? ShiftBit : 0) | (altGr ? AltGrBit : 0)) is >= FirstAccent and <= LastAccent;

    /// <summary>
    /// The number pad moves instead of writing, as without Num Lock. But some keyboards write with it then, always or with Shift; on a Mac
    /// all do.
    /// </summary>
    public static bool IsPadMoving(bool shift) => OperatingSystem.IsWindows()
        ? !Console.NumberLock : AskServer(PadSeven, shift ? ShiftBit : 0) is >= FirstMove and <= LastMove;

    /// <summary>0 for a key that bears no letter.</summary>
    private static int Code(KeyboardKey key)
    {
        foreach (var (first, signs) in rows)
            if (signs.IndexOf((char)key, StringComparison.Ordinal) is >= 0 and var place) return first + place;
        return 0;
    }

    /// <summary>Over a new connection, as an old one may still have the keyboard that was there before.</summary>
    /// <param name="modifiers">held together with the key; what is locked counts, too</param>
    private static nuint AskServer(int code, int modifiers)
    {
        var display = X11.Connect();
        if (display == 0) return 0;
        // Its first byte is the layout in use, of up to four.
        var state = stackalloc byte[32];
        _ = GetState(display, AnyKeyboard, state);
        _ = SignOn(display, (byte)(code + ServerShift), (uint)(state[0] << LayoutBits | state[Locks] | modifiers), out _, out var sign);
        _ = X11.Close(display);
        return sign;
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapKey(uint code, uint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbGetState")]
    private static partial int GetState(nint display, uint keyboard, byte* state);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbLookupKeySym")]
    private static partial int SignOn(nint display, byte code, uint modifiers, out uint unused, out nuint sign);
}
