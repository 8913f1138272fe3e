namespace Zel.Network;

/// <summary>Fetches all clubs that are friends or asked to be, or finds the one club with an invitation id.</summary>
public class MessageGetFriendships(Message.Callback? callback, int _filter_type = 0, string _filter_value = "")
    : FriendStateMessage(Command.GetFriendships, callback)
{
    private const int ByInvitationId = 1;

    public int filter_type { get; } = _filter_type;
    public string filter_value { get; } = _filter_value;
    public List<FriendData>? Friends { get; private set; }
    public List<FriendData>? Inviting { get; private set; }
    public List<FriendData>? Invited { get; private set; }

    /// <summary>Found by its invitation id and not yet related.</summary>
    public List<FriendData>? Initial { get; private set; }

    protected override string Query => filter_type != ByInvitationId
        ? ""
        : UrlText.Piece(Key.filter_type, filter_type) + UrlText.Piece(Key.filter_value, filter_value);

    protected override void Read(Payload reply)
    {
        var friends = ReadFriends(reply, Key.friends, FriendData.STATE.STATUS_FRIEND);
        var inviting = ReadFriends(reply, Key.inviting, FriendData.STATE.STATUS_INVITING);
        var invited = ReadFriends(reply, Key.invited, FriendData.STATE.STATUS_INVITED);
        var initial = filter_type == ByInvitationId ? ReadFriends(reply, Key.initial, FriendData.STATE.STATUS_INITIAL) : [];
        base.Read(reply);
        (Friends, Inviting, Invited, Initial) = (friends, inviting, invited, initial);
    }

    private static List<FriendData> ReadFriends(Payload reply, string key, FriendData.STATE state) =>
        [.. reply.Objects(key).Select(friend => new FriendData(
            friend.Record<UserData>(Key.user),
            state,
            state == FriendData.STATE.STATUS_INITIAL ? "" : friend.Text(Key.time),
            friend.Get<int>(Key.is_greeting) != 0))];
}

/// <summary>Searches for clubs that could become friends.</summary>
/// <param name="type">1 by club level, 2 by home town, 3 by name.</param>
public class MessageGetFriendCandidates(Message.Callback? callback, int type, string param)
    : FriendStateMessage(Command.GetFriendCandidates, callback)
{
    private const string CountConstant = "GET_FRIEND_CANDIDATE_COUNT";

    public int Type { get; } = type;
    public string Param { get; } = param;
    public List<UserData>? Candidates { get; private set; }

    protected override string Query => UrlText.Piece(Key.type, Type) + UrlText.Piece(Key.value, Param)
        + (GameConstantDataManager.GetConstantData(CountConstant) is { } count ? UrlText.Piece(Key.cnt, count.intValue) : "");

    protected override void Read(Payload reply) => Candidates = reply.Records<UserData>(Key.friend_candidates);
}

/// <summary>Says hello to a friend, which earns friend points.</summary>
public class MessageGreeting(Message.Callback? callback, int userId, int commentId) : RestMessage(Command.Greeting, callback)
{
    public int UserId { get; } = userId;
    public int CommentId { get; } = commentId;
    public UserData? MyData { get; private set; }
    public bool IsAlreadySend => StatusCode == StatusCode.ALREADY_SENT_GREETING_MESSAGE;

    protected override JsonObject Body => new() { [Key.user_id] = UserId, [Key.comment_id] = CommentId };

    protected override void Read(Payload reply) => MyData = reply.RecordOrNull<UserData>(Key.user);
}

/// <summary>Fetches what friends did and said.</summary>
public class MessageGetActivity(Message.Callback? callback) : RestMessage(Command.GetActivity, callback)
{
    public List<ActivityData>? Activities { get; private set; }

    protected override void Read(Payload reply) => Activities = reply.Records<ActivityData>(Key.activity);
}

/// <summary>Counts this club as invited by another.</summary>
public class MessageInvite(Message.Callback? callback, string invitationId) : RestMessage(Command.Invite, callback)
{
    public string InvitationId { get; } = invitationId;
    public UserData? MyData { get; private set; }
    public bool IsNotFound => StatusCode == StatusCode.INVITATION_ID_NOT_FOUND;
    public bool IsBonusAlreadyReceived => StatusCode == StatusCode.INVITATION_BONUS_ALREADY_RECEIVED;
    public bool IsAlreadyInviting => StatusCode == StatusCode.ALREADY_INVITING;

    protected override JsonObject Body => new() { [Key.invitation_id] = InvitationId };

    protected override void Read(Payload reply) => MyData = reply.RecordOrNull<UserData>(Key.user);
}
