namespace Zel;

/// <summary>An offer of the shop.</summary>
public class ShopItemData : DataBasis
{
    public int id;
    public ShopItemCategoryId category_id;
    public string name = "";
    public string description = "";

    /// <summary>Not 0 when ZEL points pay, and their price, normally and in a campaign.</summary>
    public int sale_money, money_price, money_price_campaign;

    /// <summary>Not 0 when club money pays, and its price.</summary>
    public int sale_game_point, game_point_price;

    /// <summary>Not 0 when invitation points pay, and their price.</summary>
    public int sale_invitation_point, invitation_point_price;

    /// <summary>Order of display.</summary>
    public int seq;
    public string icon_id = "";

    /// <summary>0 when only one may be bought at a time.</summary>
    public int selectable;

    [NonSerialized] public ShopItemContentData[] content = [];

    public override void AfterSetup() => content = ShopItemContentDataManager.MakeList(id);
}
