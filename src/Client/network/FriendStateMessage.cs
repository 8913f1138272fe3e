namespace Zel.Network;

/// <summary>A request about friends, refused when the two clubs don't stand to each other as it needs.</summary>
public abstract class FriendStateMessage(Command command, Message.Callback? callback) : RestMessage(command, callback)
{
    /// <summary>The player's own club after the request.</summary>
    public UserData? MyData { get; private set; }

    public bool IsAlreadyFriend => StatusCode == StatusCode.ALREADY_FRIEND;
    public bool IsNotFriend => StatusCode == StatusCode.NOT_FRIEND;
    public bool IsAlreadyInviting => StatusCode == StatusCode.ALREADY_INVITING;
    public bool IsAlreadyInvited => StatusCode == StatusCode.ALREADY_INVITED;
    public bool IsTargetReachedMaxNumFriend => StatusCode == StatusCode.TARGET_REACHED_MAX_NUM_FRIEND;
    public bool IsInviterReachedMaxNumFriend => StatusCode == StatusCode.INVITER_REACHED_MAX_NUM_FRIEND;
    public bool IsInvalidFriendState => StatusCode == StatusCode.INVALID_FRIEND_STATE;

    protected override void Read(Payload reply) => MyData = reply.RecordOrNull<UserData>(Key.user);
}
