/*
 * Answers the players' trade commands. The methods here check who is asking and whether the step
 * is allowed, and refuse by throwing a Refusal; the step itself is done by Trades. After a
 * proposal or an answer, Dealers.Hear gives a computer-run club on the other side its turn. Accept
 * and Cancel reach their trade through GetLive, so they work only on a live trade in which the
 * caller takes part.
 */
using System.Globalization;
using Zel.Network;

namespace Zel.Server;

internal static class TradeRequests
{
    /// <summary>What happened to the club's trades since it last looked. Naming a trade says that its news was read.</summary>
    [Answers(Command.TradeNotify)]
    public static void Notify(Call call)
    {
        // Both updates also compare the club, so a request clears the notice of its own side and
        // leaves the other side's standing.
        var (user, read) = (call.UserId, call.Query(Key.trade_id));
        call.Sql.Run($"update trades set from_user_notify = 0 where id = {read} and from_user_id = {user}");
        call.Sql.Run($"update trades set to_user_notify = 0 where id = {read} and to_user_id = {user}");
        // Ended trades are read too, because the news of their end may still be unread.
        var trades = call.Sql.All<TradesData>($"select * from trades where {user} in (from_user_id, to_user_id)");
        call.Answer(Key.notifies, trades
            .Select(trade => new NotifyData
            {
                id = ToText(trade.id),
                type = (TradeNotifyType)(trade.from_user_id == user ? trade.from_user_notify : trade.to_user_notify),
                alive = trade.alive,
                from_user_id = ToText(trade.from_user_id),
                to_user_id = ToText(trade.to_user_id),
            })
            .Where(notice => notice.type != 0));
        // Counts live trades whether or not they have news, so it can be 1 while the list of
        // notices is empty.
        call.Answer(Key.alive_cnt, trades.Count(trade => trade.alive == 1));
    }

    [Answers(Command.GetTradeStatusOfFriend, Reads = true)]
    public static void ListFriends(Call call)
    {
        call.Answer(Key.trades, Relations.Friends(call, call.UserId).Select(id => Clubs.Show(call, id)).Select(friend =>
        {
            var trade = Trades.FindLive(call, friend.id);
            // The order matters: a friend who is not established is shown as such even while in a
            // trade.
            var state = !friend.IsEstablished ? TradeFriendData.STATE.LOGIN_LIMIT__NOT_TRADE
                : trade != null ? TradeFriendData.STATE.NOW_TRADE
                : TradeFriendData.STATE.NOT_TRADE;
            var status = new TradeFriendData.TradeStatus { alive = (int)state, created_at = trade?.created_at ?? "" };
            return new JsonObject { [Key.user] = Call.ToTree(friend), [Key.status] = Call.ToTree(status) };
        }));
        AnswerClub(call);
    }

    [Answers(Command.GetTrade, Reads = true)]
    public static void Get(Call call)
    {
        var trade = Trades.FindLive(call, call.UserId);
        call.Answer(Key.trades, trade == null ? [] : new[] { trade });
        // Holds the items of both sides; the rows themselves tell which side each belongs to.
        call.Answer(Key.user_trade_item_list, trade == null ? [] : Trades.ItemsOf(call, trade));
        AnswerClub(call);
    }

    [Answers(Command.ProposeTrade)]
    public static void Propose(Call call)
    {
        var (club, friendId) = (Clubs.Get(call, call.UserId), call.Query(Key.to_user_id));
        if (Relations.Between(call, club.id, friendId) != FriendData.STATE.STATUS_FRIEND) throw new Refusal(StatusCode.NOT_FRIEND);
        if (!Trades.AreOpenTo(call, club)) throw new Refusal(StatusCode.TRADE_BLACKLIST_USER_FROM);
        if (!Trades.AreOpenTo(call, Clubs.Get(call, friendId))) throw new Refusal(StatusCode.TRADE_BLACKLIST_USER_TO);
        // This check and the next keep each club to one live trade. Trades.Propose does not look
        // for itself, so whoever calls it must have done so.
        if (Trades.FindLive(call, club.id) != null) throw new Refusal(StatusCode.TRADE_IS_ANOTHER_PROPOSE);
        if (Trades.FindLive(call, friendId) != null) throw new Refusal(StatusCode.TRADE_IS_ALREADY_OPEN);
        var offer = Goods.Read(call);
        // Only the proposer must put something in; the partner's answer in Accept may be empty.
        if (offer.IsEmpty) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);

        // Propose comes first because the dealer's Turn is booked under the new trade's id.
        Dealers.Hear(call, Trades.Propose(call, club, friendId, offer));
    }

    /// <summary>The partner's answer, or the proposer's last word. An answer that comes again changes nothing.</summary>
    [Answers(Command.AcceptTrade)]
    public static void Accept(Call call)
    {
        var trade = GetLive(call);
        // The proposer can complete only once the partner has answered; the throw happens before
        // Complete starts.
        if (trade.from_user_id == call.UserId)
            Trades.Complete(call, trade.IsAnswered ? trade : throw new Refusal(StatusCode.INCONSISTENT));
        else if (!trade.IsAnswered)
        {
            Trades.Answer(call, trade, Goods.Read(call));
            Dealers.Hear(call, trade);
        }
        AnswerClub(call);
    }

    /// <summary>
    /// Either club may call off at any step while the trade is live, also after the answer.
    /// </summary>
    [Answers(Command.CancelTrade)]
    public static void Cancel(Call call) => Trades.CallOff(call, GetLive(call), call.UserId);

    /// <summary>A stranger does not even learn whether there is such a trade.</summary>
    private static Trade GetLive(Call call)
    {
        var trade = Trades.Find(call, call.Query(Key.trade_id));
        if (trade == null || (trade.from_user_id != call.UserId && trade.to_user_id != call.UserId))
            throw new Refusal(StatusCode.TRADE_IS_CANCELED_DEAD);
        // A completed trade is told first. Then a trade that the other club called off is set
        // apart from one that the caller ended himself or that lapsed, where called_off_by is
        // null.
        return trade.alive == 1 ? trade : throw new Refusal(
            trade.done_on != null ? StatusCode.TRADE_IS_ALREADY_COMPLETED
            : trade.called_off_by == trade.OtherThan(call.UserId).ClubId ? StatusCode.TRADE_IS_CANCELED_FROM_USER
            : StatusCode.TRADE_IS_CANCELED_DEAD);
    }

    private static void AnswerClub(Call call) => call.Answer(Key.user, Clubs.Get(call, call.UserId));

    private static string ToText(int number) => number.ToString(CultureInfo.InvariantCulture);
}
