namespace Zel;

public class TeamTacticsDataManager() : ManagerBase<TeamTacticsDataManager, TeamTacticsData>("team_tactics")
{
    /// <summary>The places that play a role in a formation.</summary>
    public static int[] roleActorsNumbers(int formationID, int position_roleID) =>
        [.. AllData.Where(row => row.formation_id == formationID && row.position_role_id == position_roleID).Select(row => row.number)];
}
