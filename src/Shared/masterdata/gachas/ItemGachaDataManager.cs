/*
 * Finds the item slot machines open at a given time and keeps the remaining count on the loaded
 * row.
 */
namespace Zel;

public class ItemGachaDataManager() : ManagerBase<ItemGachaDataManager, ItemGachaData>("item_gacha")
{
    public static ItemGachaData? GetScheduleData(DateTime date) => AllData.FirstOrDefault(machine => machine.isOpening(date));

    public static bool IsOpen() => GetScheduleData(ClientState.Current.Now) != null;

    public static ItemGachaData[] GetItemGachaDataList(DateTime date) => [.. AllData.Where(machine => machine.isOpening(date))];

    /// <summary>
    /// An id without a row changes nothing, as the assignment is then skipped.
    /// </summary>
    public static void UpdateGachaRemain(int id, int remain)
    {
        Find(id)?.myRemain_count = remain;
    }
}
