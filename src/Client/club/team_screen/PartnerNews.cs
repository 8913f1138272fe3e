using Zel.Match;

namespace Zel.Club;

/// <summary>Tells the player when his largest group of one nation has reached another step.</summary>
internal static class PartnerNews
{
    public static int RangeOf(Team team) => CoachSystem.GetNationalityRange(team.GetMaxNationalityNum().num);

    public static void Tell(TeamManager screen)
    {
        if (!IsTold(screen)) return;
        var (nation, count) = screen.playerTeam.GetMaxNationalityNum();
        DialogManager.Instance.CallAppliDialog(
            $"{NationalityDataManager.Get(nation).name}_{count}_{CoachSystem.GetPoints(count)}",
            SystemDialog.AppearanceType.NationalityBonus, SystemDialog.ButtonType.Ok, null, nationalityID: nation);
    }

    /// <summary>Where the bonus is forced on a side of one nation, the bench shows no flags.</summary>
    public static bool ShowsFlag(TeamManager screen, Player player) =>
        screen.IsScouting || IsTold(screen) || screen.playerTeam.IsFieldPlayer(player) || screen.playerTeam.IsSameNationality() < 0 ||
        GameConstantDataManager.GetConstantData("FORCE_ENABLE_PARTNER_SYS") is not { intValue: > 0 };

    /// <summary>Live matches always speak of partners.</summary>
    private static bool IsTold(TeamManager screen) => CoachSystem.GetPoints(screen.playerTeam.GetMaxNationalityNum().num) > 0 &&
        (screen.Mode == TeamMode.Live || screen.playerTeam.CoachSystem.IsPartnerOn);
}
