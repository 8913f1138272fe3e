/*
 * Rolls an object by the way it has gone since the last late frame, whatever moved it.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Turns a ball as far as it goes.</summary>
internal sealed class Rolling : Component
{
    private Vector3 last;

    public required float Radius { get; init; }

    protected override void OnCreate() => last = Object.Position;

    protected override void OnLateFrame()
    {
        var way = Object.Position - last;
        last = Object.Position;
        var axis = Vector3.Cross(Vector3.UnitY, way);
        // Way over radius is the angle in radians: .11 at radius .11 gives 1. Straight up or down
        // leaves no axis to normalise.
        if (axis.LengthSquared() > 1e-8f)
            Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), way.Length() / Radius) * Object.LocalRotation;
    }
}
