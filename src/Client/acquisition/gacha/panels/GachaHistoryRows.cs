/*
 * Turns one entry of the draw history into a row of the list. Footballer and Item read the entry's
 * fields as numbers, look up the names behind them and hand the results to Row, which lays both
 * kinds out alike. Describe finds the words for a footballer's draw and its price; item draws take
 * theirs from the item machine's tables instead.
 */
using Zel.Engine;
using Zel.Network;
using static Zel.TextManagerBase<Zel.TextDataManager, Zel.TextData>;

namespace Zel.Acquisition;

internal static class GachaHistoryRows
{
    private const float DrawLeft = 350, NoteWidth = 250, Line = 12;

    /// <summary>The keys of a currency and of the draws that it pays.</summary>
    private static readonly Dictionary<GachaPayment, (string Unit, string Draw)> words = new()
    {
        [GachaPayment.ZelPoints] = ("C_GACHA_HISTORY_PRICE_ZEL_POINT", "C_GACHA_HISTORY_PREMIUM_GACHA"),
        [GachaPayment.ClubMoney] = ("C_GACHA_HISTORY_CLUB_MONEY", "C_GACHA_HISTORY_SILVER_GACHA"),
        [GachaPayment.FriendPoints] = ("C_GACHA_HISTORY_FREND_PRICE", "C_GACHA_HISTORY_FREND_POINT_GACHA"),
    };

    /// <summary>
    /// The price goes into Row's note, the place where Item puts the name of the reward's package.
    /// </summary>
    public static SceneObject Footballer(GatyaHistoryData play)
    {
        var (draw, price) =
            Describe(Payload.ToInt(play.gacha_group_id), (GachaPayment)Payload.ToInt(play.payment_type), Payload.ToInt(play.price));
        return Row(new FootballerRowHead(PcFootballerDataManager.Get(Payload.ToInt(play.pc_footballer_id))) { NameWidth = 250 },
            draw, price, play.created_at);
    }

    /// <summary>
    /// A machine or reward that its table no longer knows leaves its text empty, and the row is
    /// still made.
    /// </summary>
    public static SceneObject Item(ItemGatyaHistoryData play) => Row(
        new ItemPicture(ItemDataManager.Get(Payload.ToInt(play.item_id)), Payload.ToInt(play.item_count)) { NameWidth = 260 },
        ItemGachaDataManager.Find(Payload.ToInt(play.item_gacha_id))?.name ?? "",
        ItemGachaRewardDataManager.Find(Payload.ToInt(play.item_gacha_reward_id))?.package_name ?? "",
        play.created_at);

    private static (string Draw, string Price) Describe(int id, GachaPayment payment, int price)
    {
        if (payment == GachaPayment.Ticket)
        {
            // A ticket's draw goes by its group's own name. A group that is not found, or is of
            // the GOLD category, gets the fixed words for gold tickets.
            var draw = GachaGroupDataManager.Find(id) is { Category: not GachaCategory.GOLD } row
                ? row.name
                : Change("C_GACHA_HISTORY_GOLD_TICKE_GACHA");
            // For tickets the price field is no amount: it holds the item id of the ticket, and
            // the count is written as 1.
            return (draw, $"{ItemDataManager.Find(price)?.name} 1 {Change("C_GACHA_HISTORY_MAI")}");
        }
        // A payment that is neither a ticket nor in the dictionary leaves both texts empty.
        if (!words.TryGetValue(payment, out var keys)) return ("", "");
        // The eleven draw overrides the name that the currency would give. At price 0 it reads as
        // included, while other draws read as free; a price of 300 in ClubMoney gives the amount
        // and that currency's unit.
        var isEleven = id == GachaGroupDataManager.GetElevenGachaId();
        var (name, nothing) = isEleven ? ("C_GACHA_HISTORY_ELEVEN_GACHA", "C_GACHA_HISTORY_INCLUDED") : (keys.Draw, "C_GACHA_LABEL_FREE");
        return (Change(name), price > 0 ? $"{Utility.getAmount(price)} {Change(keys.Unit)}" : Change(nothing));
    }

    private static SceneObject Row(Component head, string draw, string note, string moment)
    {
        // Text with exactly one space splits into day and time. Anything else goes whole into the
        // day's line, and the time stays empty.
        var (day, time) = moment.Split(' ') is [var date, var hour] ? (date, hour) : (moment, "");
        return ListRow.Create(
            row => row.Put(Edge.Left, Theme.RowPadding, 0, head)
                .Put(Edge.Left, DrawLeft, 0, TextLine.Left(draw, TextStyles.Body, 170))
                .Put(Edge.Right, 132, 0, TextLine.Right(note, TextStyles.Body, NoteWidth))
                .Put(Edge.Right, Theme.RowPadding, Line, TextLine.Right(day, TextStyles.Label, 100))
                .Put(Edge.Right, Theme.RowPadding, -Line, TextLine.Right(time, TextStyles.Time, 100)),
            isTouchable: false);
    }
}
