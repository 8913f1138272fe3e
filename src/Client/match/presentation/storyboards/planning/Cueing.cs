using static Zel.Match.Directing.Sentence;

namespace Zel.Match.Directing;

/// <summary>Gives lines, boards, skills and sounds their times, so that each stands long enough to be read.</summary>
internal static class Cueing
{
    private const float FirstWords = .25f, LineStands = .78f, Early = .35f, BoardStands = 1.5f;

    public static void Add(ScenePlan plan, List<Beat> beats)
    {
        var cues = beats.SelectMany(beat => beat.Sentences, (beat, sentence) => new Cue(beat.TimeOf(sentence), sentence))
            .OrderBy(cue => cue.Time).ToList();
        plan.Cues.AddRange(Spread(cues.FindAll(cue => cue.Sentence is Say)));
        plan.Cues.AddRange(cues.Where(cue => cue.Sentence is Counter));
        plan.Cues.AddRange(Boards(plan, cues.FindAll(cue => cue.Sentence is Board)));
        if (!cues.Exists(cue => cue.Sentence is Skills { Man: null }) && plan.HasBall) plan.Cues.AddRange(AllSkills(plan, cues));
        if (plan.Scored is { } scored) plan.Cues.Add(new(scored, new Sentence.Sound(SceneSounds.Net)));
    }

    /// <summary>A line that the next one would cut short comes a little early, and only then does the next one come late.</summary>
    private static List<Cue> Spread(List<Cue> lines)
    {
        float[] times = [.. lines.Select(line => line.Time)];
        for (var i = times.Length - 2; i >= 0; i--) times[i] = Math.Clamp(times[i + 1] - LineStands, times[i] - Early, times[i]);
        for (var i = 0; i < times.Length; i++) times[i] = MathF.Max(times[i], i == 0 ? FirstWords : times[i - 1] + LineStands);
        return [.. lines.Select((line, i) => line with { Time = times[i] })];
    }

    /// <summary>Each side has one place for its boards: one gives way when the next comes.</summary>
    private static IEnumerable<Cue> Boards(ScenePlan plan, List<Cue> boards) =>
        boards.GroupBy(cue => plan.Parts[((Board)cue.Sentence).Man].Attacks).SelectMany(side => side.Select((cue, i) =>
            cue with { Seconds = Math.Clamp(side.ElementAtOrDefault(i + 1)?.Time - cue.Time ?? BoardStands, .1f, BoardStands) }));

    /// <summary>Where nothing is written, a man's skills show at his last touch, and a defender's at that of his man.</summary>
    private static IEnumerable<Cue> AllSkills(ScenePlan plan, List<Cue> cues)
    {
        var written = cues.FindAll(cue => cue.Sentence is Skills);
        var others = plan.Parts.Keys.Where(man => !written.Exists(cue => cue.Sentence.Men.Contains(man)));
        return written.Concat(others.Select(man => new Cue(Moment(man), new Skills(man))));

        float Moment(Role man) => man == Role.Keeper ? MathF.Max(plan.Finish, plan.Decided - .3f)
            : (plan.Touches.FindLast(touch => touch.Role == man) ?? plan.Touches.FindLast(touch => touch.Role == man.Marks()))?.Time
            ?? (man is Role.Initiator or Role.InitiatorOpponent ? .5f : plan.Finish);
    }
}
