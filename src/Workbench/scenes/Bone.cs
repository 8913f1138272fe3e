using System.Numerics;

namespace Zel.Workbench;

/// <summary>A straight piece of a body, of the goal's frame, or of a line of sight.</summary>
public readonly record struct Bone(Vector3 From, Vector3 To)
{
    public static Bone Lerp(Bone a, Bone b, float share) => new(Vector3.Lerp(a.From, b.From, share), Vector3.Lerp(a.To, b.To, share));

    public Vector3 Nearest(Vector3 point)
    {
        var way = To - From;
        return way == Vector3.Zero ? From : From + way * Math.Clamp(Vector3.Dot(point - From, way) / way.LengthSquared(), 0, 1);
    }

    public float DistanceTo(Vector3 point) => Vector3.Distance(point, Nearest(point));

    public float DistanceTo(Bone other)
    {
        // Going to and fro between two straight pieces soon ends at their nearest places.
        var here = (From + To) / 2;
        for (var i = 0; i < 6; i++) here = Nearest(other.Nearest(here));
        return other.DistanceTo(here);
    }
}
