using System.Numerics;

namespace Zel.Engine;

/// <summary>A ball; under uneven scale it grows with the largest side.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = .5f;

    private protected override Solid Place(in Matrix4x4 toWorld)
    {
        var scale = MathF.Max(
            Vector3.TransformNormal(Vector3.UnitX, toWorld).LengthSquared(),
            MathF.Max(Vector3.TransformNormal(Vector3.UnitY, toWorld).LengthSquared(), Vector3.TransformNormal(Vector3.UnitZ, toWorld).LengthSquared()));
        return Solid.Ball(Vector3.Transform(Centre, toWorld), Radius * MathF.Sqrt(scale));
    }
}
