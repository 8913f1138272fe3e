using System.Globalization;

namespace Zel.Network;

/// <summary>Takes one entry out of the in-box.</summary>
public class MessageReceiveUserBoxItem(Message.Callback? callback, int id, bool sendToCenter)
    : RestMessage(Command.ReceiveUserBoxItem, callback)
{
    public int ReceivedId { get; } = id;

    /// <summary>1 when a footballer is to go to the centre at once.</summary>
    public int SendToCenter { get; } = sendToCenter ? 1 : 0;
    public StatusCode myStatusCode => StatusCode;
    public TeamData? TeamData { get; private set; }
    public OwnedFootballerData? OwnedFootballer { get; private set; }
    public PitchwrightData? Pitchwright { get; private set; }
    public UserData? MyData { get; private set; }

    public bool IsSamePlayerExist => StatusCode == StatusCode.HAS_SAME_FOOTBALLER;

    /// <summary>There is no place; the player may sell the footballer.</summary>
    public bool IsRequestPlayerSale => StatusCode
        is StatusCode.HAS_SAME_FOOTBALLER or StatusCode.TOO_MANY_USER_FOOTBALLERS or StatusCode.FOOTBALLER_CENTER_ALREADY_FULL;

    /// <summary>There is a place only in the centre.</summary>
    public bool IsRequestSendToCenter => StatusCode == StatusCode.TOO_MANY_USER_FOOTBALLERS_TRY_SEND_TO_CENTER;

    /// <summary>The club had the footballer, who rose by a level instead; the reply tells how he is now.</summary>
    public bool IsRaisedLevel => StatusCode == StatusCode.USER_BOX_RAISED_LEVEL;

    protected override JsonObject Body => new() { [Key.id] = ReceivedId, [Key.send_to_center] = SendToCenter };

    protected override bool HasContent(StatusCode status) => status is StatusCode.Success or StatusCode.USER_BOX_RAISED_LEVEL;

    protected override void Read(Payload reply)
    {
        TeamData = reply.RecordOrNull<TeamData>(Key.user_team);
        OwnedFootballer = reply.RecordOrNull<OwnedFootballerData>(Key.user_footballer);
        Pitchwright = reply.RecordOrNull<PitchwrightData>(Key.pitchwright);
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Takes several entries out of the in-box.</summary>
public class MessageReceiveMultiUserBoxItem(Message.Callback? callback, List<int> ids)
    : RestMessage(Command.ReceiveMultiUserBoxItem, callback)
{
    public List<int> ReceivedId { get; } = ids;
    public StatusCode myStatusCode => StatusCode;
    public List<string> SuccessReceivedID { get; } = [];

    /// <summary>The items received and how many of each, null when there are none.</summary>
    public Dictionary<int, int>? ReceivedItems { get; private set; }
    public bool HasItemCannotReceive { get; private set; }
    public int ReceivedCount { get; private set; }
    public int TotalPoint { get; private set; }
    public int TotalMoney { get; private set; }
    public UserData? MyData { get; private set; }

    /// <summary>The ids are counted from 1 here and from 0 in the reply.</summary>
    protected override JsonObject Body
    {
        get
        {
            var body = new JsonObject { [Key.id] = ReceivedId, [Key.received_count] = ReceivedId.Count };
            for (var i = 0; i < ReceivedId.Count; i++) body.Add(Numbered(i + 1), ReceivedId[i]);
            return body;
        }
    }

    protected override void Read(Payload reply)
    {
        MyData = reply.RecordOrNull<UserData>(Key.user);
        ReceivedCount = reply.Get<int>(Key.received_count);
        SuccessReceivedID.Clear();
        for (var i = 0; i < ReceivedCount; i++) SuccessReceivedID.Add(reply.Get<string>(Numbered(i)));
        (TotalPoint, TotalMoney) = (reply.Get<int>(Key.total_Point), reply.Get<int>(Key.total_Money));
        HasItemCannotReceive = reply.Find(Key.has_item_cannot_receive, false);
        ReceivedItems = reply.Has(Key.received_items) ? ReadItems(reply) : null;
    }

    private static string Numbered(int number) => Key.received_id + number.ToString(CultureInfo.InvariantCulture);

    private static Dictionary<int, int>? ReadItems(Payload reply)
    {
        var items = new Dictionary<int, int>();
        foreach (var item in reply.Objects(Key.received_items)) items[item.Int(Key.item_id)] = item.Int(Key.count);
        return items.Count == 0 ? null : items;
    }
}

/// <summary>Turns a footballer in the in-box into levels for the one whom the club has.</summary>
public abstract class LevelFromBoxMessage(Command command, Message.Callback? callback, int id) : RestMessage(command, callback)
{
    public int id { get; } = id;
    public OwnedFootballerData? OwnedFootballer { get; private set; }
    public TeamData? TeamData { get; private set; }
    public UserData? MyData { get; private set; }
    public bool IsRaisedLevel => HasContent(StatusCode);

    protected override JsonObject Body => new() { [Key.id] = id };

    protected override void Read(Payload reply)
    {
        OwnedFootballer = reply.RecordOrNull<OwnedFootballerData>(Key.user_footballer);
        TeamData = reply.RecordOrNull<TeamData>(Key.user_team);
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Raises him by a level, which the server reports with a code of its own.</summary>
public class MessageReceiveUserBoxItemWithLevelup(Message.Callback? callback, int id)
    : LevelFromBoxMessage(Command.MessageReceiveUserBoxItemWithLevelup, callback, id)
{
    public bool IsMaxLevel => StatusCode == StatusCode.USE_ITEM_FOOTBALLER_MAX_LEVEL;

    protected override bool HasContent(StatusCode status) => status == StatusCode.USER_BOX_RAISED_LEVEL;
}

/// <summary>Raises him beyond the normal top.</summary>
public class MessageReceiveUserBoxItemWithExceedLimit(Message.Callback? callback, int id)
    : LevelFromBoxMessage(Command.MessageReceiveUserBoxItemWithExceedLimit, callback, id);

/// <summary>Sells an entry of the in-box.</summary>
/// <param name="saleReturnType">What the club takes for a footballer: 0 money, 1 to 3 one of his items.</param>
public class MessageSellUserBoxItem(Message.Callback? callback, int id, int saleReturnType = 0)
    : RestMessage(Command.SellUserBoxItem, callback)
{
    /// <summary>What the sale brought.</summary>
    public long InBoxClubMoney { get; private set; }
    public int InBoxItemID { get; private set; }
    public int InBoxItemCount { get; private set; }
    public UserData? MyData { get; private set; }

    protected override JsonObject Body => new() { [Key.id] = id, [Key.sale_return_type] = saleReturnType };

    protected override void Read(Payload reply)
    {
        (InBoxClubMoney, InBoxItemID, InBoxItemCount) =
            (reply.Get<long>(Key.game_point), reply.Get<int>(Key.item_id), reply.Get<int>(Key.item_count));
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}
