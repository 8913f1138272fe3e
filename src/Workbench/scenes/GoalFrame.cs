using System.Numerics;

namespace Zel.Workbench;

/// <summary>The goal as the stadiums have it. The judge has measures of its own, so that a wrong one in the scenes shows.</summary>
internal static class GoalFrame
{
    public const float Line = 52.5f, HalfWidth = 3.72f, Height = 2.5f, Thickness = .06f, BallRadius = .11f;

    public static Bone[] Posts { get; } = [Post(-HalfWidth), Post(HalfWidth)];

    public static Bone[] Bars { get; } = [.. Posts, new(Posts[0].To, Posts[1].To)];

    /// <summary>Under the net's roof and between its sides, however deep.</summary>
    public static bool Encloses(Vector3 place) => place.X > Line && MathF.Abs(place.Z) < HalfWidth && place.Y < Height;

    private static Bone Post(float z) => new(new(Line, 0, z), new(Line, Height, z));
}
