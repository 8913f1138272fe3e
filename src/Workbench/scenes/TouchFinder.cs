/*
 * Walks through the film and compares the ball's velocity just before and just after each frame.
 * Where bounce, gravity, net and boards don't account for the change, Nearest names the man and
 * the bone closest to the ball. Neighbouring hits are merged into one touch.
 */
using System.Numerics;

namespace Zel.Workbench;

/// <summary>Finds the moments at which the ball does what it would not do by itself.</summary>
internal sealed class TouchFinder(Film film)
{
    private const float Gain = 2, Loss = 5, Turn = 20, Slow = 1, Gravity = 9.81f;

    // A new way begins between two frames, and shows in some on either side.
    private const int Smear = 3;

    public List<Touch> Find()
    {
        // Starts far enough back that the first hit is always added, so touches[^1] is never read
        // from an empty list.
        var (touches, last) = (new List<Touch>(), -Smear - 1);
        for (var frame = 2; frame < film.Count - 1; frame++)
        {
            if (!IsPlayed(frame)) continue;
            var touch = Nearest(frame);
            // Of a run of hits the one deepest within its reach stays. Since last moves on with
            // each hit, a run may grow longer than Smear.
            if (frame - last > Smear) touches.Add(touch);
            else if (touch.Distance - touch.Reach < touches[^1].Distance - touches[^1].Reach) touches[^1] = touch;
            last = frame;
        }
        return touches;
    }

    private bool IsPlayed(int frame)
    {
        var (before, after, ball) = (film.BallSpeed(frame - 1), film.BallSpeed(frame + 1), film[frame].Ball);
        if (film.Holder(frame - Smear) is not null || IsAtNetOrBoards(ball)) return false;
        var fall = Enumerable.Range(frame - Smear, Smear + 1).Max(earlier => -film.BallSpeed(earlier).Y);
        // Near the grass means within what the ball can cover vertically in Smear frames. There a
        // rise of up to the fall plus Slow is a bounce, and only the level speeds are compared:
        // after a fall of 6, a rise of 7 passes as one. In the air, two frames of gravity are
        // taken off first.
        var isAtGrass = ball.Y < GoalFrame.BallRadius + .02f + Smear * Film.Step * MathF.Max(fall, after.Y);
        // The grass gives back less than it got.
        if (isAtGrass && after.Y <= MathF.Max(0, fall) + Slow) (before, after) = (before.Flat(), after.Flat());
        else if (!isAtGrass) before.Y -= 2 * Gravity * Film.Step;
        var change = after.Length() - before.Length();
        // At the grass a ball at 20 may lose almost 5 + 4 to friction before it counts as played.
        return change >= Gain || -change >= Loss + (isAtGrass ? before.Length() * .2f : 0) ||
            MathF.Min(before.Length(), after.Length()) > Slow && Ways.Angle(before, after) >= Turn;
    }

    private static bool IsAtNetOrBoards(Vector3 ball) =>
        ball.X > GoalFrame.Line + GoalFrame.Thickness && MathF.Abs(ball.Z) < GoalFrame.HalfWidth + .3f && ball.Y < GoalFrame.Height + .3f ||
        MathF.Abs(ball.X) > 56.5f || MathF.Abs(ball.Z) > 37;

    private Touch Nearest(int frame)
    {
        // Where the old way and the new one meet.
        var (before, after) = (film.BallSpeed(frame - 1), film.BallSpeed(frame + 1));
        // How far into the step the change came: 1 if this frame still has the old velocity, 0 if
        // it has the new one.
        var share = Math.Clamp(Vector3.Dot(film.BallSpeed(frame) - after, before - after) / (before - after).LengthSquared(), 0, 1);
        var ball = film[frame - 1].Ball + before * (share * Film.Step);
        // Reach is taken off first, so a head at .38 (.03 over) beats a foot at .30 (.05 over).
        // The nearest is returned even when he is out of reach.
        return (
            from man in Enumerable.Range(0, film.Cast.Count)
            from part in Enum.GetValues<Pose.Part>()
            where part <= Pose.Part.Chest && (film.Cast[man].IsKeeper || part is not (Pose.Part.LeftHand or Pose.Part.RightHand))
            let pose = film[frame].Men[man]
            let bone = Bone.Lerp(film[frame - 1].Men[man][part], pose[part], share)
            select new Touch(frame, man, part, bone.DistanceTo(ball), pose.IsInGait)).MinBy(touch => touch.Distance - touch.Reach)!;
    }
}
