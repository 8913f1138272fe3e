using System.Numerics;
using static Zel.Match.Directing.Pitch;

namespace Zel.Match.Directing;

/// <summary>What no clip can know: a man keeps his eyes on the ball, and leans into a bend.</summary>
internal static class Bearings
{
    private const float FarthestLook = 70, OutOfSight = 150, SteepestLean = 11, Softness = .1f;

    // His legs do the rest of what a bend asks for.
    private const float Leaning = .45f;

    /// <summary>For each tick the degrees by which he looks and leans to his right.</summary>
    public static Vector2[] Of(ScenePlan plan, Part part, float[] headings) =>
        Spline.Smooth([.. headings.Select((heading, tick) => IsBusy(part, tick * Ticks.Step) ? default
            : new Vector2(Glance(plan, part, tick, heading), Lean(part, tick, heading)))], Softness);

    /// <summary>Clips and touches are exact to the centimetre, so he is upright for them.</summary>
    private static bool IsBusy(Part part, float time) => part.Acts.Exists(act => time > act.Begins - .15f && time < act.Ends);

    private static float Glance(ScenePlan plan, Part part, int tick, float heading)
    {
        if (!plan.HasBall || tick * Ticks.Step > plan.Scored + .6f) return 0;
        var way = plan.Ball.At(tick * Ticks.Step).Flat() - part.Places[tick];
        var turn = Turn(heading, way.Heading());
        return way.Length() < 1.2f || MathF.Abs(turn) > OutOfSight ? 0 : Math.Clamp(turn, -FarthestLook, FarthestLook);
    }

    private static float Lean(Part part, int tick, float heading)
    {
        var (before, after) = (Math.Max(tick - 3, 0), Math.Min(tick + 3, part.Places.Length - 1));
        var acceleration = (part.Places.Velocity(after) - part.Places.Velocity(before)) / ((after - before) * Ticks.Step);
        var balanced = float.RadiansToDegrees(Vector2.Dot(acceleration, Way(heading).Right()) / Gravity);
        return Math.Clamp(balanced * Leaning, -SteepestLean, SteepestLean);
    }
}
