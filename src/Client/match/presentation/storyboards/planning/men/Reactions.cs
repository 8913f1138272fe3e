using System.Numerics;
using Zel.PlayerAvatar;

namespace Zel.Match.Directing;

/// <summary>Adds the clips that follow from others and from the ending, and makes sure that no man has two at once.</summary>
internal static class Reactions
{
    // What the defenders show of it, and how long after it.
    private static readonly (Role Man, AnimationId Clip, float After)[]
        ofGoal = [(Role.LastPasserOpponent, AnimationId.G_Frustrated, .6f), (Role.ShooterOpponent, AnimationId.F_Decline, .9f)],
        ofFailure = [(Role.ShooterOpponent, AnimationId.G_Applause, .8f)];

    public static void Add(ScenePlan plan)
    {
        if (plan.Last is { Kind: TouchKind.Shot } shot)
        {
            if (plan.Scored is { } scored)
            {
                var hero = plan.Parts[shot.Role];
                Feel(hero, AnimationId.F_Joy, scored + .2f);
                if (hero.Acts is [.., { Clip: AnimationId.F_Joy } joy]) hero.Acts[^1] = joy with { Facing = shot.Place.Flat() - new Vector2(12, 0) };
            }
            if (plan.Scored is null) Feel(plan.Parts[shot.Role], AnimationId.G_Frustrated, plan.Decided + .6f);
            foreach (var (man, clip, after) in plan.Scored is null ? ofFailure : ofGoal)
                if (plan.Parts.TryGetValue(man, out var part)) Feel(part, clip, (plan.Scored ?? plan.Decided) + after);
        }
        foreach (var part in plan.Parts.Values)
        {
            part.Acts.Sort((one, other) => one.Begins.CompareTo(other.Begins));
            part.Pins.Sort((one, other) => one.Time.CompareTo(other.Time));
            if (part.Acts is [.., { Movement.EndsLying: true } fall]) Lie(plan, part, fall);
            Join(part);
        }
    }

    private static void Feel(Part part, AnimationId clip, float time)
    {
        var isBusy = part.Acts.Exists(act => act.Ends > time + .3f || act.Movement.EndsLying);
        if (isBusy || part.Pins.Exists(pin => pin.Time > time - .5f)) return;
        part.Acts.Add(new(Deeds.Showing(clip, 9), clip, part.Acts.Select(act => act.Ends).Append(time).Max(), part.Passage));
    }

    /// <summary>Who has won gets up; who has lost stays down.</summary>
    private static void Lie(ScenePlan plan, Part part, Act fall)
    {
        var hasWon = part.Attacks ? plan.Scored is not null : plan.Scored is null;
        var clip = hasWon ? AnimationId.G_Standup : AnimationId.G_Lie;
        part.Acts.Add(new(Deeds.Showing(clip, hasWon ? clip.Clip().Seconds : 9), clip, fall.Ends, fall.Passage)
        {
            Origin = fall.Origin is null ? null : fall.PlaceAt(fall.Ends),
            Heading = fall.Heading + fall.Clip.Clip().At(fall.Ends - fall.Begins).Heading,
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
