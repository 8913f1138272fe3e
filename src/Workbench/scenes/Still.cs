using System.Numerics;

namespace Zel.Workbench;

/// <summary>All that was measured in one frame of a scene.</summary>
/// <param name="Men">in the order of the film's cast</param>
/// <param name="Boards">all that stands on the picture where men are seen: the boards, the commentary and the counter</param>
/// <param name="Line">the commentary</param>
public sealed record Still(Vector3 Ball, Lens Lens, Pose[] Men, Still.Board[] Boards, string Line)
{
    /// <param name="Man">his place in the cast whom it tells of; -1 if it tells of nobody, or another board does by now</param>
    /// <param name="Anchor">what it keeps its distance from, from -1 to 1 across and up the picture, whatever its shape</param>
    /// <param name="Away">from there to its middle, in half heights of the picture</param>
    /// <param name="Size">in heights of the picture</param>
    /// <param name="Ability">which of his it shows, in the players' words</param>
    public readonly record struct Board(int Man, Vector2 Anchor, Vector2 Away, Vector2 Size, string? Ability = null)
    {
        public bool Covers(Vector2 spot, float aspect) =>
            Vector2.LessThanAll(Vector2.Abs((spot - Anchor) * new Vector2(aspect, 1) - Away), Size);
    }
}
