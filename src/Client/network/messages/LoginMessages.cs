/*
 * Signs the device in and takes the session from the reply. The two concrete classes add only
 * their command, while the abstract class builds the request and reads the answer. Body describes
 * the device and client edition, and Read copies the session, login bonus and leftovers of the
 * last session into properties. A refusal shows in the flags that compare StatusCode. Until Read
 * has run, the properties hold their defaults, such as an empty SessionId and a UserId of 0.
 */
namespace Zel.Network;

/// <summary>Signs the device in.</summary>
public abstract class LoginMessage(Command command, Message.Callback? callback) : RestMessage(command, callback)
{
    public bool IsUserNotFound => StatusCode == StatusCode.USER_NOT_FOUND;
    public bool IsOwnerNotFound => StatusCode == StatusCode.OWNER_NOT_FOUND;

    /// <summary>The club is barred.</summary>
    public bool IsUserLoginNg => StatusCode == StatusCode.LOGIN_BLACKLIST;
    public string SessionId { get; private set; } = "";
    public int UserId { get; private set; }
    public int DomainId { get; private set; }
    public LoginBonus? BonusData { get; private set; }
    public int BlackListType { get; private set; }

    /// <summary>The real-time room that the club still sits in.</summary>
    public string? RoomSessionID { get; private set; }

    /// <summary>What the last session has left unfinished.</summary>
    public List<BrokenMatch> BrokenMatches { get; private set; } = [];

    /// <summary>What it has finished, by its transactions.</summary>
    public List<string> BookedTransactions { get; private set; } = [];

    protected override JsonObject Body => new()
    {
        [Key.uuid] = NetworkManager.Instance.Uiid,
        [Key.hv_uuid] = NetworkManager.Instance.HvUuid,
        [Key.device_token] = "",
        [Key.device_model] = NetworkManager.Host.DeviceModel,
        [Key.client_edition] = (int)Settings._CLIENT_EDITION,
    };

    protected override void Read(Payload reply)
    {
        var login = reply.As<LoginData>();
        (SessionId, UserId, DomainId) = (login.session_id, login.user_id, login.domain_id);
        // The bonus is filled completely, items included, before BonusData is set, so a failure
        // while reading it leaves BonusData null instead of half filled.
        var bonus = new LoginBonus
        {
            isBonus = reply.Get<int>(Key.login_bonus) != 0,
            friendPoint = reply.Get<int>(Key.login_bonus_friend_point),
        };
        reply.BonusItems(Key.login_bonus_items, bonus);
        BonusData = bonus;
        BlackListType = reply.Get<int>(Key.blacklist_type);
        RoomSessionID = reply.Text(Key.room_session_id);
        // Both lists are optional in the reply. Without the key the property keeps its empty list,
        // so callers can loop over it without a null check.
        if (reply.Has(Key.broken_matches)) BrokenMatches = reply.Records<BrokenMatch>(Key.broken_matches);
        if (reply.Has(Key.booked_transactions)) BookedTransactions = reply.Values<string>(Key.booked_transactions);
        // The league count goes to LeagueMatchCount, not to a property of this message.
        // MessageSaveLeagueMatch makes the same call with its own reply.
        LeagueMatchCount.Read(reply);
    }
}

public class MessageDeviceLogin(Message.Callback? callback) : LoginMessage(Command.DeviceLogin, callback);

public class MessageLogin(Message.Callback? callback) : LoginMessage(Command.Login, callback);
