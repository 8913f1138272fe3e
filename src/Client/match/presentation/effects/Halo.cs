using System.Numerics;

namespace Zel.Match;

/// <summary>The flickering glow round a ball that a skill has sent on its way.</summary>
internal sealed class Halo() : EffectShape(1)
{
    public required float Radius { get; init; }

    protected override void Lay()
    {
        var size = 2 * Radius * (1 + .08f * MathF.Sin(Age * 17));
        var right = Side(Object.Position, Vector3.UnitY, size);
        AddPlate(Object.Position, right, Side(Object.Position, right, size), Paint(1));
    }
}
