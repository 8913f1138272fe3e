namespace Zel;

public class GachaDataManager() : ManagerBase<GachaDataManager, GachaData>("gachas")
{
    /// <summary>The footballers of a draw.</summary>
    public static GachaData[] MakeList(int groupId) => [.. AllData.Where(row => row.gacha_group_id == groupId)];

    /// <summary>The footballers of two draws, nobody twice.</summary>
    public static GachaData[] MakeList2(int groupId, int groupId2)
    {
        var first = MakeList(groupId);
        var known = first.Select(row => row.pc_footballer_id).ToHashSet();
        return [.. first, .. MakeList(groupId2).Where(row => known.Add(row.pc_footballer_id))];
    }
}
