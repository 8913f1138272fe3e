using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>Attacks are described for the left; on the right everything is the other way round.</summary>
internal static class Sides
{
    public static FinishPattern.Side Other(this FinishPattern.Side side) =>
        side == FinishPattern.Side.Left ? FinishPattern.Side.Right : FinishPattern.Side.Left;

    /// <summary>Of the two forms of a pattern the left one stands first.</summary>
    public static Formation.FinishPattern On(this Formation.FinishPattern left, FinishPattern.Side side) => left + (int)side;

    /// <summary>The role that plays the same part when the attack comes from that side.</summary>
    public static Roles On(this Roles left, FinishPattern.Side side) => side == FinishPattern.Side.Left ? left : left switch
    {
        Roles.LeftSide => Roles.RightSide,
        Roles.RightSide => Roles.LeftSide,
        Roles.LeftFW => Roles.RightFW,
        Roles.RightFW => Roles.LeftFW,
        Roles.LeftDF => Roles.RightDF,
        Roles.RightDF => Roles.LeftDF,
        Roles.LeftControl => Roles.RightControl,
        Roles.RightControl => Roles.LeftControl,
        _ => left,
    };
}
