/*
 * Collects the awards of one cup schedule whose range holds the rank, both ends included, and
 * skips empty ones.
 */
namespace Zel;

public class CupAwardDataManager() : ManagerBase<CupAwardDataManager, CupAwardData>("cup_awards")
{
    public static CupAwardData[] GetAwards(int _schedule_id, int _rank) =>
        [.. AllData.Where(award => award.cup_schedule_id == _schedule_id && award.IsFor(_rank))];
}
