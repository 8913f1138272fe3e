using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// A smooth line through points, walked by distance. It bends by the spacing of the points, so that a short step beside a
/// long one makes neither loop nor kink.
/// </summary>
public sealed class Curve
{
    private const int Steps = 32;                                       // measured in each segment

    private readonly Vector3[] factors;                                 // four a segment: of u³, u², u and 1
    private readonly float[] distances;                                 // at the end of each step

    public Curve(IEnumerable<Vector3> points)
    {
        var nodes = new List<Vector3>();
        foreach (var point in points)
            if (nodes.Count == 0 || Vector3.DistanceSquared(nodes[^1], point) > 1e-8f)
                nodes.Add(point);
        if (nodes.Count == 0) throw new ArgumentException("A line needs a point.");
        factors = new Vector3[Math.Max(nodes.Count - 1, 1) * 4];
        distances = new float[factors.Length / 4 * Steps];
        if (nodes.Count == 1) factors[3] = nodes[0];
        for (var i = 0; i < nodes.Count - 1; i++)
        {
            var (from, to) = (nodes[i], nodes[i + 1]);
            Bend(i, i > 0 ? nodes[i - 1] : 2 * from - to, from, to, i + 2 < nodes.Count ? nodes[i + 2] : 2 * to - from);
        }
        Measure();
    }

    public float Length => distances[^1];

    /// <summary>The place at a distance from the start. Beyond the ends the line goes straight on.</summary>
    /// <param name="way">where the line goes there, of length 1; zero if it goes nowhere</param>
    public Vector3 At(float distance, out Vector3 way)
    {
        var on = Math.Clamp(distance, 0, Length);
        var step = Array.BinarySearch(distances, on);
        if (step < 0) step = Math.Min(~step, distances.Length - 1);
        var before = step == 0 ? 0 : distances[step - 1];
        var length = distances[step] - before;
        var u = (step % Steps + (length == 0 ? 0 : (on - before) / length)) / Steps;
        var f = factors.AsSpan(step / Steps * 4, 4);
        way = (3 * u * f[0] + 2 * f[1]) * u + f[2];
        way = way == Vector3.Zero ? way : Vector3.Normalize(way);
        return Place(f, u) + way * (distance - on);
    }

    private void Bend(int segment, Vector3 before, Vector3 from, Vector3 to, Vector3 after)
    {
        float a = Spacing(before, from), b = Spacing(from, to), c = Spacing(to, after);
        var leave = (from - before) * (b / a) - (to - before) * (b / (a + b)) + (to - from);
        var arrive = (to - from) - (after - from) * (b / (b + c)) + (after - to) * (b / c);
        factors[segment * 4] = 2 * (from - to) + leave + arrive;
        factors[segment * 4 + 1] = 3 * (to - from) - 2 * leave - arrive;
        factors[segment * 4 + 2] = leave;
        factors[segment * 4 + 3] = from;
        static float Spacing(Vector3 a, Vector3 b) => MathF.Sqrt(Vector3.Distance(a, b));
    }

    private void Measure()
    {
        var (walked, last) = (0f, factors[3]);
        for (var i = 0; i < distances.Length; i++)
        {
            var place = Place(factors.AsSpan(i / Steps * 4, 4), (i % Steps + 1f) / Steps);
            distances[i] = walked += Vector3.Distance(last, place);
            last = place;
        }
    }

    private static Vector3 Place(ReadOnlySpan<Vector3> f, float u) => ((f[0] * u + f[1]) * u + f[2]) * u + f[3];
}
