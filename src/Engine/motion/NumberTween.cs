/*
 * Turns each eased share from Tween into a number for a callback.
 */
namespace Zel.Engine;

/// <summary>Hands a running number to somebody.</summary>
internal sealed class NumberTween(SceneObject target, float from, float to, float seconds, EaseType ease, Action<float> take)
    : Tween(target, TweenKind.Number, seconds, ease)
{
    private protected override void Begin() { }

    /// <summary>
    /// Some easings swing past the ends: from 10 to 20, share 1.1 hands over 21.
    /// </summary>
    private protected override void Apply(float share, float dt) => take(from + (to - from) * share);
}
