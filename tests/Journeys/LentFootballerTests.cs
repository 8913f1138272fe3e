/*
 * Plays three cup matches with a helper from a friend's club and compares the man lent and the
 * friend's pay with what is expected. The real game runs on the test's thread, while the friend
 * sends his requests to the same server from other threads. Between the line-up and the kick-off
 * he does nothing, then sells the man, then ends the friendship. The line breaks in each match, so
 * something is sent again and must still be paid only once; the pay is read from the server's
 * database.
 */
using Microsoft.Data.Sqlite;
using Zel.Club;
using Zel.Competitions;
using Zel.Match;
using Zel.Network;
using Zel.Workbench.Journeys;

namespace Zel.Tests;

/// <summary>A player borrows a friend's footballer for the cup, while the friend goes about his own business at the same server.</summary>
public sealed class LentFootballerTests : IDisposable
{
    private readonly StartTests.Server server = new();
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly GameClient game;
    private readonly Player friend;

    public LentFootballerTests()
    {
        // Server and game get the same shift of the clock, so that they agree on the day. The
        // server takes it as a start argument and is therefore restarted before the game is made.
        var ahead = ClockShift.Read("Monday 12:00")!.Value;
        server.Restart("--urls", "http://127.0.0.1:0", $"--ahead={ahead:c}");
        game = new(server.Installation, device, ahead);
        friend = new(server.Installation.Host, server.Installation);
    }

    private static UserData Club => GameStateManager.UserData.Value!;

    public void Dispose()
    {
        friend.Dispose();
        server.Dispose();
        Directory.Delete(device, recursive: true);
    }

    [Fact]
    public void He_scores_first_and_his_club_is_paid_once_even_if_it_has_sold_him_but_not_when_it_is_no_friend_any_more()
    {
        game.SignIn();
        Assert.Equal(StatusCode.Success, Await(friend.Arrive).Code);
        // The row needs both ids, so the game must have signed in and the friend must have arrived
        // before it is written.
        server.Change($"insert into relations values ({friend.UserId}, {Club.id}, 1)");
        var team = Ask(Command.GetUserTeam).Data.Record<TeamData>(Key.user_team);
        // He must be on the friend's bench and fit to be sold, as the second match sells him. He
        // must be no goalkeeper, as Play puts him in a field player's place.
        var man = Await(friend.GetFootballers).First(one => team.subPlayers.Contains(one.id)
            && PcFootballerDataManager.Get(one.footballer_id) is { can_sell: not 0, position_id: not FootballerPositionType.GK });
        Ask(Command.SaveUserCupHelperFootballer, new() { [Key.cup_helper_user_footballer_id] = man.id });
        HelperJourney.ChooseFirstFriend(game);

        var (first, pay) = Play(beforeKickOff: () => { });
        Assert.Equal(man.id, first);
        Assert.Equal([pay], FriendsPay());

        // The sale comes after the line-up has loaded, so the man still plays and his club is
        // still paid.
        var (second, more) = Play(() =>
            Ask(Command.SellItem, new() { [Key.item_type] = (int)ItemType.PC_FOOTBALLER, [Key.item_id] = man.footballer_id }));
        Assert.Equal(man.id, second);
        Assert.Equal([pay, more], FriendsPay());

        // The helper was lent while the friendship stood, but it is gone before kick-off, so the
        // list of payments must not grow. The man himself was sold a match earlier, so it has to
        // be another.
        var (third, _) = Play(() => Ask(Command.CancelFriendships, new() { [Key.user_id] = Club.id }));
        Assert.NotEqual(man.id, third);
        Assert.Equal([pay, more], FriendsPay());
    }

    /// <summary>The game lives on the test's thread, so the test must not leave it.</summary>
    private static T Await<T>(Func<Task<T>> request) => Task.Run(request).Result;

    private Reply Ask(Command command, JsonObject? body = null)
    {
        var reply = Await(() => friend.Ask(command, body));
        Assert.Equal(StatusCode.Success, reply.Code);
        return reply;
    }

    /// <summary>A cup match whose result is sent twice, as the first answer is lost.</summary>
    /// <returns>the helper, and what his club has earned by the round's rules</returns>
    private (long Helper, long Pay) Play(Action beforeKickOff)
    {
        CupJourney.Arrive(game, CupJourney.Cup);
        var played = CupSeries.Day.Situation.Standing.Played;
        // The condition does work as well: as long as the cup page is up, each check presses on
        // towards the team page.
        game.WaitFor("the line-up", () =>
        {
            if (game.World.Level == CupJourney.Cup) game.PressAny("C_COMMON_BUTTON_OK", "C_LEAGUE_BUTTON_PLAY", CupJourney.Next);
            return game.World.Level == "Team";
        });
        TeamJourney.WaitForTheScreen(game);
        var (side, rules) = (TeamManager.Instance!.playerTeam, CupScheduleDataManager.Get(game.World.Find<TheGame>()!.cup_schedule_id));
        var helper = side.subPlayers.Single(one => one?.IsHelper == true)!;
        // The helper starts among the substitutes and takes the place of the field player at index
        // 9, so that he is on the pitch.
        TeamManager.Instance.ChangeObjects(new(helper, side.fieldPlayers[9]));
        TeamJourney.CloseDialogs(game);
        beforeKickOff();

        LeagueJourney.PlayHalves(game, atHalfTime: () =>
        {
            PutFirstGoalDownTo(helper, side);
            // The break is set before the button that begins the second half is pressed, and the
            // line is mended only once the dialog is closed.
            game.Wire.BreakAfter = 0;
            game.Press("C_GAME_LABEL_SECOND");
            game.CloseDialog();
            game.MendLine();
        });
        // This is read after both halves, so that goals of the second count too. With two goals
        // the pay is rental_incentive_point + 2 * rental_scored_incentive_point.
        var pay = rules.rental_incentive_point + rules.rental_scored_incentive_point * helper.score;
        LeagueJourney.ReadReports(game);
        game.PressKey(Engine.Key.Escape);
        // The count must rise by exactly one, so a result that was booked twice would never meet
        // this condition.
        game.WaitFor("one match more", () => game.IsFree && CupSeries.Day.Situation.Standing.Played == played + 1);
        game.Open("Top");
        return (helper.NumberInTheClub, pay);
    }

    /// <summary>Who shoots is a matter of chance, and a test can't wait for it.</summary>
    private static void PutFirstGoalDownTo(Match.Player helper, Team side)
    {
        var score = GameResult.Score.PlayerTeam;
        // An existing first goal is taken from its scorer, so the total stays: two goals remain
        // two, with the helper's in front. Without any goal the total rises from 0 to 1. The
        // counts below are set from the list, and each man's own score is moved along with it.
        if (score.Goals is [var first, ..])
        {
            side.Members.First(man => man.NumberInTheClub == first.FootballerId).score--;
            score.Goals.RemoveAt(0);
        }
        score.Goals.Insert(0, new(helper, minute: 1));
        score.HalfTime = score.InCutScenes = score.Goals.Count;
        helper.score++;
    }

    /// <summary>The entries of friend points in the friend's in-box.</summary>
    private List<long> FriendsPay()
    {
        using var world = new SqliteConnection($"Data Source={server.WorldFile};Pooling=false");
        world.Open();
        // The order by id gives the payments in the order they were booked, which the comparison
        // with [pay, more] relies on.
        using var command = new SqliteCommand($"select cnt from box where user_id = {friend.UserId} and target_id = 3 order by id", world);
        using var rows = command.ExecuteReader();
        return [.. rows.Cast<System.Data.IDataRecord>().Select(row => row.GetInt64(0))];
    }
}
