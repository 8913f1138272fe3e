/*
 * Picks the computer-run opponents of one league; a league without rows gives an empty array.
 */
namespace Zel;

public class LeagueNpcMatchDataManager() : ManagerBase<LeagueNpcMatchDataManager, LeagueNpcMatchData>("league_npc_matches")
{
    public static LeagueNpcMatchData[] MakeList(int league) => [.. AllData.Where(match => match.league_id == league)];
}
