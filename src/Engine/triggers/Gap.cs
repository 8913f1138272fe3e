using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// What lies between the middles of two solids of which one moves, and the part of its way on which they may meet. They
/// meet when they are within reach of each other along every axis at the same time.
/// </summary>
internal struct Gap(Vector3 apart, Vector3 way, float limit)
{
    private float to = limit;

    /// <summary>When they meet, as a multiple of the way.</summary>
    public float From { get; private set; }

    /// <summary>Leaves of the way what is in reach along an axis; false when nothing is left.</summary>
    public bool Close(Vector3 axis, float reach)
    {
        var (place, speed) = (Vector3.Dot(apart, axis), Vector3.Dot(way, axis));
        if (speed < 0) (place, speed) = (-place, -speed);
        if (place > reach || (place < -reach && speed == 0)) return false;
        if (place < -reach) From = MathF.Max(From, (-reach - place) / speed);
        if (speed > 0) to = MathF.Min(to, (reach - place) / speed);
        return From <= to;
    }

    /// <summary>The same for two balls.</summary>
    public bool CloseBall(float reach)
    {
        var (a, b, c) = (way.LengthSquared(), Vector3.Dot(apart, way), apart.LengthSquared() - reach * reach);
        if (c <= 0) return true;
        var root = b * b - a * c;
        if (b >= 0 || root < 0) return false;
        From = (-b - MathF.Sqrt(root)) / a;
        return From <= to;
    }
}
