using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>Lets a figure go back and forth between its two dribbles, to see how they blend.</summary>
public sealed class AnimationTest : Component
{
    private const int RunningSteps = 100, CloseSteps = 50;
    private const float Fade = .1f;

    private int steps;
    private bool dribble;

    protected override void OnStart() => Play(AnimationId.F_Halfspeed);

    protected override void OnFixedStep()
    {
        if (++steps < (dribble ? CloseSteps : RunningSteps)) return;
        (steps, dribble) = (0, !dribble);
        Play(dribble ? AnimationId.F_DribbleB : AnimationId.F_DribbleA);
    }

    private void Play(AnimationId clip) => Object.GetInChildren<Animation>()?.Animator.CrossFade(clip.GetLabel(), Fade);
}
