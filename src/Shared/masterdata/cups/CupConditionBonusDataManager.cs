namespace Zel;

public class CupConditionBonusDataManager() : ManagerBase<CupConditionBonusDataManager, CupConditionBonusData>("cup_condition_bonus")
{
    /// <summary>For each group of a cup the last tier that a side reaches, null where it reaches none.</summary>
    public static List<CupConditionBonusData?> Check(int cup_number, IReadOnlyDictionary<int, int> countPerCupConditionId) =>
        [.. GetAll(cup_number).GroupBy(tier => tier.group_id)
            .Select(group => group.LastOrDefault(tier => tier.IsMetBy(countPerCupConditionId)))];

    public static List<CupConditionBonusData> GetAll(int cup_number) => [.. AllData.Where(tier => tier.cup_number == cup_number)];
}
