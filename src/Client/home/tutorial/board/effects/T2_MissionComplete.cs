/*
 * Composes a sequence of 1.9 seconds in which the ball's way, its roll and the veil follow the
 * same t, then Swell runs forth and back on the caption, and the star closes it.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>All nine are done: a ball rolls in under a white veil, and the caption swells.</summary>
public sealed class T2_MissionComplete : MissionEffect
{
    private const float BALL_SPEED = .8f, STEP2_WAIT = .3f, STEP3_WAIT = .3f, STEP4_WAIT = .5f, MASK_ALPHA = .4f;
    private const float COMPLETE_BASE_SCALE = 1, COMPLETE_BIG_SCALE = 1.5f, Roll = 720;

    public required SceneObject Img_Ball { get; init; }
    public required SceneObject Img_MissionComplete { get; init; }
    public required SceneObject Img_Star { get; init; }
    public required FlatRenderer Img_Mask { get; init; }

    protected override StepMachine Compose() => new StepMachine()
        .Do(() => Sound.PlaySe("11_syoukaku"))
        .Over(BALL_SPEED, t =>
        {
            Slide(Img_Ball, -Canvas.Size(World.Screen).X * .6f, 0, t);
            // Two full turns, so the ball stands upright when it stops.
            Img_Ball.LocalAngles = new(0, 0, -Roll * t);
            Img_Mask.Tint = Colour.White with { A = MASK_ALPHA * t };
        })
        .Do(() => Img_MissionComplete.ActiveSelf = true)
        .Over(STEP2_WAIT, Swell)
        .Over(STEP3_WAIT, t => Swell(1 - t))
        .Do(() => Img_Star.ActiveSelf = true)
        .Wait(STEP4_WAIT);

    /// <summary>
    /// A share of 0 gives scale 1, .5 gives 1.25 and 1 gives 1.5; the second pass hands in 1 - t
    /// and so ends at the plain size.
    /// </summary>
    private void Swell(float share) =>
        Img_MissionComplete.LocalScale = new(new System.Numerics.Vector2(float.Lerp(COMPLETE_BASE_SCALE, COMPLETE_BIG_SCALE, share)), 1);
}
