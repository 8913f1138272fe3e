using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The box for the man who begins an attack by cutting out a pass. Its template has an <see cref="EffectEmitterKai"/>.</summary>
public sealed class SkillEffectForIntercept : SkillEffect
{
    public SkillEffectForIntercept() => skillID = Player.SkillID.Intercept;

    public float ballEffDuration { get; init; } = .8f;

    protected override IEnumerator Entered(SceneObject actor)
    {
        if (cutScene.theResult!.initiaterUsedSkill is var used && used.IsOf(skillID)) yield return Show(actor, used.Id);
    }

    protected override void SetTimes(EffectEmitter onMan, EffectEmitter? onBall)
    {
        ((EffectEmitterKai)onMan).subDuration = duration;
        (onBall as EffectEmitterKai)?.mainDuration = ballEffDuration;
    }
}
