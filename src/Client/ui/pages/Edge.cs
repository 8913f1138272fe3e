namespace Zel;

/// <summary>Where in an <see cref="Area"/> a piece holds on, row by row.</summary>
public enum Edge
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Middle,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}
