/*
 * Plays the entries of acts in an endless round with one man, one ball and a camera. Create makes
 * the objects and hangs the gallery on the camera, so Object in Show is the camera. ShowAll runs
 * Show for one act after the other. Show puts man, ball and camera back, then times the movement
 * so that the effect begins Start seconds into the act.
 */
using System.Collections;
using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>The effects of skills, one after the other, two seconds each; the shot ends in the net.</summary>
internal sealed class SkillEffectsGallery(SceneObject man, SceneObject ball) : Component
{
    /// <summary>
    /// An act lasts (Start - Meets) + Meets + (Round - Start), which is Round. What begins at Start
    /// has 1.5 seconds left: the ball's two flights take 1, the effect 1.2.
    /// </summary>
    private const float Round = 2, Start = .5f, Lasting = 1.2f, Flight = .5f;

    /// <param name="Meets">when his movement meets the ball</param>
    private sealed record Act(string Effect, AnimationId Move, Vector3 View, float Pace = 0, float Meets = 0, Vector3? Kick = null);

    /// <summary>
    /// The man's place and the ball's. The second is worked out from the first and must stand after
    /// it.
    /// </summary>
    private static readonly Vector3 place = new(42, 0, 1), spot = place + new Vector3(.45f, .11f, -.08f);

    /// <summary>
    /// Meets must not exceed Start, as Show waits for the difference; the shot leaves .16. Kick is
    /// the ball's way from its spot, not a target.
    /// </summary>
    private static readonly Act[] acts =
    [
        new(EffectLayout.Shot, AnimationId.F_DirectshotRight, new(-7, 2.2f, -2.5f), Meets: .34f, Kick: new(12.2f, 1.3f, -3)),
        new(EffectLayout.Run, AnimationId.F_Fullspeed, new(2, 3, -12), Pace: 6.4f),
        new(EffectLayout.Pass, AnimationId.F_PathRight, new(0, 3, -12), Meets: .3f, Kick: new(7, 0, 1)),
        new(EffectLayout.Defence, AnimationId.F_JumpA, new(3, 3, -12), Meets: .3f),
    ];

    protected override void OnCreate() => MatchStadium.Keep().SetShipped(LightsGallery.Colours, DayTime.Night);

    protected override void OnStart() => Run(ShowAll());

    [Level("Skill effects", IsStage = true)]
    private static IEnumerable<SceneObject> Create()
    {
        ShippedTables.Load();
        // Place 1 makes him a field player with the number 2; Show moves him from the position
        // that Man gives him.
        var man = LightsGallery.Man(new(3), 1, AnimationId.F_Stand);
        man.LocalAngles = new(0, 90, 0);
        var ball = new SceneObject("Ball") { Layer = GameLayers.Ball };
        if (BallModel.Create() is { } look) ball.Add(look);
        var camera = new Camera { CullingMask = GameLayers.Match, FieldOfView = 30, Near = .25f, Far = 900 };
        return [man, ball, new("Camera") { Components = { camera, new SkillEffectsGallery(man, ball) } }];
    }

    private IEnumerator ShowAll()
    {
        for (var i = 0; ; i++) yield return Show(acts[i % acts.Length]);
    }

    private IEnumerator Show(Act act)
    {
        (man.Position, ball.Position, Object.Position) = (place, spot, place + act.View);
        // Aims ahead along x, where the action goes: 12.2 * .4 = 4.88 for the shot, 6.4 * .6 =
        // 3.84 for the run.
        Object.LookAt(place + new Vector3(act.Pace * .6f + (act.Kick?.X ?? 0) * .4f, 1, 0));
        yield return Wait.Seconds(Start - act.Meets);
        man.Get<AvatarController>()!.PlayAnimation(act.Move);
        // The run covers 6.4 * 1.2 = 7.68; a pace of zero leaves him where he is.
        man.MoveBy(Vector3.UnitX * act.Pace * Lasting, Lasting);
        yield return Wait.Seconds(act.Meets);
        EffectEmitter.Light(act.Effect, man, isAttached: true).duration = Lasting;
        if (act.Kick is { } way)
        {
            EffectEmitter.LightBall(act.Effect, ball).duration = Lasting;
            // The second move takes back the height gained and .7 of the way: the shot rises from
            // .11 to 1.41 and drops to .11 again.
            ball.MoveBy(way, Flight).Then(() => ball.MoveBy(new(-.7f, -way.Y, 0), Flight, EaseType.InQuad));
        }
        yield return Wait.Seconds(Round - Start);
    }
}
