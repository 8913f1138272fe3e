using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>A box that lets the man of its layer shine, and perhaps the ball, when he has used a skill.</summary>
public class SkillEffect : SkillBox
{
    private (SceneObject Actor, int Frame)? shown;

    /// <summary>One of <see cref="EffectLayout"/>.</summary>
    public required string effectTemplate { get; init; }

    /// <summary>The effect goes along with him.</summary>
    public bool isChildOfTarget { get; init; } = true;

    /// <summary>The ball gets a copy too.</summary>
    public bool ballEffect { get; init; }

    public float waitTime { get; init; }

    public float duration { get; init; } = 1.2f;

    protected override bool IsEffect => true;

    protected override IEnumerator Show(SceneObject actor, Player.SkillID skill)
    {
        if (waitTime > 0) yield return Wait.Seconds(waitTime);
        if (IsLeaving || IsShownBeside(actor)) yield break;
        shown = (actor, World.Frame);
        var onBall = ballEffect && cutScene.theBall is { } ball ? EffectEmitter.LightBall(effectTemplate, ball) : null;
        SetTimes(EffectEmitter.Light(effectTemplate, actor, isChildOfTarget), onBall);
    }

    protected virtual void SetTimes(EffectEmitter onMan, EffectEmitter? onBall)
    {
        onMan.duration = duration;
        onBall?.duration = duration;
    }

    /// <summary>A skill may be of several categories, whose boxes share an object: he shall not shine twice as bright for that.</summary>
    private bool IsShownBeside(SceneObject actor) =>
        Object.GetAll<SkillEffect>().Any(box => box.shown == (actor, World.Frame) && box.effectTemplate == effectTemplate);
}
