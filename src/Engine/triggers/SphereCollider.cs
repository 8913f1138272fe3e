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
        var scale = MathF.Max(toWorld.X.Length(), MathF.Max(toWorld.Y.Length(), toWorld.Z.Length()));
        return Solid.Ball(Vector3.Transform(Centre, toWorld), Radius * scale);
    }
}
