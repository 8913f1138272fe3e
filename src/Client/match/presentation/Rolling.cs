using System.Numerics;
using Zel.Engine;
using Zel.Match.Directing;

namespace Zel.Match;

/// <summary>Turns a ball as far as it goes.</summary>
internal sealed class Rolling : Component
{
    // In the air it spins more slowly than it would roll, or its panels would flicker.
    private const float SpinInAir = .25f;

    private Vector3 last;

    public float Radius { get; init; } = Pitch.BallRadius;

    protected override void OnCreate() => last = Object.Position;

    protected override void OnLateFrame()
    {
        var way = Object.Position - last;
        last = Object.Position;
        var axis = Vector3.Cross(Vector3.UnitY, way);
        var angle = way.Length() / Radius * (last.Y > 3 * Radius ? SpinInAir : 1);
        if (axis.LengthSquared() > 1e-8f)
            Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle) * Object.LocalRotation;
    }
}
