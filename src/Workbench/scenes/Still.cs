using System.Numerics;

namespace Zel.Workbench;

/// <summary>All that was measured in one frame of a scene.</summary>
/// <param name="Men">in the order of the film's cast</param>
/// <param name="Line">the commentary</param>
public sealed record Still(Vector3 Ball, Lens Lens, Pose[] Men, Still.Board[] Boards, string Line)
{
    /// <param name="Man">his place in the cast whom it tells of; -1 once another board does</param>
    /// <param name="Middle">from -1 to 1 across and up the picture, whatever its shape</param>
    /// <param name="Size">in heights of the picture</param>
    public readonly record struct Board(int Man, Vector2 Middle, Vector2 Size)
    {
        public bool Covers(Vector2 spot, float aspect) =>
            Vector2.Abs(spot - Middle) is var off && off.X * aspect < Size.X && off.Y < Size.Y;
    }
}
