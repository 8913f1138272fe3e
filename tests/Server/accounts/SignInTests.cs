/*
 * Tests how a device gets its club, signs in and turns the provisional club into the wanted one.
 * Each test takes a player with a fresh uuid from the shared stage, so clubs of other tests do not
 * disturb it. Player.Arrive and SignIn keep the session and the id that later requests depend on,
 * while a plain Ask leaves them as they are. Refusals are checked twice where it matters: by their
 * code, and by what the server still holds afterwards.
 */
using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public class SignInTests(ServerStage stage)
{
    [Fact]
    public async Task A_new_device_gets_a_club_that_can_play()
    {
        using var player = stage.NewPlayer();
        // NewPlayer only builds a client, so the server knows no club for this uuid until Arrive.
        Assert.Equal(StatusCode.USER_NOT_FOUND, (await player.SignIn()).Code);
        Assert.Equal(StatusCode.Success, (await player.Arrive()).Code);
        // The refused second try leaves the session of the first in place, as Arrive stores one
        // only on Success. The requests below rely on that.
        Assert.Equal(StatusCode.USER_ALREADY_EXISTS, (await player.Arrive()).Code);

        var user = (await player.Ask(Command.GetUser)).Data;
        var club = user.Record<UserData>(Key.user);
        Assert.Equal((player.UserId, "ZEL", 1, 1), (club.id, club.club_name, club.level, club.use_agreement));
        Assert.Equal((100, 300, 0), (club.Money, club.greeting_point, club.user_box_cnt));
        // The points are full, so there is nothing to wait for.
        Assert.Equal((club.max_match_point, 0), (club.match_point, club.seconds_to_recover_match_point));
        // The club owns a single emblem, the one it wears.
        Assert.Equal(club.emblem_id, Assert.Single(user.Ints(Key.emblem_ids)));

        var squad = (await player.Ask(Command.GetUserTeam)).Data;
        var team = squad.Record<TeamData>(Key.user_team);
        // ToDictionary throws on a repeated id, so this also checks that each footballer is listed
        // once.
        var footballers = squad.Records<OwnedFootballerData>(Key.user_footballers).ToDictionary(footballer => footballer.id);
        // The lookup fails for an id outside the squad, so the team may name only footballers that
        // the club owns.
        Assert.All(team.fieldPlayers, id => Assert.False(footballers[id].IsGk()));
        Assert.True(footballers[team.goalKeeper].IsGk());
        Assert.Equal([1], squad.Ints(Key.formation_ids));
    }

    /// <summary>What the game asks for one after the other once somebody has signed in, read as the game reads it.</summary>
    [Fact]
    public async Task Every_request_of_the_way_into_the_game_is_answered()
    {
        using var player = await stage.NewClub();
        // NewClub has signed the player up already; this login replaces that session, and the
        // requests below use the new one.
        var login = (await player.SignIn()).Data;
        Assert.Equal((0, 0), (login.Get<int>(Key.login_bonus), login.Get<int>(Key.blacklist_type)));
        Assert.Equal("0", login.Get<string>(Key.match_count));
        Assert.Null(login.Text(Key.room_session_id));

        Assert.Empty((await player.Ask(Command.GetPitchwrights, query: "&ids=")).Data.Map(Key.pitchwrights));
        var trainings = (await player.Ask(Command.GetTacticalTrainingStates)).Data;
        // Compares whole sequences, so the trainings must be complete, in the order of
        // MakeList(1), and all at Unlock.
        Assert.Equal(
            TacticalTrainingDataManager.MakeList(1).Select(training => (training.id, TrainingTeamState.Status.Unlock)),
            trainings.MappedRecords<TrainingTeamState>(Key.user_tactical_training_states)
                .Select(training => (training.tactical_training_id, training.status)));
        var league = (await player.Ask(Command.GetLeagueMatchStats)).Data;
        Assert.Empty(league.Records<LeagueMatchState>(Key.league_match_stats));
        Assert.Empty(league.Records<LeagueMatchHistory>(Key.league_match_histories));

        var night = (await player.Ask(Command.GetNightCupInfo)).Data;
        // The next cup must be one that the game's own tables know, while a new club has no result
        // to show yet.
        Assert.True(NightCupScheduleDataManager.ContainsId(night.Get<int>(Key.next_night_cup_schedule_id)));
        Assert.Null(night.RecordOrNull<ResNightCupResultInfo>(Key.current_night_cup_result));
        var cup = (await player.Ask(Command.GetCupInfo)).Data;
        Assert.True(CupScheduleDataManager.ContainsId(cup.Get<int>(Key.next_cup_schedule_id)));
        Assert.Null(cup.RecordOrNull<ResCupResultInfo>(Key.previous_cup_result));
        Assert.InRange(cup.Get<int>(Key.league_ranking), 1, 1000);
        Assert.Null((await player.Ask(Command.GetUserTeam, query: "&cup_number=3")).Data.RecordOrNull<TeamData>(Key.user_team));

        var legend = (await player.Ask(Command.GetLegendInfo)).Data;
        // An id of 0 means that no legend is on, and there is nothing to check then. Otherwise the
        // club must have exactly one circle result, not yet viewed, and stand at mission 1.
        if (legend.Get<int>(Key.current_legend_schedule_id) != 0)
        {
            Assert.Equal(0, Assert.Single(legend.Records<ResLegendCircleResult>(Key.current_legend_circle_result)).entry_viewed);
            Assert.Equal(1, Assert.Single(legend.Records<ResLegendMissionResult>(Key.current_legend_mission_result)).mission_number);
        }
        // A provisional club has this item; the test that founds the final club expects it to be
        // gone.
        Assert.Contains((await player.Ask(Command.GetUserItemStacks)).Data.Records<ItemStack>(Key.items), stack => stack.item_id == 10003);
        var trades = (await player.Ask(Command.TradeNotify)).Data;
        Assert.Equal((0, 0), (trades.Records<NotifyData>(Key.notifies).Count, trades.Get<int>(Key.alive_cnt)));
        // The body's content is a filler, but there has to be one: Player sends a request without
        // a body as GET, and with one as POST.
        Assert.Equal(StatusCode.Success, (await player.Ask("save_use_agreement", new() { ["dummy"] = "dummy" })).Code);
        Assert.True((await player.Ask(Command.GetContinuousLoginBonuses)).Data.Get<bool>(Key.is_new_stamp));
    }

    [Fact]
    public async Task A_new_session_ends_the_one_before()
    {
        using var first = await stage.NewClub();
        // Same uuid, so to the server both are one device, though each client keeps a session of
        // its own.
        using var second = stage.NewPlayer(first.Uuid);
        await second.SignIn();
        // The first client still sends its old session. Its refusal must not harm the newer one,
        // which is why that is asked afterwards.
        Assert.Equal(StatusCode.SESSION_ERROR, (await first.Ask(Command.GetUser)).Code);
        Assert.Equal(StatusCode.Success, (await second.Ask(Command.GetUser)).Code);
    }

    [Fact]
    public async Task A_provisional_club_becomes_the_one_that_the_player_wants()
    {
        using var player = await stage.NewClub();
        // The blanks around the name are there to be trimmed; the one between the words has to
        // stay.
        var founded = await player.Ask(Command.ClubSignUp, player.Club(" Gullmere Rovers ", town: 1, emblem: 2, kits: 5));
        var club = founded.Data.Record<UserData>(Key.user);
        // The id is that of the provisional club, so the club is changed and no second one is
        // made.
        Assert.Equal(("Gullmere Rovers", 1, 2, player.UserId), (club.club_name, club.hometown_id, club.emblem_id, club.id));
        Assert.Equal(UniformSetDataManager.Get(5).field_shirt_item_id, club.field_uniform_items.shirt_item_id);
        Assert.Equal(TutorialState.TUTORIAL_FINISH, club.tutorial);
        // The session goes on, so a player who never gets this answer can still try again with the
        // one he has.
        Assert.Equal(player.Session, founded.Data.Get<string>("session_id"));

        // The answer may have been lost, and the player have made changes before he tried again.
        await player.Ask(Command.ClubSignUp, player.Club("Another", town: 2, emblem: 3, kits: 5));
        club = await player.GetClub();
        Assert.Equal(("Another", 2, 3), (club.club_name, club.hometown_id, club.emblem_id));
        // The second try replaces the emblem of the first instead of adding to it, so only 3 is
        // left.
        Assert.Equal(3, Assert.Single((await player.Ask(Command.GetUser)).Data.Ints(Key.emblem_ids)));
        // The finished tutorial is what makes the choice final: the sign-up that worked twice
        // before is refused from here on.
        await stage.Open(player);
        Assert.Equal(StatusCode.USER_ALREADY_EXISTS, (await player.Ask(Command.ClubSignUp, player.Club("A third"))).Code);
        var items = (await player.Ask(Command.GetUserItemStacks)).Data.Records<ItemStack>(Key.items);
        Assert.DoesNotContain(items, stack => stack.item_id == 10003);
    }

    /// <summary>
    /// The cases are an empty and an overlong name, markup in both kinds of brackets, symbols, a
    /// swear word, a line break, two characters that show as blanks, a combining mark with no
    /// letter to sit on, and a control that turns the reading direction round.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("A name that is much too long")]
    [InlineData("FC <color=red>Red")]
    [InlineData("[fontSize:900]")]
    [InlineData("#%$is#")]
    [InlineData("The Shit")]
    [InlineData("Line\nbreak")]
    [InlineData("\u3164\u2800")]
    [InlineData("\u0E31")]
    [InlineData("Right\u202Eleft")]
    public async Task Names_that_others_could_suffer_from_are_refused(string name)
    {
        using var player = await stage.NewClub();
        Assert.Equal(StatusCode.NOT_SUPPORTED_CHARACTER, (await player.Ask(Command.ClubSignUp, player.Club(name))).Code);
        // The refusal changed nothing: the club keeps its provisional name.
        Assert.Equal("ZEL", (await player.GetClub()).club_name);
    }

    /// <summary>
    /// Each case has one value that is not offered, first the town and then the emblem, so a
    /// refusal can be put down to that value.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 1)]
    [InlineData(1, 60, 1)]
    public async Task Nobody_founds_a_club_with_what_is_not_offered(int town, int emblem, int kits)
    {
        using var player = stage.NewPlayer();
        // Asked directly, because Arrive always founds with the default town, emblem and kits.
        var reply = await player.Ask(Command.SignUpDummy, player.Club("ZEL", town, emblem, kits));
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, reply.Code);
        // No half-made club stays behind, so the device is still unknown.
        Assert.Equal(StatusCode.USER_NOT_FOUND, (await player.SignIn()).Code);
    }
}
