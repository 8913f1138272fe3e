/*
 * Runs the friends screen on top of the shared club list: it makes the rows, sends what the player
 * chooses in them, and loads the activity list. The first fetch of friends leads through
 * OnFriendsFetched to FetchHistory, which picks the opening tab and then calls OnFriendsFetched
 * again for a pending invitation code. Clicks on rows arrive in CallBackClickShortCutButton; their
 * outcomes come back through AfterAction or CallBackDetailedWindow, which adjust the lists and
 * fetch the friends anew. The flag firstCheckFriend decides whether a fetch also reloads the
 * activity.
 */
using Zel.Engine;
using Zel.Network;
using static Zel.Social.FD_FriendDataManager;
using static Zel.Social.FD_FriendView;
using WindowResult = Zel.Social.FD_UserDetailedInfoView.RESULT;

namespace Zel.Social;

/// <summary>The club's friends, the search for new ones, what others did, and invitations.</summary>
public sealed class FriendScene : ClubListScene
{
    /// <summary>
    /// Types listed here go straight to the server as a friend action; greetings are told apart by
    /// hand, and whatever is left opens the detail window.
    /// </summary>
    private static readonly Dictionary<SHORTCUT_TYPE, FriendAction> actions = new()
    {
        [SHORTCUT_TYPE.INVITING] = FriendAction.Propose,
        [SHORTCUT_TYPE.INVITING_CANCEL] = FriendAction.Withdraw,
        [SHORTCUT_TYPE.INVITED_ACCEPT] = FriendAction.Accept,
        [SHORTCUT_TYPE.INVITED_CANCEL] = FriendAction.Decline,
    };

    private readonly RequestGuard guard;
    /// <summary>
    /// True until the activity has loaded with success. AfterAction sets it again after a refused
    /// proposal, so that the activity is loaded anew too.
    /// </summary>
    private bool firstCheckFriend = true;

    public FriendScene() => guard = new(this);

    public ListPane historyList { get; } = new();

    /// <summary>For the lists of other screens, where the player has no friend to choose.</summary>
    public static void OfferSearch(EmptyState empty) => empty.Say(
        "users", "C_FRIEND_MESSAGE_NO_FRIENDS", "C_FRIEND_BUTTON_FIND",
        () => GameStateManager.GotoSceneFromMenuBar(GameScene.Friends, PANEL_TYPE.PANEL_SEARCH));

    /// <summary>What every row reports to; a row of the activity has no entry.</summary>
    public void CallBackClickShortCutButton(int id, string name, FriendData? entry, SHORTCUT_TYPE type)
    {
        // Clicks during a running request are dropped, so a second tap can't send the same action
        // twice.
        if (IsBusy) return;
        Page.Mark.ActiveSelf = false;
        if (actions.TryGetValue(type, out var action)) action.Send(id, name, result => AfterAction(action, id, result));
        else if (type == SHORTCUT_TYPE.GREETING) FD_GreetingView.Open(id);
        else if (type == SHORTCUT_TYPE.GREETING_SKIP) Greeting.Send(id, Greeting.Quick.id, _ => { });
        else if (entry is null) FD_UserDetailedInfoView.Open(guard, id, CallBackDetailedWindow);
        else FD_UserDetailedInfoView.Open(entry, CallBackDetailedWindow);
    }

    /// <summary>For the league records of the friends.</summary>
    public void CallbackFriendMatchStats(RESULT result)
    {
        // A failure leaves the list as it stands.
        if (result != RESULT.SUCCESS) return;
        if (firstCheckFriend) FetchHistory();
        else SetupFriendList();
    }

    protected override void OnStart()
    {
        Manager.Greeted += SetupGreeingButton;
        base.OnStart();
        if (GameStateManager.SceneDeliveryData is PANEL_TYPE wanted) ChangePanel(wanted);
    }

    protected override SceneObject CreateFriendRow(FriendData entry) => ClubRows.Friend(entry, Report(entry));

    protected override SceneObject CreateSearchRow(FriendData entry) => ClubRows.Found(entry, Report(entry));

    protected override void OnFriendsFetched()
    {
        // An invitation code waits until the activity has loaded, because FetchHistory comes back
        // here once the flag is cleared.
        if (firstCheckFriend) FetchHistory();
        else if (searchInvitation is { } code) Manager.GetFriendships_Invite(CallbackLookUp, code);
    }

    private Action<SHORTCUT_TYPE> Report(FriendData entry) =>
        type => CallBackClickShortCutButton(entry.userData.id, entry.userData.club_name, entry, type);

    private void FetchHistory() => Manager.GetActivities(result =>
    {
        if (result != RESULT.SUCCESS)
        {
            // Older activity stays on screen after a failure; only an empty list offers the retry.
            // The flag remains true, so a later fetch of friends tries again.
            if (Manager.historyDataList.Count == 0) ShowNotFetched(historyList, FetchHistory);
            return;
        }
        SetupHistoryList();
        // Has to be cleared before the call of OnFriendsFetched below, which would otherwise fetch
        // the activity again without end.
        firstCheckFriend = false;
        // The first match wins: a jump to the invitations, then the explanation for a club that
        // hasn't had it, then the search for a club without friends. Otherwise the tab stays as it
        // is.
        if (GameStateManager.IsJumpInvite) ChangePanel(PANEL_TYPE.PANEL_SPREAD);
        else if (!Club.IsHelp(HelpFlag.Friends)) Explain();
        else if (Manager.friendDataList.Count == 0) ChangePanel(PANEL_TYPE.PANEL_SEARCH);
        GameStateManager.IsJumpInvite = false;
        OnFriendsFetched();
    });

    private void Explain() => DialogManager.Instance.CallAppliDialog(
        TextDataManager.Change("C_FRIEND_MESSAGE_TUTORIAL_SEARCH_FRIEND"), SystemDialog.AppearanceType.Tutorial, SystemDialog.ButtonType.Ok,
        (_, _) =>
        {
            // Set before the message is built, so that the saved club carries the flag. The search
            // opens only when the server has answered.
            Club.SetHelp(HelpFlag.Friends, true);
            guard.Send(done => new MessageSaveUser(done, Club, null), _ =>
            {
                ChangePanel(PANEL_TYPE.PANEL_SEARCH);
                Page.Mark.ActiveSelf = true;
            });
        });

    private void CallbackLookUp(RESULT result)
    {
        // A failed search empties the results, or the rows of an earlier search would pass for the
        // answer.
        if (result != RESULT.SUCCESS) Manager.searchDataList.Clear();
        SetupSearchList();
    }

    private void SetupHistoryList()
    {
        historyList.Empty.Say("message-circle", "C_FRIEND_MESSAGE_NO_HISTORY");
        historyList.Show(
            Manager.historyDataList,
            news => ClubRows.History(news, type => CallBackClickShortCutButton(news.from_user_id, news.from_user_club_name!, null, type)),
            keepPlace: true);
    }

    private void SetupGreeingButton()
    {
        // The rows are built again from the manager's data after a greeting; an empty activity
        // list is left alone, so its notice or retry stays.
        SetupFriendList();
        SetupSearchList();
        if (Manager.historyDataList.Count > 0) SetupHistoryList();
    }

    private void AfterAction(FriendAction action, int id, RESULT result)
    {
        // The player may have left the screen before closing the dialog. An error, or a lack of
        // own slots, leaves the lists as they are.
        if (!IsAlive || result is RESULT.ERROR or RESULT.INVITER_OVER) return;
        var isProposal = action == FriendAction.Propose;
        // The club leaves the search results even if it was refused, for example with TARGET_OVER,
        // which then needs no new fetch.
        if (isProposal) RemoveSearchListUser(id);
        if (result == RESULT.TARGET_OVER) return;
        // A refused proposal shows that the screen is out of date.
        firstCheckFriend |= isProposal && result != RESULT.SUCCESS;
        // The row goes at once, without waiting for the fetch, and also when the server refused:
        // after NOT_FRIEND there is nothing left to withdraw.
        if (action == FriendAction.Withdraw || action == FriendAction.Decline) DropFriend(id);
        FetchFriends();
        if (isProposal && result == RESULT.SUCCESS) Greeting.PresentMission(null);
    }

    private void CallBackDetailedWindow(FriendData row, WindowResult result)
    {
        // Neither outcome changes a friendship. Of the others, a proposal touches only the search
        // results, an accepted invitation keeps its row, and the rest remove it.
        if (result is WindowResult.NONE or WindowResult.GREETING) return;
        if (result == WindowResult.INVITING) RemoveSearchListUser(row.userData.id);
        else if (result != WindowResult.ACCEPT_INVITED) DropFriend(row.userData.id);
        FetchFriends();
    }

    private void DropFriend(int id)
    {
        // The data goes first, since the list is drawn from it.
        Manager.RemoveFriendDataFromID(id);
        SetupFriendList();
    }
}
