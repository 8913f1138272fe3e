using System.Numerics;
using Zel.PlayerAvatar;
using static Zel.PlayerAvatar.AnimationId;

namespace Zel.Match.Directing;

/// <summary>Cuts a man's run into legs of one clip each, and keeps his feet in step with the ground and with the ball.</summary>
internal sealed class Gaits(ScenePlan plan, Part part)
{
    private const int Shortest = 9;
    private const float HighestRate = 1.48f;

    // Men who show the same loop side by side are out of step.
    private readonly float ownStep = (int)part.Role * .37f;

    // Each gait with the speeds above which he takes it up and below which he drops it.
    private static readonly (AnimationId Gait, float From, float Until)[] ladder =
        [(F_Walk, .45f, .3f), (F_Halfspeed, 1.8f, 1.55f), (F_Fullspeed, 4.65f, 4.2f)];

    private static readonly AnimationId[] cheers = [F_Joy, F_Applause, C_TrophyJumpB];

    private readonly int count = part.Places.Length;
    private AnimationId[] gaits = [];
    private float[] headings = [];
    private Vector2[] bearings = [];

    // In rounds of two steps, counted on and on.
    private float[] phases = [];

    public List<RunLeg> Legs()
    {
        gaits = Choose();
        phases = Phases();
        headings = Headings.Of(plan, part, tick => !IsStanding(tick));
        bearings = Bearings.Of(plan, part, headings);
        var starts = Starts();
        return [.. starts.Select((start, i) => LegOf(start, i + 1 < starts.Count ? starts[i + 1].From : count * Ticks.Step))];
    }

    private float SpeedAt(int tick) => part.Places.Velocity(tick).Length();

    private bool IsStanding(int tick) => gaits[tick].Clip().Speed == 0;

    /// <summary>What he shows where he stands. Once all have seen a goal, whoever has come to its scorer cheers with him.</summary>
    private AnimationId Idle(int tick)
    {
        const float AllHaveSeen = .6f;
        if (!plan.HasBall) return F_Stand;
        if (part.Role == Role.Keeper) return G_Ready;
        return part.Attacks && tick * Ticks.Step > plan.Scored + AllHaveSeen ? cheers[(int)part.Role % cheers.Length] : F_Alert;
    }

    private bool IsActing(int tick) => part.ActAt(tick * Ticks.Step) is not null;

    private AnimationId[] Choose()
    {
        var (levels, level) = (new int[count], 0);
        for (var tick = 0; tick < count; tick++)
        {
            var speed = SpeedAt(tick) - (part.Role == Role.Keeper && level == 0 ? .04f : 0);
            while (level < ladder.Length && speed > ladder[level].From) level++;
            while (level > 0 && speed < ladder[level - 1].Until) level--;
            levels[tick] = IsActing(tick) ? -1 : level;
        }
        // A gait that would hardly be seen gives way to the faster one beside it.
        for (var lower = 0; lower < ladder.Length; lower++)
        {
            foreach (var (from, to) in Stretches(tick => levels[tick] == lower).Where(run => run.To - run.From < Shortest).ToList())
            {
                var beside = Math.Max(levels[Math.Max(from - 1, 0)], levels[Math.Min(to, count - 1)]);
                Array.Fill(levels, Math.Max(lower, beside), from, to - from);
            }
        }
        return [.. levels.Select((each, tick) => WithBall(tick) ?? (each <= 0 ? Idle(tick) : ladder[each - 1].Gait))];
    }

    /// <summary>Around his touches he shows the gait that they were laid for.</summary>
    private AnimationId? WithBall(int tick)
    {
        var time = tick * Ticks.Step;
        var (last, next) = (part.Strides.FindLast(stride => stride.Time <= time), part.Strides.Find(stride => stride.Time > time));
        var stillHis = last is not null && plan.Touches.FindLast(touch => touch.Time <= time)!.Time == last.Time && time - last.Time < 1.3f;
        var nearest = next is not null && next.Time - time < (stillHis ? time - last!.Time : .3f) ? next : stillHis ? last : null;
        if (nearest is null) return null;
        return SpeedAt(tick) < nearest.Gait.Clip().Speed * HighestRate || MathF.Abs(nearest.Time - time) < .04f ? nearest.Gait : null;
    }

    private float[] Phases()
    {
        var all = new float[count];
        for (var tick = 1; tick < count; tick++)
        {
            var metres = Vector2.Distance(part.Places[tick - 1], part.Places[tick]);
            all[tick] = all[tick - 1] + (IsStanding(tick) ? 0 : metres / gaits[tick].Round());
        }
        foreach (var (from, to) in Stretches(tick => !IsActing(tick))) Align(all, from, to);
        return all;
    }

    /// <summary>Shifts and stretches the steps between two clips a little, so that a foot is there for each touch.</summary>
    private void Align(float[] all, int from, int to)
    {
        var shifts = new List<(float Time, float By)>();
        foreach (var stride in part.Strides.Where(stride => stride.Time > (from - 1) * Ticks.Step && stride.Time <= to * Ticks.Step))
        {
            var (contact, before) = (stride.Gait.Contact(), shifts.Count > 0 ? shifts[^1].By : 0);
            var error = contact.Time / stride.Gait.Clip().Seconds - PhaseAt(all, stride.Time) - before;
            var steps = shifts.Count == 0 ? 0 : MathF.Round(error * 2);
            shifts.Add((stride.Time, before + error - steps / 2));
            if (steps % 2 != 0) plan.Touches.Find(touch => touch.Time == stride.Time)!.With = contact.With[..^1] + "L";
        }
        if (shifts.Count == 0) shifts.Add((0, ShiftForClips(all, from, to)));
        for (var tick = from; tick < to; tick++)
        {
            var time = tick * Ticks.Step;
            var last = shifts[Math.Max(0, shifts.FindLastIndex(shift => shift.Time <= time))];
            var next = shifts.FirstOrDefault(shift => shift.Time > time, last);
            all[tick] += next == last ? last.By : float.Lerp(last.By, next.By, (time - last.Time) / (next.Time - last.Time));
        }
    }

    /// <summary>A clip out of the run begins on one foot, and those that run on end just before that foot lands again.</summary>
    private float ShiftForClips(float[] all, int from, int to) => (part.ActAt(to * Ticks.Step), part.ActAt((from - 1) * Ticks.Step)) switch
    {
        ({ Movement.EntryFoot: { } foot } next, _) => foot + (next.Clip == next.Movement.Clip ? 0 : .5f) - all[to - 1],
        (_, { Movement.EntryFoot: not null } last) => (last.Clip == last.Movement.Clip ? .45f : .95f) - all[from],
        _ => ownStep,
    };

    private float PhaseAt(float[] all, float time) =>
        Math.Min(Ticks.Before(time), count - 2) is var tick ? float.Lerp(all[tick], all[tick + 1], time / Ticks.Step - tick) : 0;

    private List<(float From, AnimationId Clip, float Fade, Act? Act)> Starts()
    {
        var starts = new List<(float From, AnimationId Clip, float Fade, Act? Act)>();
        for (var tick = 0; tick < count; tick++)
        {
            var (time, act) = (tick * Ticks.Step, part.ActAt(tick * Ticks.Step));
            var last = starts.Count > 0 ? starts[^1] : default;
            if (tick > 0 && ReferenceEquals(last.Act, act) && (act is not null || last.Clip == gaits[tick])) continue;
            var fade = tick == 0 ? 0 : act is null ? last.Act?.Movement.Recovery ?? .2f : FadeInto(act);
            starts.Add((tick == 0 ? 0 : act?.Begins ?? last.Act?.Ends ?? time, act?.Clip ?? gaits[tick], fade, act));
        }
        return starts;
    }

    /// <summary>What is timed to the ball has to be there at once.</summary>
    private float FadeInto(Act act) =>
        act.Needed == act.Begins && act.Movement.EntryFoot is null ? .25f : part.Role == Role.Keeper ? .06f : .11f;

    private RunLeg LegOf((float From, AnimationId Clip, float Fade, Act? Act) start, float until)
    {
        var (clip, first) = (start.Clip.Clip(), Ticks.Before(start.From));
        var last = Math.Min(Ticks.After(until + Timetable.Overlap), count - 1);
        var ownFirst = Math.Min(Ticks.After(start.From), count - 1);
        var ownLast = Math.Clamp(Ticks.After(until) - 1, ownFirst, count - 1);
        var way =
            from tick in Enumerable.Range(first, last - first + 1)
            select new Waypoint(tick * Ticks.Step, part.Places[tick].Up(), headings[tick], ClipTime(tick)) { Bearing = bearings[tick] };
        return new(start.From, start.Clip, start.Fade, [.. way]);

        float ClipTime(int tick)
        {
            if (clip.Speed == 0) return tick * Ticks.Step - start.From + (clip.Loops && start.From == 0 ? ownStep : 0);
            // Beyond its own ticks a gait goes on at the pace it had.
            var within = Math.Clamp(tick, ownFirst, ownLast);
            return phases[within] * clip.Seconds + (tick - within) * Ticks.Step * SpeedAt(within) / clip.Speed;
        }
    }

    /// <summary>The runs of ticks for which something holds; each ends before its <c>To</c>.</summary>
    private IEnumerable<(int From, int To)> Stretches(Func<int, bool> holds)
    {
        for (var from = 0; from < count; from++)
        {
            if (!holds(from)) continue;
            var to = from;
            while (to < count && holds(to)) to++;
            yield return (from, to);
            from = to;
        }
    }
}
