using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>Lets the plate on its object swell and fade, calling for a press.</summary>
public sealed class RtmGlow : Component
{
    private const float Brightest = .4f, HalfBeat = .3f;

    protected override void OnFrame() =>
        Get<Plate>()!.Tint = Theme.Accent with { A = Brightest * MathF.Abs((float)(World.Time / HalfBeat % 2) - 1) };
}
