using System.Numerics;

namespace Zel.Engine;

/// <summary>Keys that the game itself reacts to; typed text arrives as <see cref="InputState.Text"/>.</summary>
public enum Key
{
    Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space, F11,
    Copy, Cut, Paste, SelectAll, Undo,
}

/// <summary>
/// What the player did since the last frame: the same for everybody who asks during a frame. Whoever drives the world
/// writes it (the window, or a test), and a press and its release between two frames are both kept.
/// </summary>
public sealed class InputState
{
    private readonly List<(Key Key, bool Shift, int Place)> keys = [];
    private readonly HashSet<Key> keysUp = [];

    /// <summary>The pointer's place in screen pixels, y up.</summary>
    public Vector2 Pointer { get; set; }

    /// <summary>The pointer went down in this frame.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>The pointer is down, or was for a part of this frame.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>The pointer went up in this frame.</summary>
    public bool IsReleased { get; private set; }

    /// <summary>
    /// The pointer was taken away in this frame, as another program came to the front: what it held is not dropped anywhere.
    /// </summary>
    public bool IsLost { get; private set; }

    /// <summary>Notches that the wheel was turned, up is positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>The same for what lies sideways: a tilted wheel and fingers that swipe across turn it, too, left is positive.</summary>
    public float SideWheel => MathF.Abs(tilt) > MathF.Abs(Wheel) ? tilt : Wheel;

    /// <summary>What was typed in this frame.</summary>
    public string Text { get; private set; } = "";

    /// <summary>The keys pressed or repeated in this frame, in order, each with its place in <see cref="Text"/>.</summary>
    public IReadOnlyList<(Key Key, bool Shift, int Place)> Keys => keys;

    public Func<string> ReadClipboard { get; set; } = () => "";

    public Action<string> WriteClipboard { get; set; } = _ => { };

    private bool isDown;
    private float tilt;

    public bool WasReleased(Key key) => keysUp.Contains(key);

    public void Press()
    {
        isDown = IsPressed = IsHeld = true;
    }

    public void Release()
    {
        if (!isDown) return;
        isDown = false;
        IsReleased = true;
    }

    public void Lose()
    {
        if (!isDown) return;
        isDown = false;
        IsLost = true;
    }

    public void Turn(float notches, float sideways = 0) => (Wheel, tilt) = (Wheel + notches, tilt + sideways);

    public void Type(string text) => Text += text;

    public void PressKey(Key key, bool shift = false) => keys.Add((key, shift, Text.Length));

    public void ReleaseKey(Key key) => keysUp.Add(key);

    internal void EndFrame()
    {
        IsPressed = IsReleased = IsLost = false;
        IsHeld = isDown;
        Wheel = tilt = 0;
        Text = "";
        keys.Clear();
        keysUp.Clear();
    }
}
