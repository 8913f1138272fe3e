/*
 * Steers the self-training page as a small state machine: Mode is the current step, with the
 * footballer, game and stake kept beside it. Clicks arrive through the OnClick methods, change
 * that state and end in UpdateView, which hands it to Lists, Trainee and Steps. While the request
 * guard is busy, the step stays as it is. A MinigameResult waiting in the scene delivery data
 * makes the page open on the result instead of the choice. Lists and Steps must be set before
 * OnStart runs.
 */
using Zel.Engine;
using Zel.Home;

namespace Zel.Footballers;

/// <summary>The page on which the player picks one footballer and a game for him, and to which the game brings its result.</summary>
public sealed class SelfTrainingScene : Component
{
    private const int ScoreWorthTelling = 50;

    // A retry after the game is played for the same stake, though the page was gone in between.
    private static int trainingVal = 1;

    private readonly int[] stakes = MinigameTerms.Stakes;
    private RequestGuard guard = null!;
    private MINIGAME_TYPE game;
    /// <summary>
    /// Survives a return to the choice, so shooting offers the same stake again. A new page begins
    /// at the first stake, unlike the static trainingVal.
    /// </summary>
    private int stakeIndex;
    private long selectedId;

    /// <summary>
    /// SelfTrainingSteps uses these values as indexes into its pages, so numbers and page order
    /// must change together.
    /// </summary>
    public enum PANEL_TYPE
    {
        SELECTTRAINING = 0,
        SELECT = 1,
        CONFIRM = 2,
        RESULT = 3,
    }

    public SelfTrainingLists Lists { get; set; } = null!;
    public TraineeView Trainee { get; } = new();
    public SelfTrainingSteps Steps { get; set; } = null!;

    public PANEL_TYPE Mode { get; private set; }

    /// <summary>Null only for a club without footballers.</summary>
    public OwnedFootballerData? SelectPlayer => Find(selectedId);

    /// <summary>Forgets what a session that is over has chosen.</summary>
    public static void Clean() => trainingVal = 1;

    /// <summary>
    /// Rows answer only during the choice of a game. A click on the information button selects the
    /// man too, and UpdateView goes along as callback so that the page can show what changed in the
    /// window.
    /// </summary>
    public void OnClickPanel(long id, bool info)
    {
        if (Mode != PANEL_TYPE.SELECTTRAINING || guard.IsBusy || Find(id) is not { } footballer) return;
        Select(id);
        if (info) PlayerInformationWindow.Open(footballer, UpdateView);
    }

    public void OnClickSelectShoot() => Choose(MINIGAME_TYPE.SHOOTING, stakes[stakeIndex], PANEL_TYPE.SELECT);

    /// <summary>
    /// Lifting has the fixed stake 1 and therefore skips the stake step.
    /// </summary>
    public void OnClickSelectLifting() => Choose(MINIGAME_TYPE.LIFTING, 1, PANEL_TYPE.CONFIRM);

    public void OnClickChange()
    {
        // Goes round: with three stakes the index runs 0, 1, 2, 0. Choosing shooting again then
        // takes over the new stake and redraws.
        stakeIndex = (stakeIndex + 1) % stakes.Length;
        OnClickSelectShoot();
    }

    public void OnClickSelectPlayer() => SetButtonsType(PANEL_TYPE.CONFIRM);

    /// <summary>
    /// Leads one step back: shooting came through the stake, lifting straight from the choice.
    /// </summary>
    public void OnClickCancelTraining() => SetButtonsType(game == MINIGAME_TYPE.SHOOTING ? PANEL_TYPE.SELECT : PANEL_TYPE.SELECTTRAINING);

    /// <summary>Back to the choice, from the stake or from a result.</summary>
    public void OnClickEndTraining() => SetButtonsType(PANEL_TYPE.SELECTTRAINING);

    /// <summary>Starts the chosen game, or once more that of the result.</summary>
    public void GoToMiniGameScene()
    {
        // A retry needs no terms of its own: SetupResult has restored the game, and trainingVal
        // has outlived the page.
        if (SelectPlayer is { } footballer) MinigameStart.Begin(guard, footballer, TermsOf(footballer));
    }

    public void OnClickUsePoint()
    {
        if (SelectPlayer is not { } footballer) return;
        if (footballer.bonus_point > 0) PlayerStatusSetup.Open(footballer, UpdateView);
        else DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change("C_SELFTRAINING_MESSAGE_ERROR_LACK_POINT"), null);
    }

    protected override void OnStart()
    {
        // SetButtonsType reads the guard, so it must exist before a result is set up.
        guard = new(this) { Refreshed = UpdateView };
        SimpleButton.Enable = CoverFlowList.Enable = true;
        var result = GameStateManager.SceneDeliveryData as MinigameResult;
        // Taken once; left in place, the same result would be shown again on the next visit.
        GameStateManager.SceneDeliveryData = null;
        // Open must run before Select, which asks the lists for the shirt number. Without a result
        // the id is null and the first row is chosen.
        Select(Lists.Open(result?.ownedData?.id));
        if (result is not null) SetupResult(result);
    }

    private static OwnedFootballerData? Find(long id) => GameStateManager.OwnedFootballerData.Value?.GetValueOrDefault(id);

    private static LevelUpReportList ReportsOf(MinigameResult result)
    {
        var reports = new LevelUpReportList();
        // Club and stadium are compared before and after the game, so both records are needed; if
        // one is missing, these reports are left out.
        if (result is { oldUserData: { } before, newUserData: { } after })
        {
            reports.AutoAddClubLevelUp(before, after);
            reports.AutoAddHomeTownStadiumLevelUp(before, after);
        }
        // The record already holds the new level. With level 12 and levelupCnt 2 the report goes
        // from 10 to 12.
        if (result is { levelupCnt: > 0, ownedData: { commonData: { } person } man })
            reports.Add(LevelUpReportData.CreateFootballerLevelUp(
                person.name, person.playing_year, man.level - result.levelupCnt, man.level, man.levelMax));
        return reports;
    }

    private MinigameTerms TermsOf(OwnedFootballerData footballer) =>
        new(game, IndividualTrainingDataManager.Get(footballer.level), trainingVal);

    private void Select(long id)
    {
        // The figure is built anew only for another footballer, while the rest of the view is
        // refreshed in either case.
        if (id != selectedId)
        {
            selectedId = id;
            if (SelectPlayer is { } footballer) Trainee.Figure.Show(FootballerLook.Of(footballer, number: Lists.ShirtNumberOf(id)));
        }
        UpdateView();
    }

    private void Choose(MINIGAME_TYPE chosen, int stake, PANEL_TYPE next)
    {
        // Checked before game and stake are written, so that a running request does not see its
        // terms change.
        if (guard.IsBusy) return;
        (game, trainingVal) = (chosen, stake);
        SetButtonsType(next);
    }

    private void SetButtonsType(PANEL_TYPE mode)
    {
        if (guard.IsBusy) return;
        Mode = mode;
        UpdateView();
    }

    private void UpdateView()
    {
        Lists.Show(selectedId, isOpen: Mode == PANEL_TYPE.SELECTTRAINING);
        // Without a footballer there is no level to make terms from, so the trainee and the panel
        // stay as they are.
        if (SelectPlayer is not { } footballer) return;
        Trainee.Show(footballer);
        Steps.Show(Mode, TermsOf(footballer), canGrow: footballer.level < footballer.levelMax);
    }

    private void SetupResult(MinigameResult result)
    {
        // Must come before SetButtonsType, whose UpdateView builds the terms from the game; a new
        // page would otherwise show its default one.
        game = result.Game;
        SetButtonsType(PANEL_TYPE.RESULT);
        Steps.Result.Show(result);
        if (result.score >= ScoreWorthTelling) SocialPost.Make("C_FACEBOOK_MESSAGE_SELF_TRAINING", "ENABLE_SELF_TRAINING_FACEBOOK_SWITCH");
        var reports = ReportsOf(result);
        // The figure makes way while there are level-up reports. The callback brings it back and
        // then starts the mission's clear action.
        Trainee.Figure.Object.ActiveSelf = reports.Count == 0;
        reports.StartReport(() =>
        {
            Trainee.Figure.Object.ActiveSelf = true;
            MissionBoard.StartClearAction(null, Tutorial2State.MISSION.M4_PLAY_SELFTRAINING);
        });
    }
}
