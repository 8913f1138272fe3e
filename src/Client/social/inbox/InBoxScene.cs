using Zel.Engine;
using Zel.Network;
using static Zel.SystemDialog;

namespace Zel.Social;

/// <summary>What waits for the club, what has come and gone, and the way to a friend for a footballer who is passed on.</summary>
internal sealed class InBoxScene : Component
{
    public enum Panel
    {
        BOOT = 0,
        LIST = 1,
        HISTORY = 2,
        SENDHISTORY = 3,
        FRIEND = 4,
    }

    private readonly InboxFilterData myFilterData = InboxFilterData.Load();
    private readonly InBoxGuide guide;

    /// <summary>Null until it has come, and after a fetch that failed.</summary>
    private Dictionary<int, InBoxItemData>? inBoxItemList;

    public InBoxScene()
    {
        (Guard, guide) = (new(this), new(this));
        mInBoxMessenger = new(Guard, failed: Recover);
    }

    public RequestGuard Guard { get; }
    public InBoxMessenger mInBoxMessenger { get; }

    public required PanelStack<Panel> mPanelManager { get; init; }
    public required TabBar Tabs { get; init; }
    public required CountingNumber Waiting { get; init; }

    /// <summary>Shows that the filter hides something.</summary>
    public required SceneObject FilterMark { get; init; }

    /// <summary>The buttons above the list, which the other panels have no use for.</summary>
    public required SceneObject ListButtons { get; init; }

    public InBoxListPanel mInBoxListPanel { get; set; } = null!;
    public InBoxHistoryListPanel mInBoxHistoryListPanel { get; set; } = null!;
    public InBoxHistoryListPanel mInBoxSendHistoryListPanel { get; set; } = null!;
    public InBoxFriendPanel mInBoxFriendPanel { get; set; } = null!;

    /// <summary>What the last press has begun is not over yet.</summary>
    public bool isPushButton => Guard.IsBusy || DialogManager.Instance is { IsExistAppliDialo: true } or { IsNetworkAccess: true };

    public void ClickTab(Panel panel)
    {
        if (isPushButton) ShowTab();
        else if (BringIn(panel))
        {
            if (panel == Panel.LIST) getNextInBoxItemList();
            else (panel == Panel.HISTORY ? mInBoxHistoryListPanel : mInBoxSendHistoryListPanel).setup();
        }
    }

    /// <summary>Back from the friends, with the list as it was left.</summary>
    public void LeaveFriends() => Push(() => BringIn(Panel.LIST));

    public void onClickFilter() => Push(() => PopupManager.Instance.Show<InBoxFilterPopup>(
        PopupManager.POPUP_TYPE.INBOX_FILTER, popup => popup.Open(AfterFilterCallback, myFilterData)));

    public void receiveInBox(InBoxItemData itemData) => Push(new InBoxReceipt(this, itemData).Start);

    public void saleInBox(InBoxItemData itemData) => Push(new InBoxSale(this, itemData).Start);

    public void giftPlayerInBox(InBoxItemData itemData) => Push(() =>
    {
        if (BringIn(Panel.FRIEND)) mInBoxFriendPanel.SetUpFriendPanel(itemData);
    });

    public void receiveMultiInBoxItem() => Push(() => mInBoxMessenger.sendReceiveMultiUserBoxItem(reply =>
    {
        var text = TextDataManager.Format("C_INBOX_MESSAGE_RESULT_MULTI_RECEIVED", reply.ReceivedCount);
        if (reply.HasItemCannotReceive) text += "\n\n" + TextDataManager.Change("C_INBOX_MESSAGE_RESULT_HAS_ITEM_CANNOT_RECEIVE");
        DialogManager.Instance.CallDefaulSuccesseDialog(text, (_, _) => getNextInBoxItemList());
    }));

    /// <summary>Tells what has become of an entry, whose row goes when the player has read it.</summary>
    public void showReceivedDialog(InBoxItemData itemData, string message, bool exLevelFlag = false)
    {
        inBoxItemList?.Remove(itemData.id);
        guide.IsResultShown = true;
        DialogManager.Instance.CallAppliDialog(
            message, exLevelFlag ? AppearanceType.ExLevelUp : AppearanceType.Infomation, exLevelFlag ? ButtonType.OkRed : ButtonType.Ok,
            (_, _) => CloseResult(itemData));
    }

    /// <summary>Fetches the whole in-box, and shows its first page.</summary>
    public void getNextInBoxItemList()
    {
        if (IsAlive) ClubBooks.Settle(Guard, () => mInBoxMessenger.sendGetUserBoxItems(Take, () => Take(null)), () => Take(null));

        void Take(Dictionary<int, InBoxItemData>? entries)
        {
            inBoxItemList = entries;
            if (IsAlive) AfterFilterCallback(myFilterData);
        }
    }

    /// <summary>After a broken line, or with an entry that is gone, the list can't be trusted.</summary>
    public void Recover(Message failure)
    {
        if (failure.ErrorType != ErrorType.Connect
            && failure.StatusCode is not (StatusCode.USER_BOX_ITEM_NOT_FOUND or StatusCode.USER_BOX_ITEM_ALREADY_RECEIVED)) return;
        GameStateManager.IsClubInDoubt = true;
        BringIn(Panel.LIST);
        getNextInBoxItemList();
    }

    protected override void OnStart() => getNextInBoxItemList();

    protected override void OnFrame()
    {
        Waiting.Value = GameStateManager.UserData.Value?.user_box_cnt;
        guide.Update();
    }

    private void Push(Action answer)
    {
        if (!isPushButton) answer();
    }

    private void CloseResult(InBoxItemData itemData)
    {
        if (!IsAlive) return;
        var isPageEmpty = mInBoxListPanel.reSetup(itemData);
        if (!guide.GoOn(isPageEmpty) && isPageEmpty) getNextInBoxItemList();
    }

    private void AfterFilterCallback(InboxFilterData filterData)
    {
        filterData.Save();
        FilterMark.ActiveSelf = !filterData.isAllDefault;
        var empty = mInBoxListPanel.List.Empty;
        if (inBoxItemList == null) empty.SayFailure(getNextInBoxItemList);
        else if (inBoxItemList.Count == 0) empty.Say("gift", "C_INBOX_LABEL_LIST_EMPTY");
        else empty.Say("filter", "C_INBOX_LABEL_NO_MATCH", "C_INBOX_BUTTON_SHOW_ALL", ShowEverything);
        mInBoxListPanel.SetupItemList(inBoxItemList?.Values.Where(filterData.Shows) ?? [], filterData.isAllItemShow);
    }

    private void ShowEverything()
    {
        myFilterData.Reset();
        AfterFilterCallback(myFilterData);
    }

    private bool BringIn(Panel panel)
    {
        var isNew = mPanelManager.BringIn(panel, isHeard: true);
        ListButtons.ActiveSelf = panel == Panel.LIST;
        ShowTab();
        return isNew;
    }

    private void ShowTab() => Tabs.Selected = mPanelManager.Current == Panel.FRIEND ? 0 : mPanelManager.Current - Panel.LIST;
}
