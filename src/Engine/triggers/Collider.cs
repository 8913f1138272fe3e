using System.Numerics;

namespace Zel.Engine;

/// <summary>A shape that can be touched and entered. Nothing falls or bounces by itself.</summary>
public abstract class Collider : Component
{
    /// <summary>Reports who comes into it. Two plain colliders never meet.</summary>
    public bool IsTrigger { get; set; }

    public Vector3 Centre { get; set; }

    /// <summary>The distance at which a ray meets the shape, null when it misses. Works under scale, turns and mirroring.</summary>
    public abstract float? Hit(in Ray ray);
}
