/*
 * Finds emblems of the "emblems" table by ids, by the condition for founding a club, or by the
 * item that stands for one.
 */
namespace Zel;

public class EmblemDataManager() : ManagerBase<EmblemDataManager, EmblemData>("emblems")
{
    /// <summary>
    /// Keeps the order of the ids and repeats an emblem whose id comes twice.
    /// </summary>
    public static EmblemData[] MakeList(IEnumerable<int> emblems) => [.. emblems.Select(Get)];

    public static EmblemData[] MakeListForCreateClub() =>
        [.. AllData.Where(emblem => emblem.condition_id == EmblemConditionId.Initial)];

    /// <summary>The emblem that an item stands for, or null.</summary>
    public static EmblemData? GetData(ItemData? item) => item == null ? null : AllData.FirstOrDefault(emblem => emblem.item_id == item.id);
}
