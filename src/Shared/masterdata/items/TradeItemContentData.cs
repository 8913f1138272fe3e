namespace Zel;

/// <summary>An item that may be offered in a trade.</summary>
public class TradeItemContentData : DataBasis
{
    public int id;
    public int item_id;
    public int limit_item_count;

    [NonSerialized] public ItemData itemData = null!;

    public override void AfterSetup() => itemData = ItemDataManager.Get(item_id);
}
