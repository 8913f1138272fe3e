using Zel.Engine;

namespace Zel.Match;

/// <summary>Lets a skill's effect live for a time, and fade in its last moments.</summary>
public class EffectEmitter : Component
{
    private const float Fading = .3f;

    private Opacity opacity = null!;

    public float duration { get; set; } = 1;

    /// <summary>Seconds that it has lived.</summary>
    public float t { get; private set; }

    /// <summary>A copy of a template where somebody is; one that is attached goes along with him.</summary>
    public static EffectEmitter Light(string template, SceneObject place, bool isAttached)
    {
        var copy = World.Current.Create(template, isAttached ? place : null);
        copy.Position = place.Position;
        return copy.Get<EffectEmitter>()!;
    }

    /// <summary>A copy that flies with the ball and draws its trail.</summary>
    public static EffectEmitter LightBall(string template, SceneObject ball)
    {
        var copy = Light(template, ball, isAttached: true);
        copy.Get<Trail>()!.Enabled = true;
        return copy;
    }

    protected override void OnCreate() => opacity = Object.GetOrAdd<Opacity>();

    protected override void OnFrame()
    {
        t += World.Delta;
        opacity.Value = Math.Clamp((duration - t) / Fading, 0, 1);
        if (t >= duration) Object.Destroy();
    }
}
