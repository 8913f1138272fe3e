/*
 * Fetches and changes what belongs to a club, such as its record, emblem, kits, title and
 * hometown, and redeems campaign codes. The classes supply a query or a body where they need one,
 * and RestMessage joins the query to the command's address and hands both on for sending. When an
 * answer with content comes back, Read copies it into the properties. Until then they are
 * unfilled, so a caller can use them only after such a reply.
 */
using System.Globalization;

namespace Zel.Network;

/// <summary>Fetches a club's record: the player's own, or another one's for its profile.</summary>
public class MessageGetUser(Message.Callback? callback, int targetUserId, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetUser, callback, callbackErrorDialog)
{
    public MessageGetUser(Callback? callback, CallbackErrorDialog? callbackErrorDialog) : this(callback, 0, callbackErrorDialog)
    {
    }

    /// <summary>0 for the player's own club.</summary>
    public int TargetUserId { get; } = targetUserId;
    public UserData? UserData { get; private set; }
    public List<int>? Emblems { get; private set; }

    /// <summary>How the club stands to the player's, a value of <see cref="FriendData.STATE"/>.</summary>
    public int FriendStatus { get; private set; }

    /// <summary>Holds the one number.</summary>
    public List<int>? TotalLoginCount { get; private set; }

    /// <summary>
    /// The player's own club adds nothing to the address. Any other id is appended as a piece that
    /// starts with an ampersand, so the base address must have begun its query already.
    /// </summary>
    protected override string Query => TargetUserId == 0 ? "" : UrlText.Piece(Key.user_id, TargetUserId);

    /// <summary>
    /// The order decides what a failed read leaves behind: when the friend status is missing,
    /// UserData and Emblems are filled, TotalLoginCount is still null, and the request counts as a
    /// failure.
    /// </summary>
    protected override void Read(Payload reply)
    {
        UserData = reply.RecordOrNull<UserData>(Key.user);
        Emblems = reply.Ints(Key.emblem_ids);
        FriendStatus = reply.Get<int>(Key.friend_status);
        TotalLoginCount = [reply.Get<int>(Key.total_login_count)];
    }
}

/// <summary>Saves what the player may set himself in his club's record.</summary>
public class MessageSaveUser(Message.Callback? callback, UserData userData, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.SaveUser, callback, callbackErrorDialog)
{
    public UserData UserData { get; } = userData;

    /// <summary>
    /// Converted whenever the body is asked for, so it holds the record as it stands at that
    /// moment.
    /// </summary>
    protected override JsonObject? Body => JsonHelper.ToJson(UserData);
}

/// <summary>Saves emblem and kits; what is left out stays as it is.</summary>
public class MessageSaveUserUniform(Message.Callback? callback, int emblemId, UniformItemSet? fieldItems, UniformItemSet? keeperItems)
    : RestMessage(Command.SaveUserUniform, callback)
{
    /// <summary>
    /// Converted when the request is made, not when it is sent, so later changes to the item sets
    /// don't reach the server. Null marks a kit to leave out.
    /// </summary>
    private readonly JsonObject? kit = JsonHelper.ToJson(fieldItems), keeperKit = JsonHelper.ToJson(keeperItems);

    public UserData? UserData { get; private set; }

    protected override JsonObject? Body
    {
        get
        {
            // Only what was given gets a key: emblem 5 with a field kit and no keeper kit makes a
            // body of two keys. With emblem 0 and neither kit the body is null, which makes the
            // request a GET.
            var body = new JsonObject();
            if (emblemId != 0) body.Add(Key.emblem_id, emblemId);
            if (kit != null) body.Add(Key.field_uniform_items, kit);
            if (keeperKit != null) body.Add(Key.keeper_uniform_items, keeperKit);
            return body.Count == 0 ? null : body;
        }
    }

    protected override void Read(Payload reply) => UserData = reply.RecordOrNull<UserData>(Key.user);
}

/// <summary>
/// Has neither query nor body, so the command's address says everything and the request is a GET;
/// the reply brings the club's record.
/// </summary>
public class MessageSaveTeamEstablished(Message.Callback? callback) : RestMessage(Command.SaveTeamEstablished, callback)
{
    public UserData? UserData { get; private set; }

    protected override void Read(Payload reply) => UserData = reply.RecordOrNull<UserData>(Key.user);
}

/// <summary>Lists the titles that the club has earned.</summary>
public class MessageGetNickNames(Message.Callback? callback) : RestMessage(Command.GetNickNames, callback)
{
    public List<CNickNameData>? m_nickNameList { get; private set; }

    protected override void Read(Payload reply) => m_nickNameList = reply.Records<CNickNameData>(Key.nicknames);
}

/// <summary>
/// Reads nothing from the reply, so the outcome is all that a caller learns; a club record held
/// elsewhere is not renewed by it.
/// </summary>
public class MessageSaveNickName(Message.Callback? callback, int id) : RestMessage(Command.SaveNickName, callback)
{
    protected override JsonObject Body => new() { [Key.id] = id };
}

public class MessageGetDeviceModelInfo(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetDeviceModelInfo, callback, callbackErrorDialog)
{
    /// <summary>Numbered from 0.</summary>
    public Dictionary<int, DeviceModelInfo>? m_deviceModelInfo { get; private set; }

    /// <summary>
    /// The key is the position in the reply, not a field of the record: three models get 0, 1 and
    /// 2. Positions can't repeat, so ToDictionary meets no duplicate key.
    /// </summary>
    protected override void Read(Payload reply) => m_deviceModelInfo =
        reply.Records<DeviceModelInfo>(Key.device_model_info).Index().ToDictionary(model => model.Index, model => model.Item);
}

/// <summary>Notes that the player went to look at something.</summary>
public class MessageSaveAccessHistory(int toId, int sceneId, Message.Callback? callback) : RestMessage(Command.SaveAccessHistory, callback)
{
    public int ToID { get; } = toId;
    public int SceneID { get; } = sceneId;
    public UserData? MyData { get; private set; }

    /// <summary>The server takes both numbers as texts.</summary>
    protected override JsonObject Body => new()
    {
        [Key.to_id] = ToID.ToString(CultureInfo.InvariantCulture),
        [Key.scene_id] = SceneID.ToString(CultureInfo.InvariantCulture),
    };

    protected override void Read(Payload reply) => MyData = reply.RecordOrNull<UserData>(Key.user);
}

public class MessageRequestSwitchHometown(Message.Callback? callback, int hometownId)
    : RestMessage(Command.RequestSwitchHometown, callback)
{
    public int HometownID { get; } = hometownId;
    public UserData? MyData { get; private set; }

    protected override JsonObject Body => new() { [Key.hometown_id] = HometownID };

    protected override void Read(Payload reply)
    {
        // The record is optional here: without the key MyData stays null and the request is still
        // a success, so check it before use.
        if (reply.Has(Key.user)) MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Redeems a campaign's code.</summary>
public class MessageSerial(Message.Callback? callback, string campaignId, string serialId) : RestMessage(Command.Serial, callback)
{
    public string CampaignId { get; } = campaignId;
    public string SerialId { get; } = serialId;
    public UserData? MyData { get; private set; }

    /// <summary>
    /// These four tests read the reply's status code and mean nothing before it arrived. They name
    /// different codes, so at most one holds; an unknown campaign counts as outside its period,
    /// just like an expired one.
    /// </summary>
    public bool IsOutsidePeriod => StatusCode is StatusCode.CAMPAIGN_ID_IS_NOT_FOUND or StatusCode.CAMPAIGN_EXPIRED;
    public bool IsDifferSerialId => StatusCode
        is StatusCode.CAMPAIGN_ID_AND_SERIAL_NOT_MATCH or StatusCode.CAMPAING_SERIAL_IS_NOT_FOUND;
    public bool IsPerformed => StatusCode is StatusCode.CAMPAIGN_ALREADY_USED or StatusCode.CAMPAIGN_SERIAL_ALREADY_USED;
    public bool IsUsed => StatusCode == StatusCode.CAMPAIGN_USER_ALREADY_USED;

    protected override JsonObject Body => new() { [Key.campaign_id] = CampaignId, [Key.serial_id] = SerialId };

    /// <summary>
    /// Runs for a success only, so after a refusal MyData is null and the four tests above tell the
    /// reason.
    /// </summary>
    protected override void Read(Payload reply) => MyData = reply.RecordOrNull<UserData>(Key.user);
}
