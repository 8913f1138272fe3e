using Zel.Engine;
using Zel.Home;
using Zel.Match;
using Zel.Network;
using static Zel.TutorialState;

namespace Zel.Footballers;

/// <summary>
/// Team training. Every press is a step that counts at once on this device; the server hears of the steps when it has something to
/// decide, or when the player turns to something else.
/// </summary>
public sealed class TrainingScene : Component
{
    /// <summary>Enough for a request, also over a slow line.</summary>
    private static readonly TimeSpan campaignMargin = TimeSpan.FromSeconds(10);

    private readonly TrainingBatch batch = new();
    private readonly RequestGuard guard;
    private readonly bool teamIsStartResultScreen = GameResult.isGameFinished;
    private bool isLeaving;

    /// <summary>The server multiplies experience when it is saved, so from then on no step waits for the end of its campaign.</summary>
    private DateTime lastCall = DateTime.MaxValue;

    public TrainingScene() => guard = new(this);

    /// <summary>The id of the training on show.</summary>
    public int teamSelectTrainingMenu { get; private set; }

    /// <summary>Steps wait to be saved, so the club's records are ahead of the server's.</summary>
    public bool HasUnsentSteps => batch.IsPending;

    internal TrainingTeamMenu teamListMenu { get; } = new();
    internal TrainingDetail Detail { get; } = new();

    private static UserData Club => GameStateManager.UserData.Value!;
    private static Dictionary<int, TrainingTeamState> teamStates => GameStateManager.TrainingTeamState.Value!;
    private TacticalTrainingData Training => TacticalTrainingDataManager.Get(teamSelectTrainingMenu);

    public void OnButtonClickTeamStartTraining()
    {
        // Whoever has begun trains as fast as he likes.
        Detail.teamButtonStartTraining.IsWary = false;
        LogLesson(TRAINING_PUSH_BUTTON_TRAINING1, FirstLoginEvent.TRAINING_TRAINING_BUTTON_1);
        LogLesson(TRAINING_PUSH_BUTTON_TRAINING2, FirstLoginEvent.TRAINING_TRAINING_BUTTON_2);
        CalcTraining(match: false);
    }

    public void OnButtonClickTeamStartGame()
    {
        LogLesson(TRAINING_PUSH_BUTTON_MATCH, FirstLoginEvent.TRAINING_TRAINING_MATCH);
        if (TutorialManager.IsExec()) CalcTraining(match: true);
        else DialogManager.Instance
            .CallDefaulSuccesseDialog(TextDataManager.Change("C_TRAINING_TEAM_MESSAGE_START_GAME"), (_, _) => CalcTraining(match: true))
            .SetButtonLabel(SystemDialog.Result.Ok, TextDataManager.Change("C_TRAINING_TEAM_BUTTON_DIALOG_START_GAME"));
    }

    /// <summary>Shows another training. The steps that wait to be saved all belong to one.</summary>
    public void OnListSnappedTeamMenu(int training)
    {
        teamListMenu.Select(teamSelectTrainingMenu);
        if (training == teamSelectTrainingMenu) return;
        Sound.PlaySe(ScrollList.DEFAULT_SE_SNAPPED);
        if (batch.IsPending) SendTraining(() => Select(training));
        else Select(training);
    }

    protected override void OnStart()
    {
        GameStateManager.OnChangeScene = MayLeave;
        Detail.teamButtonStartTraining.IsWary = true;
        GameStateManager.UpdateTrainingTeamState();
        teamListMenu.SetList(teamStates, OnListSnappedTeamMenu);
        Select(teamListMenu.FindStart(Club.tactical_training_id));
        teamListMenu.Pane.List.SetPositionToSelectedItem(smooth: false);
        if (!teamIsStartResultScreen) TutorialManager.StartTutorialEasy();
    }

    protected override void OnFrame()
    {
        if (World.LocalNow >= lastCall && batch is { IsPending: true, sendTrainingFail: false } && !guard.IsBusy) SendTraining(null);
    }

    /// <summary>What was shown as gained is not lost by closing the window. A request under way would never be heard again.</summary>
    protected override void OnQuit()
    {
        if (batch.IsPending) NetworkManager.Instance.SendAtOnce(() => batch.Send(new RequestGuard(this), _ => { }));
    }

    protected override void OnDestroy()
    {
        if (GameStateManager.OnChangeScene == MayLeave) GameStateManager.OnChangeScene = null;
    }

    private void CalcTraining(bool match)
    {
        if (!IsAlive || isLeaving || guard.IsBusy) return;
        if (batch.sendTrainingFail)
        {
            SendTraining(null);
            return;
        }

        var training = Training;
        Club.tactical_training_id = training.id;
        var step = TrainingStep.Draw(training, World.Random);
        var cost = match ? TrainingMatch.CostOf(training) : training.training_point;
        if (!CostProcess.StartProcess(CostProcess.CostType.Training, cost, test: match, OnNotPaid)) return;
        if (match) GotoLockerRoom(training, step);
        else Train(training, step);

        static void OnNotPaid(CostProcess _) => TutorialManager.EndTutorialStateEasy(TRAINING_FINISH);
    }

    private void Train(TacticalTrainingData training, TrainingStep step)
    {
        // After its first step the lesson goes straight to the match.
        var state = teamStates[training.id];
        if (TutorialManager.IsExec() && !TutorialManager.IsTutorialStateEasy(TRAINING_PUSH_BUTTON_TRAINING1))
            step = step with { Supporters = training.target_point - state.supporter_cnt };

        var isLevelFull = GameStateManager.OwnedFootballerDataAddExperienceAll(step.Experience)
            | GameStateManager.UserDataAddSuppoerter(step.Supporters);
        GameStateManager.UserDataAddGamePoint(step.Money);
        var (counted, before) = (Growth.Count(step), state.supporter_cnt);
        state.supporter_cnt = Math.Min(before + counted.Supporters, training.target_point);
        var isReached = before < training.target_point && state.supporter_cnt >= training.target_point;

        UpdateView();
        Detail.ShowGains(counted);
        batch.Add(training.id, step);
        lastCall = Growth.ExperienceFactor > 1 ? ServerTime.ToDevice(Growth.FindCampaign()!.end_at) - campaignMargin : DateTime.MaxValue;
        // Whoever trains whenever a little stamina is back never runs out of it, and the server doesn't believe steps of long ago.
        var isMuch = batch.Steps * training.training_point >= Club.max_training_point;
        if (isLevelFull || isReached || isMuch || Club.training_point < training.training_point) SendTraining(EndLesson);
        else EndLesson();

        static void EndLesson() => TutorialManager.EndTutorialStateEasy(TRAINING_PUSH_BUTTON_TRAINING1);
    }

    private void GotoLockerRoom(TacticalTrainingData training, TrainingStep gains)
    {
        isLeaving = true;
        TrainingMatch.Prepare(training, gains, World.Random);
        GameStateManager.OnChangeScene = null;
        GameStateManager.LoadLevelAndEffect(GameScene.Team.GetLabel());
        TutorialManager.EndTutorialStateEasy(TRAINING_PUSH_BUTTON_MATCH);
    }

    /// <param name="after">Follows a save and its reports. A lesson has no button to try again, so it does that itself.</param>
    private void SendTraining(Action? after) => batch.Send(guard, reply =>
    {
        var (oldClub, oldSquad) = (Club, GameStateManager.OwnedFootballerData.Value!);
        teamStates[reply.State!.tactical_training_id] = reply.State;
        GameStateManager.AdoptUser(reply.UserData);
        GameStateManager.OwnedFootballerData.UpdateData(reply.OwnedFootballers!);
        UpdateView();

        // The reports lie behind a lesson's mask.
        TutorialManager.ResetMaskIfExec();
        var reports = new LevelUpReportList();
        reports.AutoAddClubLevelUp(oldClub, Club);
        reports.AutoAddHomeTownStadiumLevelUp(oldClub, Club);
        reports.AutoAddFootballerLevelUp(oldSquad, reply.OwnedFootballers!);
        teamListMenu.SetListVisible(reports.Count == 0);
        reports.StartReport(() =>
        {
            teamListMenu.SetListVisible(true);
            after?.Invoke();
        });
    }, lost: TutorialManager.IsExec() ? () => SendTraining(after) : null);

    private bool MayLeave(GameScene next)
    {
        if (!batch.IsPending) return true;
        SendTraining(GameStateManager.GotoNextScene);
        return false;
    }

    private void Select(int training)
    {
        teamListMenu.Select(teamSelectTrainingMenu = training);
        UpdateView();
    }

    private void UpdateView() => Detail.Show(Training, teamStates[teamSelectTrainingMenu]);

    private static void LogLesson(TutorialState stage, string step)
    {
        if (Club.tutorial == stage) FlurryEvent.Log(FirstLoginEvent.EVENT_NAME, step);
    }
}
