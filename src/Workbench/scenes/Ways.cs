using System.Numerics;

namespace Zel.Workbench;

internal static class Ways
{
    public static Vector3 Flat(this Vector3 way) => way with { Y = 0 };

    /// <summary>In degrees; 0 when one of them is no way at all.</summary>
    public static float Angle(Vector3 a, Vector3 b) => float.RadiansToDegrees(MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b)));
}
