/*
 * Judges the men of a film by the distances between them, by how long they stand or freeze, and by
 * what they do about passes. Measure first takes each man alone and against the others, then walks
 * through neighbouring touches to find passes between attackers. Each pass is checked for offside
 * at the moment it is played, and for defenders who let it by while it travels. Positions are
 * those of the hips, and the attack runs towards +x.
 */
using System.Numerics;

namespace Zel.Workbench;

/// <summary>Men keep clear of each other, take part in the play, and stay onside.</summary>
internal sealed class BodyMeasures(Film film) : Measures(film)
{
    private const float Apart = .5f, InContact = .3f, Idle = 1.5f, Frozen = 1, Lying = .5f, Level = .1f, Rising = .2f, FastestUp = 1.2f;
    private const float Reach = .7f, Reaction = .3f;

    private static readonly Pose.Part[] legs = [Pose.Part.LeftFoot, Pose.Part.RightFoot, Pose.Part.LeftShin, Pose.Part.RightShin];

    protected override void Measure()
    {
        // Open play lasts from the first touch to the last.
        var (from, until) = Film.Touches is [var first, ..] ? (first.Frame, Film.Touches[^1].Frame) : (0, -1);
        foreach (var man in Men)
        {
            // Men counts up from 0, so skipping man + 1 takes each pair once and never a man with
            // himself.
            foreach (var other in Men.Skip(man + 1))
                AtMost(0, Name(man), "bodies", f => Room(f, man, other) - Gap(f, man, other),
                    (f, _) => $"{Gap(f, man, other):0.00} m from {Name(other)} {Where(f, man)}, at least {Room(f, man, other)}");
            NoLongerThan(Idle, Name(man), "idle", f => f >= from && f <= until && IsSeen(f, man) && Film[f].Men[man].Clip?.Name == "stand",
                (f, seconds) => $"he has stood for {seconds:0.0} s {Where(f, man)}, at most {Idle}");
            // Somebody lying on the grass, with his hips at 0.5 m or lower, may hold the end of
            // his clip, and so may the man with the ball in his hands.
            NoLongerThan(Frozen, Name(man), "frozen",
                f => Film[f].Men[man] is { IsFinished: true, Hips.Y: > Lying } or { Clip: null } && IsSeen(f, man) && Film.Holder(f) != man,
                (f, seconds) => $"he has held the end of {Film[f].Men[man].Clip?.Name} for {seconds:0.0} s, at most {Frozen}");
            // Only a rise that starts from lying is measured. It is taken over 0.2 s, or 12
            // frames, so more than 0.24 m in that time is too fast.
            AtMost(FastestUp, Name(man), "getting up", f => IsSeen(f, man) && Film[f].Men[man].Hips.Y < Lying ? Rise(f, man) : 0,
                (f, speed) => $"his hips rise at {speed:0.0} m/s into {Film[f + Film.Frames(Rising)].Men[man].Clip?.Name}, " +
                    $"at most {FastestUp}");
        }
        // Pairs each touch with the next. Two different attackers in a row make a pass; a
        // defender's touch between them breaks it.
        foreach (var (pass, next) in Film.Touches.Zip(Film.Touches.Skip(1)))
            if (pass.Man != next.Man && Film.Cast[pass.Man].Attacks && Film.Cast[next.Man].Attacks)
            {
                MeasureOffside(pass.Frame, next.Man);
                // Defenders get 0.3 s, or 18 frames, to react. A pass that arrives sooner leaves
                // no frames to check.
                MeasureReach(pass.Frame + Film.Frames(Reaction), next.Frame);
            }
    }

    /// <summary>How fast he gets up from the grass, in metres a second.</summary>
    private float Rise(int frame, int man) =>
        (Film[frame + Film.Frames(Rising)].Men[man].Hips.Y - Film[frame].Men[man].Hips.Y) / Rising;

    private float Gap(int frame, int man, int other) => Vector3.Distance(Film[frame].Men[man].Hips, Film[frame].Men[other].Hips);

    /// <summary>
    /// One man who seeks contact is enough to lower the room for both from 0.5 m to 0.3 m.
    /// </summary>
    private float Room(int frame, int man, int other) => SeeksContact(frame, man) || SeeksContact(frame, other) ? InContact : Apart;

    private bool SeeksContact(int frame, int man) => Film[frame].Men[man].Plays("sliding", "trip", "jumpout", "heading", "joy");

    private bool IsSeen(int frame, int man) => Film[frame].Lens.Shows(Film[frame].Men[man].Hips, Lens.Wide);

    private void MeasureOffside(int frame, int receiver)
    {
        var still = Film[frame];
        var defenders = Men.Where(man => !Film.Cast[man].Attacks).Select(man => still.Men[man].Hips.X);
        // The keeper counts among the defenders. With fewer than two of them this is 0, which the
        // limit below allows for.
        var secondLast = defenders.OrderDescending().ElementAtOrDefault(1);
        // The line is the furthest of second last defender, ball and x 0. With the defender at 40,
        // the ball at 38 and the receiver at 40.3, he is 0.3 m beyond and is noted; at 40.05 he
        // counts as level.
        var beyond = still.Men[receiver].Hips.X - MathF.Max(MathF.Max(secondLast, still.Ball.X), 0);
        if (beyond > Level) Note(frame, Name(receiver), "offside", $"by {beyond:0.0} m {Where(frame, receiver)} at the pass");
    }

    /// <summary>Nobody lets a pass go for which he need only put out a foot. Who slides in or leaps for it has tried.</summary>
    private void MeasureReach(int from, int until)
    {
        foreach (var man in Men.Where(man => !Film.Cast[man].Attacks))
        {
            // The gap starts at the limit, so only nearer frames replace it, and each defender
            // gets at most one note for a pass, at its nearest frame. Frames in which he slides or
            // leaps are passed over, but his others still count.
            var (gap, frame) = (Reach, 0);
            for (var f = from; f < until; f++)
                if (FromLegs(f, man) is var near && near < gap && !Film[f].Men[man].Plays("sliding", "heading", "jump"))
                    (gap, frame) = (near, f);
            if (gap < Reach)
                Note(frame, Name(man), "let by", $"a pass goes by {gap:0.00} m from his feet {Where(frame, man)}, at least {Reach}");
        }
    }

    private float FromLegs(int frame, int man) => legs.Min(leg => Film[frame].Men[man][leg].DistanceTo(Film[frame].Ball));
}
