/*
 * Looks up level rows by group, level and normal or extra kind, and keeps the top level of each
 * group. AfterSetup derives those tops from the rows; until it has run the arrays are empty and
 * GroupMax is 0.
 */
namespace Zel;

public class FootballerLevelDataManager() : ManagerBase<FootballerLevelDataManager, FootballerLevelData>("footballer_levels")
{
    public static int GroupMax { get; private set; }

    /// <summary>The highest normal level of each group.</summary>
    public static int[] LevelMax { get; private set; } = [];

    /// <summary>The highest extra level of each group.</summary>
    public static int[] ExLevelMax { get; private set; } = [];

    public static FootballerLevelData Get(int group, int level, int is_extra_level) => Find(group, level, is_extra_level)
        ?? throw new KeyNotFoundException($"not found data. group={group} level={level}");

    public static FootballerLevelData? Find(int group, int level, int is_extra_level) =>
        AllData.FirstOrDefault(row => row.group_id == group && row.level == level && row.is_extra_level == is_extra_level);

    public override void AfterSetup()
    {
        // Must be set before FindTops, which sizes its arrays by it; DefaultIfEmpty gives 0 for an
        // empty table, where Max would throw.
        GroupMax = AllData.Select(row => row.group_id).DefaultIfEmpty().Max();
        LevelMax = FindTops(0);
        ExLevelMax = FindTops(1);
    }

    private static int[] FindTops(int isExtra)
    {
        // Indexed by group_id itself, hence the extra slot: levels 10 and 40 in group 5 give
        // tops[5] = 40, and a group without rows stays 0.
        var tops = new int[GroupMax + 1];
        foreach (var row in AllData.Where(row => row.is_extra_level == isExtra))
        {
            tops[row.group_id] = Math.Max(tops[row.group_id], row.level);
        }
        return tops;
    }
}
