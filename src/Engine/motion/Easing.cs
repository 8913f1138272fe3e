namespace Zel.Engine;

public static class Easing
{
    // The "in" curves in the order of the kinds; "out" and "in-out" are made from them.
    private static readonly Func<float, float>[] curves =
    [
        static t => t * t,
        static t => t * t * t,
        static t => t * t * t * t,
        static t => t * t * t * t * t,
        static t => 1 - MathF.Cos(t * MathF.PI / 2),
        Expo,
        static t => 1 - MathF.Sqrt(1 - t * t),
        static t => 1 - Bounce(1 - t),
        static t => t * t * (2.7f * t - 1.7f),
        static t => Expo(t) * MathF.Cos((1 - t) * MathF.Tau / .3f),
    ];

    // Each bounce as its end, its middle and how low it swings there.
    private static readonly (float End, float Middle, float Low)[] bounces =
        [(4 / 11f, 0, 0), (8 / 11f, 6 / 11f, .75f), (10 / 11f, 9 / 11f, .9375f), (1, 21 / 22f, .984375f)];

    /// <summary>The share of the way that is done after a share of the time, both from 0 to 1; some kinds swing beyond.</summary>
    public static float At(this EaseType ease, float t) => ease switch
    {
        EaseType.Linear => t,
        EaseType.Spring => 1 - MathF.Pow(1 - t, 5) * MathF.Cos(3 * MathF.PI * t),
        EaseType.Punch => MathF.Pow(1 - t, 3) * MathF.Sin(3 * MathF.Tau * t),
        < EaseType.Linear => Shape((int)ease, t),
        _ => Shape((int)ease - 2, t),
    };

    private static float Shape(int number, float t)
    {
        var curve = curves[number / 3];
        return (number % 3) switch
        {
            0 => curve(t),
            1 => 1 - curve(1 - t),
            _ => t < .5f ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2,
        };
    }

    private static float Expo(float t) => (MathF.Pow(2, 10 * t) - 1) / 1023;

    private static float Bounce(float t)
    {
        foreach (var (end, middle, low) in bounces)
            if (t <= end)
                return low + 121 / 16f * (t - middle) * (t - middle);
        return 1;
    }
}
