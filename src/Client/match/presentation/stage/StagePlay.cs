using System.Collections;
using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>
/// Plays the attack of the script, again and again. Men and ball get their next way only when they enter the box at the end of
/// the last one, as in every scene of a match; the times of the script keep them together.
/// </summary>
internal sealed class StagePlay : Component
{
    private const float KickOff = 2, Celebration = 13, RunningPace = 5.2f, WalkingPace = 1.3f, ReturningPace = 3.2f;

    private static readonly Vector3 corner = new(46, 0, -27);

    private double startedAt;
    private int score, crowd;

    public required SceneObject Ball { get; init; }

    public required IReadOnlyDictionary<string, StageMan> Men { get; init; }

    /// <summary>The boxes that drive the attack.</summary>
    public required SceneObject Boxes { get; init; }

    public required StageOverlay Overlay { get; init; }

    public required FollowCamera Camera { get; init; }

    /// <summary>Seconds since the attack began.</summary>
    public float Clock => (float)(World.Time - startedAt);

    /// <summary>Sends a man on his next leg.</summary>
    public void Run(StageMan man, int leg) => man.Run(leg, man.Legs[leg].Until - Clock);

    /// <summary>The ball has come to a touch: it is played on when its time has come.</summary>
    public void Touch(int number) => Run(PlayOn(number));

    public void Score()
    {
        Overlay.Show(++score);
        Overlay.Say("Tarn! Merrow Bay score, and how!");
        Run(Celebrate());
    }

    protected override void OnStart()
    {
        CameraUtility.setupCamera();
        Run(Sound.SetupSound());
        crowd = World.Audio.Play("83_crowd_L", loop: true);
        Begin();
    }

    protected override void OnDestroy() => World.Audio.Stop(crowd);

    private void Begin()
    {
        startedAt = World.Time;
        Boxes.ActiveSelf = true;
        Ball.StopTweens();
        Ball.Position = StageScript.BallPlaces[0];
        Run(Prepare(0));
        Run(Start());
        Run(Film());
        Run(Save());
    }

    private IEnumerator Start()
    {
        yield return At(KickOff);
        Sound.PlaySe("64_whistle_L");
        foreach (var man in Men.Values) Run(man, 0);
    }

    /// <summary>The keeper jumps for it, lies beaten, gets up and can't believe it.</summary>
    private IEnumerator Save()
    {
        var keeper = Men["Away 1"];
        foreach (var (from, action, seconds) in StageScript.Save)
        {
            yield return At(from);
            keeper.Act(action, corner, seconds, goesAlong: true);
        }
    }

    private IEnumerator Film()
    {
        foreach (var shot in StageScript.Shots)
        {
            yield return At(shot.From);
            (Camera.Target, Camera.Offset, Camera.Angle) = (shot.Man is null ? Ball : Men[shot.Man].Object, shot.Offset, shot.Angle);
            if (shot.IsCut) Camera.Cut();
        }
    }

    private IEnumerator PlayOn(int number)
    {
        var touch = StageScript.Touches[number];
        yield return At(touch.Time);
        Overlay.Say(touch.Text);
        Sound.PlaySe(touch.Rise > 0 ? "32_ball_kick_L" : "21_boal_touch");
        if (number + 1 == StageScript.Touches.Length)
        {
            Ball.FollowPathAt(StageScript.ShotSpeed, StageScript.BallPath(number));
            yield break;
        }
        Ball.FollowPath(StageScript.BallPath(number), StageScript.Touches[number + 1].Time - Clock);
        Run(Prepare(number + 1));
    }

    /// <summary>Lets a man begin his movement in time to meet the ball.</summary>
    private IEnumerator Prepare(int number)
    {
        var touch = StageScript.Touches[number];
        yield return At(touch.Time - touch.Contact);
        Men[touch.Man].Act(touch.Action, StageScript.BallTarget(number), touch.Contact + .35f);
    }

    private IEnumerator Celebrate()
    {
        Sound.PlaySe("79_net");
        Sound.PlaySe("38_goal_L");
        yield return Wait.Seconds(.6f);
        Boxes.ActiveSelf = false;
        var place = 0;
        foreach (var man in Men.Values.Where(m => !m.IsKeeper))
            if (man.IsHome) Join(man, man.Name == StageScript.Touches[^1].Man ? 0 : ++place);
            else man.Go(StageScript.StartOf(man.Name), WalkingPace);
        yield return Wait.Seconds(Celebration);
        Overlay.Say("");
        foreach (var man in Men.Values) man.Go(StageScript.StartOf(man.Name), ReturningPace);
        yield return At(StageScript.Restart);
        Begin();
    }

    /// <summary>The scorer runs to the middle of the feast, the others around him.</summary>
    private static void Join(StageMan man, int place)
    {
        var (angle, ring) = (place * 2.4f, place == 0 ? 0 : .9f + place * .22f);
        man.Go(corner + new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * ring, RunningPace)
            .Then(() => man.Act(AnimationId.F_Joy, corner, Celebration));
    }

    private object At(float time) => Wait.Until(() => Clock >= time);
}
