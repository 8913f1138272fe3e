using Zel.Engine;
using Zel.Footballers;
using Zel.Home;

namespace Zel.Social;

/// <summary>Leads through a trade with a friend. Where it stands is the server's word: every decision ends with a new load.</summary>
internal sealed class TradeScene : Component
{
    public enum PANEL_TYPE
    {
        PANEL_FRIEND = 0,
        PANEL_PLAYER = 1,
        PANEL_ITEM = 2,
        PANEL_CONFIRM = 3,
    }

    /// <summary>The player's situation.</summary>
    public enum CONFIRM_TYPE
    {
        NON = -1,

        /// <summary>He has chosen what to offer.</summary>
        REQUEST = 0,

        /// <summary>He waits for the answer.</summary>
        REQUEST_CHECK = 1,

        /// <summary>He has an offer to answer.</summary>
        REPLY = 2,

        /// <summary>He has chosen what to answer.</summary>
        REPLY_STANBY = 3,

        /// <summary>He has answered, and waits for the last word.</summary>
        REPLY_CHECK = 4,

        /// <summary>The last word is his.</summary>
        DECI = 5,
    }

    /// <summary>What the player has chosen to give, until it is sent.</summary>
    private TradeData draft = TradeData.Nothing;

    public TradeScene() => Guard = new(this);

    public RequestGuard Guard { get; }

    public required PanelStack<PANEL_TYPE> panelManager { get; init; }
    public required StepLine Steps { get; init; }
    public required NewsView newsView { get; init; }

    public TradeFriendPanel Friends { get; set; } = null!;
    public TradePlayerChoice Players { get; set; } = null!;
    public TradeItemChoice Items { get; set; } = null!;
    public TradeConfirmPanel Confirmation { get; set; } = null!;

    public TradeState State { get; private set; } = new();
    public CONFIRM_TYPE currentConfirmType { get; private set; } = CONFIRM_TYPE.NON;
    public UserData target_UserData { get; private set; } = null!;

    private PANEL_TYPE currentPanelType => panelManager.Current;

    private bool IsComposed => currentConfirmType is CONFIRM_TYPE.REQUEST or CONFIRM_TYPE.REPLY_STANBY;

    /// <summary>Answers a press, unless the one before is not over yet or the help is open.</summary>
    public void Push(Action answer)
    {
        if (!Guard.IsBusy && !DialogManager.Instance.IsExistAppliDialo && !newsView.IsOpen()) answer();
    }

    public void ClickFriendTab() => Push(() => ChangePanel(PANEL_TYPE.PANEL_FRIEND, isHeard: true));

    public void OnClickCalcTrade() => Push(() => newsView.Open(UrlWebViewDataManager.GetTrade(Settings.Instance.ForDevelopment)));

    public void CallBackClickShortCutButton(UserData friend) => Push(() =>
    {
        target_UserData = friend;
        if (currentConfirmType == CONFIRM_TYPE.NON) PlayerSelectList();
        else gotoConfirm();
    });

    public void PlayerSelectList() => Players.Fetch(() => ChangePanel(PANEL_TYPE.PANEL_PLAYER));

    public void onClickPlayerDeci() => Push(() =>
    {
        Items.SetupItemList();
        ChangePanel(PANEL_TYPE.PANEL_ITEM);
    });

    public void OnClickItemDecide() => Push(() =>
    {
        draft = new(Players.Chosen, Items.GetTradeItemDatas());
        currentConfirmType = currentConfirmType == CONFIRM_TYPE.REPLY ? CONFIRM_TYPE.REPLY_STANBY : CONFIRM_TYPE.REQUEST;
        gotoConfirm();
    });

    /// <summary>One step back.</summary>
    public void onClickExit() => Push(() =>
    {
        if (IsComposed)
        {
            currentConfirmType = State.Situation;
            ChangePanel(PANEL_TYPE.PANEL_ITEM);
        }
        else if (currentPanelType == PANEL_TYPE.PANEL_ITEM) ChangePanel(PANEL_TYPE.PANEL_PLAYER);
        else if (currentPanelType == PANEL_TYPE.PANEL_PLAYER && currentConfirmType == CONFIRM_TYPE.REPLY) gotoConfirm();
        else gotoTradeFriend();
    });

    public void OnClickConfirmOk() => Push(() => Decide().Ok());

    public void OnClickConfirmCancel() => Push(() => Decide().Cancel());

    /// <summary>Points may be spent there, so what lies behind is shown anew afterwards.</summary>
    public void OpenProfile(OwnedFootballerData footballer) => Push(() => PlayerInformationWindow.Open(
        footballer,
        () =>
        {
            if (currentPanelType == PANEL_TYPE.PANEL_PLAYER) Players.UpdatePlayerList(keepPlace: true);
            else gotoConfirm();
        },
        isTrading: true));

    /// <summary>Back to the friends, with everything fetched anew.</summary>
    public void gotoTradeFriend() => Load(SetUpFriendList);

    /// <summary>Fetches everything anew, and goes on to what the friend has answered.</summary>
    public void ShowAnswer() => Load(state =>
    {
        SetUpFriendList(state);
        if (currentConfirmType == CONFIRM_TYPE.DECI) gotoConfirm();
    });

    protected override void OnStart()
    {
        if (FriendRules.IsPastTheGate) gotoTradeFriend();
        else Friends.ShowGate();
    }

    private void Load(Action<TradeState> loaded)
    {
        if (!IsAlive) return;
        State = new();
        ChangePanel(PANEL_TYPE.PANEL_FRIEND);
        Friends.Clear();
        new TradeLoader(Guard, loaded, () => Friends.ShowFailure(gotoTradeFriend)).GetTradeInfo();
    }

    private TradeDecision Decide() => new(this, IsComposed ? draft : TradeData.Nothing);

    private void SetUpFriendList(TradeState state)
    {
        (State, currentConfirmType) = (state, state.Situation);
        Friends.Show(state);
        TradeNotices.Show(Guard, state);
    }

    private void gotoConfirm()
    {
        var isNew = ChangePanel(PANEL_TYPE.PANEL_CONFIRM);
        Confirmation.Show(currentConfirmType, (IsComposed ? draft : State.Mine).Renewed(), State.Theirs, target_UserData, slides: isNew);
    }

    private bool ChangePanel(PANEL_TYPE type, bool isHeard = false)
    {
        if (type == PANEL_TYPE.PANEL_FRIEND) currentConfirmType = State.Situation;
        Steps.Current = (int)type;
        return panelManager.BringIn(type, isHeard);
    }
}
