using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>
/// A footballer on the stage. He runs his legs one after the other, moves his body as fast as he goes, looks where he runs,
/// and watches the ball when he stands.
/// </summary>
internal sealed class StageMan : Component
{
    private const float TurningSpeed = 540, Fade = .2f;

    private static readonly (float Below, AnimationId Clip)[] gaits =
        [(.5f, AnimationId.F_Stand), (1.9f, AnimationId.F_Walk), (4.8f, AnimationId.F_Halfspeed)];

    private static readonly Colour homeNumber = Colour.Hex("16307A"), awayNumber = Colour.White;

    private Vector3 last;
    private float pace;
    private double busyUntil;
    private AnimationId clip = AnimationId.Kind;
    private Animation? animation;
    private ClipState? gait;
    private Vector3? target;

    public required Leg[] Legs { get; init; }

    public required bool IsHome { get; init; }

    /// <summary>The number on his back; 1 is the keeper's.</summary>
    public required int Number { get; init; }

    /// <summary>The ball, which he watches.</summary>
    public required SceneObject Ball { get; init; }

    /// <summary>The name of the path of one of his legs.</summary>
    public static string PathOf(string man, int leg) => $"{man}, leg {leg + 1}";

    public bool IsKeeper => Number == 1;

    public void Run(int leg, float seconds) => Object.FollowPath(PathOf(Name, leg), MathF.Max(seconds, .1f));

    /// <summary>Goes straight to a place.</summary>
    public Tween Go(Vector3 place, float speed) =>
        Object.MoveTo(place, Vector3.Distance(Object.Position, place) / speed, EaseType.InOutSine);

    /// <summary>Does something else than running, towards a place.</summary>
    /// <param name="goesAlong">whether the movement carries him over the pitch</param>
    public void Act(AnimationId action, Vector3 towards, float seconds, bool goesAlong = false)
    {
        busyUntil = World.Time + seconds;
        target = goesAlong ? null : towards;
        animation?.Carries = goesAlong ? Object : null;
        Play(action, .12f);
    }

    protected override void OnCreate()
    {
        last = Object.Position;
        if (Get<AvatarController>() is not { } avatar) return;
        avatar.Generate();
        animation = avatar.GetAnimations().FirstOrDefault();
        avatar.pack?.Get<MeshRenderer>()?.MaterialLike("number")?.Colour = IsHome ? homeNumber : awayNumber;
    }

    protected override void OnLateFrame()
    {
        var way = Object.Position - last;
        last = Object.Position;
        pace += (way.Length() / MathF.Max(World.Delta, .001f) - pace) * MathF.Min(1, World.Delta * 8);
        if (World.Time < busyUntil)
        {
            if (target is { } place) Turn(place - last);
            return;
        }
        animation?.Carries = null;
        Turn(pace > .5f ? way : Ball.Position - last);
        Play(Gait(pace), Fade);
        if (gait is { Clip.Speed: > 0 }) gait.Speed = pace / gait.Clip.Speed;
    }

    private void Play(AnimationId next, float fade)
    {
        if (next == clip) return;
        clip = next;
        var name = next.GetLabel();
        animation?.Animator.CrossFade(name, fade);
        gait = animation?.Animator[name];
    }

    private static AnimationId Gait(float pace)
    {
        foreach (var (below, gait) in gaits)
            if (pace < below)
                return gait;
        return AnimationId.F_Fullspeed;
    }

    private void Turn(Vector3 way)
    {
        if (new Vector2(way.X, way.Z).Length() < .001f) return;
        var away = MathF.IEEERemainder(MathF.Atan2(way.X, way.Z) * 180 / MathF.PI - Object.LocalAngles.Y, 360);
        var most = TurningSpeed * World.Delta;
        Object.LocalAngles += new Vector3(0, Math.Clamp(away, -most, most), 0);
    }
}
