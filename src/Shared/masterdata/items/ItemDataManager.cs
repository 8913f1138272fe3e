namespace Zel;

public class ItemDataManager() : ManagerBase<ItemDataManager, ItemData>("items")
{
    public static int GetItemCountFromCategoryID(ItemCategoryId eItemCategoryID) => OfCategory(eItemCategoryID).Count();

    /// <summary>The item at a place among those of its kind, null past the last.</summary>
    public static ItemData? GetItemFromCategoryID(ItemCategoryId eItemCategoryID, int nIndex) =>
        OfCategory(eItemCategoryID).ElementAtOrDefault(nIndex);

    /// <summary>Whether receiving so many more would pass what the signed-in club may hold.</summary>
    public static bool IsOverMax(ItemData item, int count)
    {
        var client = ClientState.Current;
        return item.category_id switch
        {
            ItemCategoryId.GACHA_LOW or ItemCategoryId.GACHA_MID or ItemCategoryId.GACHA_HIG or ItemCategoryId.CLUB_MONEY => false,
            ItemCategoryId.ZEL_POINT => IsOver("MAX_ZEL_POINT", client.User?.Money ?? 0),
            ItemCategoryId.FRIEND_POINT => IsOver("MAX_FRIEND_POINT", client.HaveItemStack(item.id)),
            _ => IsOver("MAX_ITEM_STACK", client.HaveItemStack(item.id)),
        };

        bool IsOver(string limit, long held) => GameConstantDataManager.Get(limit).intValue < held + count;
    }

    private static IEnumerable<ItemData> OfCategory(ItemCategoryId category) => AllData.Where(item => item.category_id == category);
}
