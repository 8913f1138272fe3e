using Zel.Engine;

namespace Zel;

/// <summary>Lets its object appear softly, and only when it stays: what is over at once should not flash.</summary>
public sealed class LateShow(float delay = .3f) : Component
{
    private const float FadeTime = .2f;

    private float passed;

    protected override void OnEnable()
    {
        passed = 0;
        Object.GetOrAdd<Opacity>().Value = 0;
    }

    protected override void OnFrame()
    {
        passed += World.Delta;
        Object.GetOrAdd<Opacity>().Value = Math.Clamp((passed - delay) / FadeTime, 0, 1);
    }
}
