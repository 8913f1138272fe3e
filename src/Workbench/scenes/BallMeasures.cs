/*
 * Checks the ball's path in a finished film against touches, hands, grass, bodies, goal frame and
 * net, and then against the outcome. Measure runs the checks in turn, mostly by giving AtMost a
 * limit and a value for a frame. Checks for collisions use Way, the straight piece between two
 * frames, because a ball at 32 m/s moves 0.53 m in one frame and could skip a thin post. The
 * attacked goal lies towards +x.
 */
using System.Numerics;
using Zel.Match;
using static Zel.Workbench.Pose;

namespace Zel.Workbench;

/// <summary>The ball moves only when somebody really meets it, passes through nothing, and ends where the chance says.</summary>
internal sealed class BallMeasures(Film film) : Measures(film)
{
    private const float Fastest = 32, InHands = .1f, Slack = .02f;

    /// <summary>How near the ball's middle may come to a bone; legs count only for those who are not playing it.</summary>
    private static readonly (Part Part, float Room)[] trunk = [(Part.Belly, .18f), (Part.Chest, .18f), (Part.Head, .18f)],
        body = [.. trunk, (Part.LeftThigh, .13f), (Part.RightThigh, .13f), (Part.LeftShin, .11f), (Part.RightShin, .11f)];

    protected override void Measure()
    {
        if (!Film.HasBall) return;
        foreach (var touch in Film.Touches.Where(touch => touch.Distance > touch.Reach))
            Note(touch.Frame, Name(touch.Man), "touch",
                $"the ball changes its way {touch.Distance:0.00} m from his {touch.With} " +
                $"in {Film[touch.Frame].Men[touch.Man].Clip?.Name} {Where(touch.Frame, touch.Man)}, at most {touch.Reach}");
        // Asking who held the ball two frames earlier gives it two frames to settle after a catch.
        // With no holder the value is 0 and passes.
        AtMost(InHands, Ball, "hold",
            f => Film.Holder(f - 2) is { } man ? Vector3.Distance(Film[f].Ball, Film[f].Men[man].BetweenPalms) : 0,
            (_, off) => $"{off:0.00} m from the middle of the palms, at most {InHands}");
        AtMost(Slack, Ball, "grass", f => GoalFrame.BallRadius - Film[f].Ball.Y, (_, deep) => $"{deep:0.00} m in the grass");
        AtMost(Fastest, Ball, "ball speed", f => Film.BallSpeed(f).Length(), (_, speed) => $"{speed:0.0} m/s, at most {Fastest}");
        foreach (var man in Men)
            AtMost(0, Name(man), "through", f => Depth(f, man), (f, _) => $"the ball passes through him {Where(f, man)}");
        // The depth is the room that bar and ball need together, less the distance from the ball's
        // way to the nearest bar, so it is negative while the ball is clear.
        AtMost(Slack, Ball, "post", f => GoalFrame.Thickness + GoalFrame.BallRadius - GoalFrame.Bars.Min(bar => bar.DistanceTo(Way(f))),
            (_, deep) => $"{deep:0.00} m in a post or the bar");
        AtMost(0, Ball, "net", f => IsThroughNet(f) ? 1 : 0, (f, _) => $"passes through the net at {Film[f].Ball:0.0}");
        // FindIndex gives -1 when the ball is never in. A goal is judged by the last still alone,
        // a miss by any still.
        var scored = Film.Stills.FindIndex(still => IsScored(still.Ball));
        if (Film.IsGoal && !IsScored(Film.Stills[^1].Ball)) Note(Film.Count, Ball, "goal", "it is a goal, but the ball does not end in it");
        if (!Film.IsGoal && scored >= 0) Note(scored, Ball, "goal", "it is no goal, but the ball is over the line");
    }

    private static bool IsBeforeBack(Vector3 ball) => ball.X < GoalNet.Back(ball.Y) + GoalNet.Give + .1f;

    private static bool IsInside(Vector3 ball) => GoalFrame.Encloses(ball) && IsBeforeBack(ball);

    /// <summary>
    /// The ball's middle must be past the line by the frame's thickness and its own radius, so a
    /// ball still partly on the line does not count.
    /// </summary>
    private static bool IsScored(Vector3 ball) => IsInside(ball) && ball.X > GoalFrame.Line + GoalFrame.Thickness + GoalFrame.BallRadius;

    private Bone Way(int frame) => new(Film[frame - 1].Ball, Film[frame].Ball);

    /// <summary>
    /// Both ends must lie beyond the goal line. A ball that enters through the mouth starts in
    /// front of it and is therefore not counted.
    /// </summary>
    private bool IsThroughNet(int frame) =>
        Way(frame) is var (from, to) && IsInside(from) != IsInside(to) && MathF.Min(from.X, to.X) > GoalFrame.Line;

    /// <summary>
    /// Gives the deepest overlap of the ball's way with his bones. A way 0.15 m from the chest,
    /// which needs 0.18, gives 0.03, and anything above 0 is noted.
    /// </summary>
    private float Depth(int frame, int man)
    {
        var pose = Film[frame].Men[man];
        if (Vector3.Distance(pose.Hips, Film[frame].Ball) > 2 || Film.Holder(frame) == man) return 0;
        // The ball is his while he dribbles or within 23 frames of his own touch; then his legs
        // may meet it and only the trunk is measured.
        var isHis = pose.Plays("dribble") ||
            Film.Touches.Any(touch => touch.Man == man && Math.Abs(touch.Frame - frame) < Film.Frames(.4f));
        return (isHis ? trunk : body).Max(bone => bone.Room - pose[bone.Part].DistanceTo(Way(frame)));
    }
}
