namespace Zel;

/// <summary>What pays in the shop, as a purchase tells it.</summary>
public enum ShopPayment
{
    None = 0,
    ZelPoints = 1,
    ClubMoney = 2,
    InvitationPoints = 3,
}

/// <summary>Why a club can't buy something.</summary>
public enum ShopObstacle
{
    None,
    Owned,
    Places,
    Stack,
    Funds,
}

/// <summary>So many of an offer at a moment: the shop's prices and limits, for the screen and the server alike.</summary>
public sealed record ShopOrder(ShopItemData Offer, int Count, DateTime Now)
{
    public const int MostAtOnce = 10;

    public static int MostInStack => GameConstantDataManager.Get("MAX_ITEM_STACK").intValue;

    /// <summary>Whether a club that insists may buy places that it can't use.</summary>
    public static bool MayExceedPlaces => GameConstantDataManager.GetConstantData("ENABLE_BUY_EXCEED_EXTRA_SLOT") is { intValue: 1 };

    public bool IsCountChosen => Offer is { category_id: ShopItemCategoryId.ITEM, selectable: not 0 };

    public ShopPayment Payment => Offer switch
    {
        { sale_money: not 0 } => ShopPayment.ZelPoints,
        { sale_game_point: not 0 } => ShopPayment.ClubMoney,
        { sale_invitation_point: not 0 } => ShopPayment.InvitationPoints,
        _ => ShopPayment.None,
    };

    /// <summary>Of one, when there is no sale.</summary>
    public int UsualPrice => Payment switch
    {
        ShopPayment.ClubMoney => Offer.game_point_price,
        ShopPayment.InvitationPoints => Offer.invitation_point_price,
        _ => Offer.money_price,
    };

    public int Price =>
        Payment == ShopPayment.ZelPoints && CampaginSchedulesDataManager.FindFor("CAMPAIGN_TYPE_ITEM_SALE", Offer.id, Now) != null
            ? Offer.money_price_campaign
            : UsualPrice;

    public long Total => (long)Price * Count;

    /// <param name="held">How many of an item the club holds.</param>
    public bool IsOwned(Func<int, long> held) => Offer.category_id switch
    {
        ShopItemCategoryId.AVATAR_SET => Offer.content.All(piece => held(piece.item_id) > 0),
        ShopItemCategoryId.EMBLEM => held(Offer.content[0].item_id) > 0,
        _ => false,
    };

    /// <param name="insists">The club wants squad places whatever the limits are.</param>
    public ShopObstacle Check(UserData club, Func<int, long> held, bool insists)
    {
        if (IsOwned(held)) return ShopObstacle.Owned;
        var (item, count) = (Offer.content[0].itemData!, Count * Offer.content[0].quantity);
        if (Offer.category_id == ShopItemCategoryId.ITEM && !(insists && item.category_id == ItemCategoryId.FOR_EXTEND_FOOTBALLER_SLOT))
        {
            if (ClubItems.ExceedsPlaces(item, count, club, held)) return ShopObstacle.Places;
            if (held(item.id) + count > MostInStack) return ShopObstacle.Stack;
        }
        var funds = Payment switch
        {
            ShopPayment.ClubMoney => club.game_point,
            ShopPayment.InvitationPoints => club.invitation_point,
            _ => club.Money,
        };
        return funds < Total ? ShopObstacle.Funds : ShopObstacle.None;
    }
}
