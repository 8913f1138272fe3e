/*
 * Collects the awards of one night cup that IsFor accepts for the rank; empty when none match.
 */
namespace Zel;

public class NightCupAwardDataManager() : ManagerBase<NightCupAwardDataManager, NightCupAwardData>("night_cup_awards")
{
    public static NightCupAwardData[] GetAwards(int _schedule_id, int _rank) =>
        [.. AllData.Where(award => award.night_cup_schedule_id == _schedule_id && award.IsFor(_rank))];
}
