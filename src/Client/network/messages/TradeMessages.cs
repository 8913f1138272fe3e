/*
 * Proposes, accepts, cancels and looks up trades, and tells what became of them. An offer puts the
 * partner or trade and up to three footballers into the query, and the items alone into the body.
 * Places are numbered from 1 and empty ones are skipped without closing the gap: footballers 5, 0
 * and 9 go out under the keys ending in 1 and 3, and a fourth would be dropped. The questions
 * about a trade share a base that sends its id, and their Read overrides fill the properties that
 * the helper methods search.
 */
using System.Globalization;

namespace Zel.Network;

/// <summary>Offers footballers and items to a partner.</summary>
public abstract class TradeOfferMessage(
    Command command, Message.Callback? callback, string targetKey, int target, IEnumerable<long> footballers, List<TradeItemData>? items)
    : RestMessage(command, callback)
{
    /// <summary>Three places, 0 for an empty one.</summary>
    public long[] footBallerList { get; } = [.. footballers.Concat([0, 0, 0]).Take(3)];
    /// <summary>
    /// Turns a missing list and an empty one alike into null, so that JsonSerialize has a single
    /// case to test for an offer without items.
    /// </summary>
    public TradeItemSendParameter? itemParameter { get; } = items is { Count: > 0 } ? new TradeItemSendParameter(items) : null;
    public StatusCode status_Code => StatusCode;

    /// <summary>Who and which footballers stand in the address; only the items are the body.</summary>
    protected override string Query => UrlText.Piece(targetKey, target) + string.Concat(footBallerList.Index()
        .Where(place => place.Item != 0)
        .Select(place => UrlText.Piece(Key.user_footballer_id + (place.Index + 1).ToString(CultureInfo.InvariantCulture), place.Item)));

    /// <summary>
    /// Stays empty because JsonSerialize disregards the object it is given and writes itemParameter
    /// in its place.
    /// </summary>
    protected override JsonObject Body => [];

    /// <summary>
    /// An offer without items yields an empty text, not an empty JSON object. Items added to Body
    /// would never be sent, since the argument is not used.
    /// </summary>
    protected override string JsonSerialize(JsonObject json) =>
        itemParameter == null ? "" : JsonWriter.Write(JsonHelper.ToJson(itemParameter));
}

public class MessageProposeTrade(Message.Callback? callback, int to_user_id, IEnumerable<long> footballers, List<TradeItemData>? items)
    : TradeOfferMessage(Command.ProposeTrade, callback, Key.to_user_id, to_user_id, footballers, items)
{
    public int to_user_id { get; } = to_user_id;
}

public class MessageAcceptTrade(Message.Callback? callback, int trade_id, IEnumerable<long> footballers, List<TradeItemData>? items)
    : TradeOfferMessage(Command.AcceptTrade, callback, Key.trade_id, trade_id, footballers, items)
{
    public int trade_id { get; } = trade_id;
    public UserData? MyData { get; private set; }

    protected override void Read(Payload reply) => MyData = reply.RecordOrNull<UserData>(Key.user);
}

/// <summary>A question about one trade.</summary>
/// <param name="trade_id">0 for whatever trade the club is in.</param>
public abstract class TradeMessage(Command command, Message.Callback? callback, int trade_id) : RestMessage(command, callback)
{
    public int trade_id { get; } = trade_id;
    public StatusCode status_Code => StatusCode;

    protected override string Query => trade_id == 0 ? "" : UrlText.Piece(Key.trade_id, trade_id);
}

public class MessageCancelTrade(Message.Callback? callback, int trade_id) : TradeMessage(Command.CancelTrade, callback, trade_id)
{
    /// <summary>
    /// Sends the id even when it is 0, unlike the base, so a cancellation always names its trade
    /// and never falls back to whatever trade the club is in.
    /// </summary>
    protected override string Query => UrlText.Piece(Key.trade_id, trade_id);
}

public class MessageGetTrade(Message.Callback? callback, int trade_id) : TradeMessage(Command.GetTrade, callback, trade_id)
{
    /// <summary>Who offers an item.</summary>
    public const int TRADE_TYPE_ID_FROM_USER = 1;
    /// <summary>
    /// Both constants are compared with trade_type_id in the reply's items, so they must agree with
    /// the numbers the server uses.
    /// </summary>
    public const int TRADE_TYPE_ID_TO_USER = 2;

    /// <summary>
    /// GetTradesDataAlive returns the first entry whose alive is exactly 1, and null when there is
    /// none or no reply has been read.
    /// </summary>
    public List<TradesData>? TradesDataList { get; private set; }
    /// <summary>
    /// One flat list for all trades of the reply and both of their sides. GetTradeItemDataList
    /// filters it and builds new objects: trade 8 with isFrom false keeps the rows with trade_id 8
    /// and trade_type_id 2. Before the reply it returns an empty list, not null.
    /// </summary>
    public List<UserTradeItemData>? UserTradeItemDataList { get; private set; }
    public UserData? MyData { get; private set; }

    /// <summary>The trade that is still open, or null.</summary>
    public TradesData? GetTradesDataAlive() => TradesDataList?.Find(trade => trade.alive == 1);

    /// <summary>What one side of a trade offers.</summary>
    /// <param name="isFrom">The side that proposed.</param>
    public List<TradeItemData> GetTradeItemDataList(int trade_id, bool isFrom) => [.. (UserTradeItemDataList ?? [])
        .Where(item => item.trade_id == trade_id && item.trade_type_id == (isFrom ? TRADE_TYPE_ID_FROM_USER : TRADE_TYPE_ID_TO_USER))
        .Select(item => new TradeItemData { item_id = item.item_id, item_count = item.item_count })];

    protected override void Read(Payload reply)
    {
        TradesDataList = reply.Records<TradesData>(Key.trades);
        UserTradeItemDataList = reply.Records<UserTradeItemData>(Key.user_trade_item_list);
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Fetches what happened to the club's trades.</summary>
public class MessageTradeNotify(Message.Callback? callback, int trade_id) : TradeMessage(Command.TradeNotify, callback, trade_id)
{
    public List<NotifyData>? NotifyDataList { get; private set; }

    /// <summary>The club's open trades.</summary>
    public int alive_cnt { get; private set; }

    /// <summary>Whether the menu shows a badge.</summary>
    public bool IsTradeIcon => NotifyDataList is { Count: > 0 } || alive_cnt > 0;

    /// <summary>
    /// IsTradeIcon is worked out from these two values on each read, so it is false until they are
    /// filled; one notice or one open trade is enough.
    /// </summary>
    protected override void Read(Payload reply)
    {
        NotifyDataList = reply.Records<NotifyData>(Key.notifies);
        alive_cnt = reply.Get<int>(Key.alive_cnt);
    }
}

/// <summary>Fetches which friends can trade.</summary>
public class MessageGetTradeStatusOfFriend(Message.Callback? callback) : FriendStateMessage(Command.GetTradeStatusOfFriend, callback)
{
    public List<TradeFriendData>? Friends { get; private set; }

    protected override void Read(Payload reply)
    {
        // Built in a local and published only after base.Read, so if either step throws, Friends
        // keeps its former value. A record that cannot be read also stops the method before the
        // base has taken anything.
        List<TradeFriendData> friends = [.. reply.Objects(Key.trades).Select(friend => new TradeFriendData(
            friend.Record<UserData>(Key.user), friend.Record<TradeFriendData.TradeStatus>(Key.status), ""))];
        base.Read(reply);
        Friends = friends;
    }
}
