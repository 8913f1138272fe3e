using System.Numerics;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>The course of both games of self training: count-down, play, finish, the save, and back to the page they came from.</summary>
public abstract class Minigame : Component
{
    protected const string SE_START = "24_start";

    private const string BGM_READY_GAME = "03_shiai_jyunbi", BGM_MINIGAME = "02_shiai_tyu";
    private const string SE_SHOOT = "22_shoot", SE_COUNT_DOWN = "23_countdown";
    private const int CountFrom = 3;
    private const float CountTime = 1, FinishTime = 5;

    /// <summary>
    /// The window makes up for the time that a level took to load, and only then draws its first picture: a count-down that began at
    /// once was heard before it was seen.
    /// </summary>
    private const float UnseenTime = .3f;

    private MinigameTicket? ticket;
    private double startedAt;

    public enum Mode
    {
        Prepare,
        CountDown,
        Play,
        Finish,
        SendData,
    }

    /// <summary>For the next game that opens. Without one it is played for nothing.</summary>
    public static MinigameTicket? Ticket { get; set; }

    public required Camera Camera { get; init; }
    public required MinigameHud Hud { get; init; }
    public required BallView Ball { get; init; }

    public Mode CurrentMode { get; private set; }

    public abstract MinigameRules Rules { get; }

    protected IndividualTrainingData? TrainingData => ticket?.Terms.Row;

    /// <inheritdoc cref="MinigameResult.result"/>
    protected virtual string Outcome => "null";

    protected virtual float KickVolume => 1;

    /// <summary>What is seen during the count-down.</summary>
    protected virtual MinigameBall? WaitingBall => null;

    /// <summary>Forgets a game that was paid for by a session that is over.</summary>
    public static void Clean() => Ticket = null;

    public void PushMinigameStart()
    {
        if (CurrentMode != Mode.Prepare) return;
        (CurrentMode, startedAt, Hud.StartButton.Object.ActiveSelf) = (Mode.CountDown, World.Time, false);
        Sound.PlayBgm(BGM_MINIGAME);
        var steps = new StepMachine().Wait(UnseenTime);
        foreach (var count in Enumerable.Range(1, CountFrom).Reverse()) steps.Do(() => Call($"{count}", SE_COUNT_DOWN)).Wait(CountTime);
        steps.Do(() => Call(TextDataManager.Change("C_MINIGAME_LABEL_START"), SE_START)).Wait(CountTime)
            .Do(Begin).Until(() => Rules.IsOver)
            .Do(Finish).Wait(FinishTime)
            .Do(Save)
            .Play(this);
    }

    /// <summary>Shows what the game has besides ball and score.</summary>
    protected abstract void Show();

    protected abstract void ShowFinish();

    protected override void OnCreate()
    {
        (ticket, Ticket) = (Ticket, null);
        GameStateManager.SetUseFullScreen(true);
    }

    protected override void OnStart()
    {
        SimpleButton.Enable = CoverFlowList.Enable = true;
        Sound.AudioListner = false;
        Rules.Struck += place =>
        {
            Ball.Strike(place);
            Sound.PlaySe(SE_SHOOT, KickVolume);
        };
        Hud.StartButton.Clicked = PushMinigameStart;
        if (ClientState.Current.ForDevelopment) Sound.PlayBgm(BGM_READY_GAME);
        else PushMinigameStart();
    }

    protected override void OnFrame()
    {
        if (CurrentMode == Mode.Play && !Rules.IsOver)
            Rules.Step(new(World.Delta, (float)(World.Time - startedAt), World.RealTime, Touch()));
        Ball.Show(CurrentMode < Mode.Play ? WaitingBall : Rules.Ball);
        Hud.Score = Rules.Score;
        Show();
    }

    /// <summary>However the level ends; the sign-in has its own music.</summary>
    protected override void OnDestroy()
    {
        if (GameStateManager.IsInGame && !World.IsQuitting) Sound.PlayBgm(GameStateManager.DEFAULT_BGM_PLAY);
    }

    private static void ReturnSelfTrainingScene(MinigameResult result)
    {
        GameStateManager.SceneDeliveryData = result;
        GameStateManager.LoadLevelAndEffect(GameScene.SelfTraining.GetLabel());
    }

    private Vector2? Touch() =>
        World.Input.IsPressed ? Camera.ScreenToWorld(new(World.Input.Pointer, MinigameRules.BallZ)).AsVector2() : null;

    private void Call(string words, string sound)
    {
        Hud.Call.Say(words, Theme.Text, CountTime);
        Sound.PlaySe(sound);
    }

    private void Begin()
    {
        CurrentMode = Mode.Play;
        Rules.Start(World.RealTime);
    }

    private void Finish()
    {
        CurrentMode = Mode.Finish;
        Hud.Judgement.Hide();
        ShowFinish();
    }

    private void Save()
    {
        CurrentMode = Mode.SendData;
        if (ticket is null) ReturnSelfTrainingScene(new());
        else ticket.SaveMiniGame(Rules.Log, Outcome, ReturnSelfTrainingScene);
    }
}
