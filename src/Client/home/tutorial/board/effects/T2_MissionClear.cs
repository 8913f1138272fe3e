/*
 * Composes the caption's entry as steps in which Slide moves the pieces from a screen width away
 * to their places, the upper line from the right and the others from the left, before the star
 * appears and the whole rests for 1.5 seconds.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The caption of a clear slides in between two speed lines, with the ball behind it.</summary>
public sealed class T2_MissionClear : MissionEffect
{
    private const float STEP1_WAIT = .1f, STEP2_WAIT = .3f, STEP3_WAIT = 1.5f, BallX = -330;

    public required SceneObject Img_Ball { get; init; }
    public required SceneObject Img_MissionClear { get; init; }
    public required SceneObject Img_Line_High { get; init; }
    public required SceneObject Img_Line_Low { get; init; }
    public required SceneObject Img_Star { get; init; }

    protected override StepMachine Compose()
    {
        // .1 / (.1 + .3) = .25: the caption covers a quarter of its way alone and goes on from
        // there in the next step, without a jump.
        const float Head = STEP1_WAIT / (STEP1_WAIT + STEP2_WAIT);
        var away = Canvas.Size(World.Screen).X;
        return new StepMachine()
            .Do(() => Sound.PlaySe("34_clap_L"))
            .Over(STEP1_WAIT, t => Slide(Img_MissionClear, -away, 0, Head * t))
            .Over(STEP2_WAIT, t =>
            {
                Slide(Img_MissionClear, -away, 0, float.Lerp(Head, 1, t));
                Slide(Img_Ball, -away, BallX, t);
                Slide(Img_Line_High, away, 0, t);
                Slide(Img_Line_Low, -away, 0, t);
            })
            .Do(() => Img_Star.ActiveSelf = true)
            .Wait(STEP3_WAIT);
    }
}
