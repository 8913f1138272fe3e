/*
 * Lists what one beginners' mission brings, without the rows that name nothing.
 */
namespace Zel;

public class Tutorial2AwardsDataManager() : ManagerBase<Tutorial2AwardsDataManager, Tutorial2AwardData>("tutorial2_awards")
{
    public static Tutorial2AwardData[] GetAwards(int mission_no) =>
        [.. AllData.Where(award => award.award_id == mission_no && !award.IsEmpty)];
}
