/*
 * Defines the filters and orders for footballer lists and sorts by two keys in two stable passes,
 * the lesser key first. The pagers use the enum values as indices.
 */
namespace Zel.Club;

/// <summary>How lists of footballers are filtered and sorted.</summary>
public static class FootballerFilterAndSort
{
    /// <summary>
    /// FootballerPager picks its texts by these numbers and steps through them, so they must stay
    /// gapless and match its array.
    /// </summary>
    public enum FILTER
    {
        ALL = 0,
        FW = 1,
        MF = 2,
        DF = 3,
        GK = 4,
    }

    public enum SORT
    {
        RARITY_DESC_LEVEL_DESC = 0,
        RARITY_ASC_LEVEL_ASC = 1,
        LEVEL_DESC_RARITY_DESC = 2,
        LEVEL_ASC_RARITY_ASC = 3,
    }

    /// <summary>Orders a list in place; equal footballers keep their order. An unknown order changes nothing.</summary>
    public static void Sort<T>(List<T> list, SORT sort) where T : FootballerInterface
    {
        var isDesc = sort is SORT.RARITY_DESC_LEVEL_DESC or SORT.LEVEL_DESC_RARITY_DESC;
        switch (sort)
        {
            // Levels 10 and 20 of rarity 3 and level 5 of rarity 4 end as 4/5, 3/20, 3/10: the
            // rarity pass keeps the level order among equals.
            case SORT.RARITY_DESC_LEVEL_DESC or SORT.RARITY_ASC_LEVEL_ASC:
                SortByLevel(list, isDesc);
                SortByRarity(list, isDesc);
                break;
            case SORT.LEVEL_DESC_RARITY_DESC or SORT.LEVEL_ASC_RARITY_ASC:
                SortByRarity(list, isDesc);
                SortByLevel(list, isDesc);
                break;
        }
    }

    public static void SortByRarity<T>(List<T> list, bool isDesc) where T : FootballerInterface =>
        Sort(list, isDesc, footballer => footballer.GetRarity());

    public static void SortByLevel<T>(List<T> list, bool isDesc) where T : FootballerInterface =>
        Sort(list, isDesc, footballer => footballer.GetLevel());

    private static void Sort<T>(List<T> list, bool isDesc, Func<T, int> key)
    {
        // Copied out before Clear, since the lazy query reads the list itself.
        T[] sorted = [.. isDesc ? list.OrderByDescending(key) : list.OrderBy(key)];
        list.Clear();
        list.AddRange(sorted);
    }
}
