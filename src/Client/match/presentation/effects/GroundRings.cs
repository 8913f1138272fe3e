using Zel.Engine;

namespace Zel.Match;

/// <summary>Rings on the grass under a man: waves that spread and fade, or one that opens and keeps turning.</summary>
internal sealed class GroundRings(int count) : EffectShape(count)
{
    private const float Height = .03f, Pause = .16f;

    public required float Radius { get; init; }

    /// <summary>Radians a second; one that turns stays.</summary>
    public float Spin { get; init; }

    protected override void Lay()
    {
        for (var i = 0; i < Most; i++)
        {
            var share = (Age - i * Pause) / Life;
            if (share < 0 || share > 1 && Spin == 0) continue;
            var (radius, angle) = (Radius * Out(share), Spin * Age);
            var colour = Spin == 0 ? Paint(1 - share * share, 1 - Out(share)) : Paint(1, 1 - Out(share));
            AddPlate(Object.Position with { Y = Height }, Level(angle) * radius, Level(angle + MathF.PI / 2) * radius, colour);
        }
    }
}
