namespace Zel;

/// <summary>The items that one side of a trade offers.</summary>
[JsonSerializable]
public class TradeItemSendParameter
{
    public TradeItemData[]? user_trade_item_list;

    public TradeItemSendParameter()
    {
    }

    public TradeItemSendParameter(List<TradeItemData>? items) => user_trade_item_list = items is { Count: > 0 } ? [.. items] : null;
}

[JsonSerializable]
public class TradeItemData
{
    public int item_id;
    public int item_count;
}
