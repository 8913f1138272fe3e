using Zel.Engine;

namespace Zel.PlayerAvatar;

/// <summary>Lets its object circle around a footballer, a little up and down.</summary>
public sealed class StarRing : Component
{
    private const float TurnsPerSecond = .22f, Height = .3f, Swing = .12f, SwingsPerSecond = .35f;

    private float time;

    protected override void OnFrame()
    {
        time += World.Delta;
        Object.LocalAngles = new(0, time * TurnsPerSecond * 360, 0);
        Object.LocalPosition = new(0, Height + Swing * MathF.Sin(time * SwingsPerSecond * MathF.Tau), 0);
    }
}
