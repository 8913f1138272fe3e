using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Home;

/// <summary>The board of the nine beginner missions: it explains each, leads to where it is done, and celebrates its clear.</summary>
public sealed class Tutorial2Scene : Component
{
    private static readonly GameScene[] JUMP_LIST =
    [
        GameScene.Kind, GameScene.Gachapon, GameScene.Training, GameScene.Top, GameScene.SelfTraining, GameScene.Team,
        GameScene.Training, GameScene.League, GameScene.Friends, GameScene.Top,
    ];

    private Callback? callback;
    private EscapeHandler escape = null!;

    /// <summary>Takes 0 when the board is to be closed.</summary>
    public delegate void Callback(int result);

    /// <summary>The player may look at missions, and leave.</summary>
    public bool isNormal => objectsNormal.ActiveSelf;

    public bool isStart => objectsStart.ActiveSelf;

    public required Shutter Shutter { get; init; }
    public required MissionPanels Panels { get; init; }
    public required MissionInfo objectsInfo { get; init; }
    public required T2_ClearAction Clear { get; init; }
    public required TouchPrompt Prompt { get; init; }
    public required SceneObject objectsBase { get; init; }
    public required SceneObject objectsNormal { get; init; }
    public required SceneObject objectsStart { get; init; }

    /// <summary>Stores the club's record and goes on. A stage has no server for that.</summary>
    internal Action<Action> Save { get; set; } = SaveUntilStored;

    private static Tutorial2State State => MissionBoard.State;

    public bool StartScene(Callback callback)
    {
        var isNew = State.progress == Tutorial2State.PROGRESS.NONE;
        var steps = Open(callback, [], () => objectsStart.ActiveSelf = isNew);
        if (isNew) Store(Prompt.Ask(steps), () => State.progress = Tutorial2State.PROGRESS.START);
        steps.Do(ShowNormal).Play(this);
        return true;
    }

    /// <summary>Plays clears one after the other, and then the completion if all missions are done.</summary>
    public bool StartClearAction(IReadOnlyList<int> missions, Callback callback)
    {
        var steps = Open(callback, missions);
        foreach (var no in missions)
        {
            Prompt.Ask(Clear.Add(steps, no), isDarkFirst: true);
            Store(MissionAwards.Announce(steps, no), () => State.MarkShown(no)).Do(Clear.End);
        }
        if (State.IsComplete()) Complete(steps).Play(this);
        else steps.Do(ShowNormal).Play(this);
        return true;
    }

    public bool StartCompleteAction(Callback callback)
    {
        Complete(Open(callback, [])).Play(this);
        return true;
    }

    public void OpenMissionInfo(int no)
    {
        if (isNormal) objectsInfo.Show(no, isCleared: State.GetState(no));
    }

    public void OnClickChallengeButton()
    {
        var target = JUMP_LIST[objectsInfo.selectMissionNo];
        if (target == GameScene.Training) ChooseTraining();
        if (target.GetLabel() == World.Level)
        {
            OnClick_Close();
            // The page may still wait behind the result of a match.
            World.Find<GameResultScreen>()?.HideIt();
        }
        else if (World.Find<ReturnButton>() is { } way) way.RetunCheck(target);
        // The menu knows the line-up by the step that leads there.
        else GameStateManager.GotoSceneFromMenuBar(target == GameScene.Team ? GameScene.Blank : target);
    }

    public void OnClickChallengeBackButton() => objectsInfo.Hide();

    public void OnClick_Close()
    {
        if (IsAlive) callback?.Invoke(0);
    }

    protected override void OnCreate() => (escape = EscapeHandler.Instance).Push(OnBack);

    protected override void OnDestroy() => escape.RemoveIfContain(OnBack);

    /// <summary>What the board has shown is never shown twice, so it does not go on before the server knows.</summary>
    private static void SaveUntilStored(Action stored) => TutorialManager.SaveUserData(stored, lost: () => SaveUntilStored(stored));

    /// <param name="covered">Missions whose panels stand although they are cleared.</param>
    private StepMachine Open(Callback callback, IReadOnlyList<int> covered, Action? prepare = null)
    {
        this.callback = callback;
        return Shutter.Add(new(), () =>
        {
            objectsBase.ActiveSelf = true;
            Panels.Show(no => State.GetState(no) && !covered.Contains(no));
            prepare?.Invoke();
        });
    }

    /// <summary>The page opens with the training that the club held last, unless it is open already.</summary>
    private void ChooseTraining()
    {
        var training = TacticalTrainingDataManager.AllData.First(row => (int)row.Mission == objectsInfo.selectMissionNo).id;
        ClientState.Current.User!.tactical_training_id = training;
        if (World.Find<TrainingScene>() is { teamSelectTrainingMenu: > 0 } page) page.OnListSnappedTeamMenu(training);
    }

    private StepMachine Complete(StepMachine steps)
    {
        steps.Await(done => Clear.Play(MissionEffectLayout.CreateComplete(), done));
        MissionAwards.Announce(Prompt.Ask(steps, isDarkFirst: true), MissionBoard.Completion);
        return Store(steps, () => State.progress = Tutorial2State.PROGRESS.END).Do(OnClick_Close);
    }

    private StepMachine Store(StepMachine steps, Action change) => steps.Do(change).Await(done => Save(done));

    private void ShowNormal()
    {
        (objectsStart.ActiveSelf, objectsNormal.ActiveSelf) = (false, true);
        Panels.Wake();
    }

    private void OnBack()
    {
        if (objectsInfo.Object.ActiveSelf) OnClickChallengeBackButton();
        else if (isNormal) OnClick_Close();
        // What is being shown can't be left out: the key does what a click does.
        else Prompt.Answer();
    }
}
