using Zel.Match;

namespace Zel.Club;

/// <summary>What a footballer is to his side. Captain and star player count up as a tap on a starter takes them.</summary>
[Flags]
public enum CoachRole
{
    None = 0,
    Captain = 1,
    Star = 2,
    SuperSub = 4,
}

/// <summary>Who holds which role, and how a tap changes that.</summary>
public static class CoachRoles
{
    /// <summary>The roles that count in this match. Reserves have none.</summary>
    public static CoachRole GetRoles(this Player player)
    {
        if (player.hisTeam is not { CoachSystem: var coach } team || player.positionID >= Team.RESERVER_INDEX) return CoachRole.None;
        var id = player.NumberInTheClub;
        return (coach.isUseCaptainBonus && team.captainPlayerID == id ? CoachRole.Captain : 0) |
            (coach.isUseStarPlayerBonus && team.starPlayerID == id ? CoachRole.Star : 0) |
            (coach.isUseSuperSubBonus && team.isSuperSubList(id) ? CoachRole.SuperSub : 0);
    }

    /// <summary>
    /// A starter goes through none, captain, star player and both; what another one holds is passed over, and what doesn't count.
    /// </summary>
    public static void ToggleCoachSystem(this Team team, Player starter)
    {
        var (id, coach, roles) = (starter.NumberInTheClub, team.CoachSystem, starter.GetRoles());
        var (isCaptain, isStar) = (roles.HasFlag(CoachRole.Captain), roles.HasFlag(CoachRole.Star));
        var canLead = coach.isUseCaptainBonus && (isCaptain || team.captainPlayerID == null);
        var canShine = coach.isUseStarPlayerBonus && (isStar || team.starPlayerID == null);
        var next = (isCaptain ? CoachRole.Captain : 0) + (int)(isStar ? CoachRole.Star : 0);
        do next++;
        while ((next.HasFlag(CoachRole.Captain) && !canLead) || (next.HasFlag(CoachRole.Star) && !canShine));
        team.captainPlayerID = next.HasFlag(CoachRole.Captain) ? id : isCaptain ? null : team.captainPlayerID;
        team.starPlayerID = next.HasFlag(CoachRole.Star) ? id : isStar ? null : team.starPlayerID;
    }

    /// <summary>All that can be changed at half time: the captain gives the band up, or somebody takes the free one.</summary>
    public static void ToggleCaptain(this Team team, Player starter) =>
        team.captainPlayerID = team.captainPlayerID == starter.NumberInTheClub ? null : team.captainPlayerID ?? starter.NumberInTheClub;

    public static void ToggleSuperSub(this Team team, Player substitute)
    {
        if (!team.removeSuperSubList(substitute.NumberInTheClub)) team.addSuperSubList(substitute);
    }
}
