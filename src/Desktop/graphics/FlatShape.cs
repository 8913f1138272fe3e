using System.Numerics;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>A rectangle of the world as a camera sees it: its lower left corner and its sides in clip space.</summary>
internal struct FlatShape
{
    public Vector4 Corner, Across, Up;

    public FlatShape(FlatRenderer flat, in Matrix4x4 toClip)
    {
        var (size, place) = (flat.Size, flat.Object.ToWorld * toClip);
        var corner = -size * flat.Pivot;
        Corner = Vector4.Transform(new Vector4(corner, 0, 1), place);
        Across = new Vector4(place.M11, place.M12, place.M13, place.M14) * size.X;
        Up = new Vector4(place.M21, place.M22, place.M23, place.M24) * size.Y;
    }

    /// <summary>It stands upright and reaches all four edges of the camera's picture.</summary>
    public readonly bool FillsView
    {
        get
        {
            const float Edge = .9999f;
            var (low, high) = (Corner, At(1, 1));
            return Across is { Y: 0, Z: 0, W: 0 } && Up is { X: 0, Z: 0, W: 0 } && MathF.Abs(low.Z) < low.W
                && Math.Max(low.X, low.Y) <= -Edge * low.W && Math.Min(high.X, high.Y) >= Edge * low.W;
        }
    }

    public readonly Vector4 At(float across, float up) => Corner + Across * across + Up * up;

    /// <summary>About how many pixels high it shows in a window.</summary>
    public readonly float Pixels(int window) => new Vector2(Up.X, Up.Y).Length() / Corner.W / 2 * window;

    /// <summary>
    /// False when it is behind the camera or all corners lie beyond the same edge of a window: left, lower, right and upper, each from -1
    /// to 1.
    /// </summary>
    public readonly bool IsWithin(Vector4 window)
    {
        Vector4 a = Corner, b = Corner + Across, c = Corner + Up, d = b + Up;
        return a.W + d.W > 0 && !(IsLeft(a) && IsLeft(b) && IsLeft(c) && IsLeft(d))
            && !(IsRight(a) && IsRight(b) && IsRight(c) && IsRight(d))
            && !(IsBelow(a) && IsBelow(b) && IsBelow(c) && IsBelow(d)) && !(IsAbove(a) && IsAbove(b) && IsAbove(c) && IsAbove(d));

        bool IsLeft(Vector4 p) => p.X <= window.X * p.W;
        bool IsBelow(Vector4 p) => p.Y <= window.Y * p.W;
        bool IsRight(Vector4 p) => p.X >= window.Z * p.W;
        bool IsAbove(Vector4 p) => p.Y >= window.W * p.W;
    }
}
