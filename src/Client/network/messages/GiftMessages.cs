/*
 * Requests for the in-box and for gifts: two fetch a page of entries, two give something to
 * another club. The fetches put limit and offset in the query and turn the reply into
 * dictionaries, while the gifts send a body and take back the club's user record.
 */
namespace Zel.Network;

/// <summary>Fetches what waits in the in-box.</summary>
/// <param name="limit">0 leaves it to the server how much.</param>
public class MessageGetUserBoxItems(Message.Callback? callback, int limit, int offset, InBoxFilter filter)
    : RestMessage(Command.GetUserBoxItems, callback)
{
    public int InBoxLimit { get; } = limit;
    public int InBoxOffset { get; } = offset;
    public InBoxFilter FilterType { get; } = filter;
    public Dictionary<int, InBoxItemData>? InBoxItemList { get; private set; }
    public UserData? MyData { get; private set; }
    public int TotalCount { get; private set; }

    /// <summary>
    /// A limit of 0 drops the offset and the filter as well, so neither has an effect without a
    /// limit. With limit 20 and offset 40, all three pieces are sent.
    /// </summary>
    protected override string Query => InBoxLimit == 0
        ? ""
        : UrlText.Piece(Key.limit, InBoxLimit)
            + UrlText.Piece(Key.offset, InBoxOffset)
            + UrlText.Piece(Key.filter_type, (int)FilterType);

    protected override void Read(Payload reply)
    {
        InBoxItemList = reply.Records<InBoxItemData>(Key.items).ToDictionary(entry => entry.id);
        MyData = reply.Record<UserData>(Key.user);
        // The total comes from the user record, not from the entries fetched, so it may be larger
        // than InBoxItemList. MyData must be set first.
        TotalCount = MyData.user_box_cnt;
    }
}

/// <summary>Fetches what the club may give away.</summary>
public class MessageGetGifts(Message.Callback? callback, int itemLimit, int itemOffset) : RestMessage(Command.GetGifts, callback)
{
    public int ItemLimit { get; } = itemLimit;
    public int ItemOffset { get; } = itemOffset;

    /// <summary>Numbered from 0.</summary>
    public Dictionary<int, ItemGift>? ItemGifts { get; private set; }

    protected override string Query =>
        ItemLimit == 0 ? "" : UrlText.Piece(Key.limit, ItemLimit) + UrlText.Piece(Key.offset, ItemOffset);

    /// <summary>
    /// The number is the position within this reply, not an id: with an offset of 20 the first gift
    /// still gets key 0.
    /// </summary>
    protected override void Read(Payload reply) =>
        ItemGifts = reply.Records<ItemGift>(Key.gifts).Index().ToDictionary(gift => gift.Index, gift => gift.Item);
}

/// <summary>Gives a footballer or an item to another club.</summary>
public class MessageSendGift(Message.Callback? callback, int to_user_id, int id, ItemType type) : RestMessage(Command.SendGift, callback)
{
    public UserData? UserData { get; private set; }

    /// <summary>
    /// The type travels as its label, not as the enum's number, so changing a label changes what
    /// the server receives.
    /// </summary>
    protected override JsonObject Body => new() { [Key.to_user_id] = to_user_id, [Key.id] = id, [Key.type] = type.GetLabel() };

    protected override void Read(Payload reply) => UserData = reply.RecordOrNull<UserData>(Key.user);
}

/// <summary>Gives an entry of the in-box to another club.</summary>
public class MessageSendGiftFromUserBox(Message.Callback? callback, int to_user_id, int id)
    : RestMessage(Command.SendGiftFromUserBox, callback)
{
    public UserData? UserData { get; private set; }

    protected override JsonObject Body => new() { [Key.to_user_id] = to_user_id, [Key.id] = id };

    protected override void Read(Payload reply) => UserData = reply.RecordOrNull<UserData>(Key.user);
}
