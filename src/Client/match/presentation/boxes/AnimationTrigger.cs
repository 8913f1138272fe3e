using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Gives who enters another clip, without moving him. It brings the scene forward at once, before any wait of its own.</summary>
public sealed class AnimationTrigger : AnimatingBox
{
    protected override float BoardDelay => .1f;

    protected override IEnumerator Entered(SceneObject actor)
    {
        if (!Fits()) yield break;
        if (changeFlag) cutScene.progress = changeTo;
        if (useFlag) yield return WaitForGoSign();
        canStart = false;
        if (useReverseAnimation && revAnimWait > 0) yield return Wait.Seconds(revAnimWait);
        if (IsLeaving || actor.IsDestroyed) yield break;
        Run(PlayAnimation(actor));
        Report(actor);
    }
}
