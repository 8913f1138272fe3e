using System.Numerics;
using Zel.Engine;

namespace Zel.Development;

/// <summary>Turns its object slowly round, so that it is seen from all sides.</summary>
public sealed class CharacterRotation : Component
{
    private const float DegreesPerSecond = 15;

    protected override void OnFrame() =>
        Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(DegreesPerSecond * World.Delta));
}
