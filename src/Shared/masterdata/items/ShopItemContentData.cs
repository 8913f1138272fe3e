namespace Zel;

/// <summary>An item that an offer of the shop gives.</summary>
public class ShopItemContentData : DataBasis
{
    public int id;
    public int shop_item_id;
    public int item_id;
    public ItemCategoryId category_id;
    public int quantity;

    [NonSerialized] public ItemData? itemData;

    public override void AfterSetup() => itemData = item_id > 0 ? ItemDataManager.Get(item_id) : null;
}
