namespace Zel.Network;

/// <summary>A trade between two clubs.</summary>
[JsonSerializable]
public class TradesData
{
    public int id;

    /// <summary>1 while it is open.</summary>
    public int alive;
    public int status_from, status_to;

    /// <summary>1 when the partner is to answer, 2 when the proposer is to decide.</summary>
    public int advance;

    /// <summary>The proposer and the footballers he offers.</summary>
    public int from_user_id;
    public int from_user_notify;
    public int? from_user_footballer_id1, from_user_footballer_id2, from_user_footballer_id3;

    /// <summary>The partner and the footballers he offers.</summary>
    public int to_user_id;
    public int to_user_viewed;
    public int to_user_notify;
    public int? to_user_footballer_id1, to_user_footballer_id2, to_user_footballer_id3;
    public int to_game_point;

    /// <summary>The owned ids of the footballers that one side offers.</summary>
    /// <param name="isFrom">The side that proposed.</param>
    public List<long> GetFootballers(bool isFrom)
    {
        int?[] places = isFrom
            ? [from_user_footballer_id1, from_user_footballer_id2, from_user_footballer_id3]
            : [to_user_footballer_id1, to_user_footballer_id2, to_user_footballer_id3];
        return [.. places.OfType<int>().Select(id => (long)id)];
    }
}

/// <summary>An item that one side of a trade offers.</summary>
[JsonSerializable]
public class UserTradeItemData
{
    public int trade_id;

    /// <summary>1 when the proposer offers it, 2 for the partner.</summary>
    public int trade_type_id;
    public int item_id;
    public int item_count;
}

/// <summary>Something that happened to a trade.</summary>
[JsonSerializable]
public class NotifyData
{
    public string id = "";
    public TradeNotifyType type;
    public int alive;
    public string from_user_id = "";
    public string to_user_id = "";
}

/// <summary>What happened; the label is the text that tells it, with the partner's name.</summary>
public enum TradeNotifyType
{
    [Label("C_TRADE_REQUEST_RECEPTION_MESSAGE")] NOTIFY_TYPE_REQUEST = 1,
    [Label("C_TRADE_RECEPTION_POPUP_MESSAGE")] NOTIFY_TYPE_RESPONSE = 2,
    [Label("C_TRADE_FROM_STOP_POPUP_MESSAGE")] NOTIFY_TYPE_CANCELED_DEAD = 3,
    [Label("C_TRADE_NOTIFY_SUCCESS_POPUP_MASSAGE")] NOTIFY_TYPE_COMPLETE = 4,
    [Label("C_TRADE_NOTIFY_RETURN_POPUP_MASSAGE")] NOTIFY_TYPE_BACK_GAME_POINT = 5,
    [Label("C_TRADE_FROM_STOP_POPUP_MESSAGE")] NOTIFY_TYPE_NOT_BACK_GAME_POINT = 6,
}
