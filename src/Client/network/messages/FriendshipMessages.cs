/*
 * Five requests that change the friendship between this club and another. They differ only in the
 * command handed to the shared base, which keeps the other club's id and sends it as the body's
 * single field.
 */
namespace Zel.Network;

/// <summary>Changes how another club stands to this one.</summary>
public abstract class FriendshipMessage(Command command, Message.Callback? callback, int userId) : FriendStateMessage(command, callback)
{
    /// <summary>The other club.</summary>
    public int UserId { get; } = userId;

    protected override JsonObject Body => new() { [Key.user_id] = UserId };
}

public class MessageProposeFriendships(Message.Callback? callback, int userId)
    : FriendshipMessage(Command.ProposeFriendships, callback, userId);

public class MessageWithdrawFriendshipProposals(Message.Callback? callback, int userId)
    : FriendshipMessage(Command.WithdrawFriendshipProposals, callback, userId);

public class MessageCancelFriendships(Message.Callback? callback, int userId)
    : FriendshipMessage(Command.CancelFriendships, callback, userId)
{
    /// <summary>
    /// Computed from the current status at every read and not stored, so it follows whatever status
    /// the request ends with.
    /// </summary>
    public bool IsInconsistent => StatusCode == StatusCode.INCONSISTENT;
}

public class MessageAcceptFriendshipProposals(Message.Callback? callback, int userId)
    : FriendshipMessage(Command.AcceptFriendshipProposals, callback, userId);

public class MessageDeclineFriendshipProposals(Message.Callback? callback, int userId)
    : FriendshipMessage(Command.DeclineFriendshipProposals, callback, userId);
