namespace Zel.Engine;

/// <summary>What a movement changes. An object has one of each kind at a time; only numbers run side by side.</summary>
public enum TweenKind
{
    Move,
    Rotate,
    Scale,
    Colour,
    Number,
}
