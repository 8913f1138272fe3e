using System.Collections;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>A box that can give the man who enters another clip.</summary>
public abstract class AnimatingBox : ReportBox
{
    public AnimationId animationID { get; set; }
    public float crossFadeTime { get; set; }

    /// <summary>In a mirrored scene he shows <see cref="revAnimationID"/> instead.</summary>
    public bool useReverseAnimation { get; set; }
    public AnimationId revAnimationID { get; set; }
    public float revAnimWait { get; set; }

    protected IEnumerator PlayAnimation(SceneObject target)
    {
        var isReversed = cutScene.reverseFlag && useReverseAnimation;
        if (isReversed && revAnimWait > 0) yield return Wait.Seconds(revAnimWait);
        var clip = isReversed ? revAnimationID : animationID;
        if (target.GetInChildren<AvatarController>() is { } avatar) avatar.CrossFadeAnimation(clip, crossFadeTime);
        else target.Get<Animation>()?.Animator.CrossFade(clip.GetLabel(), crossFadeTime);
    }
}
