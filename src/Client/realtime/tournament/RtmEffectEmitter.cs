using System.Collections;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>Sets movements off one after the other, and goes when the last has ended.</summary>
public sealed class RtmEffectEmitter(params RtmEffectEmitter.EffectDesc[] mEffects) : Component
{
    /// <returns>what a routine yields to wait for its end</returns>
    public object Create(SceneObject anchor)
    {
        anchor.Children.Add(Piece.At(0, 0, this));
        return Wait.Until(() => !IsAlive);
    }

    protected override void OnStart() => Run(Emit());

    protected override void OnDisable() => Object.Destroy();

    private IEnumerator Emit()
    {
        foreach (var effect in mEffects)
        {
            if (effect.delay > 0) yield return Wait.Seconds(effect.delay);
            Object.Children.Add(effect.Make());
        }
        yield return Wait.Until(() => Object.GetInChildren<TweenHelper>(includeInactive: false) is not { IsAlive: true });
        Object.Destroy();
    }

    /// <param name="delay">Seconds after the one before.</param>
    public sealed record EffectDesc(float delay, Func<SceneObject> Make);
}
