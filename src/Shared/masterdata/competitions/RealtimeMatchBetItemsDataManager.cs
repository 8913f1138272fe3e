/*
 * Finds a stake of a live match within one regulation, by its row or by its item count; null means
 * that none fits.
 */
namespace Zel;

public class RealtimeMatchBetItemsDataManager()
    : ManagerBase<RealtimeMatchBetItemsDataManager, RealtimeMatchBetItemsData>("master_realtime_bet_items")
{
    public static RealtimeMatchBetItemsData? GetBetItemDataFromBetRow(int regulation_type, int bet_row) =>
        AllData.FirstOrDefault(bet => bet.regulation_type == regulation_type && bet.bet_row == bet_row);

    /// <summary>
    /// If two stakes of a regulation share a count, the first in AllData wins.
    /// </summary>
    public static RealtimeMatchBetItemsData? GetBetItemDataFromBetItemCnt(int regulation_type, int bet_item_cnt) =>
        AllData.FirstOrDefault(bet => bet.regulation_type == regulation_type && bet.bet_item_cnt == bet_item_cnt);
}
