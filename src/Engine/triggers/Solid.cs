using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// A collider as it lies in the world: a box given by its half edges, slanted if its parents slant it, or a ball. Where a
/// ball meets the edge of a box, the edge counts as sharp instead of round.
/// </summary>
internal readonly struct Solid
{
    private readonly Vector3 centre, x, y, z;
    private readonly float radius;

    private Solid(Vector3 centre, Vector3 x, Vector3 y, Vector3 z, float radius)
    {
        (this.centre, this.x, this.y, this.z, this.radius) = (centre, x, y, z, radius);
        var reach = Vector3.Abs(x) + Vector3.Abs(y) + Vector3.Abs(z) + new Vector3(radius);
        Bounds = new(centre - reach, centre + reach);
    }

    public Bounds Bounds { get; }

    /// <summary>A ball that holds it however it turns, and a little more.</summary>
    public Solid Surroundings =>
        Ball(centre, MathF.Sqrt(x.LengthSquared() + y.LengthSquared() + z.LengthSquared()) + radius * 1.01f + .001f);

    private bool IsBall => x == Vector3.Zero;

    public static Solid Point(Vector3 place) => new(place, default, default, default, 0);

    public static Solid Ball(Vector3 centre, float radius) => new(centre, default, default, default, radius);

    public static Solid Box(Vector3 centre, Vector3 x, Vector3 y, Vector3 z) => new(centre, x, y, z, 0);

    /// <summary>
    /// How far it goes until it meets the other one, as a multiple of the way: 0 if they meet already, null if they don't
    /// up to the limit.
    /// </summary>
    /// <param name="shift">where it starts, seen from where it is</param>
    public float? Meet(in Solid other, Vector3 shift, Vector3 way, float limit)
    {
        var gap = new Gap(centre + shift - other.centre, way, limit);
        if (IsBall && other.IsBall) return gap.CloseBall(radius + other.radius) ? gap.From : null;
        return CloseFaces(ref gap, this, other) && CloseFaces(ref gap, other, this) && CloseEdges(ref gap, other) ? gap.From : null;
    }

    private static bool CloseFaces(ref Gap gap, in Solid solid, in Solid other) => solid.IsBall
        || (Close(ref gap, Vector3.Cross(solid.y, solid.z), solid, other)
            && Close(ref gap, Vector3.Cross(solid.z, solid.x), solid, other)
            && Close(ref gap, Vector3.Cross(solid.x, solid.y), solid, other));

    private bool CloseEdges(ref Gap gap, in Solid other)
    {
        if (IsBall || other.IsBall) return true;
        for (var i = 0; i < 9; i++)
            if (!Close(ref gap, Vector3.Cross(Edge(i / 3), other.Edge(i % 3)), this, other))
                return false;
        return true;
    }

    private Vector3 Edge(int number) => number == 0 ? x : number == 1 ? y : z;

    private static bool Close(ref Gap gap, Vector3 axis, in Solid a, in Solid b)
    {
        // Parallel edges share no axis.
        var length = axis.Length();
        return length < 1e-9f || gap.Close(axis / length, a.Reach(axis / length) + b.Reach(axis / length));
    }

    private float Reach(Vector3 axis) =>
        MathF.Abs(Vector3.Dot(x, axis)) + MathF.Abs(Vector3.Dot(y, axis)) + MathF.Abs(Vector3.Dot(z, axis)) + radius;
}
