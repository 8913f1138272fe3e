using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel.Competitions;

/// <summary>The screen of the cups, or of the night cups: which panel is on show, and where Next and Back lead from it.</summary>
public sealed class RepresentationGameScene : Component
{
    private static readonly TimeSpan lookPause = TimeSpan.FromSeconds(10);

    private readonly CupSeries series;
    private readonly CupArrival arrival;
    private readonly DeckSignUp signUp = new();
    private bool isPlayable;
    private long shownSecond;
    private int currentScheduleID;

    /// <summary>Not before then is the server asked whether a round has begun or ended.</summary>
    private DateTime nextLook;

    public RepresentationGameScene(CupSeries series, RequestGuard guard)
    {
        (this.series, Guard) = (series, guard);
        arrival = new(series, Guard, OnCallbackErrorDialog, SetupTop);
        (MyPage, History) = (new(series, this), new(series, this));
        Match = new(series, this);
    }

    /// <summary>The panels; there is none while the state is fetched and results are shown.</summary>
    public enum State
    {
        NONE = -1,
        TOP,
        RECORD,
        MYPAGE,
        MATCH,
    }

    public required PanelManager Panels { get; init; }
    public required CupTopView Top { get; init; }
    public required CupControls Controls { get; init; }
    public required NewsView newsView { get; init; }

    public RequestGuard Guard { get; }
    public CupMyPage MyPage { get; }
    public CupHistory History { get; }
    public CupMatchStart Match { get; }

    public State Panel => (State)Panels.CurrentIndex;

    public bool IsLocked => Panel == State.NONE || Guard.IsBusy || newsView.isOpen || DialogManager.Instance.IsNetworkAccess;

    private static DateTime Now => ClientState.Current.Now;

    /// <summary>The round that ran has ended, or the next one has begun.</summary>
    private bool HasTurned => series.Situation is var rounds && (rounds.Current?.End <= Now || rounds.Next?.Row.isOpening(Now) == true);

    /// <summary>Answers a press, unless the one before is still being answered.</summary>
    public void Push(Action answer)
    {
        if (!IsLocked) answer();
    }

    public void OnClickNextButton() => Push(() =>
    {
        if (Panel == State.MATCH) Match.OnClickMatchStart();
        else if (Panel == State.MYPAGE) Match.GetOpponentData();
        else MyPage.GetCurrentCupRanking();
    });

    public void OnClickBackButton() => Push(() =>
    {
        if (Panel == State.TOP) GoHome();
        else if (Panel == State.MATCH) BringIn(State.MYPAGE);
        else if (Panel == State.MYPAGE || History.IsReturnFromRecord()) BringIn(State.TOP);
    });

    public void OnClickTeamSignUpButton() => Push(signUp.OnClickTeamSignUpButton);

    /// <param name="url">Null while the tables name no page.</param>
    public void OpenPage(string? url) => Push(() =>
    {
        if (url is not null) newsView.Open(url);
    });

    public void BringIn(State panel)
    {
        Panels.BringIn((int)panel);
        if (panel == State.TOP && series.IsDay)
        {
            var level = GameStateManager.UserData.Value!.level;
            signUp.SetUpDeckSignUp(GameStateManager.CupInfo.Value!, level, GameStateManager.IsCupDeckSignUp(), Now);
        }
        UpdateBar();
    }

    /// <summary>Begins anew: the round is not what the screen took it for.</summary>
    public void GetCupState()
    {
        Panels.Dismiss();
        Controls.Hide();
        arrival.GetCupState();
    }

    protected override void OnStart()
    {
        GameStateManager.CurrentRepresentationType = GameStateManager.RepresentationType.TOP;
        if (!series.IsDay) GameStateManager.SetBlinkNightCupFlg(false);
        Controls.Hide();
        arrival.Begin();
    }

    protected override void OnFrame()
    {
        if (Panel == State.NONE || shownSecond == Now.Ticks / TimeSpan.TicksPerSecond) return;
        // A server whose clock is a little slow does not know of it yet. A question that is open is answered first.
        if (Panel == State.TOP && !IsLocked && !DialogManager.Instance.IsModal && Now >= nextLook && HasTurned)
        {
            nextLook = Now + lookPause;
            GetCupState();
        }
        else UpdateBar();
    }

    /// <summary>The cup may have been entered from the league, or by a notice on the top page, without becoming the scene.</summary>
    private static void GoHome() => GameStateManager.GotoScene(GameScene.Top, force: true);

    private bool OnCallbackErrorDialog(Message message, ErrorType error, StatusCode status)
    {
        if (error == ErrorType.Connect && IsAlive) GoHome();
        return error == ErrorType.Connect;
    }

    private void SetupTop()
    {
        var situation = series.Situation;
        if (currentScheduleID != (situation.Current?.Id ?? 0))
        {
            MyPage.Forget();
            History.Forget();
        }
        currentScheduleID = situation.Current?.Id ?? 0;
        BringIn(State.TOP);
        Top.Show(situation, Now);
    }

    private void UpdateBar()
    {
        shownSecond = Now.Ticks / TimeSpan.TicksPerSecond;
        var bar = CupBar.Of(series, Now);
        if (bar.IsPlayable && !isPlayable && !series.IsDay) GameStateManager.SetBlinkNightCupFlg(true);
        isPlayable = bar.IsPlayable;
        if (Panel == State.TOP) Top.Show(bar);
        Controls.Show(Panel, bar, MyPage.matchState, signUp.Caption);
    }
}
