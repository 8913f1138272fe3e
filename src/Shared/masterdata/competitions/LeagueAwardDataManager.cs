namespace Zel;

public class LeagueAwardDataManager() : ManagerBase<LeagueAwardDataManager, LeagueAwardData>("league_awards")
{
    /// <summary>The awards of a league's award set.</summary>
    public static LeagueAwardData[] MakeList(int league) => [.. AllData.Where(award => award.award_id == league && !award.IsEmpty)];
}
