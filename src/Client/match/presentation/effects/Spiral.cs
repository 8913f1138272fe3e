/*
 * Draws two threads round the path of the moving object. Each frame Follow turns the movement into
 * evenly spaced points, and Lay then joins them into strips, one per thread, that widen and fade
 * with age. The spacing makes the winding depend on distance and not on frame rate.
 */
using System.Numerics;

namespace Zel.Match;

/// <summary>Two threads of light that wind round the way of the ball and widen as they fade.</summary>
internal sealed class Spiral() : EffectShape(Threads * MostPoints)
{
    private const int Threads = 2, MostPoints = 72;
    private const float Step = .16f, Twist = .5f, Width = .07f;

    // Evenly spaced, the newest last.
    private readonly List<(Vector3 Place, Vector3 Way, float Time)> points = [];
    /// <summary>
    /// Counts the points dropped from the front, so that a point keeps its angle when its index
    /// shifts: after three are dropped, point 10 is number 7, and 3 + 7 is still 10.
    /// </summary>
    private int passed;

    public required float Radius { get; init; }

    protected override void Lay()
    {
        Follow();
        for (var thread = 0; thread < Threads; thread++)
        {
            var (last, lastSide, lastColour) = (Vector3.Zero, Vector3.Zero, Paint(0));
            for (var i = 1; i < points.Count; i++)
            {
                var (middle, way, time) = points[i];
                // The greater of age and place in the queue, so that on a fast ball the oldest
                // points have nearly faded before the limit drops them.
                var share = Math.Clamp(MathF.Max((Age - time) / Life, (points.Count - 1f - i) / MostPoints), 0, 1);
                var turn = Quaternion.CreateFromAxisAngle(way, (passed + i) * Twist + thread * MathF.Tau / Threads);
                var place = middle + Vector3.Transform(Vector3.Cross(way, Vector3.UnitY), turn) * Radius * (.35f + Out(share));
                var (side, colour) = (Side(place, i > 1 ? place - last : way, Width), Paint(1 - share, .6f * (1 - share)));
                // The first point drawn from has no predecessor, so it only sets the start of the
                // strip.
                if (i > 1) Add(last, lastSide, lastColour, place, side, colour);
                (last, lastSide, lastColour) = (place, side, colour);
            }
        }
    }

    private void Follow()
    {
        var now = Object.Position;
        if (points.Count == 0) points.Add((now, Vector3.UnitX, Age));
        // A move of .4 adds points at .16 and .32; the remaining .08 counts towards the next
        // frame. Times are interpolated likewise, so points of one frame differ in age.
        while (now - points[^1].Place is var way && way.Length() >= Step)
        {
            var (share, from) = (Step / way.Length(), points[^1]);
            points.Add((from.Place + way * share, Vector3.Normalize(way), float.Lerp(from.Time, Age, share)));
        }
        var old = Math.Max(0, points.Count - MostPoints);
        points.RemoveRange(0, old);
        passed += old;
    }
}
