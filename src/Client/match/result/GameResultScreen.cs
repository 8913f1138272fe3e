using Zel.Engine;
using Zel.Home;
using static Zel.Tutorial2State.MISSION;

namespace Zel.Match;

/// <summary>How the match ended and what it brought. It stands in for its competition's page until the player goes on.</summary>
public sealed class GameResultScreen : Component
{
    /// <summary>What a match can clear, or its half-time.</summary>
    private static readonly Tutorial2State.MISSION[] missions =
        [M2_GET_FORMATION_442D, M5_USE_POINT, M6_GET_FORMATION_3412, M7_PROMOTED_AMA_LEAGUE, M8_GREETING_FRIEND];

    private readonly SceneObject page;

    private GameResultScreen(SceneObject page) => this.page = page;

    /// <summary>Goals and ratings, which wait for the reports.</summary>
    internal SceneObject listInfo { get; } = new("InformationList");

    private ResultKind Kind => ResultKind.Of(World.Level);

    /// <summary>
    /// A competition's page for its level. After a match the result comes first, and the page starts only when that is closed.
    /// </summary>
    public static IEnumerable<SceneObject> Before(SceneObject page) => GameResult.isGameFinished ? [page, StandIn(page)] : [page];

    /// <summary>The result, which hides a page until it is closed.</summary>
    public static SceneObject StandIn(SceneObject page)
    {
        GameResult.isGameFinished = page.ActiveSelf = false;
        return new("Result Screen") { Components = { new GameResultScreen(page) } };
    }

    /// <summary>Waits for the next frame to begin: a page that woke in mid-frame would be drawn once before it is filled.</summary>
    public void HideIt() => Object.Add(new AtStart(GiveWay));

    private void GiveWay()
    {
        Object.ActiveSelf = false;
        Object.Destroy();
        page.ActiveSelf = true;
    }

    protected override void OnCreate() => Object.Children.Add(GameResultScreenLayout.Create(this, Kind));

    /// <summary>A lesson or a mission may lead elsewhere from here.</summary>
    protected override void OnDestroy()
    {
        foreach (var team in World.FindAll<Team>(includeInactive: true)) team.ResetTeamAndPlayers();
    }

    protected override void OnStart()
    {
        MatchNews.Forget();
        if (GameStateManager.IsExistInstance)
        {
            GameStateManager.SetUseFullScreen(true);
            GameStateManager.SetBackgroundVisible(true);
        }
        if (Kind.IsCup) MatchFeed.FacebookFeedPhase1();
        if (!GameResult.isCupNotOpen) Report();
        else DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change(Kind.NotOpen), (_, _) => Report());
    }

    private void Report()
    {
        listInfo.ActiveSelf = false;
        GameResult.ReportLevelUp(Then(() => MissionBoard.StartClearAction(Then(ShowList), Kind.GoesOn ? [] : missions)));
    }

    private void ShowList()
    {
        listInfo.ActiveSelf = true;
        var legends = Then(() => LegendsAfterMatch.getLegendState(Kind.IsLeague));
        if (Kind.IsFriendly && GameResult.result == GameResult.Result.WIN) MatchFeed.sendFBFeedForFriendMatch(World.Random, legends);
        else legends();
    }

    /// <summary>A step that follows only while the screen is there: the session may end during a report.</summary>
    private Action Then(Action step) => () =>
    {
        if (IsAlive) step();
    };
}
