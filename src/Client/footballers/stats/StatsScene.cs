/*
 * Shows either the club's details or its league record, and draws the details from the user data
 * held by GameStateManager. At the start it fills both league views once, applies the selected tab
 * and asks the server for the cup helper's name. The login bonus runs as a state machine: a click
 * only sets the state, then OnFrame opens the news view, waits until it is closed and starts the
 * bonus dialog. The requests share one guard, whose Refreshed hook is UpdateView.
 */
using Zel.Engine;
using Zel.Home;
using Zel.Legend;
using Zel.Network;

namespace Zel.Footballers;

/// <summary>The club's record: its data on one tab, its league matches on the other.</summary>
public sealed class StatsScene : Component
{
    public const int ClubTab = 0, LeagueTab = 1;

    private const int PANEL_MAX = 30, UsualPageSize = 30;

    private readonly RequestGuard guard;
    private STATE procState;

    public StatsScene() => guard = new(this) { Refreshed = UpdateView };

    /// <summary>The page of the login bonus, and what follows it.</summary>
    private enum STATE
    {
        NULL = 0,
        CONFIRM_INIT = 1,
        WEBVIEW = 2,
        LOGIN_BONUS = 3,
    }

    public required TabBar Tabs { get; init; }
    public required SceneObject pClubDetail { get; init; }
    public required SceneObject pPanelManager { get; init; }
    public required ClubDetailView Detail { get; init; }
    public required ST_RecordView leagueRecordView { get; init; }
    public required ST_RecordHistoryView leagueRecordHistoryView { get; init; }
    public required NewsView newsView { get; init; }

    /// <summary>
    /// While the news view is open the selection goes back to the club's tab and neither panel is
    /// switched, so the tab bar can't run ahead of what is shown.
    /// </summary>
    public void OnClickTab(int tab)
    {
        if (newsView.IsOpen()) Tabs.Selected = ClubTab;
        else (pClubDetail.ActiveSelf, pPanelManager.ActiveSelf) = (tab == ClubTab, tab == LeagueTab);

        // An opponent may have been greeted or befriended from the other tab.
        if (tab == ClubTab) UpdateView();
    }

    /// <summary>
    /// Only a request for OnFrame, which opens the page. While the page is open a click changes
    /// nothing, so the wait for its closing isn't restarted.
    /// </summary>
    public void OnClickLoginBonus()
    {
        if (procState != STATE.WEBVIEW) procState = STATE.CONFIRM_INIT;
    }

    public static void OnButtonClickEmblemChange()
    {
        GameStateManager.IsJumpItemEmblem = true;
        GameStateManager.GotoScene(GameScene.Inventory);
    }

    public void OnClickSlotDetail() => guard.Fetch(
        done => new MessageGetFootballerCenter(done, null),
        reply => DialogManager.Instance.CallDefaulSuccesseDialog(
            ClubPlaces.With(reply.FootballerInCenter!.Count).Describe("C_STAT_LABEL_SLOT_DETAIL")),
        handle: _ => true);

    public void OnClickLegendTitle() => CLegendTitleHistory.Choose(guard, UpdateView);

    public static void OnClickQRButton() => PopupManager.Instance.ShowQRCode();

    protected override void OnStart()
    {
        leagueRecordView.SetupView(GameStateManager.LeagueMatchState.Value?.Values);
        leagueRecordHistoryView.SetupView(GameStateManager.LeagueMatchHistory.Value?.Take(PANEL_MAX) ?? []);
        OnClickTab(Tabs.Selected);
        FetchHelper();
    }

    protected override void OnFrame()
    {
        // One state is handled a frame: when the page is found closed, the dialog follows in the
        // next frame.
        switch (procState)
        {
            case STATE.CONFIRM_INIT:
                newsView.Open(UrlWebViewDataManager.GetLoginBonus(Settings.Instance.ForDevelopment));
                procState = STATE.WEBVIEW;
                break;
            case STATE.WEBVIEW when !newsView.IsOpen():
                procState = STATE.LOGIN_BONUS;
                break;
            case STATE.LOGIN_BONUS:
                // Before the tutorial is complete no dialog starts, but the state still returns to
                // NULL, so a later click works.
                if (GameStateManager.UserData.Value?.tutorial == TutorialState.COMPLETION) GameStateManager.StartLoginBonusDialog();
                procState = STATE.NULL;
                break;
        }
    }

    private void UpdateView()
    {
        if (GameStateManager.UserData.Value is { } club) Detail.UpdateView(club);
    }

    /// <summary>Only a man whom the club has named is shown, not the one who is lent for want of a choice.</summary>
    private void FetchHelper()
    {
        // Without user data the list of clubs is empty, and the request is still sent.
        int[] clubs = GameStateManager.UserData.Value is { } club ? [club.id] : [];
        var limit = GameConstantDataManager.GetConstantData("FRIEND_FOOTBALLER_PAGING_PER_LIST_COUNT")?.intValue ?? UsualPageSize;
        guard.Fetch(done => new MessageGetUserCupHelperFootballer(new(clubs, limit), done, null), reply =>
        {
            // Only the first entry of the list counts, and only with is_cup_helper at 1. Otherwise
            // the id is 0, and an id not found among the owned footballers shows a dash.
            var id = reply.CupHelperList is [{ user_footballer: { is_cup_helper: 1 } lent }, ..] ? lent.id : 0;
            Detail.pDispatchName.Text = GameStateManager.OwnedFootballerData.Value?.GetValueOrDefault(id)?.GetNameInSafeWay() ?? "–";
        });
    }
}
