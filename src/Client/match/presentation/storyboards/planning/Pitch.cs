using System.Numerics;

namespace Zel.Match.Directing;

/// <summary>
/// The measures of the pitch, and reckoning on it. A place is x and z; a heading is in degrees from +z, growing to the right.
/// </summary>
public static class Pitch
{
    public const float GoalLine = 52.5f, Post = 3.72f, Bar = 2.5f, BallRadius = .11f, Gravity = 9.81f;

    /// <summary>The heading of every attack.</summary>
    internal const float Attack = 90;

    public static Vector2 GoalMouth => new(GoalLine, 0);

    public static Vector2 Flat(this Vector3 point) => new(point.X, point.Z);

    public static Vector3 Up(this Vector2 place, float height = 0) => new(place.X, height, place.Y);

    internal static float Heading(this Vector2 way) => float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));

    internal static Vector2 Way(float heading) => new(float.SinPi(heading / 180), float.CosPi(heading / 180));

    internal static Vector2 Unit(this Vector2 way) => way.LengthSquared() > 1e-10f ? Vector2.Normalize(way) : Vector2.UnitX;

    internal static Vector2 Right(this Vector2 way) => new(way.Y, -way.X);

    internal static Vector2 AtMost(this Vector2 way, float length) => way.Length() > length ? way.Unit() * length : way;

    /// <summary>The short way from one heading to another, positive to the right.</summary>
    internal static float Turn(float from, float to) => MathF.IEEERemainder(to - from, 360);

    /// <summary>A heading turned towards another by no more than some degrees.</summary>
    internal static float Towards(float from, float to, float most) => from + Math.Clamp(Turn(from, to), -most, most);

    /// <summary>What a clip calls right and ahead, on the pitch.</summary>
    internal static Vector2 Facing(this Vector3 seen, float heading) => Way(heading) * seen.Z + Way(heading).Right() * seen.X;

    /// <summary>1 or -1, never 0.</summary>
    internal static int Side(float value) => value < 0 ? -1 : 1;
}

/// <summary>Men and cameras are planned at even ticks.</summary>
internal static class Ticks
{
    public const float Step = 1f / 30;

    public static int Before(float time) => (int)MathF.Floor(time / Step + 1e-3f);

    public static int After(float time) => (int)MathF.Ceiling(time / Step - 1e-3f);

    public static T At<T>(this T[] values, float time) => values[Math.Clamp((int)MathF.Round(time / Step), 0, values.Length - 1)];

    /// <summary>Metres or degrees a second at a tick.</summary>
    public static Vector2 Velocity(this Vector2[] values, int tick)
    {
        tick = Math.Clamp(tick, 0, values.Length - 1);
        var (before, after) = (Math.Clamp(tick - 1, 0, values.Length - 2), Math.Clamp(tick + 1, 1, values.Length - 1));
        return (values[after] - values[before]) / ((after - before) * Step);
    }
}
