using System.Numerics;

namespace Zel.ContentBuilder;

/// <summary>One smooth line through numbers at their times. It rests at turning points and never overshoots.</summary>
internal sealed class Curve
{
    private readonly float[] when;
    private readonly float[][] values, speeds;

    public Curve(IEnumerable<(float Time, float[] Numbers)> keys, params float[] usual)
    {
        var list = keys.ToList();
        if (list.Count == 0) list.Add((0, usual));
        when = [.. list.Select(key => key.Time)];
        values = [.. list.Select(key => key.Numbers)];
        speeds = [.. values.Select(_ => new float[values[0].Length])];
        for (var i = 1; i < when.Length - 1; i++)
        {
            float h = when[i] - when[i - 1], k = when[i + 1] - when[i];
            for (var n = 0; n < values[0].Length; n++)
            {
                float a = (values[i][n] - values[i - 1][n]) / h, b = (values[i + 1][n] - values[i][n]) / k;
                speeds[i][n] = a * b > 0 ? 3 * (h + k) / ((2 * k + h) / a + (k + 2 * h) / b) : 0;
            }
        }
    }

    /// <summary>The field of that name in all lines that have it; numbers left out at the end take the usual value.</summary>
    public static Curve Through(List<WrittenLine> lines, string field, params float[] usual) => new(
        lines.Where(line => line.Fields.ContainsKey(field)).Select(line => (line.Time, Fill(line.Fields[field], usual))), usual);

    public static float[] Fill(float[] numbers, params float[] usual) => [.. numbers, .. usual.Skip(numbers.Length)];

    /// <summary>Lets the line begin at the speed of its first stretch instead of at rest.</summary>
    public void BeginRunning()
    {
        if (when.Length > 1) speeds[0] = [.. values[0].Select((value, n) => (values[1][n] - value) / (when[1] - when[0]))];
    }

    public float[] this[float time]
    {
        get
        {
            if (when.Length == 1) return values[0];
            var (i, h, u) = Segment(time);
            float a = (1 + 2 * u) * (1 - u) * (1 - u), b = u * (1 - u) * (1 - u) * h, c = u * u * (3 - 2 * u), d = u * u * (u - 1) * h;
            var now = new float[values[i].Length];
            for (var n = 0; n < now.Length; n++) now[n] = values[i][n] * a + speeds[i][n] * b + values[i + 1][n] * c + speeds[i + 1][n] * d;
            return now;
        }
    }

    /// <summary>Between which two keys a time lies, and how far it is on the way.</summary>
    public (float[] From, float[] To, float Share) Between(float time)
    {
        if (when.Length == 1) return (values[0], values[0], 0);
        var (i, _, share) = Segment(time);
        return (values[i], values[i + 1], share);
    }

    private (int Key, float Length, float Share) Segment(float time)
    {
        var i = Math.Clamp(when.Count(t => t <= time + 1e-5f) - 1, 0, when.Length - 2);
        var length = when[i + 1] - when[i];
        return (i, length, Math.Clamp((time - when[i]) / length, 0, 1));
    }
}

internal static class CurveNumbers
{
    public static Vector3 Vector(this float[] numbers, int from = 0) => new(numbers[from], numbers[from + 1], numbers[from + 2]);

    public static float[] Flat(params ReadOnlySpan<Vector3> vectors)
    {
        var numbers = new List<float>();
        foreach (var v in vectors) numbers.AddRange([v.X, v.Y, v.Z]);
        return [.. numbers];
    }
}
