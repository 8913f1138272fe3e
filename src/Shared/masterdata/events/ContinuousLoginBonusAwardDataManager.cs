namespace Zel;

public class ContinuousLoginBonusAwardDataManager()
    : ManagerBase<ContinuousLoginBonusAwardDataManager, ContinuousLoginBonusAwardData>("continuous_login_bonus_awards")
{
    /// <summary>The awards of a stamp card by day. Some days may bring nothing.</summary>
    public static Dictionary<int, ContinuousLoginBonusAwardData> GetDataByLevelID(int levelID) => AllData
        .Where(award => award.level_id == levelID && award.item_id != 0)
        .DistinctBy(award => award.day_num).ToDictionary(award => award.day_num);
}
