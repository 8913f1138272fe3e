using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>Which way a man faces at each tick: where his clip needs him to, else along his way, else at the ball.</summary>
internal static class Headings
{
    private const float MostInATick = 620 * Ticks.Step, Idly = 180 * Ticks.Step;
    private const float TurnsIntoClip = .17f, TurnsIntoLoop = .6f, TurnsOutOfClip = .2f;

    /// <param name="isOnHisWay">whether he shows a gait at a tick</param>
    public static float[] Of(ScenePlan plan, Part part, Func<int, bool> isOnHisWay)
    {
        var (headings, isFixed) = (new float[part.Places.Length], new bool[part.Places.Length]);
        for (var tick = 0; tick < headings.Length; tick++)
        {
            var (time, place, velocity) = (tick * Ticks.Step, part.Places[tick], part.Places.Velocity(tick));
            var before = tick > 0 ? headings[tick - 1] : plan.HasBall ? Attack : 0;
            if (part.ActAt(time) is { } act) (headings[tick], isFixed[tick]) = InClip(plan, part, act, time, before);
            else if (isOnHisWay(tick) && velocity.Length() > .2f) headings[tick] = velocity.Heading();
            else headings[tick] = plan.HasBall ? Face(before, (plan.Centre(part, time) - place).Heading(), time, Idly) : before;
        }
        Anticipate(headings, tick => part.ActAt(tick * Ticks.Step) is null);
        // Backwards first: he turns in time for what is fixed, and in the other cases as soon as he can.
        for (var tick = headings.Length - 2; tick >= 0; tick--)
        {
            if (isFixed[tick] || !isFixed[tick + 1] || MathF.Abs(Turn(headings[tick + 1], headings[tick])) <= MostInATick) continue;
            (headings[tick], isFixed[tick]) = (Towards(headings[tick + 1], headings[tick], MostInATick), true);
        }
        for (var tick = 1; tick < headings.Length; tick++) headings[tick] = Towards(headings[tick - 1], headings[tick], MostInATick);
        return headings;
    }

    /// <summary>Who doubles back makes half of the turn before he has stopped.</summary>
    private static void Anticipate(float[] headings, Func<int, bool> isFree)
    {
        var early = headings[^1];
        for (var tick = headings.Length - 2; tick >= 0; tick--)
        {
            early = isFree(tick) && isFree(tick + 1) ? Towards(early, headings[tick], MostInATick) : headings[tick];
            headings[tick] += Math.Clamp(Turn(headings[tick], early), -90, 90) * .7f;
        }
    }

    /// <summary>As the scene begins he has turned already.</summary>
    private static float Face(float before, float heading, float time, float most) => Towards(before, heading, time == 0 ? 180 : most);

    /// <summary>He spreads a turn over the beginning of a loop. So a scorer turns in his leap, and doesn't spin round before it.</summary>
    private static float Evenly(float before, float heading, float since) =>
        MathF.Abs(Turn(before, heading)) * Ticks.Step / MathF.Max(TurnsIntoLoop - since, Ticks.Step);

    private static (float Heading, bool IsFixed) InClip(ScenePlan plan, Part part, Act act, float time, float before)
    {
        var (clip, since) = (act.Clip.Clip(), time - act.Begins);
        if (act.Heading is not { } heading)
        {
            var looksAt = act.Facing ?? (plan.HasBall && !clip.Loops ? plan.Ball.At(act.Begins + .3f).Flat() : null);
            if (looksAt is not { } place) return (before, false);
            var way = (place - part.Places.At(act.Begins)).Heading();
            return (Face(before, way, time, clip.Loops ? Evenly(before, way, since) : 2 * Idly), false);
        }
        heading += clip.At(since).Heading;
        var isStanding = act.Movement is { EntryFoot: null, EndsLying: false } && part.Role != Role.Keeper;
        if (isStanding && since < (clip.Loops ? TurnsIntoLoop : TurnsIntoClip))
            return (Face(before, heading, time, clip.Loops ? Evenly(before, heading, since) : MostInATick), false);
        var onwards = part.Places.At(act.Ends + .25f) - part.Places.At(act.Ends);
        var hasStopped = Vector2.Distance(act.PlaceAt(act.Ends - TurnsOutOfClip), act.PlaceAt(act.Ends)) < .13f;
        var isLeaving = isStanding && hasStopped && time > MathF.Max(act.Needed, act.Ends - TurnsOutOfClip) && onwards.Length() > .1f;
        return isLeaving ? (Towards(before, onwards.Heading(), MostInATick * .7f), false) : (heading, true);
    }
}
