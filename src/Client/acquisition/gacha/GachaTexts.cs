/*
 * Turns prices, holdings and outcomes into the strings that cards, panels and dialogs show, mostly
 * by putting together a text key and formatting numbers into it. The two CardOf methods make the
 * same GachaCard, one from a draw's price and one from an item machine, so that the list can treat
 * both alike. Switch arms are tried from the top, so narrow cases must stay above wide ones.
 * currencies knows three payments; adverts and tickets need an arm of their own before it is
 * indexed, or the lookup throws.
 */
using Zel.Network;
using static Zel.GachaPayment;
using static Zel.TextManagerBase<Zel.TextDataManager, Zel.TextData>;

namespace Zel.Acquisition;

/// <summary>What a card of the list says.</summary>
/// <param name="Item">The currency or ticket; 0 for an advert.</param>
internal sealed record GachaCard(string Name, string Icon, int Item, long Cost, string Price, string SecondPrice, string Remain)
{
    /// <summary>It is free, or cheaper than usual.</summary>
    public bool IsBargain { get; init; }

    /// <summary>The club has none of what pays.</summary>
    public bool IsOutOfReach { get; init; }
}

/// <summary>Prices, holdings and outcomes of draws in words.</summary>
internal static class GachaTexts
{
    private const string Label = "C_GACHA_LABEL_", Advert = Label + "ADS", PlaysLeft = Label + "ADS_REMAIN";

    /// <summary>How the keys of each currency's texts end.</summary>
    private static readonly Dictionary<GachaPayment, string> currencies = new()
    {
        [FriendPoints] = "FRIEND_POINT", [ZelPoints] = "ZEL_POINT", [ClubMoney] = "CLUB_MONEY",
    };

    public static GachaCard CardOf(GachaPrice price)
    {
        // held already contains the personal tickets of a GOLD draw: 3 ordinary and 2 personal
        // ones give held 5 and personal 2.
        var (draw, held, personal) = (price.Draw, GachaPurse.Held(price), GachaPurse.PersonalTickets(price));
        // second is the text for the price that follows, price.Running. A campaign on zel points,
        // for instance, gives C_GACHA_LABEL_UNIT_1ST_ZEL_POINT_CAMPAIGN and its UNIT_2ND twin. A
        // ticket falls to the last arm, where its key gets no ending; that does no harm, as words
        // has its own text for tickets.
        var (first, second) = price switch
        {
            { Payment: None } => (Advert, null),
            { Payment: FriendPoints, IsSpecial: true } => (Label + "1TIME_FREE", null),
            // The first signing has no "after that".
            { Payment: ZelPoints, Draw.id: GachaGroupData.TUTO_GACHA_GROUP_ID } => (Label + "UNIT_1ST_ZEL_POINT", null),
            { Payment: ZelPoints, IsSpecial: true } => (Label + "UNIT_1ST_ZEL_POINT", Label + "UNIT_2ND_ZEL_POINT2"),
            { Payment: ClubMoney, IsSpecial: true } => (Label + "UNIT_CLUB_MONEY_INIT", null),
            { Payment: ZelPoints or ClubMoney, IsCampaign: true } =>
                ($"{Label}UNIT_1ST_{currencies[price.Payment]}_CAMPAIGN", $"{Label}UNIT_2ND_{currencies[price.Payment]}_CAMPAIGN"),
            _ => (Label + "UNIT_" + currencies.GetValueOrDefault(price.Payment), null),
        };
        // A limit outranks the payment, so a limited draw tells the plays left and not the
        // holdings.
        var remain = price switch
        {
            { Draw.limit_count: > 0 } => Format(PlaysLeft, draw.myRemain_count),
            { Payment: None } => "",
            { Payment: FriendPoints, IsSpecial: true } => Change("C_GACHA_LABEL_PLAY_FREE_GACHA"),
            { Payment: Ticket } => Format(Label + (personal > 0 ? "OWN_GOLD_TICKET" : "OWN_TICKET"), held, personal),
            _ => Format(Label + (price.Payment == ClubMoney ? "OWN_CLUBMONEY" : "OWN_POINT"), held),
        };
        var words = price.Payment == Ticket
            ? Format(Label + "GACHA_TICKET", Change("C_GACHA_CATEGORY_TICKET"), price.Cost)
            : Format(first, price.Cost);
        var later = second is null ? "" : Format(second, price.Running);
        // IsOutOfReach asks for an empty purse, not for too small a one: with a cost of 5 and 1
        // held it stays false. Free and advert draws are exempt.
        return new(draw.name, draw.GetIconName(isLarge: true), price.Item, price.Cost, words, later, remain)
        {
            IsBargain = price.Cost < draw.price,
            IsOutOfReach = held < 1 && price.Cost > 0 && price.Payment != None,
        };
    }

    public static GachaCard CardOf(ItemGachaData machine)
    {
        var (isAdvert, item, cost) =
            (machine.type == ItemGachaData.ITEMGACHA_TYPE_SINGLE_ADS, machine.payment_item_id, machine.payment_item_count);
        var held = GachaPurse.Held(item);
        // An advert gets item 0, whatever payment_item_id says, as GachaCard expects. With a
        // limit, the smaller of plays left and plays affordable is told: 5 left and holdings for 2
        // give 2. A bonus_item_id of 0 leaves the second line empty.
        return new(
            machine.name, machine.GetIconName(isLarge: true), isAdvert ? 0 : item, cost,
            isAdvert ? Change(Advert) : Format($"C_ITEM_GACHA_ITEM{item}_CATEGORY_LINE1", cost, NameOf(item)),
            machine.bonus_item_id == 0
                ? ""
                : Format("C_ITEM_GACHA_CATEGORY_LINE3", machine.bonus_item_count, NameOf(machine.bonus_item_id)),
            machine.limit_count > 0 ? Format(PlaysLeft, Math.Min(machine.myRemain_count, ItemGachaControl.CountPlays(machine)))
                : isAdvert ? "" : Format("C_ITEM_GACHA_CATEGORY_LINE2", held, NameOf(item)))
        {
            IsOutOfReach = !isAdvert && held < 1,
        };
    }

    /// <param name="moment">"START" before a play, "RESULT" after one.</param>
    public static string Price(GachaPrice price, string moment) => price switch
    {
        { Payment: None } => Change(Advert),
        { Payment: Ticket } => Format($"{Label}{moment}_GACHA_TICKET", NameOf(price.Item), price.Cost),
        { Payment: FriendPoints, IsSpecial: true } => Format($"{Label}{moment}_FRIEND_POINT_FREE", price.Running),
        _ => Format($"{Label}{moment}_{currencies[price.Payment]}", price.Cost),
    };

    /// <summary>How many plays the club can pay for.</summary>
    public static string Rest(GachaPrice price)
    {
        var personal = GachaPurse.PersonalTickets(price);
        var key = price.Draw.Category != GachaCategory.GOLD ? "C_GACHA_LABEL_REST"
            : personal > 0 ? "C_GACHA_LABEL_OWN_GOLD_REST" : "C_GACHA_LABEL_GOLD_REST";
        // getRest caps by the limit: holdings for 4 plays with 2 left give 2, and an advert counts
        // as 99 before the cap.
        return Format(key, GachaPurse.getRest(price), personal);
    }

    /// <summary>Which of the footballers of one play is on show.</summary>
    public static string OneOfSeveral(GachaGroupData draw, int number, int total) =>
        Format(Label + "RESULT_ELEVEN" + (draw.Category == GachaCategory.ELEVEN ? "" : $"_{draw.category_id}"), total, number);

    public static string GetGachaPlayConfirmMessage(GachaPrice price) => price switch
    {
        { Payment: None } => "",
        { Payment: FriendPoints, IsSpecial: true } => Change("C_GACHA_CONFIRM_FREE"),
        { Payment: Ticket } => Format("C_GACHA_CONFIRM_TICKET", price.Cost, NameOf(price.Item)),
        _ => Format("C_GACHA_CONFIRM_" + currencies[price.Payment], price.Cost),
    };

    /// <summary>
    /// A payment without a currency key, such as a ticket, gets the zel point text instead of an
    /// exception.
    /// </summary>
    public static string PriceChanged(GachaPrice price) =>
        Change("C_GACHA_ERROR_DIFF_" + currencies.GetValueOrDefault(price.Payment, currencies[ZelPoints]));

    /// <summary>What became of a drawn footballer.</summary>
    /// <param name="form">"_SHORT" for the end of a row.</param>
    public static string Outcome(ElevenData drawn, string form = "") => drawn.gacha_result switch
    {
        GachaStatus.JOINED_TEAM => Change("C_GACHA_MESSAGE_JOINED_TEAM" + form),
        GachaStatus.EXCHANGED_MONEY => Worth(drawn) is > 0 and var worth
            ? Format("C_GACHA_MESSAGE_EXCHANGED_MONEY_BOX" + form, worth)
            : Change("C_GACHA_MESSAGE_EXCHANGED_MONEY2" + form),
        GachaStatus.SEND_TO_BOX => Change("C_GACHA_MESSAGE_SEND_TO_BOX" + form),
        GachaStatus.LEVEL_UP => Format("C_GACHA_MESSAGE_LEVEL_UP" + form, drawn.user_footballer?.level),
        GachaStatus.EX_LEVEL_UP => Change("C_GACHA_MESSAGE_EX_LEVEL_UP" + form),
        _ => Change("VK_GACHA_MESSAGE_SAME_AND_SEND_TO_BOX" + form),
    };

    /// <summary>
    /// A sale price of 200 and a constant of 3 give 600; at 0 Outcome picks the text without a sum.
    /// The price is that of the drawn footballer himself, not of the row that RowOf may show in his
    /// place.
    /// </summary>
    private static int Worth(ElevenData drawn) =>
        PcFootballerDataManager.Get(drawn.pc_footballer_id).sell_price
        * GameConstantDataManager.Get("GET_LAVELMAX_FOOTBALLER_BY_GACHA").intValue;

    private static string NameOf(int item) => ItemDataManager.Get(item).name;
}
