/*
 * Moves, enlarges and fades the given parts together over .3 seconds, each along the line from its
 * parent's origin through its own place.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>A panel bursts into four fragments, each of which flies off towards its corner.</summary>
public sealed class T2_PanelBreak : MissionEffect
{
    private const float STEP1_WAIT = .3f, Growth = 1.5f, Fading = .7f, Reach = 4;

    public required FlatRenderer[] Parts { get; init; }

    protected override StepMachine Compose()
    {
        // Each frame counts from these fixed places, since LocalPosition itself is overwritten
        // below.
        var homes = Array.ConvertAll(Parts, part => part.Object.LocalPosition);
        return new StepMachine().Over(STEP1_WAIT, t =>
        {
            foreach (var (part, home) in Parts.Zip(homes))
            {
                part.Object.ActiveSelf = t < 1;
                // Halfway a part is at 2.5 times its home; at t = 1 it is hidden and put back
                // there.
                part.Object.LocalPosition = t < 1 ? Vector3.Lerp(home, home * Reach, t) : home;
                part.Object.LocalScale = new(1 + Growth * t, 1 + Growth * t, 1);
                part.Tint = part.Tint with { A = 1 - Fading * t };
            }
        });
    }
}
