namespace Zel;

public class GachaDataManager() : ManagerBase<GachaDataManager, GachaData>("gachas")
{
    /// <summary>The footballers of a draw.</summary>
    public static GachaData[] MakeList(int groupId) => [.. AllData.Where(row => row.gacha_group_id == groupId)];

    /// <summary>Everybody who may come out of a draw; for an eleven, out of both its lists.</summary>
    public static GachaData[] LineupOf(GachaGroupData draw) =>
        GachaElevensDataManager.GetGachaElevensData(draw.gacha_eleven_id) is { } eleven
            ? MakeList2(eleven.gacha_group_id_high, eleven.gacha_group_id_low)
            : MakeList(draw.id);

    /// <summary>The footballers of two draws, nobody twice.</summary>
    public static GachaData[] MakeList2(int groupId, int groupId2)
    {
        var first = MakeList(groupId);
        var known = first.Select(row => row.pc_footballer_id).ToHashSet();
        return [.. first, .. MakeList(groupId2).Where(row => known.Add(row.pc_footballer_id))];
    }
}
