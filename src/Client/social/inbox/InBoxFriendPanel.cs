/*
 * Shows the friend list for one in-box entry and sends that entry's footballer to the friend who
 * is picked. SetUpFriendPanel keeps the entry in item, which the later callbacks read, and then
 * fetches friendships or shows a lock message. CallbackFriendList turns the answer into rows, and
 * a row's button leads through the fee question to SendPresent.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Social;

/// <summary>The friends to whom a footballer of the in-box can go.</summary>
internal sealed class InBoxFriendPanel(InBoxScene scene)
{
    private InBoxItemData item = null!;

    public ListPane List { get; } = new() { Empty = new(ButtonKind.Primary) };
    public FootballerRowHead Gift { get; } = new();
    public Label Fee { get; } = TextLine.Right("", TextStyles.BodyLarge, 280);

    public void SetUpFriendPanel(InBoxItemData itemData)
    {
        item = itemData;
        Gift.Show(item.Person());
        Fee.SetText("C_INBOX_LABEL_FEE", item.SendCost());
        List.Clear();
        // Before the gate nothing is fetched: the list stays empty and tells the condition
        // instead.
        if (FriendRules.IsPastTheGate) FD_FriendDataManager.GetInstance().GetFriendships(CallbackFriendList);
        else
        {
            List.Empty.Tell("lock", FriendRules.TellOwnGate("C_TRADE_LABEL_REQUEST_LIMIT_MESSAGE"));
            List.ShowNothing();
        }
    }

    private void CallbackFriendList(FD_FriendDataManager.RESULT result)
    {
        var hasCome = result == FD_FriendDataManager.RESULT.SUCCESS;
        // The empty text is set before Show, since it has to fit both cases: an offer to search
        // when no friend is left after filtering, or a retry that runs the whole set-up again for
        // the same entry.
        if (hasCome) FriendScene.OfferSearch(List.Empty);
        else List.Empty.SayFailure(() => SetUpFriendPanel(item));
        // With hasCome inside the filter, a failed fetch gives no rows even if friendDataList
        // still holds friends from earlier.
        Show(FD_FriendDataManager.GetInstance().friendDataList.Where(row => hasCome && row.friendState == FriendData.STATE.STATUS_FRIEND));
    }

    private void Show(IEnumerable<FriendData> friends) => List.Show(friends.Select(row => row.userData), CreateRow);

    private SceneObject CreateRow(UserData friend) => ClubRows.Partner(friend, row =>
    {
        // A friend who is too new keeps his row but gets no button.
        if (!PresentRules.IsTooNew(friend)) InBoxRows.PutButton(row, 0, "C_INBOX_BUTTON_GIVE", () => OnClickPresentButton(friend));
    });

    private void OnClickPresentButton(UserData friend)
    {
        // A press is dropped while a request runs or a dialog is open, so one entry can't be sent
        // twice by quick presses.
        if (!scene.isPushButton) PresentDialogs.AskFee(item.name, item.SendCost(), () => SendPresent(friend));
    }

    private void SendPresent(UserData friend) => scene.Guard.Send(
        done => new MessageSendGiftFromUserBox(done, friend.id, item.id),
        reply =>
        {
            // The new user data is adopted before the dialog opens. Closing that dialog loads the
            // scene afresh, which fetches the in-box again, so the sent entry isn't removed by
            // hand.
            GameStateManager.AdoptUser(reply.UserData);
            PresentDialogs.TellSent(item.name, friend.club_name, () => GameStateManager.LoadLevelAndEffect(GameScene.Inbox.GetLabel()));
        },
        PresentDialogs.Refusals,
        failed: scene.Recover);
}
