/*
 * Hands its current ends, width and colours to the base class as one quad, laid anew each frame.
 */
using System.Numerics;

namespace Zel.Engine;

/// <summary>A straight line between two places of the world.</summary>
public sealed class Line() : FacingShape(most: 1)
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    public float Width { get; set; } = 1;

    public Colour FromColour { get; set; } = Colour.White;

    public Colour ToColour { get; set; } = Colour.White;

    /// <summary>
    /// When both ends coincide, Side gets no direction and returns zero, so the quad shrinks to a
    /// point.
    /// </summary>
    protected override void Lay() =>
        Add(From, Side(From, To - From, Width), FromColour, To, Side(To, To - From, Width), ToColour);
}
