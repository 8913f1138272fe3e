using System.Numerics;

namespace Zel.Engine;

public enum TextAlign
{
    Left,
    Centre,
    Right,
}

/// <summary>A soft copy of the text below it, so that it can be read on pictures.</summary>
/// <param name="Offset">in units, y down</param>
/// <param name="Blur">the standard deviation of its softness, in units</param>
public sealed record TextShadow(Vector2 Offset, float Blur, Colour Colour);

/// <summary>How a text looks. Sizes are units of the design.</summary>
public sealed record TextStyle
{
    /// <summary>A name of the <see cref="Fonts"/>.</summary>
    public string Font { get; init; } = "Kanit";

    public float Size { get; init; } = 16;

    public bool Bold { get; init; }

    public Colour Colour { get; init; } = Colour.White;

    /// <summary>From one line to the next, as a multiple of the size.</summary>
    public float LineHeight { get; init; } = 1.25f;

    public TextAlign Align { get; init; }

    public TextShadow? Shadow { get; init; }

    internal Font Face => Fonts.Get(Font, Bold);
}
