using Zel.Engine;
using Zel.Match.Directing;
using static Zel.Match.CutScene.SE;

namespace Zel.Match;

/// <summary>Makes the boxes for all that a plan says, shows and lets be heard, and the one that ends the scene.</summary>
internal sealed class CueLayout(CutScene scene, ScenePlan plan, PlanLayout layout)
{
    // The crowd needs a moment to take it in.
    private const float Roar = .15f;

    // Seconds of a skill board: one from before the finish makes way for it, as a third row would stand before the goal.
    private const float BoardStands = 1.5f, BoardIsRead = .9f, SameMoment = .1f;

    public void Lay()
    {
        foreach (var cue in plan.Cues)
        {
            // A burst that stays where the ball is must not wait for the next fixed step.
            if (cue.Sentence is Sentence.Skills { Man: { } man, Which: var which })
                layout.Box(man, cue.Time - World.FixedStep, Skills(man, which, cue.Time));
            else layout.Box((cue.Sentence as Sentence.AbilityBoard)?.Man, cue.Time, BoxFor(cue));
        }
        if (plan.Scored is { } scored) Crowd(scored, BOOING_OR_CHEERING_FOR_GOAL);
        else if (plan.Touches is [.., var last] && !plan.Parts[last.Role].Attacks) Crowd(last.Time, BOOING_OR_CHEERING_FOR_SAVING);
        layout.Box(null, plan.End, new EndTrigger());
    }

    private static Component BoxFor(Cue cue) => cue.Sentence switch
    {
        Sentence.Say say => new ShowParameterTrigger { commentary = true, selectCommentary = say.Slot },
        Sentence.Counter counter => new ShowParameterTrigger { changeDegreesOfSuccess = true, process = counter.Stage },
        Sentence.AbilityBoard board => new MoveTrigger
        {
            OnlyFor = board.Man,
            showParameter = true,
            parameter = board.Ability,
            // A keeper who steps up for a free kick has no Kick to show.
            parameterForKeeper = board.Man == Role.Keeper ? SceneBox.parameterType.None : SceneBox.parameterType.Toughness,
            duration = cue.Seconds,
        },
        Sentence.Sound sound => new SoundBox { sound = sound.Name },
        var other => throw new ArgumentException($"No box shows {other}."),
    };

    private void Crowd(float time, CutScene.SE sound) =>
        layout.Box(null, time, new MoveTrigger { playSE = true, se = sound, seWait = Roar });

    /// <summary>The effect suits what he does at that moment.</summary>
    private IEnumerable<Component> Skills(Role man, int which, float time)
    {
        var cue = SkillCue.Of(scene.Script.Scene, man)[which];
        var untilFinish = plan.Finish - time;
        var boards = cue.Boards(untilFinish > SameMoment ? Math.Clamp(untilFinish, BoardIsRead, BoardStands) : BoardStands);
        if (man == Role.Initiator && scene.theResult is { isIntercepted: true })
            return [.. boards, new SkillEffectForIntercept { effectTemplate = EffectLayout.Intercept, ballEffect = true }];
        var kind = plan.Touches.Find(touch => touch.Role == man && MathF.Abs(touch.Time - time) < SameMoment)?.Kind;
        var effect = !plan.Parts[man].Attacks ? EffectLayout.Defence
            : kind switch { TouchKind.Shot => EffectLayout.Shot, TouchKind.Pass => EffectLayout.Pass, _ => EffectLayout.Run };
        var isOnBall = effect is EffectLayout.Shot or EffectLayout.Pass;
        return [.. boards, .. cue.Boxes(_ => new SkillEffect { effectTemplate = effect, ballEffect = isOnBall })];
    }
}
