using static Zel.GachaCategory;

namespace Zel;

/// <summary>The price rule of a draw at a moment: labels, the check before a play and the server all go by it.</summary>
public sealed record GachaPrice(GachaGroupData Draw, DateTime Now)
{
    /// <summary>The club is due the first price.</summary>
    public bool IsSpecial { get; init; }

    /// <summary>The club is due the first price of a running campaign.</summary>
    public bool IsCampaign { get; init; }

    public static int PersonalTicket => Constant("MY_GOLD_TICKET_ITEM_ID");

    public GachaPayment Payment => Draw.Category switch
    {
        FRIEND => GachaPayment.FriendPoints,
        PREMIUM or ELEVEN or OLYMPIC => GachaPayment.ZelPoints,
        SILVER => GachaPayment.ClubMoney,
        BRONZE or GOLD or CAMPAIGN or NEWBIE => GachaPayment.Ticket,
        _ => GachaPayment.None,
    };

    /// <summary>The currency or ticket that pays; 0 for none.</summary>
    public int Item => (Payment, Draw.Category) switch
    {
        (GachaPayment.FriendPoints, _) => CurrencyItem.FriendPoints,
        (GachaPayment.ZelPoints, _) => CurrencyItem.ZelPoints,
        (GachaPayment.ClubMoney, _) => CurrencyItem.ClubMoney,
        (_, BRONZE) => Constant("BRONZE_TICKET_ITEM_ID"),
        (_, GOLD) => Constant("GOLD_TICKET_ITEM_ID"),
        (GachaPayment.Ticket, _) => Draw.payment_item_id,
        _ => 0,
    };

    /// <summary>The campaign that gives a first price once more, or null.</summary>
    public CampaginSchedulesData? Campaign => CampaginSchedulesDataManager.FindFor("CAMPAIGN_TYPE_GACHA_INIT_PRICE", Draw.id, Now);

    /// <summary>The first price comes back every day.</summary>
    public bool IsDaily => Draw.Category switch
    {
        FRIEND => true,
        PREMIUM => Constant("ZEL_GACHA_BONUS_TYPE") == 1,
        SILVER => Constant("GAME_POINT_GACHA_BONUS_TYPE") == 1,
        _ => false,
    };

    /// <summary>What anybody may pay: the price, or that of a sale.</summary>
    public int Running =>
        CampaginSchedulesDataManager.FindFor("CAMPAIGN_TYPE_GACHA_SALE", Draw.id, Now) != null ? Draw.price_campaign : Draw.price;

    /// <summary>The first price. Tickets have none.</summary>
    public int First => Payment switch { GachaPayment.FriendPoints => 0, GachaPayment.Ticket => Running, _ => Draw.init_price };

    /// <summary>What the club's next play costs.</summary>
    public int Cost => IsSpecial ? First : IsCampaign ? Draw.init_price_campaign : Running;

    /// <summary>The same for a club with these last plays; histories that have not come are null.</summary>
    public GachaPrice After(
        IReadOnlyDictionary<int, Network.GachaPlayHistory>? plays, IReadOnlyDictionary<int, Network.GachaPlayHistory>? campaignPlays) =>
        this with
        {
            IsSpecial = plays?.GetValueOrDefault(Draw.id) is not { } last
                || (IsDaily && ServerTime.DayOf(ServerTime.ToDevice(last.played_at)) != ServerTime.DayOf(Now)),
            IsCampaign = campaignPlays?.ContainsKey(Draw.id) == false && Campaign != null,
        };

    /// <summary>How many plays so much of the currency pays for, the cheaper ones first.</summary>
    public long CountPlays(long held)
    {
        var plays = 0;
        if (IsSpecial && !Pay(First)) return plays;
        if (IsCampaign && !Pay(Draw.init_price_campaign)) return plays;
        return Running < 1 ? plays : plays + held / Running;

        bool Pay(int cost)
        {
            if (held < cost) return false;
            (held, plays) = (held - cost, plays + 1);
            return true;
        }
    }

    private static int Constant(string name) => GameConstantDataManager.Get(name).intValue;
}
