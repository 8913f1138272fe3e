/*
 * Runs the league screen from finding an opponent to loading the match. OnStart fills the panels
 * and picks a club of the tables or asks the server for users' clubs; both ways end in Meet, which
 * stores the opponent and enables the play button. GoToLockerRoom then turns that opponent and the
 * season into the terms of the match and leaves the scene. The opponent field and isPushButton
 * decide between them whether a press has an effect.
 */
using Zel.Engine;
using Zel.Home;
using Zel.Match;
using Zel.Network;

namespace Zel.Competitions;

/// <summary>The official league: how far the club is from promotion, and its next match.</summary>
public sealed class LeagueManager : Component
{
    private readonly RequestGuard guard;
    /// <summary>
    /// Read once at construction, so that OnStart and a Meet that follows a late reply judge by the
    /// same value.
    /// </summary>
    private readonly bool isStartResultScreen = GameResult.isGameFinished;
    private Opponent? opponent;
    /// <summary>
    /// Set once a match has been started; it blocks a second start and also the way to the cup.
    /// </summary>
    private bool isPushButton;

    public LeagueManager() => guard = new(this);

    public required PageFrame Page { get; init; }
    public required PromotionPanel Promotion { get; init; }
    public required Fixture Fixture { get; init; }
    public required MatchCostLine CostLine { get; init; }

    /// <summary>Stands in the place of an opponent who did not come.</summary>
    public required Label Excuse { get; init; }

    /// <summary>The next opponent's club and side; null for a club of the tables, and while none is known.</summary>
    public OpponentData? OpposingUser => opponent?.User;

    private static UserData Club => GameStateManager.UserData.Value!;

    private static int Cost => MatchKind.CostOf(TheGame.MatchType.OfficialLeague, Season.League.match_point_cost);

    /// <summary>
    /// Worked out afresh at each access from the client's state; a league without a record counts
    /// as one with no matches played.
    /// </summary>
    private static Season Season => Season.Of(Club.league_id, GameStateManager.LeagueMatchState.Value);

    public void GoToLockerRoom()
    {
        var season = Season;
        var league = season.League;
        if (opponent is null || isPushButton) return;
        // A refusal returns before isPushButton is set, so the player can press again.
        if (!CostProcess.StartProcess(CostProcess.CostType.Match, Cost, test: true, null)) return;
        isPushButton = true;
        TheGame.Instantiate(new()
        {
            matchType = TheGame.MatchType.OfficialLeague,
            gameCost = Cost,
            isHomeGame = season.isHomeGame,
            stadiumID = ClubLevelDataManager.Get(season.isHomeGame ? Club.level : opponent.Entrant.Level).stadium_id,
            isYaocho = TutorialManager.IsExec(),
            award_win_exp = league.award_win_exp,
            award_draw_exp = league.award_draw_exp,
            award_lose_exp = league.award_lose_exp,
            award_finish_exp = league.award_finish_exp,
            league_id = league.id,
            leagueName = league.name,
        });
        // Runs the action stored with the opponent, so this method need not know whether the side
        // comes from a user or from the tables.
        opponent.Instantiate();
        GameResult.opponentEmblemID = opponent.Entrant.Emblem;
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    }

    /// <summary>The cup is a part of this scene: the menu's mark stays where it is.</summary>
    public void GoToRepresentation()
    {
        if (!isPushButton) GameStateManager.LoadLevelAndEffect(GameScene.RepresentationGame.GetLabel());
    }

    protected override void OnStart()
    {
        var season = Season;
        Page.SetTitle(season.League.name);
        // Stays off until Meet has an opponent, which may take two replies from the server.
        Page.Primary!.controlIsEnabled = false;
        // After a match the count starts from the points before it: with 10 points now, a win
        // starts it at 7 and a draw at 9.
        Promotion.Show(season, isStartResultScreen ? PointsBefore(season) : season.gamePoints);
        Fixture.Own.Show(season.Announce(Club), season.isHomeGame);
        CostLine.Cost = Cost;
        // With a user_match_cnt of 3 a round has 4 matches, so those after 0, 4 and 8 played are
        // against clubs of the tables, and the rest against users.
        if (season.JudgeOpponentType() == OpponentType.NpcTeam) Meet(season.GetNpcMatch());
        else guard.Fetch(done => new MessageGetLeagueMatchOpponents(done), reply => Choose(reply.Opponents!, season), failed: Miss);
    }

    /// <summary>A club that has just come up begins at nothing.</summary>
    private static int PointsBefore(Season season) => GameResult.IsLeagueRankUp ? season.gamePoints :
        Math.Max(season.gamePoints - GameResult.result switch { GameResult.Result.WIN => 3, GameResult.Result.Draw => 1, _ => 0 }, 0);

    /// <summary>
    /// Draws one of the offered clubs at random and fetches its record before meeting it, because
    /// the fixture shows wins, draws and losses. An empty offer is no failure: a random club from
    /// the league's table steps in.
    /// </summary>
    private void Choose(List<OpponentData> offered, Season season)
    {
        if (offered.Count == 0)
        {
            var clubs = LeagueNpcMatchDataManager.MakeList(season.League.id);
            Meet(clubs[World.Random.Next(clubs.Length)]);
            return;
        }
        var club = offered[World.Random.Next(offered.Count)];
        guard.Fetch(
            done => new MessageGetLeagueMatchStatsOfUsers(done, club.user!.id),
            reply => Meet(new Opponent(
                Season.Of(season.League.id, reply.States[0]).Announce(club.user!),
                () => OpposingTeamManager.InstantiateOpposingTeam(club), club)),
            failed: Miss);
    }

    /// <summary>
    /// The opponent stays null and the play button off, while the cup can still be reached.
    /// </summary>
    private void Miss(Message failure) => Excuse.SetText("C_LEAGUE_LABEL_NO_OPPONENT");

    private void Meet(LeagueNpcMatchData match)
    {
        var club = NpcClubDataManager.Get(match.npc_club_id);
        Meet(new Opponent(Entrant.Of(club), () => OpposingTeamManager.InstantiateNPCTeam(club, match.formation_id)));
    }

    private void Meet(Opponent next)
    {
        // Stored before the button is enabled, since GoToLockerRoom does nothing without it.
        opponent = next;
        Fixture.Opponent.Show(next.Entrant, !Season.isHomeGame);
        Page.Primary!.controlIsEnabled = true;
        // The first-match help waits for a finished tutorial and a visit that doesn't follow a
        // match; the flag set below keeps it from coming twice.
        if (isStartResultScreen || Club.tutorial != TutorialState.COMPLETION || Club.IsHelp(HelpFlag.League)) return;
        Club.SetHelp(HelpFlag.League, true);
        if (GameConstantDataManager.Get("SHOW_IMAGE_AFTER_1ST_MATCH").intValue == 1)
            TutorialManager.GetInstance().TutorialProc_FirstMatch();
    }

    /// <param name="Instantiate">Announces its side to the team screen.</param>
    private sealed record Opponent(Entrant Entrant, Action Instantiate, OpponentData? User = null);
}
