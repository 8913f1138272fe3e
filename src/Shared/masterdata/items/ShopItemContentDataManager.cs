/*
 * Lists what a shop offer gives; ShopItemData.AfterSetup calls it, so these rows must be loaded
 * before the offers.
 */
namespace Zel;

public class ShopItemContentDataManager() : ManagerBase<ShopItemContentDataManager, ShopItemContentData>("shop_item_contents")
{
    public static ShopItemContentData[] MakeList(int shopitem) => [.. AllData.Where(content => content.shop_item_id == shopitem)];
}
