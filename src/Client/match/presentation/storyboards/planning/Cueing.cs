using static Zel.Match.Directing.Sentence;
using Stage = Zel.Match.FinishPattern.AttackingProcess;

namespace Zel.Match.Directing;

/// <summary>Gives lines, boards, skills and sounds their times, so that each stands long enough to be read.</summary>
internal static class Cueing
{
    private const float FirstWords = .25f, LineStands = .74f, LastLineStands = 1.56f, Early = .4f;
    private const float CountTakes = .45f, RunUp = .9f;

    // Seconds of an ability's board, the fewest in which it can be read, and how long before the ending it makes way.
    private const float BoardStands = 1.5f, BoardIsRead = .9f, MakesWay = .2f;

    public static void Add(ScenePlan plan, List<Beat> beats)
    {
        var cues = beats.SelectMany(beat => beat.Sentences, (beat, sentence) => new Cue(beat.TimeOf(sentence), sentence))
            .OrderBy(cue => cue.Time).ToList();
        var lines = Spread(plan, cues.FindAll(cue => cue.Sentence is Say));
        if (lines is [.., var last])
        {
            plan.End = MathF.Max(plan.End, last.Time + LastLineStands);
            // Joy needs no words: what was said of the shot, or of the wait for it, ends with the goal.
            if (plan.Scored is { } goal) lines.Add(new(MathF.Max(goal, last.Time + LastLineStands), new Say(CutScene.Commentary.Goaled)));
        }
        plan.Cues.AddRange(lines);
        plan.Cues.AddRange(Counts(plan, cues.FindAll(cue => cue.Sentence is Counter)));
        plan.Cues.AddRange(Boards(plan, cues.FindAll(cue => cue.Sentence is AbilityBoard)));
        if (!cues.Exists(cue => cue.Sentence is Skills { Man: null }) && plan.HasBall) plan.Cues.AddRange(AllSkills(plan, cues));
        if (plan.Scored is { } scored) plan.Cues.Add(new(scored, new Sentence.Sound(SceneSounds.Net)));
    }

    /// <summary>
    /// A line that the next one would cut short comes a little early, and only then does the next one come late. But none makes way for
    /// the answer to a shot: it would give the ending away.
    /// </summary>
    private static List<Cue> Spread(ScenePlan plan, List<Cue> lines)
    {
        var answer = plan.Decided > plan.Finish ? plan.Decided : float.MaxValue;
        float[] times = [.. lines.Select(line => line.Time)];
        for (var i = times.Length - 2; i >= 0; i--)
            if (lines[i + 1].Time < answer) times[i] = Math.Clamp(times[i + 1] - LineStands, times[i] - Early, times[i]);
        for (var i = 0; i < times.Length; i++) times[i] = MathF.Max(times[i], i == 0 ? FirstWords : times[i - 1] + LineStands);
        return [.. lines.Select((line, i) => line with { Time = times[i] })];
    }

    /// <summary>The counter must not give the ending away, nor count a shot that the marker prevented. A save has its own count.</summary>
    private static IEnumerable<Cue> Counts(ScenePlan plan, List<Cue> counts)
    {
        var last = plan.Touches.LastOrDefault();
        var isStopped = last is { Kind: not TouchKind.Save } && !plan.Parts[last.Role].Attacks;
        foreach (var count in counts)
        {
            var stage = ((Counter)count.Sentence).Stage;
            if (isStopped && stage == Stage.Shot) continue;
            yield return isStopped && stage == Stage.Receiving ? count with { Time = MathF.Max(count.Time, plan.Decided) } : count;
            if (count == counts[^1] && stage == Stage.Shot && last?.Kind == TouchKind.Save)
                yield return new(MathF.Max(plan.Decided, count.Time + CountTakes), new Counter(Stage.Failed));
        }
    }

    /// <summary>Each side has one place for its boards: one gives way when the next comes. None stands while a high ball flies.</summary>
    private static IEnumerable<Cue> Boards(ScenePlan plan, List<Cue> boards)
    {
        var flights = plan.HighPasses.Select(pair => (From: pair.Pass.Time - MakesWay, To: pair.Next.Time)).ToArray();
        foreach (var side in boards.GroupBy(cue => plan.Parts[((AbilityBoard)cue.Sentence).Man].Attacks).Select(side => side.ToArray()))
        {
            // They stand where the goal's corners are, and often the shooter's head: the last ones are gone as he shoots.
            var isOfShot = plan.Last?.Kind == TouchKind.Shot && side[^1].Time < plan.Decided;
            var gone = plan.Finish - MakesWay;
            if (isOfShot) Hurry(side, gone - BoardStands);
            var end = isOfShot ? MathF.Max(gone, side[^1].Time + BoardIsRead) : float.MaxValue;
            for (var i = side.Length - 1; i >= 0; i--)
            {
                var (time, until) = (side[i].Time, i + 1 < side.Length ? side[i + 1].Time : end);
                var flight = Array.FindLast(flights, flight => time < flight.To && time + BoardIsRead > flight.From);
                if (flight == default) continue;
                if (until - flight.To >= BoardIsRead) side[i] = side[i] with { Time = flight.To };
                else Hurry(side.AsSpan(0, i + 1), flight.From - BoardIsRead);
            }
            foreach (var (cue, next) in side.Zip(side.Skip(1).Select(cue => cue.Time).Append(end)))
            {
                var takeOff = flights.Select(flight => flight.From).Where(from => from > cue.Time).Append(next).Min();
                yield return cue with { Seconds = Math.Clamp(MathF.Min(next, takeOff) - cue.Time, .1f, BoardStands) };
            }
        }
    }

    /// <summary>Brings the last board up by a time. Those before it make way, but none comes long before what it is about.</summary>
    private static void Hurry(Span<Cue> boards, float latest)
    {
        const float MostEarly = .7f;
        var i = boards.Length - 1;
        Move(boards, MathF.Min(boards[i].Time, latest));
        while (i > 0 && boards[i - 1].Time > boards[i].Time - BoardIsRead)
        {
            i--;
            Move(boards, MathF.Max(boards[i + 1].Time - BoardIsRead, boards[i].Time - MostEarly));
        }
        while (++i < boards.Length) Move(boards, MathF.Max(boards[i].Time, boards[i - 1].Time + BoardIsRead));

        void Move(Span<Cue> all, float time) => all[i] = all[i] with { Time = MathF.Max(0, time) };
    }

    /// <summary>Every moment at which the engine may note a skill gets its box, written or not.</summary>
    private static IEnumerable<Cue> AllSkills(ScenePlan plan, List<Cue> cues)
    {
        foreach (var part in plan.Parts.Values.Where(part => part.Role is <= Role.AttackerA or Role.DefenderA or Role.SecondKicker))
        {
            var count = SkillCue.Of(part.Passage.Scene, part.Role).Count;
            var written = cues.FindAll(cue => cue.Sentence is Skills skills && skills.Man == part.Role);
            if (written.Find(cue => ((Skills)cue.Sentence).Which >= count) is { } wrong)
                throw wrong.Sentence.Passage.Refuse($"{part.Role.Letter()} has only {count} such moments here");
            for (var which = 0; which < count; which++)
                yield return written.Find(cue => ((Skills)cue.Sentence).Which == which)
                    ?? new(Moment(plan, part.Role, count - 1 - which), new Skills(part.Role, which));
        }
    }

    /// <summary>A man's skills show at his last touches, and a defender's at the last of the man he guards.</summary>
    private static float Moment(ScenePlan plan, Role man, int fromLast)
    {
        if (man == Role.Keeper) return MathF.Max(plan.Finish, plan.Decided - .3f);
        var player = plan.Touches.Exists(touch => touch.Role == man) ? man : man.Marks();
        var touches = plan.Touches.Where((touch, i) => touch.Role == player
            && (touch.Kind != TouchKind.Dribble || i == 0 || plan.Touches[i - 1].Role != player)).ToList();
        // Who hits it first time has shown his other skills in the run before.
        if (man == Role.Shooter && fromLast > 0 && fromLast >= touches.Count) return MathF.Max(FirstWords, plan.Finish - RunUp);
        return touches.Count > 0 ? touches[Math.Max(0, touches.Count - 1 - fromLast)].Time
            : player is Role.Initiator ? FirstWords : plan.Finish;
    }
}
