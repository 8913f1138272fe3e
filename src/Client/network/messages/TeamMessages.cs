/*
 * Reads and saves line-ups, fetches item stacks, moves footballers in and out of the centre, and
 * looks up those made from barcodes. Constructor arguments become either pieces of the query or a
 * JSON body, and a Read override copies the reply into properties of the message, where the caller
 * finds them. Those properties are null or 0 until Read has run, so they mean nothing before the
 * reply is in. A club or cup number of 0, or a null list of ids, is left out of the query instead
 * of being sent.
 */
namespace Zel.Network;

/// <summary>Fetches a club's line-up, footballers and formations.</summary>
/// <param name="targetUserId">0 for the player's own club.</param>
/// <param name="cup_number">The cup whose registered deck is meant, 0 for the club's usual line-up.</param>
public class MessageGetUserTeam(
    Message.Callback? callback, int targetUserId, int cup_number, Message.CallbackErrorDialog? callbackErrorDialog)
    : LineUpMessage(Command.GetUserTeam, callback, callbackErrorDialog)
{
    /// <summary>
    /// Passes 0 for both club and cup, which leaves the query empty and so asks for the player's
    /// own usual line-up.
    /// </summary>
    public MessageGetUserTeam(Callback? callback, CallbackErrorDialog? callbackErrorDialog) : this(callback, 0, 0, callbackErrorDialog)
    {
    }

    public MessageGetUserTeam(Callback? callback, int targetUserId, CallbackErrorDialog? callbackErrorDialog)
        : this(callback, targetUserId, 0, callbackErrorDialog)
    {
    }

    public int TargetUserId { get; } = targetUserId;
    public int Cup_Number { get; } = cup_number;

    /// <summary>
    /// The two pieces are independent of each other. Club 12 with cup 0 sends only the user id,
    /// club 0 with cup 3 only the cup number, and club 12 with cup 3 sends both.
    /// </summary>
    protected override string Query =>
        (TargetUserId == 0 ? "" : UrlText.Piece(Key.user_id, TargetUserId))
        + (Cup_Number == 0 ? "" : UrlText.Piece(Key.cup_number, Cup_Number));
}

/// <summary>Saves a line-up, or registers it for a cup. Run <see cref="TeamData.WorkToParam"/> first.</summary>
public class MessageSaveUserTeam(Message.Callback? callback, TeamData teamData, int _cup_number = 0)
    : RestMessage(Command.SaveUserTeam, callback)
{
    public TeamData TeamData { get; } = teamData;
    public int cup_number { get; } = _cup_number;
    public StatusCode status_Code => StatusCode;

    protected override string Query => cup_number == 0 ? "" : UrlText.Piece(Key.cup_number, cup_number);

    /// <summary>
    /// Serialised anew on each read, from what TeamData holds at that moment, so the preparation
    /// named above has to be done before the message is sent.
    /// </summary>
    protected override JsonObject? Body => JsonHelper.ToJson(TeamData);
}

public class MessageGetUserItemStacks(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetUserItemStacks, callback, callbackErrorDialog)
{
    public Dictionary<int, ItemStack>? ItemStacks { get; private set; }

    protected override void Read(Payload reply) => ItemStacks = reply.ItemStacks(Key.items);
}

public class MessageGetFootballerCenter(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetFootballerCenter, callback, callbackErrorDialog)
{
    public Dictionary<long, OwnedFootballerData>? FootballerInCenter { get; private set; }

    protected override void Read(Payload reply) => FootballerInCenter = reply.Footballers(Key.user_footballers_in_center);
}

/// <summary>Sends a footballer to the centre or calls him back.</summary>
/// <param name="useItem">Spends an item instead of waiting.</param>
public class MessageMoveFootballerFromToCenter(Message.Callback? callback, int footballerId, bool moveToCenter, bool useItem)
    : RestMessage(Command.MoveFootballerFromToCenter, callback)
{
    public StatusCode CallbackStatusCode => StatusCode;
    public TeamData? TeamData { get; private set; }
    public Dictionary<long, OwnedFootballerData>? OwnedFootballers { get; private set; }
    public Dictionary<long, OwnedFootballerData>? FootballerInCenter { get; private set; }

    /// <summary>What it cost.</summary>
    public int UseItemId { get; private set; }
    public int UseItemCnt { get; private set; }

    /// <summary>
    /// Both flags travel as 1 or 0, not as JSON booleans. Calling a footballer back with an item
    /// sends move_to_center 0 and use_item 1.
    /// </summary>
    protected override JsonObject Body => new()
    {
        [Key.footballer_id] = footballerId,
        [Key.move_to_center] = moveToCenter ? 1 : 0,
        [Key.use_item] = useItem ? 1 : 0,
    };

    protected override void Read(Payload reply)
    {
        // A reply without this key leaves TeamData at its initial null, so callers must be ready
        // for a successful move that brings no team.
        if (reply.Has(Key.user_team)) TeamData = reply.RecordOrNull<TeamData>(Key.user_team);
        OwnedFootballers = reply.Footballers();
        FootballerInCenter = reply.Footballers(Key.user_footballers_in_center);
        UseItemId = reply.Get<int>(Key.use_item_id);
        UseItemCnt = reply.Get<int>(Key.use_item_cnt);
    }
}

/// <summary>Fetches who those footballers are that were made from barcodes.</summary>
public class MessageGetPitchwrights(
    Message.Callback? callback, int[]? targetFootballersId, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetPitchwrights, callback, callbackErrorDialog)
{
    /// <summary>For all of the player's own.</summary>
    public MessageGetPitchwrights(Callback? callback, CallbackErrorDialog? callbackErrorDialog)
        : this(callback, FindOwn(), callbackErrorDialog)
    {
    }

    public int[]? TargetFootballersId { get; } = targetFootballersId;
    public Dictionary<int, PitchwrightData>? Pitchwrights { get; private set; }

    /// <summary>
    /// Null and empty differ here: null drops the ids altogether, while an empty array still sends
    /// the key with nothing in it. Ids 7 and 9 go out as the one value "7,9".
    /// </summary>
    protected override string Query => TargetFootballersId == null ? "" : UrlText.Piece(Key.ids, string.Join(',', TargetFootballersId));

    /// <summary>
    /// The ids in the reply must be unique, as ToDictionary throws on a repeated key.
    /// </summary>
    protected override void Read(Payload reply) =>
        Pitchwrights = reply.MappedRecords<PitchwrightData>(Key.pitchwrights).ToDictionary(record => record.id);

    /// <summary>
    /// Runs while the message is being constructed, so footballers gained later are not asked for.
    /// It collects footballer_id, not the key under which the club owns the man. With no owned
    /// footballers loaded it yields an empty array, never null.
    /// </summary>
    private static int[] FindOwn() => [.. (ClientState.Current.OwnedFootballers?.Values ?? [])
        .Where(footballer => footballer.footballer_type == OwnedFootballerType.Barcode)
        .Select(footballer => footballer.footballer_id)];
}
