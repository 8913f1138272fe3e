namespace Zel.Network;

[JsonSerializable]
public class PurchaseShopItemParameter : SendParameter
{
    public int shop_item_id;
    public int count;

    /// <summary>1 for ZEL points, 2 for club money, 3 for invitation points.</summary>
    public int payment_method;
}
