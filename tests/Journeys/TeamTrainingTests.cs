/*
 * Tests what becomes of a training step or a bonus point when the server is lost in the middle of
 * it, and how a supporter campaign counts. Arrive signs a game client in and prepares its club in
 * the server's database. A test then acts on screen, and KillAt loses the line around one named
 * request and brings a server back. The expected numbers are read from GameStateManager, the
 * client's own state, so they are compared with it again after a retry or a Refresh. The server is
 * shared by the tests of the class, so a test must leave it running with its usual content.
 */
using Zel.Footballers;

namespace Zel.Tests;

/// <summary>Steps and points against a real server that dies, or that runs a campaign.</summary>
public sealed class TeamTrainingTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    private const string Train = "StartTrainingButton", Ok = "C_COMMON_BUTTON_OK";
    private const string Begin = "begin_tactical_training_transaction", Save = "save_tactical_training_state";
    private const int Training = 2, Points = 5;

    /// <summary>
    /// The client's own folder. xUnit builds a new instance for each test case, so no case finds
    /// what another stored on the device.
    /// </summary>
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;
    private GameClient game = null!;

    private static UserData Club => GameStateManager.UserData.Value!;
    private static int Progress => GameStateManager.TrainingTeamState.Value![Training].supporter_cnt;
    private static OwnedFootballerData Keeper => GameStateManager.OwnedFootballerData.Value![GameStateManager.TeamData.Value!.goalKeeper];

    /// <summary>
    /// A tuple of plain numbers, so a copy kept in a test still holds what was shown after the
    /// state behind it has changed.
    /// </summary>
    private static (long Money, int Supporters, int Progress, int Experience) Numbers =>
        (Club.game_point, Club.level_supporter_cnt, Progress, Keeper.level_experience);

    public void Dispose()
    {
        GameStateManager.ExitGame(force: true);
        Directory.Delete(device, recursive: true);
    }

    [Theory]
    [InlineData(Begin, false)]
    [InlineData(Begin, true)]
    [InlineData(Save, false)]
    [InlineData(Save, true)]
    public void Steps_count_once_when_the_server_dies_over_them(string request, bool hasBooked)
    {
        // TakeAStep returns while the step is still unsent. Going to the top page is what sends
        // it, and that is where the line breaks.
        var shown = TakeAStep();
        KillAt(request, hasBooked, () => GameStateManager.GotoSceneFromMenuBar(GameScene.Top));
        // The failure must leave the player on the training page with the same numbers. Leave then
        // sends again to the new server: a step that was already booked must not count twice, and
        // one that was lost must still arrive.
        Assert.Equal(("Training", shown), (game.World.Level, Numbers));
        Leave();
        Assert.Equal(shown, Numbers);
    }

    /// <summary>
    /// If the request never arrived, Ok tries again and spends one point (5 becomes 4), while
    /// cancel keeps all 5. If it was booked and just the answer was lost, the window must end
    /// without another press, with the point spent once.
    /// </summary>
    [Theory]
    [InlineData(false, Ok, 1)]
    [InlineData(false, "C_PROFILE_BUTTON_CANCEL", 0)]
    [InlineData(true, null, 1)]
    public void A_point_is_spent_once_at_most_when_the_server_dies_over_it(bool hasBooked, string? then, int spent)
    {
        Arrive();
        var (power, hasEnded) = (Keeper.GetTotal(), false);
        PlayerStatusSetup.Open(Keeper, () => hasEnded = true);
        game.Wait(.5f);
        game.Click<LabelButton>(button => button is { Icon: "plus", controlIsEnabled: true });
        KillAt("assign_bonus_points", hasBooked, () => game.Press(Ok));
        if (then != null) game.Press(then);
        game.WaitFor("the window's end", () => hasEnded);
        // This checks the client's state, and the same check after Refresh what the server has
        // stored. A point shown but not booked would pass here and fail there.
        Assert.Equal((Points - spent, power + spent), (Keeper.bonus_point, Keeper.GetTotal()));
        Refresh();
        Assert.Equal((Points - spent, power + spent), (Keeper.bonus_point, Keeper.GetTotal()));
    }

    [Fact]
    public void The_campaign_of_supporters_counts_once_and_as_it_was_shown()
    {
        var content = ServerContent.Copy(device);
        var table = Path.Combine(content, "tables", "game_constants.csv");
        File.WriteAllText(table, File.ReadAllText(table)
            .Replace("SUPPORTERS_POINT_CAMPAIGN,0", "SUPPORTERS_POINT_CAMPAIGN,1").Replace("CAMPAIGN_RATIO,1.5", "CAMPAIGN_RATIO,2.5"));
        // The link needs a free name, so it relies on the copied content having no bundles of its
        // own.
        Directory.CreateSymbolicLink(Path.Combine(content, "bundles"), Path.Combine(Repository.Root, "artifacts", "content", "bundles"));
        server.Restart("--content", content);
        try
        {
            var (shown, training) = (TakeAStep(), TacticalTrainingDataManager.Get(Training));
            // The campaign's ratio of 2.5 is written as * 5 / 2 to stay with whole numbers.
            // Multiplying first matters: 3 supporters give 15 / 2 = 7, while 5 / 2 first would
            // give 6.
            Assert.InRange(shown.Progress, training.supporter_cnt * 5 / 2, training.max_supporter_cnt * 5 / 2);
            Leave();
            Assert.Equal(shown, Numbers);
        }
        finally
        {
            // The other tests share this server, so it goes back to its usual content even when an
            // assertion fails.
            server.Restart();
        }
    }

    /// <summary>Nobody in this club is near his next level, so a step waits.</summary>
    private void Arrive()
    {
        game = new GameClient(server.Installation, device);
        game.SignIn();
        // This changes the database behind the client's back, so the client has to fetch the club
        // again before a test reads any number.
        server.Change(
            $"""
            update clubs set level = 20, tactical_training_id = {Training} where id = {GameStateManager.UserId};
            update footballers set level = 9, bonus_point = {Points} where user_id = {GameStateManager.UserId}
            """);
        Refresh();
    }

    private void Refresh()
    {
        // The answer comes through the callback while WaitFor runs the game. A refresh that
        // reports false does not end the wait.
        var isFresh = false;
        GameStateManager.RefreshClub(hasCome => isFresh = hasCome);
        game.WaitFor("the club", () => isFresh);
    }

    private (long Money, int Supporters, int Progress, int Experience) TakeAStep()
    {
        Arrive();
        game.Enter("Training");
        game.Press(Train);
        game.WaitFor("the step", () => game.World.Find<TrainingScene>()!.HasUnsentSteps);
        return Numbers;
    }

    private void Leave()
    {
        GameStateManager.GotoSceneFromMenuBar(GameScene.Top);
        game.WaitFor("the top page", () => game.World.Level == "Top");
    }

    /// <summary>The server is killed as the request leaves, or with its answer unheard. A new one takes over.</summary>
    private void KillAt(string request, bool hasBooked, Action send)
    {
        // Leaving is called with the path of whatever request goes out, so it has to pick the one
        // that kills the server. BreakAt takes the name itself and covers the case where the
        // server has done the work.
        if (hasBooked) game.Wire.BreakAt = request;
        else game.Wire.Leaving = path =>
        {
            if (path == request) server.Kill();
        };
        send();
        game.WaitFor("a word about the line", () => game.Dialog != null);
        // The last call must be the named one. Otherwise the line broke somewhere else and the
        // test would prove nothing about this request.
        Assert.Equal(request, game.Wire.Calls[^1]);
        (game.Wire.BreakAt, game.Wire.Leaving) = (null, null);
        // The hooks are cleared and the new server is up before the dialog closes, so that a retry
        // from there can be answered.
        server.Restart();
        game.CloseDialog();
    }
}
