using System.Numerics;

namespace Zel.Engine;

/// <summary>A rectangle in the object's xy plane: what all interface pieces are made of.</summary>
public abstract class FlatRenderer : Renderer, IColoured
{
    /// <summary>In the object's units.</summary>
    public virtual Vector2 Size { get; set; }

    /// <summary>Which point of the rectangle lies on the object: (0, 0) its lower left corner, (0.5, 0.5) its middle.</summary>
    public Vector2 Pivot { get; set; } = new(.5f, .5f);

    /// <summary>Multiplied with the picture; its A fades the whole.</summary>
    public Colour Tint { get; set; } = Colour.White;

    Colour IColoured.Colour
    {
        get => Tint;
        set => Tint = value;
    }

    /// <summary>Whether a place in the world lies on the rectangle or straight before or behind it.</summary>
    public bool IsOver(Vector3 worldPoint)
    {
        var point = Object.ToLocal(worldPoint);
        var (low, high) = (-Size * Pivot, Size * (Vector2.One - Pivot));
        return point.X >= low.X && point.X <= high.X && point.Y >= low.Y && point.Y <= high.Y;
    }

    public override Bounds Bounds => new(new(-Size * Pivot, 0), new(Size * (Vector2.One - Pivot), 0));
}
