using System.Numerics;

namespace Zel.Match.Directing;

/// <summary>
/// A springy line through time, one value a tick. Places and velocities pull at it, each as hard as its weight says, and it takes
/// the shape that serves them best with the least acceleration. Runs and camera pans are both made of it.
/// </summary>
/// <param name="inertia">about the seconds that a change of velocity takes</param>
internal sealed class Spline(int count, float inertia)
{
    /// <summary>The weight of what must hold.</summary>
    public const float Firm = 1e6f;

    public (Vector2 Value, float Weight)[] Places { get; } = new (Vector2, float)[count];

    /// <summary>From each tick to the next.</summary>
    public (Vector2 Value, float Weight)[] Velocities { get; } = [.. Enumerable.Repeat((Vector2.Zero, 1f), count)];

    public Vector2[] Values { get; } = new Vector2[count];

    /// <summary>Least squares: the equations have five bands, so one sweep down and one back solve them.</summary>
    public void Solve()
    {
        double[] diagonal = new double[count + 2], next = new double[count + 2], afterNext = new double[count + 2];
        double[] x = new double[count + 2], y = new double[count + 2];
        var stiffness = inertia * inertia / Math.Pow(Ticks.Step, 4);
        for (var i = 0; i < count; i++)
        {
            var (place, pull) = Places[i];
            (diagonal[i], x[i], y[i]) = (diagonal[i] + pull, x[i] + (double)pull * place.X, y[i] + (double)pull * place.Y);
            if (i + 1 == count) break;
            var (velocity, weight) = Velocities[i];
            double drag = weight / ((double)Ticks.Step * Ticks.Step), push = drag * Ticks.Step;
            (diagonal[i], diagonal[i + 1], next[i]) = (diagonal[i] + drag, diagonal[i + 1] + drag, next[i] - drag);
            (x[i], x[i + 1]) = (x[i] - push * velocity.X, x[i + 1] + push * velocity.X);
            (y[i], y[i + 1]) = (y[i] - push * velocity.Y, y[i + 1] + push * velocity.Y);
            if (i + 2 == count) continue;
            diagonal[i] += stiffness;
            diagonal[i + 1] += 4 * stiffness;
            diagonal[i + 2] += stiffness;
            (next[i], next[i + 1], afterNext[i]) = (next[i] - 2 * stiffness, next[i + 1] - 2 * stiffness, stiffness);
        }
        for (var i = 0; i < count; i++)
        {
            double near = next[i] / diagonal[i], far = afterNext[i] / diagonal[i];
            (diagonal[i + 1], next[i + 1]) = (diagonal[i + 1] - near * next[i], next[i + 1] - near * afterNext[i]);
            diagonal[i + 2] -= far * afterNext[i];
            (x[i + 1], x[i + 2]) = (x[i + 1] - near * x[i], x[i + 2] - far * x[i]);
            (y[i + 1], y[i + 2]) = (y[i + 1] - near * y[i], y[i + 2] - far * y[i]);
        }
        for (var i = count - 1; i >= 0; i--)
        {
            x[i] = (x[i] - next[i] * x[i + 1] - afterNext[i] * x[i + 2]) / diagonal[i];
            y[i] = (y[i] - next[i] * y[i + 1] - afterNext[i] * y[i + 2]) / diagonal[i];
            Values[i] = new((float)x[i], (float)y[i]);
        }
    }

    /// <summary>Brakes it wherever it is too fast; whether it was. It has to be solved again.</summary>
    public bool Limit(float speed)
    {
        var wasTooFast = false;
        for (var i = 0; i + 1 < count; i++)
        {
            var velocity = (Values[i + 1] - Values[i]) / Ticks.Step;
            if (velocity.Length() <= speed || Velocities[i].Weight >= Firm / 100) continue;
            Velocities[i] = (velocity.AtMost(speed * .96f), Velocities[i].Weight * 3);
            wasTooFast = true;
        }
        return wasTooFast;
    }

    /// <summary>Values with what is quicker than some seconds taken out of them.</summary>
    public static Vector2[] Smooth(IReadOnlyList<Vector2> values, float seconds)
    {
        // With hardly any drag, so that what moves evenly keeps its pace up to both ends.
        const float Pull = 100;
        var line = new Spline(values.Count, seconds * seconds * MathF.Sqrt(Pull));
        for (var i = 0; i < values.Count; i++) line.Places[i] = (values[i], Pull);
        line.Solve();
        return line.Values;
    }
}
