/*
 * Turns the planned parts into runs that fit together and leaves the result in each part's places.
 * Every run is first sketched alone, in an order that lets followers read those they follow. Then
 * come rounds in which men are pushed apart, moved off the ball's path and put level with a
 * receiver, each push being a nudge that takes effect only when its run is solved again. Ticks
 * held by a date or a clip are not pushed. The rounds end early once nothing changes, and a run
 * that is still too fast is refused.
 */
using System.Numerics;

namespace Zel.Match.Directing;

/// <summary>Works out all runs together, so that nobody passes through another man or the ball, runs too fast, or is offside.</summary>
internal static class Running
{
    /// <summary>As fast as a keeper can move without leaving his crouch.</summary>
    public const float Shuffle = .4f;

    /// <summary>
    /// Runs are limited to the lower speed while they are adjusted, which leaves .5 m/s of slack
    /// before the final check refuses one.
    /// </summary>
    private const float Cruising = 7.9f, Fastest = 8.4f, Elbowroom = 1, AtGrips = .55f, BallRoom = .6f, OutOfReach = 1.05f;
    private const int Rounds = 16;

    public static void WorkOut(ScenePlan plan)
    {
        // Defenders follow attackers, and whoever is told to follow somebody comes after him.
        var parts = plan.Parts.Values.OrderBy(part => !part.Attacks).ThenBy(part => part.Orders.Exists(order => order.Other is not null));
        Run[] runs = [.. parts.Select(part => new Run(plan, part))];
        // Sketching ends by solving the run and setting its part's places, so the order of the
        // array decides whose run is ready for whom.
        foreach (var run in runs) run.Sketch();
        Vector3[] ball = plan.HasBall ? [.. Enumerable.Range(0, plan.TickCount).Select(tick => plan.Ball.At(tick * Ticks.Step))] : [];
        for (var round = 0; round < Rounds; round++)
        {
            // Building the set at once limits every run before any push is worked out.
            var changed = runs.Where(run => run.Line.Limit(Cruising)).ToHashSet();
            for (var i = 0; i < runs.Length; i++)
            {
                for (var j = 0; j < i; j++) Separate(plan, runs[i], runs[j], changed);
                if (LetBallPass(plan, runs[i], ball)) changed.Add(runs[i]);
            }
            KeepOnside(plan, runs, changed);
            if (changed.Count == 0) break;
            // Solving waits until all pushes are in. Two nudges of one run at the same tick don't
            // add up: the later one sets the target, and only the weight grows.
            foreach (var run in changed) run.Solve();
        }
        foreach (var run in runs) CheckPace(run);
    }

    private static void Separate(ScenePlan plan, Run one, Run other, HashSet<Run> changed)
    {
        var (his, theirs) = (one.Part.Role, other.Part.Role);
        var isContest = plan.Contests.Contains((his, theirs)) || plan.Contests.Contains((theirs, his));
        var (a, b) = (one.Line.Values, other.Line.Values);
        // Men who stand still, as in a wall, stand as close as they are written.
        var room = isContest ? AtGrips : Math.Clamp(Vector2.Distance(a[0], b[0]) - .05f, AtGrips, Elbowroom);
        for (var tick = 1; tick + 1 < a.Length; tick++)
        {
            var gap = Vector2.DistanceSquared(a[tick], b[tick]);
            // Only the tick of closest approach counts, and only below about 89% of the room. At
            // the last tick but one, men who are still closing in count too.
            if (gap >= room * room * .8f || gap > Vector2.DistanceSquared(a[tick - 1], b[tick - 1])
                || gap >= Vector2.DistanceSquared(a[tick + 1], b[tick + 1]) && tick + 2 < a.Length) continue;
            // Within 10 cm the direction between them means little, so they part at right angles
            // to their relative movement.
            var away = gap > .01f ? (a[tick] - b[tick]).Unit() : (a.Velocity(tick) - b.Velocity(tick)).Unit().Right();
            // With 1 m of room and .5 m between them, two free men move .3 m each; if one is held,
            // the other moves .55 m.
            var push = away * (room - MathF.Sqrt(gap)) * (one.IsFree(tick) && other.IsFree(tick) ? .6f : 1.1f);
            foreach (var (run, by) in new[] { (one, push), (other, -push) })
            {
                if (!run.IsFree(tick)) continue;
                run.Nudge(tick, by);
                changed.Add(run);
            }
        }
    }

    private static bool LetBallPass(ScenePlan plan, Run run, Vector3[] ball)
    {
        var (worst, push) = (-1, Vector2.Zero);
        for (var tick = 1; tick < ball.Length; tick++)
        {
            if (MathF.Min(ball[tick].Y, ball[tick - 1].Y) > 2.3f || !run.IsFree(tick)) continue;
            var (before, after) = (run.Line.Values[tick - 1] - ball[tick - 1].Flat(), run.Line.Values[tick] - ball[tick].Flat());
            var step = after - before;
            // The nearest point to the ball on his way relative to it, so a fast ball can't slip
            // past between two ticks. From (-1, .3) to (1, .3) it is (0, .3), which lacks .3 m of
            // a room of .6.
            var nearest = before + step * Math.Clamp(-Vector2.Dot(before, step) / MathF.Max(step.LengthSquared(), 1e-8f), 0, 1);
            if (nearest.Length() >= OutOfReach) continue;
            var lack = RoomFor(plan, run.Part.Role, tick * Ticks.Step) - nearest.Length();
            if (lack <= MathF.Max(.09f, push.Length())) continue;
            (worst, push) = (tick, (nearest.Length() > .03f ? nearest.Unit() : step.Unit().Right()) * lack);
        }
        // One push a round, at the tick that lacks most; a lack of up to 9 cm is let be.
        if (worst >= 0) run.Nudge(worst, push * 1.15f);
        return worst >= 0;
    }

    /// <summary>A ball that another man runs with must look like his; one's own needs no room.</summary>
    private static float RoomFor(ScenePlan plan, Role man, float time)
    {
        if (plan.Touches.Exists(touch => touch.Role == man && MathF.Abs(touch.Time - time) < .15f)) return 0;
        var last = plan.Touches.FindLast(touch => touch.Time <= time)?.Role;
        // The same man touching before and after means that he is running with it. Otherwise, also
        // before the first touch and after the last, the ordinary room applies.
        return last is null || last != plan.Touches.Find(touch => touch.Time > time)?.Role ? BallRoom : last == man ? 0 : OutOfReach;
    }

    /// <summary>As a pass is played, a defender who is always there is put level with its receiver.</summary>
    private static void KeepOnside(ScenePlan plan, Run[] runs, HashSet<Run> changed)
    {
        foreach (var (pass, next) in plan.Touches.Zip(plan.Touches.Skip(1)))
        {
            if (pass.Role == next.Role || !plan.Parts[pass.Role].Attacks || !plan.Parts[next.Role].Attacks) continue;
            var tick = Ticks.Before(pass.Time);
            var line = plan.Parts[next.Role].Places[tick].X + .4f;
            var last = runs.Where(run => run.Part.Role is Role.InitiatorOpponent or Role.LastPasserOpponent or Role.ShooterOpponent)
                .MaxBy(run => run.Line.Values[tick].X);
            // Nothing is done if the defender is held, or if he, the ball or x = 0 is already as
            // far forward as the line. With the receiver at 30 and the defender at 28, the line is
            // 30.4 and he is drawn to 30.6.
            if (last is null || !last.IsFree(tick) || MathF.Max(last.Line.Values[tick].X, MathF.Max(pass.Place.X, 0)) >= line) continue;
            last.Nudge(tick, new(line + .2f - last.Line.Values[tick].X, 0));
            changed.Add(last);
        }
    }

    private static void CheckPace(Run run)
    {
        var places = run.Line.Values;
        // The longest step between two ticks gives the top speed, and the refusal names the
        // passage of the next date after it.
        var tick = Enumerable.Range(0, places.Length - 1).MaxBy(i => Vector2.DistanceSquared(places[i], places[i + 1]));
        var speed = Vector2.Distance(places[tick], places[tick + 1]) / Ticks.Step;
        if (speed <= Fastest) return;
        var (place, time) = (places[tick], tick * Ticks.Step);
        var detail = FormattableString.Invariant($"{speed:0.0} m/s at {place.X:0},{place.Y:0}, second {time:0.0}");
        throw run.PassageAt(tick).Refuse($"{run.Part.Role.Letter()} can't be there in time: it takes {detail}");
    }
}
