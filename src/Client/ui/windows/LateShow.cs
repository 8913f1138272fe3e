using Zel.Engine;

namespace Zel;

/// <summary>
/// Lets its object appear softly, and only when it stays: what is over at once should not flash. One that comes back in the frame in which
/// it went has stayed, as one request after the other is one wait, unless a quick server answers each at once.
/// </summary>
public sealed class LateShow(float delay = .3f) : Component
{
    private const float FadeTime = .2f, AtOnce = .1f;

    private float passed;
    private int leftIn = -1;

    protected override void OnEnable()
    {
        if (World.Frame == leftIn && passed > AtOnce) return;
        passed = 0;
        Object.GetOrAdd<Opacity>().Value = 0;
    }

    protected override void OnDisable() => leftIn = World.Frame;

    protected override void OnFrame()
    {
        passed += World.Delta;
        Object.GetOrAdd<Opacity>().Value = Math.Clamp((passed - delay) / FadeTime, 0, 1);
    }
}
