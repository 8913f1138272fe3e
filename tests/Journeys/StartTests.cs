/*
 * Follows a player from the title to his club and through what can go wrong on the way: a second
 * sign-in, a clock set back, a lost device, a broken line and a closed or killed server. The
 * device folder stands for the player's computer: a new GameClient on the same folder is a
 * restart, and a deleted folder is a new computer. The nested Server runs the real server process
 * and is shared by the tests of a class, so each test has to leave it open and running.
 */
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Zel.Network;
using Zel.PlayerAvatar;

namespace Zel.Tests;

/// <summary>From the first picture to a signed-in club, with a server of its own.</summary>
public sealed class StartTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;

    public void Dispose() => Directory.Delete(device, recursive: true);

    [Fact]
    public void A_club_is_there_again_after_a_restart_and_every_device_has_its_own()
    {
        new GameClient(server.Installation, device).SignIn();
        var club = GameStateManager.UserData.Value!;
        var team = GameStateManager.TeamData.Value!;
        // An id of 0 would be an empty place in the team.
        Assert.DoesNotContain(0, team.fieldPlayers.Append(team.goalKeeper));

        var again = new GameClient(server.Installation, device);
        again.WaitFor("the footballer of the title", () => again.World.Find<AvatarController>() != null);
        again.SignIn();
        Assert.Equal(club.id, GameStateManager.UserData.Value!.id);
        // The tables fetched by the first client are still in the device folder and up to date, so
        // they are not asked for again.
        Assert.DoesNotContain("masters", again.Wire.Calls);

        // With the folder goes all by which the device was known, so the next sign-in founds a new
        // club.
        Directory.Delete(device, recursive: true);
        new GameClient(server.Installation, device).SignIn();
        Assert.NotEqual(club.id, GameStateManager.UserData.Value!.id);
    }

    [Fact]
    public async Task Who_plays_on_elsewhere_ends_the_session_here()
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        using var elsewhere = new Player(server.Installation.Host, server.Installation, NetworkManager.Instance.Uiid);
        Assert.Equal(StatusCode.Success, (await elsewhere.SignIn()).Code);
        // The game hears of the lost session only in an answer, so some request has to be sent.
        GameStateManager.UserData.GetServer(null, force: true);
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_SESSION"), game.CloseDialog());
        Assert.Equal(("Login", false), (game.World.Level, GameStateManager.IsInGame));
        Assert.Null(GameStateManager.UserData.Value);
        game.SignIn();
    }

    [Fact]
    public void Who_sets_his_clock_back_has_to_sign_in_again()
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        game.Ahead = TimeSpan.FromMinutes(-1);
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_FRAME_TIME_BACK"), game.CloseDialog());
        game.WaitForTitle();
        game.SignIn();
    }

    [Fact]
    public async Task A_club_moves_to_another_computer_with_its_password()
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        var club = GameStateManager.UserData.Value!;
        // This player takes over the game's running session instead of signing in, which would end
        // it.
        using var player = new Player(server.Installation.Host, server.Installation) { Session = NetworkManager.Instance.SessionId };
        Assert.Equal(StatusCode.Success, (await player.Ask("save_user_password", new() { ["password"] = "Halftime45" })).Code);

        Directory.Delete(device, recursive: true);
        game = new GameClient(server.Installation, device);
        Assert.Equal(TextDataManager.Change("C_DIALOG_MESSAGE_PASSWORD_ERROR_FOR_LOGIN"), Move("Halftime46"));
        // Only the beginning is compared, because more text follows the message.
        Assert.StartsWith(TextDataManager.Change("C_DIALOG_MESSAGE_DEVICE_CHANGE_SUCCESS_FOR_LOGIN"), Move("Halftime45"));
        game.SignIn();
        Assert.Equal(club.id, GameStateManager.UserData.Value!.id);

        string Move(string password)
        {
            game.Press("C_LOGIN_BUTTON_DEVICE_CHANGE");
            game.Press("C_LOGIN_BUTTON_CONTINUE");
            game.Type(club.invitation_id!);
            game.Type(password, field: 1);
            game.Press("C_LOGIN_DEVICE_CHANGE_BUTTON_OK");
            return game.CloseDialog();
        }
    }

    [Fact]
    public void Who_has_not_agreed_to_the_terms_is_asked_on_his_way_to_the_top_page()
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        GameStateManager.GotoLogin();
        game.WaitForTitle();
        // The club has agreed on the server; only the reply is changed on its way. The word
        // boundary keeps the pattern from touching a longer number that begins with 1.
        game.Wire.Edit = reply => Regex.Replace(reply, @"""use_agreement"":1\b", @"""use_agreement"":0");
        game.Press("C_LOGIN_BUTTON_START");
        game.Press("C_LOGIN_USER_POLICY_BUTTON_REFUSE");
        Assert.Equal(TextDataManager.Change("C_LOGIN_USER_POLICY_DIALOG_WARNING"), game.CloseDialog());
        // The last request is still the one from before the question, so refusing has sent
        // nothing.
        Assert.Equal("notify_trade", game.Wire.Calls[^1]);
        game.Press("C_LOGIN_USER_POLICY_BUTTON_AGREE");
        game.WaitFor("the club", () => GameStateManager.IsInGame);
        Assert.Contains("save_use_agreement", game.Wire.Calls);
    }

    /// <param name="refusal">What the server answers; null when the line breaks.</param>
    [Theory]
    [InlineData("C_NETWORK_MESSGE_ERROR_CONNECT", null)]
    [InlineData("C_NETWORK_MESSGE_ERROR_MAINTENANCE", StatusCode.MAINTAINANCE)]
    public void Trouble_at_any_step_leads_back_to_the_title_and_loses_nothing(string text, StatusCode? refusal)
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        var club = GameStateManager.UserData.Value!.id;
        GameStateManager.GotoLogin();
        game.WaitForTitle();
        // A second sign-in is recorded as the model, since the very first also founds the club and
        // fetches the tables. Its requests up to the banners are the steps that are then spoiled
        // one by one.
        var first = game.Wire.Calls.Count;
        game.SignIn();
        // The top page asks for more, but nobody has to wait for that.
        var steps = game.Wire.Calls[first..].TakeWhile(call => call != "banners.json").ToList();
        GameStateManager.GotoLogin();
        for (var step = 0; step < steps.Count; step++)
        {
            game.WaitForTitle();
            // Counts the requests that may still be answered well. With 40 calls so far and step 2
            // this is 42: the replies to calls 41 and 42 pass, and that to call 43 gets the
            // refusal's number in place of 0. The title has to be reached first, or late requests
            // would shift the count.
            var good = game.Wire.Calls.Count + step;
            if (refusal == null) game.Wire.BreakAfter = step;
            else game.Wire.Edit = reply =>
                game.Wire.Calls.Count <= good ? reply : reply.Replace("result_code\":0", $"result_code\":{refusal:D}");
            game.Press("C_LOGIN_BUTTON_START");
            Assert.Equal(TextDataManager.Change(text), game.CloseDialog());
            // The last call has to be the spoiled one, which shows that the game stops there and
            // sends nothing after it.
            Assert.Equal((steps[step], "Login", false), (game.Wire.Calls[^1], game.World.Level, GameStateManager.IsInGame));
        }
        (game.Wire.BreakAfter, game.Wire.Edit) = (null, reply => reply);
        game.SignIn();
        Assert.Equal(club, GameStateManager.UserData.Value!.id);
    }

    [Fact]
    public void A_closed_server_says_so_and_one_that_was_killed_comes_back_with_the_club()
    {
        var game = new GameClient(server.Installation, device);
        game.SignIn();
        var club = GameStateManager.UserData.Value!.id;

        server.IsClosed = true;
        GameStateManager.UserData.GetServer(null, force: true);
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_MAINTENANCE"), game.CloseDialog());
        // The title asks again whether the server is there.
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_MAINTENANCE"), game.CloseDialog());
        server.IsClosed = false;

        var known = game.Wire.Calls.Count;
        game.Press("C_LOGIN_BUTTON_START");
        // At least six requests have gone out by then, so the server dies in the middle of the
        // chain.
        game.WaitFor("the start chain", () => game.Wire.Calls.Count > known + 5);
        server.Kill();
        Assert.Equal(TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"), game.CloseDialog());
        server.Restart();
        game.SignIn();
        Assert.Equal(club, GameStateManager.UserData.Value!.id);
    }

    /// <summary>One server for all journeys.</summary>
    public sealed class Server : IDisposable
    {
        private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
        private ServerProcess process;

        public Server()
        {
            _ = GameContent.Resources;
            // Port 0 lets the system choose a free one, so the servers of several test classes can
            // run side by side.
            process = new(folder, "--urls", "http://127.0.0.1:0");
        }

        public InstallationSettings Installation => process.Installation;

        public string WorldFile => Path.Combine(folder, "world.db");

        /// <summary>While it is, players are asked to come back later.</summary>
        public bool IsClosed
        {
            set
            {
                // The server is closed as long as this file exists; what is in it does not matter.
                // Opening a server that is already open does no harm, because File.Delete accepts
                // a missing file.
                var sign = Path.Combine(folder, "maintenance");
                if (value) File.WriteAllText(sign, "");
                else File.Delete(sign);
            }
        }

        /// <summary>Ends it in the middle of whatever it does.</summary>
        public void Kill() => process.Kill();

        /// <param name="options">more options of its command line</param>
        public void Restart(params string[] options)
        {
            // The old process has to end before a new one opens the same folder, which holds the
            // world with its clubs.
            process.Dispose();
            process = new(folder, options);
        }

        /// <summary>Changes its world behind its back.</summary>
        public void Change(string sql)
        {
            // Without pooling the file is let go as soon as the connection is disposed, and the
            // folder can be deleted later. A running client keeps its old data until it fetches
            // again.
            using var world = new SqliteConnection($"Data Source={WorldFile};Pooling=false");
            world.Open();
            // A new world is busy founding its clubs, on a busy machine for long.
            using var command = new SqliteCommand($"begin immediate; {sql}; commit;", world) { CommandTimeout = 300 };
            // The statements take effect together: if one fails, commit is not reached and closing
            // the connection rolls the rest back.
            command.ExecuteNonQuery();
        }

        public void Dispose()
        {
            process.Dispose();
            Directory.Delete(folder, recursive: true);
        }
    }
}
