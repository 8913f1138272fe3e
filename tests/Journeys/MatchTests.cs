/*
 * Takes a league match from kick-off to the booked result against a real server, while the line
 * breaks, the session ends or the server refuses. Each test signs a GameClient in, lets Prepare
 * build both teams, the screen and TheGame in its world, and drives the match through
 * StartingGame. The client's state is read from the static GameStateManager, so the sign-in has to
 * come before Prepare. TeamScreen tells by its count how far the match has come.
 */
using Zel.Engine;
using Zel.Match;
using Zel.Network;

namespace Zel.Tests;

/// <summary>League matches from the team screen to the booked result, with a real server.</summary>
public sealed class MatchTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each case, so each begins on an empty device and with a club
    /// that has no match booked yet.
    /// </summary>
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;

    public void Dispose() => Directory.Delete(device, recursive: true);

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_match_costs_once_and_counts_once_though_the_line_breaks_at_every_step(bool isCombined, bool hasLoginPage)
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        game.Wire.HasLoginPage = hasLoginPage;
        GameConstantDataManager.Get("ENABLE_OPTIMIZE_OFFICIAL_LEAGUE_API").intValue = isCombined ? 1 : 0;
        var club = GameStateManager.UserData.Value!;
        club.tutorial = TutorialState.COMPLETION;
        var (points, cost) = (club.match_point, LeagueDataManager.Get(club.league_id).match_point_cost);
        var screen = new TeamScreen();
        var match = Prepare(game.World, cost, screen);
        game.Wire.BreakAfter = 0;

        // It breaks when the match is opened, and when it starts. The game offers to try again.
        match.StartingGame();
        foreach (var step in new int?[] { 1, null })
        {
            game.WaitFor("a dialog", () => game.Dialog != null);
            var dialog = game.World.Find<SystemDialog>()!;
            // The break is set before the click, because the click sends the next request: with 1
            // the opening gets through and the start breaks, with null nothing breaks any more.
            game.Wire.BreakAfter = step;
            dialog.OnButtonClickYes();
            // The old dialog has to be gone before the next round looks for one, or it would be
            // taken for the new.
            game.WaitFor("the dialog's end", () => !dialog.IsAlive);
        }
        game.WaitFor("the first half", () => screen.Halves == 1);

        // Then it breaks when the match is saved, when trades are asked for, and when the team is fetched, unless it came along.
        (match.is2ndHalf, match.isStarting) = (true, false);
        game.Wire.BreakAfter = 0;
        foreach (var step in isCombined ? [1, null] : new int?[] { 1, 1, null })
        {
            // Here the test has to start again itself. Each start runs under the break set in the
            // round before: 0 and 1 give two dialogs when combined, 0, 1 and 1 give three when
            // not, and the null set last is for the start after the loop.
            match.StartingGame();
            Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"), game.CloseDialog());
            game.Wire.BreakAfter = step;
        }
        match.StartingGame();
        game.WaitFor("the second half", () => screen.Halves == 2);
        Assert.Equal(isCombined ? 4 : 0, game.Wire.Calls.Count(call => call.Contains("_and_check_", StringComparison.Ordinal)));

        AssertBooked();
        var isThere = false;
        // So far the client's own copy was checked; the forced fetch lets the second check see
        // what the server has kept.
        GameStateManager.UserData.GetServer(null, force: true);
        GameStateManager.LeagueMatchHistory.GetServer(_ => isThere = true, force: true);
        game.WaitFor("the club", () => isThere);
        AssertBooked();

        // The next session must not find this match.
        GameStateManager.GotoLogin();
        game.WaitFor("the title", () => game.World.Level == GameStateManager.LOGIN_SCENE);
        Assert.Empty(game.World.FindAll<Team>(includeInactive: true));

        void AssertBooked()
        {
            Assert.Equal(points - cost, GameStateManager.UserData.Value!.match_point);
            // Single fails on two entries as well as on none, so a save booked twice would show
            // here.
            var booked = Assert.Single(GameStateManager.LeagueMatchHistory.Value!);
            var (own, other) = (GameResult.Score.PlayerTeam.Goals.Count, GameResult.Score.OpposingTeam.Goals.Count);
            Assert.Equal((own, other), (booked.user_score, booked.opponent_score));
        }
    }

    [Theory]
    [InlineData(false, "C_NETWORK_MESSGE_ERROR_SESSION")]
    [InlineData(true, "C_NETWORK_MESSGE_ERROR_MAINTENANCE")]
    public async Task Who_was_signed_out_or_finds_the_server_closed_at_kick_off_hears_so_and_is_led_to_the_title(bool isClosed, string text)
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        GameStateManager.UserData.Value!.tutorial = TutorialState.COMPLETION;
        // The one shows when the match is opened, the other when it starts.
        if (isClosed) game.Wire.Leaving = request => server.IsClosed = request.StartsWith("start_", StringComparison.Ordinal);
        else
        {
            using var elsewhere = new Player(server.Installation.Host, server.Installation, NetworkManager.Instance.Uiid);
            await elsewhere.SignIn();
        }
        Prepare(game.World, cost: 1, new()).StartingGame();
        Assert.Equal(TextDataManager.Change(text), game.CloseDialog());
        game.WaitForTitle();
        // In the closed case this can succeed because Leaving opens the server again with the
        // first request whose name does not begin with start_.
        game.SignIn();
    }

    [Fact]
    public void A_kick_off_that_the_server_refuses_is_not_put_down_to_the_line()
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        var club = GameStateManager.UserData.Value!;
        club.tutorial = TutorialState.COMPLETION;
        // One million seconds put the full points some eleven and a half days off, so the server
        // counts too few. The client is not told and still asks, and the refusal comes from the
        // server.
        server.Change($"update clubs set match_full_at = unixepoch() + 1000000 where id = {club.id}");
        Prepare(game.World, cost: 1, new()).StartingGame();
        game.WaitFor("a dialog", () => game.Dialog != null);
        Assert.Equal(ErrorDialogs.Describe((int)StatusCode.NOT_ENOUGH_MATCH_POINT), game.Dialog);
    }

    /// <summary>
    /// Needs a signed-in game, since club, league and men come from its data. InstantiateNPCTeam
    /// has to run before the opposing Team is looked up by name.
    /// </summary>
    private static TheGame Prepare(World world, int cost, TeamScreen screen)
    {
        var (club, league) = (GameStateManager.UserData.Value!, LeagueDataManager.Get(GameStateManager.UserData.Value!.league_id));
        var opponent = LeagueNpcMatchDataManager.MakeList(league.id)[0];
        OpposingTeamManager.InstantiateNPCTeam(NpcClubDataManager.Get(opponent.npc_club_id), opponent.formation_id);
        LineUp.LoadOpposingTeam(world.Find(OpposingTeamManager.Name)!.Get<Team>()!, league.id);
        var own = new Team();
        world.Add(new SceneObject("Player Team") { Components = { own } });
        LineUp.Load(own, club, GameStateManager.TeamData.Value!, GameStateManager.OwnedFootballerData.Value!);
        world.Add(new SceneObject("Team screen") { Components = { screen } });
        var match = new TheGame
        {
            matchType = TheGame.MatchType.OfficialLeague,
            gameCost = cost,
            league_id = league.id,
            award_win_exp = league.award_win_exp,
            award_draw_exp = league.award_draw_exp,
            award_lose_exp = league.award_lose_exp,
            award_finish_exp = league.award_finish_exp,
        };
        TheGame.Instantiate(match);
        return match;
    }

    /// <summary>Shows nothing, and counts the halves that it should show.</summary>
    private sealed class TeamScreen : Component, ITeamScreen
    {
        public int Halves { get; private set; }

        public void HoldFootballers()
        {
        }

        public void LimitToStart()
        {
        }

        public void Return() => Assert.Fail("the match was given up");

        public void ShowHalf(Formation.FinishPattern first) => Halves++;
    }
}
