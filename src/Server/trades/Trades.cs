/*
 * Carries a trade from Propose through Answer to Complete, or to CallOff from any point while it
 * is live. Propose and Answer hold a side's goods, then Advance counts the step, tells the other
 * side, saves the row and books a Lapse. Complete and CallOff settle what is held, and End closes
 * the row and drops the Lapse. What is held is spread over the trade's row, trade_items and the
 * trade mark on footballers. Callers check beforehand that the trade is live and whose turn it is.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>
/// The steps of a trade. What a side offers is held from then on, so the last step can't fail. Computer-run clubs have no stock and no
/// till: nothing is taken from them, and nothing given back.
/// </summary>
internal static class Trades
{
    /// <summary>Seconds after its last step in which a trade lapses.</summary>
    private const int Term = 7 * 24 * 3600;

    private const string Table = "trades";

    /// <summary>
    /// Finds ended trades as well, so callers look at alive.
    /// </summary>
    public static Trade? Find(Work work, int id) => work.Sql.Find<Trade>($"select * from trades where id = {id}");

    /// <summary>A club is in one trade at most.</summary>
    public static Trade? FindLive(Work work, int userId) => work.Sql.Find<Trade>(
        $"select * from trades where (from_user_id = {userId} and alive = 1) or (to_user_id = {userId} and alive = 1)");

    public static List<UserTradeItemData> ItemsOf(Work work, Trade trade) =>
        work.Sql.All<UserTradeItemData>($"select * from trade_items where trade_id = {trade.id}");

    public static bool AreOpenTo(Work work, Club club) => club.IsEstablished && !Clubs.IsBlacklisted(work, club.id);

    /// <summary>The answer may be empty, so the whole cost of sending is held.</summary>
    public static Trade Propose(Work work, Club club, int partnerId, Goods offer)
    {
        var trade = new Trade { alive = 1, from_user_id = club.id, to_user_id = partnerId, created_at = work.NowText };
        // The row goes in before anything is held, because trade_items needs its id. What Hold
        // writes into the trade object is stored by the save in Advance.
        trade.id = (int)work.Sql.Insert(Table, trade);
        Hold(work, trade.Proposer, offer, PresentRules.SendCostOf(offer.Men));
        Advance(work, trade.Partner, TradeNotifyType.NOTIFY_TYPE_REQUEST);
        return trade;
    }

    public static void Answer(Work work, Trade trade, Goods answer)
    {
        Hold(work, trade.Partner, answer, PresentRules.TradeFee(answer.Men, Goods.Of(work, trade.Proposer).Men));
        // The request has been dealt with, so its notice goes; this must precede Advance, which
        // saves the row.
        trade.Partner.Tell(0);
        Advance(work, trade.Proposer, TradeNotifyType.NOTIFY_TYPE_RESPONSE);
    }

    public static void Complete(Work work, Trade trade)
    {
        // Both sides are read before either is delivered: the second Deliver needs the first
        // side's footballers for the fee, and by then they are removed from their squad.
        var (offer, answer) = (Goods.Of(work, trade.Proposer), Goods.Of(work, trade.Partner));
        Deliver(work, trade.Proposer, offer, answer);
        Deliver(work, trade.Partner, answer, offer);
        trade.Proposer.Tell(0);
        trade.Partner.Tell(TradeNotifyType.NOTIFY_TYPE_COMPLETE);
        trade.done_on = work.Day;
        End(work, trade);
    }

    /// <param name="byClub">Null when neither of the two has asked for it: then both are told.</param>
    public static void CallOff(Work work, Trade trade, int? byClub = null)
    {
        foreach (var side in new[] { trade.Proposer, trade.Partner })
        {
            GiveBack(work, side);
            // The club that called off hears nothing. When an unanswered trade lapses, the
            // proposer hears of his money if any was held, and the partner, with none held, hears
            // only of the end.
            side.Tell(side.ClubId == byClub ? 0
                : side.HeldMoney > 0 ? TradeNotifyType.NOTIFY_TYPE_BACK_GAME_POINT
                : TradeNotifyType.NOTIFY_TYPE_CANCELED_DEAD);
        }
        trade.called_off_by = byClub;
        End(work, trade);
    }

    private static void Hold(Work work, TradeSide side, Goods goods, int money)
    {
        var club = Clubs.Get(work, side.ClubId);
        if (club.is_computer == 0)
        {
            if (!goods.Items.TrueForAll(item => Items.Take(work, club, item.item_id, item.item_count)))
                throw new Refusal(StatusCode.ITEM_COUNT_NOT_ENOUGH);
            // Charges the club and notes the sum on its side in one go. A computer-run club skips
            // this, so its held money stays 0.
            Items.Charge(work, club, side.HeldMoney = money);
        }
        side.Name(goods.Men);
        // A held footballer stays in the squad and is only marked, while items leave the club at
        // once. GiveBack undoes each accordingly.
        foreach (var man in goods.Men) work.Sql.Run($"update footballers set trade = 1 where id = {man.id}");
        foreach (var item in goods.Items)
        {
            work.Sql.Run(
                $"""
                insert into trade_items (trade_id, trade_type_id, item_id, item_count)
                values ({side.Trade.id}, {side.Number}, {item.item_id}, {item.item_count})
                """);
        }
    }

    private static void Deliver(Work work, TradeSide side, Goods given, Goods got)
    {
        var (club, other) = (Clubs.Get(work, side.ClubId), Clubs.Get(work, side.Trade.OtherThan(side.ClubId).ClubId));
        foreach (var man in given.Men) Footballers.Remove(work, man);
        foreach (var parcel in given.Parcels) InBox.Send(work, club.id, other, InBoxReason.TRADE, parcel);
        if (club.is_computer != 0) return;
        // Pays back what was held beyond the real fee: 100 held and a fee of 70 return 30. The
        // partner's hold was worked out from the same footballers, so this is mainly for the
        // proposer.
        Items.Give(work, club, Items.ClubMoney, side.HeldMoney - PresentRules.TradeFee(given.Men, got.Men), InBoxReason.TRADE_RETURN);
    }

    private static void GiveBack(Work work, TradeSide side)
    {
        var (club, goods) = (Clubs.Get(work, side.ClubId), Goods.Of(work, side));
        if (club.is_computer != 0)
        {
            // A dealer's footballers were made for this trade by DealerStock.Sign, so they are
            // deleted instead of set free.
            foreach (var man in goods.Men) Footballers.Remove(work, man);
            return;
        }
        foreach (var man in goods.Men) work.Sql.Run($"update footballers set trade = 0 where id = {man.id}");
        foreach (var item in goods.Items) Items.Give(work, club, item.item_id, item.item_count, InBoxReason.TRADE_RETURN);
        Items.Give(work, club, Items.ClubMoney, side.HeldMoney, InBoxReason.TRADE_RETURN);
    }

    private static void Advance(Work work, TradeSide next, TradeNotifyType notice)
    {
        next.Trade.advance++;
        next.Tell(notice);
        work.Sql.Save(Table, next.Trade);
        // Equal deeds stand in the agenda once, so this moves the earlier booking: a trade
        // answered on its sixth day lapses seven days after that.
        Agenda.After(work, Term, new Lapse(next.Trade.id));
    }

    private static void End(Work work, Trade trade)
    {
        trade.alive = 0;
        // Also stores the notices, done_on and called_off_by, so callers must set them before End.
        // The row stays, and the clubs can still read how the trade ended.
        work.Sql.Save(Table, trade);
        // Finds nothing when the Lapse itself is running, since a deed leaves the agenda before it
        // is done.
        Agenda.Drop(work, new Lapse(trade.id));
    }

    [Deed("let trade lapse")]
    internal sealed record Lapse(int Trade) : IDeed
    {
        public void Do(Work work)
        {
            if (Find(work, Trade) is { alive: 1 } trade) CallOff(work, trade);
        }
    }
}
