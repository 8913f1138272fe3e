using System.Numerics;
using Zel.PlayerAvatar;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>How a man comes to the ball.</summary>
/// <param name="Incoming">the heading of the ball, where it comes from somebody else</param>
internal readonly record struct Approach(float Heading, float Speed, float? Incoming);

/// <summary>Chooses the clip, the foot and the heading with which a man meets the ball.</summary>
internal static class Meetings
{
    private const float RunningFrom = 2.6f, SharpestTurn = 65, StraightEnough = 8, OverShoulder = 72;

    public static AnimationId GaitWithBall(float speed) =>
        speed <= 2.2f ? AnimationId.F_DribbleB : speed <= 4.05f ? AnimationId.F_DribbleA : AnimationId.F_Fullspeed;

    public static Meeting Choose(Sentence.Play play, Vector2 place, Vector2 target, Approach approach)
    {
        var (verb, manner, kick) = (play.Verb, play.Manner, (target - place).Heading());
        if (manner.From is { } from) approach = approach with { Heading = (place - from).Heading() };
        if (verb.Kind == TouchKind.Dribble)
        {
            var pace = Math.Clamp(approach.Speed, 2, MathF.Max(2, manner.Speed ?? verb.Speed));
            var way = Towards(kick, approach.Heading, verb.Sequel is null ? verb.Slack : 0);
            return new(play, place.Up(BallRadius), target, way, null, GaitWithBall(pace), pace);
        }
        var inTheRun = Towards(kick, approach.Heading, verb.Slack);
        var isRunning = verb.Standing is null || verb.Running is not null
            && (manner.IsRunning ?? (approach.Speed >= RunningFrom && MathF.Abs(Turn(approach.Heading, inTheRun)) <= SharpestTurn));
        var heading = verb.Kind switch
        {
            // He comes across the ball's way, from the side that it leaves behind.
            TouchKind.Tackle when manner.From is not null => approach.Heading,
            TouchKind.Tackle => (approach.Incoming ?? kick) + Side(Turn(approach.Incoming ?? kick, kick)) * verb.Slack,
            _ when isRunning => inTheRun,
            TouchKind.Trap => Towards(approach.Incoming + 180 ?? kick, kick, verb.Slack),
            _ => Towards(kick, approach.Incoming + 180 ?? approach.Heading, verb.Slack),
        };
        // A ball that he waits for must not come through his back.
        if (!isRunning && approach.Incoming is { } incoming && Turn(incoming, heading) is var open && MathF.Abs(open) < OverShoulder)
            heading = incoming + Side(open) * OverShoulder;
        var movement = (isRunning ? verb.Running : verb.Standing)!;
        // A foot kicks across the body, and bends the ball the same way.
        var clip = movement.Form(manner.IsLeftFooted ?? (manner.Curl != 0 ? manner.Curl < 0 : Turn(heading, kick) > StraightEnough));
        var height = clip.Contact().Place.Y;
        return new(play, place.Up(height < .2f ? BallRadius : height), target, heading, movement, clip, approach.Speed);
    }
}
