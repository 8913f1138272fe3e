using System.Diagnostics;
using System.Numerics;
using System.Text;
using Raylib_cs;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>Hands on what the player does. It is asked more often than the world steps, so that even the shortest click arrives.</summary>
internal sealed class PlayerInput
{
    private static readonly Dictionary<KeyboardKey, Key> keys = new()
    {
        [KeyboardKey.Escape] = Key.Escape,
        [KeyboardKey.Enter] = Key.Enter,
        [KeyboardKey.KpEnter] = Key.Enter,
        [KeyboardKey.Tab] = Key.Tab,
        [KeyboardKey.Backspace] = Key.Backspace,
        [KeyboardKey.Delete] = Key.Delete,
        [KeyboardKey.Left] = Key.Left,
        [KeyboardKey.Right] = Key.Right,
        [KeyboardKey.Up] = Key.Up,
        [KeyboardKey.Down] = Key.Down,
        [KeyboardKey.Home] = Key.Home,
        [KeyboardKey.End] = Key.End,
        [KeyboardKey.PageUp] = Key.PageUp,
        [KeyboardKey.PageDown] = Key.PageDown,
        [KeyboardKey.Space] = Key.Space,
        [KeyboardKey.F11] = Key.F11,
    };

    /// <summary>What the number pad does without Num Lock.</summary>
    private static readonly Dictionary<KeyboardKey, Key> pad = new()
    {
        [KeyboardKey.Kp7] = Key.Home,
        [KeyboardKey.Kp8] = Key.Up,
        [KeyboardKey.Kp9] = Key.PageUp,
        [KeyboardKey.Kp4] = Key.Left,
        [KeyboardKey.Kp6] = Key.Right,
        [KeyboardKey.Kp1] = Key.End,
        [KeyboardKey.Kp2] = Key.Down,
        [KeyboardKey.Kp3] = Key.PageDown,
        [KeyboardKey.KpDecimal] = Key.Delete,
    };

    /// <summary>Together with Control, or Command.</summary>
    private static readonly Dictionary<KeyboardKey, Key> commands = new()
    {
        [KeyboardKey.C] = Key.Copy,
        [KeyboardKey.X] = Key.Cut,
        [KeyboardKey.V] = Key.Paste,
        [KeyboardKey.A] = Key.SelectAll,
        [KeyboardKey.Z] = Key.Undo,
    };

    /// <summary>In milliseconds: until then the window has heard of what was counted.</summary>
    private const int SecondLook = 3;

    private static readonly LeftButton button = new();
    private static readonly TimeSpan longestDelay = TimeSpan.FromSeconds(.5);

    /// <summary>Only the X server counts clicks on other programs.</summary>
    private static readonly TimeSpan returnTime = TimeSpan.FromSeconds(OperatingSystem.IsLinux() ? .1 : 0);

    /// <summary>
    /// Linux names the input method there. Without one nobody makes words: a letter that brings no text is an accent's, and whoever
    /// thinks better of it goes on with Tab and the arrows.
    /// </summary>
    private static readonly bool hasInputMethod = Environment.GetEnvironmentVariable("XMODIFIERS")?.Contains("@im=") == true;

    private readonly InputState state;
    private readonly Screen screen;
    private readonly PointerFeed feed;
    private readonly UnfinishedWord word;

    /// <summary>What each key was pressed for.</summary>
    private readonly Dictionary<KeyboardKey, Key> meanings = [];

    private int unseenClicks;
    private long heardAt, madeUpAt, awayAt, lookedAt = Stopwatch.GetTimestamp();
    private bool wasInFront, wasAway;

    /// <summary>At the last look Control or Alt was held, and a Shift that no letter had had yet.</summary>
    private bool hadControl, hadAlt, hadShift;

    public PlayerInput(World world)
    {
        (state, screen, feed, word) = (world.Input, world.Screen, new(world.Input), new(world));
        // A copied picture has no text.
        state.ReadClipboard = () => Raylib.GetClipboardText_() ?? "";
        state.WriteClipboard = Raylib.SetClipboardText;
    }

    public void Read()
    {
        Look();
        // A click that was over before this look is made up for at the next one, which a slow frame would put off.
        if (unseenClicks <= 0 || button.IsHeld || Raylib.IsMouseButtonDown(MouseButton.Left)) return;
        Thread.Sleep(SecondLook);
        Look();
    }

    private void Look()
    {
        Window.Poll();
        ReadPointer();
        ReadKeys();
        while (ReadLetter()) { }
        word.Look(Stopwatch.GetElapsedTime(lookedAt).TotalSeconds);
        lookedAt = Stopwatch.GetTimestamp();
    }

    private void ReadPointer()
    {
        var pointer = Raylib.GetMousePosition();
        var wheel = Raylib.GetMouseWheelMoveV();
        state.Turn(wheel.Y, wheel.X);
        var isInFront = Window.IsInFront;
        // The window's library tells of a release then, which would drop a footballer wherever he is.
        if (wasInFront && !isInFront) feed.Lose();
        wasInFront = isInFront;
        ReadButton(pointer);
        feed.HandOn(Upright(pointer));
    }

    private void ReadButton(Vector2 pointer)
    {
        var missed = unseenClicks;
        unseenClicks += button.Take();
        // The window hears of touches, too, and nobody notes them.
        if (unseenClicks < 0 && Stopwatch.GetElapsedTime(heardAt) > longestDelay) unseenClicks = 0;
        // Behind a slow window manager the window may still hear of a click that was made up for.
        var isKnown = unseenClicks <= 0 && Stopwatch.GetElapsedTime(madeUpAt) < longestDelay;
        if (Raylib.IsMouseButtonPressed(MouseButton.Left) && !isKnown)
        {
            // The places that are known belong to an earlier click.
            if (unseenClicks <= 0) button.Forget();
            feed.Press(Place(button.Start));
            unseenClicks = Math.Max(unseenClicks - 1, -1);
            heardAt = Stopwatch.GetTimestamp();
            missed--;
        }
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) feed.Release(button.IsHeld ? Upright(pointer) : Place(button.End));
        // What was counted the last time, has ended and is still not seen was over before anybody looked.
        if (missed > 0 && !button.IsHeld && !Raylib.IsMouseButtonDown(MouseButton.Left))
        {
            feed.Press(Place(button.Start));
            feed.Release(Place(button.End));
            unseenClicks -= missed;
            madeUpAt = Stopwatch.GetTimestamp();
        }
        // An open menu of another program has the pointer, and the click that closes it is counted, too.
        var isAway = !Raylib.IsCursorOnScreen();
        if (isAway || wasAway) awayAt = Stopwatch.GetTimestamp();
        if (isAway || Stopwatch.GetElapsedTime(awayAt) < returnTime) unseenClicks = Math.Min(unseenClicks, 0);
        wasAway = isAway;

        Vector2 Place(Vector2? onScreen) => Upright(onScreen - Raylib.GetWindowPosition() ?? pointer);
    }

    private Vector2 Upright(Vector2 pixel) => new(pixel.X, screen.Height - pixel.Y);

    private void ReadKeys()
    {
        // A Shift that went up together with its key, after the last look, still belongs to it.
        bool isShift = hadShift || Modifier.Shift.IsHeld, isControl = Modifier.Control.IsHeld;
        var isAlt = hadAlt || Modifier.Alt.IsHeld;
        // The server is slow to ask, and only a key switches Control on.
        var mayBeOn = hadControl;
        while (Raylib.GetKeyPressed() is not 0 and var code)
        {
            var pressed = (KeyboardKey)code;
            if (Modifier.Shift.Has(pressed)) isShift = hadShift = true;
            isControl |= Modifier.Control.Has(pressed) || Modifier.IsControlOn;
            mayBeOn = true;
            isAlt |= Modifier.Alt.Has(pressed);
            if (pressed == KeyboardKey.F11) WindowPlace.ToggleFullScreen();
            var isOnPad = pad.TryGetValue(pressed, out var key) && KeyLetters.IsPadMoving(isShift);
            // Letters wait in a queue of their own: each is fetched with its key, so that it stays before the keys that came later.
            if (!isControl && !isOnPad && IsLetter(pressed))
            {
                // Control lets no letter through.
                if (hasInputMethod && !hadControl && !KeyLetters.IsAccent(pressed, isShift, isAlt)) word.AddLetter((char)pressed, isAlt);
                if (!ReadLetter()) isControl = hadControl;
                // A Shift that is up again was meant for the letter.
                isShift = Modifier.Shift.IsHeld;
                hadShift = false;
            }
            meanings.Remove(pressed);
            if (!isOnPad && !(isControl && commands.TryGetValue(KeyLetters.On(pressed), out key)) && !keys.TryGetValue(pressed, out key))
                continue;
            meanings[pressed] = key;
            word.Press(key, isShift);
            if (!IsDown(pressed)) word.Release(key);
        }
        // A held Enter would press every main button that comes up, and say yes to every question.
        foreach (var (held, key) in meanings)
            if (key is not (Key.Enter or Key.Space or Key.Escape) && Raylib.IsKeyPressedRepeat(held)) word.Press(key, isShift);
        foreach (var (released, key) in meanings)
            if (Raylib.IsKeyReleased(released)) word.Release(key);
        (hadControl, hadAlt) = (Modifier.Control.IsHeld || (mayBeOn && Modifier.IsControlOn), Modifier.Alt.IsHeld);
        hadShift &= Modifier.Shift.IsHeld;
    }

    /// <summary>False when there is none.</summary>
    private bool ReadLetter()
    {
        var letter = Raylib.GetCharPressed();
        if (letter == 0) return false;
        if (Rune.IsValid(letter)) state.Type(new Rune(letter).ToString());
        word.AddText(letter);
        return true;
    }

    private static bool IsLetter(KeyboardKey key) =>
        key is < KeyboardKey.Escape or >= KeyboardKey.Kp0 and <= KeyboardKey.KpEqual and not KeyboardKey.KpEnter;

    private static bool IsDown(KeyboardKey key) => Raylib.IsKeyDown(key);
}
