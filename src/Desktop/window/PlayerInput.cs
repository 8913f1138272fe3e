using System.Text;
using Raylib_cs;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// Hands on what the player does. It is asked much more often than the world steps, so that even the shortest click arrives.
/// </summary>
internal sealed class PlayerInput
{
    private static readonly (KeyboardKey Pressed, Key Key)[] keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
        (KeyboardKey.PageUp, Key.PageUp), (KeyboardKey.PageDown, Key.PageDown), (KeyboardKey.Space, Key.Space), (KeyboardKey.F11, Key.F11),
    ];

    private static readonly (KeyboardKey Pressed, Key Key)[] commands =
    [
        (KeyboardKey.C, Key.Copy), (KeyboardKey.X, Key.Cut), (KeyboardKey.V, Key.Paste), (KeyboardKey.A, Key.SelectAll), (KeyboardKey.Z, Key.Undo),
    ];

    private readonly InputState state;
    private readonly Screen screen;

    public PlayerInput(InputState state, Screen screen)
    {
        (this.state, this.screen) = (state, screen);
        state.ReadClipboard = Raylib.GetClipboardText_;
        state.WriteClipboard = Raylib.SetClipboardText;
    }

    public void Read()
    {
        Raylib.PollInputEvents();
        var pointer = Raylib.GetMousePosition();
        state.Pointer = new(pointer.X, screen.Height - pointer.Y);
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) state.Press();
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) state.Release();
        if (Raylib.GetMouseWheelMove() is not 0 and var notches) state.Turn(notches);
        ReadKeys(keys);
        if (IsDown(KeyboardKey.LeftControl, KeyboardKey.RightControl) || IsDown(KeyboardKey.LeftSuper, KeyboardKey.RightSuper)) ReadKeys(commands);
        while (Raylib.GetCharPressed() is not 0 and var letter)
            if (Rune.IsValid(letter))
                state.Type(new Rune(letter).ToString());
        if (Raylib.IsKeyPressed(KeyboardKey.F11)) Window.ToggleFullScreen();
    }

    private void ReadKeys((KeyboardKey Pressed, Key Key)[] table)
    {
        foreach (var (pressed, key) in table)
        {
            if (Raylib.IsKeyPressed(pressed) || Raylib.IsKeyPressedRepeat(pressed)) state.PressKey(key, IsDown(KeyboardKey.LeftShift, KeyboardKey.RightShift));
            if (Raylib.IsKeyReleased(pressed)) state.ReleaseKey(key);
        }
    }

    private static bool IsDown(KeyboardKey left, KeyboardKey right) => Raylib.IsKeyDown(left) || Raylib.IsKeyDown(right);
}
