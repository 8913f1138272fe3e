/*
 * Finds limit breaks by scanning the rows, either for an item alone or for a footballer and item
 * together.
 */
namespace Zel;

public class VekPcFootballerLimitBreakDataManager()
    : ManagerBase<VekPcFootballerLimitBreakDataManager, VekPcFootballerLimitBreakData>("vek_pc_footballer_limit_break")
{
    /// <summary>Everybody whom an item can break.</summary>
    public static List<VekPcFootballerLimitBreakData> GetAllByItemId(int itemId) =>
        [.. AllData.Where(limitBreak => limitBreak.cost_item_id == itemId)];

    /// <summary>
    /// The first match in the order of AllData, null when the item can't break this footballer.
    /// </summary>
    public static VekPcFootballerLimitBreakData? GetByFootballerIdAndItemId(int footballerId, int itemId) =>
        AllData.FirstOrDefault(limitBreak => limitBreak.footballer_id == footballerId && limitBreak.cost_item_id == itemId);
}
