using Zel.PlayerAvatar;

namespace Zel.Match.Directing;

/// <summary>Adds the clips that follow from others and from the ending, and makes sure that no man has two at once.</summary>
internal static class Reactions
{
    // What is shown of it, and how long after it; nobody named is the man who has shot.
    private static readonly (Role? Man, AnimationId Clip, float After, bool ToCamera)[]
        ofGoal =
        [
            (null, AnimationId.F_Joy, -.1f, true), (Role.ShooterOpponent, AnimationId.F_Decline, .3f, true),
            (Role.LastPasserOpponent, AnimationId.G_Frustrated, .6f, false),
        ],
        ofFailure = [(null, AnimationId.G_Frustrated, .6f, false), (Role.ShooterOpponent, AnimationId.G_Applause, .8f, false)];

    public static void Add(ScenePlan plan)
    {
        if (plan.Last is { Kind: TouchKind.Shot } shot)
            foreach (var (man, clip, after, toCamera) in plan.Scored is null ? ofFailure : ofGoal)
                if (plan.Parts.TryGetValue(man ?? shot.Role, out var part))
                    Feel(part, clip, (plan.Scored ?? plan.Decided) + after, toCamera ? ToCamera(shot) : null);
        foreach (var part in plan.Parts.Values)
        {
            part.Acts.Sort((one, other) => one.Begins.CompareTo(other.Begins));
            part.Pins.Sort((one, other) => one.Time.CompareTo(other.Time));
            if (part.Acts is [.., { Movement.EndsLying: true } fall]) Lie(plan, part, fall);
            Join(part);
        }
    }

    /// <summary>It stands behind the shot, so both who has won and who has lost show it their faces.</summary>
    private static float ToCamera(Touch shot) => (shot.Place.Flat() - Pitch.GoalMouth).Heading();

    private static void Feel(Part part, AnimationId clip, float time, float? heading)
    {
        var last = part.Acts.MaxBy(act => act.Begins);
        var begins = last is null || last.Clip.Clip().Loops ? time : MathF.Max(time, last.Ends);
        if (last is { Movement.EndsLying: true } || begins > time + .3f || part.Pins.Exists(pin => pin.Time > time - .5f)) return;
        part.Acts.Add(new(Deeds.Showing(clip, 9), clip, begins, part.Passage) { Heading = heading });
    }

    /// <summary>Who has won gets up, and a scorer leaps before he stands; who has lost stays down.</summary>
    private static void Lie(ScenePlan plan, Part part, Act fall)
    {
        const float OnHisFeet = 1.36f;
        var hasWon = part.Attacks ? plan.Scored is not null : plan.Scored is null;
        var clip = hasWon ? AnimationId.G_Standup : AnimationId.G_Lie;
        part.Acts.Add(new(Deeds.Showing(clip, hasWon ? clip.Clip().Seconds : 9), clip, fall.Ends, fall.Passage)
        {
            Origin = fall.Origin is null ? null : fall.PlaceAt(fall.Ends),
            Heading = fall.Heading + fall.Clip.Clip().At(fall.Ends - fall.Begins).Heading,
        });
        if (hasWon && plan.Last is { Kind: TouchKind.Shot } shot && shot.Role == part.Role)
            part.Acts.Add(new(Deeds.Showing(AnimationId.F_Joy, 9), AnimationId.F_Joy, fall.Ends + OnHisFeet, fall.Passage)
            {
                Heading = ToCamera(shot),
            });
    }

    private static void Join(Part part)
    {
        foreach (var (i, act) in part.Acts.Index())
        {
            if (act.Begins < 0) throw act.Passage.Refuse($"{part.Role.Letter()} would have to begin this before the scene does");
            var setsOut = part.Pins.Where(pin => pin.Time > act.Begins + .2f && pin.SetsOut > act.Begins).Select(pin => pin.SetsOut!.Value);
            if (act.Clip.Clip().Loops) act.Ends = setsOut.Append(act.Ends).Min();
            if (i + 1 == part.Acts.Count) continue;
            var next = part.Acts[i + 1];
            if (act.Needed - next.Begins is > 0 and var more)
                throw next.Passage.Refuse($"{part.Role.Letter()} is still busy with line {act.Passage.Line}, for {more:0.00} s");
            act.Ends = MathF.Min(act.Ends, next.Begins);
        }
    }
}
