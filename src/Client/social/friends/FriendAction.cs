using static Zel.Social.FD_FriendDataManager;

namespace Zel.Social;

/// <summary>A change of a friendship, and the words in which the player hears how it went.</summary>
/// <param name="Done">The key of the text for a success.</param>
/// <param name="Invalid">The key of the text for clubs that no longer stand as the change needs it.</param>
public sealed record FriendAction(Func<FD_FriendDataManager, Action<int, Callback>> Request, string Done, string Invalid)
{
    public const string NotSent = "C_FRIEND_MESSAGE_FAILED_INVITING", HasChanged = "C_FRIEND_MESSAGE_FAILED";

    public static readonly FriendAction
        Propose = new(manager => manager.ProposeFriendships, "C_FRIEND_MESSAGE_COMPLETE_INVITING", NotSent),
        Withdraw = new(manager => manager.ProposeCancelFriendships, "C_FRIEND_MESSAGE_COMPLETE_INVITING_CANCEL", HasChanged),
        Accept = new(manager => manager.AcceptFriendshipProposals, "C_FRIEND_MESSAGE_COMPLETE_INVITED_ACCEPT", NotSent),
        Decline = new(manager => manager.DeclineFriendshipProposals, "C_FRIEND_MESSAGE_COMPLETE_INVITED_DECLINE", HasChanged),
        Remove = new(manager => manager.CancelFriendships, "C_FRIEND_MESSAGE_COMPLETE_REMOVE", HasChanged);

    private static readonly Dictionary<RESULT, string> warnings = new()
    {
        [RESULT.ALREADY_FRIEND] = "C_FRIEND_MESSAGE_ERROR_FRIEND_ALREADY",
        [RESULT.NOT_FRIEND] = "C_FRIEND_MESSAGE_ERROR_NOT_FRIEND",
        [RESULT.ALREADY_INVITING] = "C_FRIEND_MESSAGE_ERROR_INVITING_ALREADY",
        [RESULT.ALREADY_INVITED] = "C_FRIEND_MESSAGE_ERROR_INVITED_ALREADY",
        [RESULT.TARGET_OVER] = "C_FRIEND_MESSAGE_ERROR_TARGET_OVER",
        [RESULT.INVITER_OVER] = "C_FRIEND_MESSAGE_ERROR_INVITER_OVER",
    };

    /// <param name="then">Called when the player has read the outcome; with an error at once, before the standard dialog.</param>
    public void Send(int userId, string clubName, Callback then) => Request(GetInstance())(userId, result =>
    {
        var dialogs = DialogManager.Instance;
        object subject = result == RESULT.INVITER_OVER ? GameStateManager.UserData.Value!.TakenFriendSlots : clubName;
        if (result == RESULT.ERROR) then(result);
        else if (result == RESULT.SUCCESS) dialogs.CallDefaulSuccesseDialog(TextDataManager.Format(Done, subject), (_, _) => then(result));
        else dialogs.CallDefaultFailureDialog(
            TextDataManager.Format(warnings.GetValueOrDefault(result, Invalid), subject), (_, _) => then(result));
    });
}
