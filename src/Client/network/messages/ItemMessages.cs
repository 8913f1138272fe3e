namespace Zel.Network;

/// <summary>Uses an item on the club as a whole.</summary>
public class MessageUseItem(Message.Callback? callback, int itemId) : RestMessage(Command.UseItem, callback)
{
    public UserData? UserData { get; private set; }

    protected override JsonObject Body => new() { [Key.item_id] = itemId };

    protected override void Read(Payload reply) => UserData = reply.RecordOrNull<UserData>(Key.user);
}

/// <summary>Renames the club.</summary>
/// <param name="checkFlag">Only asks how long the club must still wait.</param>
public class MessageUseItemChangeName(Message.Callback? callback, int itemId, string newName, bool checkFlag)
    : RestMessage(Command.UseItemChangeName, callback)
{
    public UserData? UserData { get; private set; }

    /// <summary>Seconds until the club may take a new name.</summary>
    public long myRemainTime { get; private set; }

    protected override JsonObject Body =>
        new() { [Key.item_id] = itemId, [Key.updatedName] = newName, [Key.isCheck] = checkFlag };

    protected override void Read(Payload reply)
    {
        UserData = reply.RecordOrNull<UserData>(Key.user);
        myRemainTime = reply.Get<long>(Key.timeRemain);
    }
}

/// <summary>Sells an item or a footballer.</summary>
/// <param name="itemId">For a footballer his id in the catalogue, or of his barcode record.</param>
/// <param name="saleReturnType">What the club takes for a footballer: 0 money, 1 to 3 one of his items.</param>
public class MessageSellItem(Message.Callback? callback, ItemType type, int itemId, int saleReturnType = 0)
    : RestMessage(Command.SellItem, callback)
{
    public bool IsCannotSell => StatusCode == StatusCode.ITEM_CANNOT_SELL;
    public UserData? MyData { get; private set; }

    /// <summary>The item that the sale brought, and how many.</summary>
    public int InBoxItemID { get; private set; }
    public int InBoxItemCount { get; private set; }

    protected override JsonObject Body =>
        new() { [Key.item_type] = (int)type, [Key.item_id] = itemId, [Key.sale_return_type] = saleReturnType };

    protected override void Read(Payload reply)
    {
        MyData = reply.RecordOrNull<UserData>(Key.user);
        InBoxItemID = reply.Get<int>(Key.item_id);
        InBoxItemCount = reply.Get<int>(Key.item_count);
    }
}
