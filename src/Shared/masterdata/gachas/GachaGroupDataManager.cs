namespace Zel;

public class GachaGroupDataManager() : ManagerBase<GachaGroupDataManager, GachaGroupData>("gacha_groups")
{
    private const int None = -1;
    private const int ElevenCategory = 3;

    /// <summary>What pays for draws that only new clubs are offered.</summary>
    public static IEnumerable<int> TicketsOfNewClubs =>
        AllData.Where(draw => draw.category_id == GachaGroupData.NEWBIE_CATEGORY).Select(draw => draw.payment_item_id);

    /// <summary>The draws to show, one a slot; of several on offer the last in the table wins.</summary>
    /// <param name="mustContainId">A draw that keeps its slot even when its time is over.</param>
    public static GachaGroupData[] MakeList(int mustContainId = None)
    {
        var reserved = AllData.LastOrDefault(draw => mustContainId >= 0 && draw.id == mustContainId);
        var offered = AllData.Where(draw => draw.position_id != (reserved?.position_id ?? None) && draw.IsInPeriod());
        var isEstablished = ClientState.Current.User is { IsEstablished: true };
        return
        [
            .. offered.GroupBy(draw => draw.position_id).Select(slot => slot.Last())
                .Concat(reserved == null ? [] : [reserved])
                .Where(draw => draw.category_id != GachaGroupData.NEWBIE_CATEGORY || !isEstablished)
                .OrderBy(draw => draw.position_id),
        ];
    }

    /// <summary>The draw of a whole eleven, 0 for none.</summary>
    public static int GetElevenGachaId() => AllData.FirstOrDefault(draw => draw.category_id == ElevenCategory)?.id ?? 0;

    public static void UpdateGachaRemain(int id, int remain)
    {
        Find(id)?.myRemain_count = remain;
    }
}
