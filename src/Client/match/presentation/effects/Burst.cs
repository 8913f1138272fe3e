using System.Numerics;

namespace Zel.Match;

/// <summary>What stays where the ball was struck: rays that fly apart, or a flash or ring that opens towards the viewer.</summary>
/// <param name="rays">0 shows its texture whole</param>
internal sealed class Burst(int rays) : EffectShape(Math.Max(1, rays))
{
    private Vector3 place;

    public required float Radius { get; init; }

    protected override void OnStart() => place = Object.Position;

    protected override void Lay()
    {
        var share = Age / Life;
        if (share >= 1) return;
        var right = Side(place, Vector3.UnitY, 2);
        var up = Side(place, right, 2);
        if (rays == 0) AddPlate(place, right * Radius * Out(share), up * Radius * Out(share), Paint(1 - share * share, 1 - share));
        for (var i = 0; i < rays; i++)
        {
            var angle = (i + Luck(i, 0) * .8f) / rays * MathF.Tau;
            var way = (right * MathF.Cos(angle) + up * MathF.Sin(angle)) * Radius * (.55f + .45f * Luck(i, 1));
            AddRay(place + way * (.08f + .75f * share * share), place + way * (.25f + .75f * Out(share)), Radius * .11f, 1 - share * share);
        }
    }
}
