namespace Zel;

public class ShopItemDataManager() : ManagerBase<ShopItemDataManager, ShopItemData>("shop_items")
{
    /// <summary>The offers of a tab in order of display.</summary>
    public static ShopItemData[] MakeList(ShopItemCategoryId category) =>
        [.. AllData.Where(offer => offer.category_id == category).OrderBy(offer => offer.seq)];
}
