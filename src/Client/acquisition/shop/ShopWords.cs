using System.Globalization;

namespace Zel.Acquisition;

/// <summary>A tab of the shop, with the keys of its name and of the buttons after a purchase.</summary>
internal sealed record ShopTab(ShopItemCategoryId Category, string Name, string BuyOther, string Use)
{
    public static readonly ShopTab[] All =
    [
        new(ShopItemCategoryId.ITEM, "C_SHOP_TAB_ITEM", "C_SHOP_BUTTON_BUY_OTHER_ITEM", "C_SHOP_BUTTON_USE_ITEM"),
        new(ShopItemCategoryId.AVATAR_SET, "C_SHOP_TAB_AVATER", "C_SHOP_BUTTON_BUY_OTHER_ITEM", "C_SHOP_BUTTON_USE_AVATER"),
        new(ShopItemCategoryId.EMBLEM, "C_SHOP_TAB_EMBLEM", "C_SHOP_BUTTON_BUY_OTHER_EMBLEM", "C_SHOP_BUTTON_USE_EMBLEM"),
    ];
}

/// <summary>The keys of a currency's name, and of what a player is told who has too little of it.</summary>
internal sealed record ShopWords(string Currency, string Shortage)
{
    public static ShopWords Of(ShopPayment payment) => payment switch
    {
        ShopPayment.ClubMoney => new("C_SHOP_TEXT_MONEY", "C_SHOP_TEXT_NOT_ENOUGH_MONEY"),
        ShopPayment.InvitationPoints => new("C_SHOP_TEXT_INVITATIONPOINT", "C_SHOP_TEXT_NOT_ENOUGH_INVITATIONPOINT"),
        _ => new("C_SHOP_TEXT_ZELPOINT", "C_SHOP_TEXT_NOT_ENOUGH_ZELPOINT"),
    };

    /// <summary>A caption of the tables, and behind it a number.</summary>
    public static string Line(string key, long value) => TextDataManager.Change(key) + value.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>The currency, and the price of one.</summary>
    public static string PriceOf(ShopOrder order) => TextDataManager.Change(Of(order.Payment).Currency)
        + Line(order.Offer.category_id == ShopItemCategoryId.ITEM ? "C_SHOP_LABEL_UNIT_PRICE" : "C_SHOP_LABEL_PRICE", order.Price);

    /// <summary>Says that the club couldn't use all the places, for its squad or its footballer centre, that an item would bring.</summary>
    /// <param name="forSquad">The key for places of the squad.</param>
    public static string TooManyPlaces(ItemData item, string forSquad = "C_SHOP_TEXT_EXTRA_SLOT_OVER_LIMIT_WARNING")
    {
        var (club, unused) = (GameStateManager.UserData.Value!, ClubItems.UnusedPlaces(item, ShopScene.Held));
        return item.category_id == ItemCategoryId.FOR_EXTEND_FOOTBALLER_CENTER
            ? TextDataManager.Format(
                "C_SHOP_TEXT_CENTER_OVER_LIMIT_WARNING", FootballerCenter.PlacesOf(club), FootballerCenter.MostPlaces, unused, item.name)
            : TextDataManager.Format(forSquad, club.extra_slot_count, ClubItems.MostSquadPlaces, unused, item.name);
    }

    public static string Holding(ShopOrder order) => Line("C_SHOP_LABEL_ITEM_COUNT", ShopScene.Held(order.Offer.content[0].item_id));
}
