/*
 * Steers the visit page through its three views and decides which notice the player gets. OnStart
 * shows the record at hand, then fetches the record, the helpers and the team in turn; after the
 * last reply LegendCallBack refits the opponent and redraws, and one notice at most follows. The
 * visit field is derived from InfoData, so LegendSceneInit must run after the record changes.
 * Handlers first ask isPushButton, which holds them off while data is awaited, a dialog is open or
 * the scene is being left.
 */
using Zel.Engine;
using Zel.Home;
using Zel.Match;
using Zel.Network;

namespace Zel.Legend;

/// <summary>The visit of a legend club: its captain, the stamp cards and the next match, and the notices that belong to them.</summary>
public sealed class LegendMissionScene : Component
{
    /// <summary>
    /// The order matters: the next button adds 1 to the view and the back button takes 1 away.
    /// </summary>
    public enum NowState
    {
        TOP,
        PROGRESS,
        MATCH,
    }

    private readonly bool isBackFromMatch = GameResult.isGameFinished;

    /// <summary>The card that may have earned a stamp. Taken at once: the result screen may fetch the record anew.</summary>
    private readonly LegendMissionResult? played = GameResult.isGameFinished && !GameResult.isCupNotOpen && InfoData.f_stamp
        ? InfoData.previous_mission
        : null;

    /// <summary>
    /// Fitted in LegendCallBack and used by StartMatch, so the club that is met is the one last
    /// fitted.
    /// </summary>
    private readonly LegendOpponent opponent = new();
    private LegendVisit? visit;
    private NewsView? newsView;
    private bool isSceneWait = true, isLeaving;

    public LegendMissionScene() => Guard = new(this);

    public RequestGuard Guard { get; }
    public NowState now { get; private set; }

    public required LegendTopView pLegendTop { get; init; }
    public required StampCard pLegendProgress { get; init; }
    public required LegendMatchView pLegendMatch { get; init; }
    public required LegendBar Bar { get; init; }

    /// <summary>Something goes on that no press may disturb.</summary>
    public bool isPushButton => isSceneWait || isLeaving || Guard.IsBusy || DialogManager.Instance.IsModal || newsView is { isOpen: true };

    /// <summary>
    /// Read anew at each use, so it follows UpdateData. Without a record each read gives a new
    /// empty one, and what is written to that is lost.
    /// </summary>
    private static LegendInfo InfoData => GameStateManager.LegendInfo.Value ?? new();

    public void OnClickNextButton()
    {
        if (isPushButton) return;
        if (now == NowState.MATCH) GoToLockerRoom();
        else ShowView(now + 1);
    }

    public void OnClickBackButton()
    {
        if (isPushButton) return;
        if (now == NowState.TOP) ReturnTop();
        else ShowView(now - 1);
    }

    /// <summary>Turns to the card of another stage.</summary>
    public void OnClickMissionArrow(int step)
    {
        // With 4 stages, a step of 1 from stage 4 gives 5 and is ignored, as is a step back from
        // stage 1; the cards do not wrap round.
        var stage = pLegendProgress.Stage + step;
        if (!isPushButton && stage >= 1 && stage <= pLegendProgress.Stage_Max) ShowCard(stage);
    }

    public void OnClickTeamSignUpButton()
    {
        if (isPushButton) return;
        GameStateManager.IsLegendDeck = isLeaving = true;
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    }

    public void OnClickHelpButton()
    {
        if (isPushButton) return;
        newsView ??= World.Create(NewsViewLayout.Template).Get<NewsView>()!;
        newsView.Open(Settings.Instance.Current.LEGEND_URL!);
    }

    protected override void OnStart()
    {
        // Must come before LegendSceneInit, which switches the blinking on again for an open
        // visit.
        GameStateManager.SetBlinkLegendMission(false);
        LegendSceneInit();
        // LegendSceneInit has just put up the card of the furthest stage; the card that was played
        // replaces it until the replies tell whether it earned a stamp.
        if (played is not null) pLegendProgress.Show(visit?.Schedule, played);
        ShowView(isBackFromMatch && visit is not null ? NowState.PROGRESS : NowState.TOP);
        Guard.Fetch(done => new MessageGetLegendInfo(done, LegendDialog.onCallBackErrorDialog), CallBackGetState);
    }

    protected override void OnFrame()
    {
        if (now == NowState.PROGRESS && !isPushButton && World.Focus.TakeSteps(Engine.Key.Left, Engine.Key.Right) is not 0 and var step)
            OnClickMissionArrow(step);
        if (visit is { IsOpen: true }) WatchClock(visit.Schedule);
    }

    private void WatchClock(LegendScheduleData schedule)
    {
        // Turned round so that time still to go is positive: 90 seconds before the end gives 90.
        var left = -schedule.GetTimeSpanFromEnd(ClientState.Current.Now);
        pLegendTop.UpdateEndSpan(left);
        // If the time runs out during a dialog or a request, the end waits for a later frame. Both
        // ways out below set isLeaving, so they are taken once.
        if (left > TimeSpan.Zero || isPushButton) return;
        if (InfoData.GetUnreadEnd() == 0) ReturnTop();
        else EndMissionDialog(schedule);
    }

    private void CallBackGetState(MessageGetLegendInfo reply)
    {
        GameStateManager.LegendInfo.UpdateData(reply.InfoData!);
        // The old team is dropped before the new one is asked for, so nothing can take it for
        // current in between.
        GameStateManager._LegendTeamData = null;
        Guard.Fetch(done => new MessageGetLegendHelpers(done, LegendDialog.onCallBackErrorDialog), helpers =>
            Guard.Fetch(done => new MessageGetLegendUserTeam(done, LegendDialog.onCallBackErrorDialog), team =>
            {
                (opponent.helperList, GameStateManager._LegendTeamData, isSceneWait) = (helpers.LegendHelperList!, team.TeamData, false);
                LegendCallBack();
                // The order is the priority: a new stamp, then a slot to visit, then an ended
                // visit, then an arrival. Each check that returns true has taken over, and the
                // rest are skipped.
                if (played is not null && InfoData.HasStampSince(played)) StampAction(played);
                else if (!SlotMoveCheck() && !EndMissionCheck()) AppearanceCheck();
            }));
    }

    /// <summary>The record is fresh: the legend club is fitted to it, and everything shown anew.</summary>
    private void LegendCallBack()
    {
        // Asks for the visit afresh, because the field still holds the one from before the reply
        // until the next line.
        if (LegendVisit.Of(InfoData) is { IsOpen: true } open) opponent.Fit(InfoData, open.Schedule, World.Random);
        LegendSceneInit();
        // Without a visit only TOP can be shown, since the other views read it. MATCH falls back
        // to PROGRESS, from where the refitted club is shown anew.
        ShowView(visit is null ? NowState.TOP : now == NowState.MATCH ? NowState.PROGRESS : now);
    }

    private void LegendSceneInit()
    {
        visit = LegendVisit.Of(InfoData);
        pLegendTop.Show(visit, InfoData);
        if (visit is null) return;
        ShowCard(visit.Stages.Count);
        if (visit.IsOpen) GameStateManager.SetBlinkLegendMission(true);
    }

    /// <summary>
    /// Needs a visit. The callers pass the number of stages reached to get the furthest card.
    /// </summary>
    private void ShowCard(int stage) => pLegendProgress.Show(visit!.Schedule, visit.GetCard(stage), hasSpeech: visit.IsOpen);

    private void ShowView(NowState view)
    {
        now = view;
        pLegendTop.Root.ActiveSelf = view == NowState.TOP;
        pLegendProgress.Root.ActiveSelf = view == NowState.PROGRESS;
        pLegendMatch.SetVisible(view == NowState.MATCH);
        GameStateManager.IsLegendMatch = view == NowState.MATCH;
        if (view == NowState.MATCH) pLegendMatch.Show(visit!, InfoData.legend_level);
        // From TOP even a finished visit can be entered to look at its cards, but only an open one
        // leads on to MATCH.
        Bar.Show(view, canGoOn: view == NowState.TOP ? visit is not null : visit is { IsOpen: true });
    }

    /// <summary>
    /// Stays false if the match did not start, and the buttons answer again.
    /// </summary>
    private void GoToLockerRoom() => isLeaving = opponent.StartMatch(InfoData, visit!);

    /// <summary>The stamp lands on the card as it was played, whatever circle is the current one by now.</summary>
    private void StampAction(LegendMissionResult card)
    {
        pLegendProgress.Show(visit!.Schedule, card);
        pLegendProgress.PressStamp(full =>
        {
            if (full is not null) GetItemDialog(full);
        });
    }

    private void GetItemDialog(LegendMissionsData stage)
    {
        if (LegendDialog.DescribePrize(stage) is { } prize) LegendDialog.Tell(prize, GoOn);
        else GoOn();

        // Runs with or without a prize to tell. The scene may be gone when the dialog closes,
        // hence IsAlive.
        void GoOn()
        {
            if (IsAlive && !SlotMoveCheck()) ShowCard(visit!.Stages.Count);
        }
    }

    private bool SlotMoveCheck()
    {
        if (InfoData.GetSlotCircleId() == 0) return false;
        LegendDialog.Tell(LegendTextDataManager.Change("C_LEGEND_GOTO_SLOT"), () => Leave(GameScene.LegendSkillSlot));
        return true;
    }

    /// <summary>A visit is over when its time is, or when its last draw was made.</summary>
    private bool EndMissionCheck()
    {
        var ended = InfoData.GetUnreadEnd();
        // With 6 running, an unread end of 5 is over at once; an unread end of 6 counts only when
        // its draws are all made, and otherwise WatchClock waits for the time.
        var isOver = ended != InfoData.legend_schedule_id || (visit is { IsOpen: false } && visit.Schedule.id == ended);
        if (!isOver || LegendScheduleDataManager.Find(ended) is not { } schedule) return false;
        EndMissionDialog(schedule);
        return true;
    }

    private void EndMissionDialog(LegendScheduleData schedule)
    {
        // Set before the notice opens, or WatchClock could open a second one in a later frame.
        isLeaving = true;
        LegendNotice.Show(LegendNotice.Left, schedule, ReturnTop, mayBeSkipped: false);
    }

    private void AppearanceCheck()
    {
        if (LegendArrival.Of(InfoData, ClientState.Current.Now) is not (LegendNotice.Arrived, { } schedule)) return;
        CLegendAppearanceScene.Show(schedule, () => LegendNotice.Show(LegendNotice.Arrived, schedule, () =>
        {
            // Whether the visit counts as running hangs on the entry flag, so everything is
            // derived again after the notice.
            if (IsAlive) LegendCallBack();
        }, mayBeSkipped: false));
    }

    private void ReturnTop() => Leave(GameScene.Top);

    private void Leave(GameScene next)
    {
        isLeaving = true;
        GameStateManager.GotoScene(next, force: true);
    }
}
