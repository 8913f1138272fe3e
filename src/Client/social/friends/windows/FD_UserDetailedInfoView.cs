/*
 * Holds one club and what the player has changed about it, and hands both to the opener on
 * closing. Open takes a finished row, or fetches the user and makes one; UserDetailedInfoLayout
 * then ties the buttons to the click methods. The friendship actions end in Send, which closes the
 * window, while a greeting only notes its result and leaves it open.
 */
using Zel.Network;
using static Zel.FriendData;
using Outcome = Zel.Social.FD_FriendDataManager.RESULT;

namespace Zel.Social;

/// <summary>Another club, and what the player can do with it as they stand.</summary>
public sealed class FD_UserDetailedInfoView : GameWindow
{
    /// <summary>
    /// Read only in the closing callback, so a greeting is still reported when the player closes
    /// the window later.
    /// </summary>
    private RESULT result;

    private FD_UserDetailedInfoView(FriendData row) => friendData = row;

    public new delegate void Callback(FriendData _data, RESULT _result);

    /// <summary>What may have changed between the clubs.</summary>
    public enum RESULT
    {
        NONE,
        INVITING,
        CANCEL_INVITING,
        ACCEPT_INVITED,
        CANCEL_INVITED,
        REMOVE,
        GREETING,
    }

    public FriendData friendData { get; }

    /// <summary>Puts the mark in the place of the button that greets.</summary>
    internal Action? ShowGreeted { get; set; }

    private UserData Other => friendData.userData;

    public static void Open(FriendData row, Callback? closed = null)
    {
        var window = new FD_UserDetailedInfoView(row);
        UserDetailedInfoLayout.Create(window);
        window.OpendWindow(_ => closed?.Invoke(row, window.result));
    }

    /// <summary>Fetches the club first.</summary>
    public static void Open(RequestGuard guard, int userId, Callback? closed = null)
    {
        // Without a valid id nothing opens, and the callback is not called either.
        if (userId <= 0) return;
        guard.Fetch(done => new MessageGetUser(done, userId, null), reply =>
        {
            // The player's own club can only be looked at.
            var state = userId == GameStateManager.UserData.Value!.id ? STATE.STATUS_CUP : (STATE)reply.FriendStatus;
            Open(new(reply.UserData!, state, null, false), closed);
        });
    }

    public void OnClickFriendProposeButton() => Push(() => Send(FriendAction.Propose, RESULT.INVITING));

    public void OnClickFriendProposeCancelButton() => Push(() => Send(FriendAction.Withdraw, RESULT.CANCEL_INVITING));

    public void OnClickFriendProposeAcceptButton() => Push(() => Send(FriendAction.Accept, RESULT.ACCEPT_INVITED));

    public void OnClickFriendProposeDeclineButton() =>
        Push(() => Send(FriendAction.Decline with { Invalid = FriendAction.NotSent }, RESULT.CANCEL_INVITED));

    public void OnClickFriendCancelButton() => Push(() => DialogManager.Instance.CallDefaultYesNoDialog(
        TextDataManager.Format("C_FRIEND_MESSAGE_CHECK_REMOVE", Other.club_name),
        (_, answer) =>
        {
            // The window may have been closed while the question was up, hence the look at IsOpen
            // before anything is sent.
            if (answer == (int)SystemDialog.Result.Yes && IsOpen) Send(FriendAction.Remove, RESULT.REMOVE);
        }).SetDangerous());

    public void OnClickGreetingButton() => Push(() => FD_GreetingView.Open(Other.id, greeted =>
    {
        // Both 1 and -1 go on from here: a club greeted earlier today must lose its button just as
        // one greeted now.
        if (greeted == 0) return;
        result = RESULT.GREETING;
        ShowGreeted?.Invoke();
    }));

    public void OnClickPresentButton() => Push(() =>
    {
        if (FriendRules.IsPastTheGate) PresentScene.presentStart(Other);
        else DialogManager.Instance.CallDefaultFailureDialog(FriendRules.TellOwnGate("C_PRESENT_LABEL_SEND_LIMIT_MESSAGE"));
    });

    /// <summary>A refusal closes the window too: the opener's list is out of date then.</summary>
    private void Send(FriendAction action, RESULT change)
    {
        isPushButton = true;
        action.Send(Other.id, Other.club_name, outcome =>
        {
            isPushButton = false;
            // An error leaves the window and the result as they were, so the player can try again.
            if (outcome == Outcome.ERROR) return;
            // An invitation turned down with INVITER_OVER or NOT_FRIEND changed nothing and is
            // reported as NONE. The other actions report their change even when refused.
            result = change == RESULT.INVITING && outcome is Outcome.INVITER_OVER or Outcome.NOT_FRIEND ? RESULT.NONE : change;
            CloseWindow();
        });
    }
}
