/*
 * Checks how live rooms behave from their creation to the start of the tournament: who gets a
 * seat, what becomes of the stakes, which clubs the server adds and what it refuses. The tests act
 * as players through LiveClub requests and compare the status codes, room data and coin counts
 * that come back. Time is not waited for but added to the clock of the shared stage with Pass, so
 * the order of requests and passes is part of what is tested. Special clubs are set up by writing
 * to the database through Stage.Change. Two tests alter game tables in memory and put them back in
 * finally blocks.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>
/// xUnit runs the tests of one collection one after another. That matters here: a Pass or a changed
/// table in one test would otherwise shift deadlines or rules in the middle of another.
/// </summary>
[Collection(ServerCollection.Name)]
public sealed class RoomTests(ServerStage stage) : LiveTests(stage)
{
    /// <summary>
    /// Pass takes seconds, hence 60. FewStars and YoungClubs are ids of regulations and go to
    /// Create as its rules.
    /// </summary>
    private const int Minute = 60, FewStars = 2, YoungClubs = 5;

    [Fact]
    public async Task One_player_alone_has_his_quick_match_within_half_a_minute()
    {
        // A quick room still open from another test would break the check below that none is on
        // offer, so six minutes go by before this club exists.
        await WaitForClubs();
        Pass(6 * Minute);
        var club = await NewClub();
        Assert.Equal(StatusCode.NO_QUICK_MATCH_ROOMS, (await club.Player.Ask(Command.GetRealtimeQuickMatchInfo)).Code);
        // What he wishes for counts for nothing in a quick room.
        var key = KeyOf(await club.Create(clubs: 8, stake: 20, change: wishes => wishes[Key.room_type] = (int)RoomType.QuickMatch));
        Assert.Equal(key, KeyOf(await club.Player.Ask(Command.GetRealtimeQuickMatchInfo)));
        // One second short of the half minute: by now the room must already have filled up and
        // started.
        Pass(29);

        var room = await club.GetRoom();
        // The wish was a stake of 20 coins; the room has 0 and the regulation of quick matches.
        Assert.Equal((TournamentState.InProgress, 0, LiveRules.QuickRegulation),
            (room.tournament_state, room.bet_item_cnt, room.regulation_type));
        // Three others and the club itself make four, not the eight it wished for. Empty seats are
        // null in the array, and OfType drops them.
        var guests = room.room_entries.ToArray().OfType<RoomEntry>().Where(entry => entry.user.id != club.Id).ToList();
        Assert.Equal(3, guests.Count);
        // A new club's eleven is worth that of a low league.
        Assert.All(guests, guest => Assert.Equal((true, 0), (guest.user.league_id <= 4, guest.user.game_point)));
        // Signing in again hands out the session of the running room, so that a restarted game
        // finds its way back.
        Assert.Equal(club.Session, (await club.Player.SignIn()).Json[Key.room_session_id]);
    }

    [Fact]
    public async Task A_full_quick_room_waits_half_a_minute_for_a_club_that_is_not_ready()
    {
        await WaitForClubs();
        Pass(6 * Minute);
        // The host has a live deck and counts as ready; the idle club has none, and that alone
        // holds the room up.
        var (host, idle) = (await NewClub(), await NewClub(hasDeck: false));
        var key = KeyOf(await host.Create(change: wishes => wishes[Key.room_type] = (int)RoomType.QuickMatch));
        // Nobody gains time by coming and going: whoever has left is led to another room.
        var fickle = await NewClub(hasDeck: false);
        await fickle.Enter(key);
        AssertSuccess(await fickle.Leave());
        Assert.Equal(StatusCode.DUPLICATE_ENTRY_BY_IDENTICAL_OWNER, (await fickle.Enter(key)).Code);
        Assert.Equal(StatusCode.NO_QUICK_MATCH_ROOMS, (await fickle.Player.Ask(Command.GetRealtimeQuickMatchInfo)).Code);
        await idle.Enter(key);
        // At 25 seconds the room is full, with two clubs besides these two, yet still waits for
        // the idle one.
        Pass(25);
        Assert.Equal((TournamentState.Preparing, 4), await Look(host));
        // That makes 56 seconds since the idle club came in. The room was full by second 25 at the
        // latest, so its half minute of grace is over by second 55 and the idle club has lost its
        // seat.
        Pass(31);
        Assert.Equal(StatusCode.NOT_TO_JOIN_TOURNAMENT, (await idle.Ask(Command.GetRealtimeMatchRoomInfo)).Code);
        Assert.Equal(StatusCode.NO_QUICK_MATCH_ROOMS, (await idle.Player.Ask(Command.GetRealtimeQuickMatchInfo)).Code);
        // Four entries again at second 76 means that the seat of the idle club was given to
        // another before the start.
        Pass(20);
        Assert.Equal((TournamentState.InProgress, 4), await Look(host));

        static async Task<(TournamentState, int)> Look(LiveClub club)
        {
            var room = await club.GetRoom();
            return (room.tournament_state, room.room_entries.ToArray().OfType<RoomEntry>().Count());
        }
    }

    /// <summary>Each change would begin the others' half minute anew.</summary>
    [Fact]
    public async Task Nobody_holds_a_quick_room_up_by_changing_to_and_fro_between_line_ups()
    {
        await WaitForClubs();
        Pass(6 * Minute);
        var (host, waverer) = (await NewClub(), await NewClub());
        // Exactly five are taken, because they replace the first five field players below and the
        // line-up must keep its length.
        var legends = PcFootballerDataManager.AllData.Where(row => row is { legend: 1, position_id: FootballerPositionType.FW }).Take(5)
            .Select(legend => Footballers.Make(legend, waverer.Id)).ToList();
        await Stage.Change(work => legends.ForEach(legend => Footballers.Add(work, legend)));
        // The team is asked for twice to get two separate objects: one is changed below, the other
        // must stay as it was.
        var (allowed, forbidden) = (await GetTeam(), await GetTeam());
        forbidden.fieldPlayers = [.. legends.Select(legend => legend.id), .. allowed.fieldPlayers[5..]];
        (forbidden.captain_user_footballer_id, forbidden.star_player_user_footballer_id) = (null, null);
        // Comes after the last change to the team and before the loop turns it into JSON.
        forbidden.WorkToParam();

        await waverer.Enter(KeyOf(await host.Create(change: wishes => wishes[Key.room_type] = (int)RoomType.QuickMatch)));
        var seconds = 0;
        // The line-up changes every four seconds: forbidden at 0, allowed at 4, forbidden at 8 and
        // so on. The limit of four minutes ends the loop if the room never starts; seconds is then
        // 240 and fails the range check below.
        for (; seconds < 4 * Minute && (await host.GetRoom()).tournament_state == TournamentState.Preparing; seconds += 4)
        {
            await waverer.Ask(Command.SaveRealtimeMatchUserTeam,
                new() { [Key.user_team] = JsonHelper.ToJson(seconds % 8 == 0 ? forbidden : allowed) });
            Pass(4);
        }
        Assert.InRange(seconds, 0, Minute);

        async Task<TeamData> GetTeam() => (await waverer.Player.Ask(Command.GetUserTeam)).Data.Record<TeamData>(Key.user_team);
    }

    /// <summary>
    /// Rooms of other tests and of computer-run hosts may be in the table, so the test compares
    /// with the count taken before. Ten creations add one row, since each new room replaces the one
    /// before it, be it private or public.
    /// </summary>
    [Fact]
    public async Task A_room_that_never_started_is_forgotten_when_it_is_left()
    {
        var club = await NewClub();
        var before = await CountRooms();
        for (var room = 0; room < 10; room++) await club.Create(isPrivate: room % 2 == 0);
        Assert.Equal(before + 1, await CountRooms());
        await club.Leave();
        Assert.Equal(before, await CountRooms());

        async Task<int> CountRooms()
        {
            var count = 0;
            await Stage.Change(work => count = work.Sql.Find<int>($"select count(*) from live_rooms"));
            return count;
        }
    }

    [Fact]
    public async Task Of_two_who_race_for_the_last_seat_one_sits_and_stakes()
    {
        var (host, one, other) = (await NewClub(), await NewClub(), await NewClub());
        var key = KeyOf(await host.Create(stake: 5));

        // Both requests are under way at the same time, so either club may win. Sorting the two
        // states makes the check independent of which one does.
        var replies = await Task.WhenAll(one.Enter(key), other.Enter(key));
        var states = Array.ConvertAll(replies, reply => reply.Data.As<ResponseEnterRealtimeMatchRoom>().room_state);
        Assert.Equal([RoomState.Ready, RoomState.Full], states.Order());
        var seated = states[0] == RoomState.Ready ? one : other;
        var session = seated.Session;
        // Entering once more must change nothing. The two purses hold 100 coins, so 95 means one
        // stake of 5 was taken; a second charge would leave 90.
        await seated.Enter(key);
        Assert.Equal((session, 2 * Purse - 5), (seated.Session, await Count(one) + await Count(other)));
    }

    [Fact]
    public async Task A_stake_goes_back_however_a_seat_ends_before_the_start()
    {
        // All five have staked 10 and hold 40 coins. Each then loses his seat in another way:
        // kicked, leaving, moving to a room of his own, or by the host's closing of the room.
        var clubs = await Gather(players: 5, seats: 8, stake: 10);
        var (host, kicked, leaving, moving, staying) = (clubs[0], clubs[1], clubs[2], clubs[3], clubs[4]);
        var key = (await host.GetRoom()).room_key;

        // Whoever is too late with his wish is not refused.
        Assert.All([await host.Kick(kicked.Id), await leaving.Leave(), await leaving.Leave(), await host.Kick(leaving.Id)], AssertSuccess);
        // This request goes out with the session of the lost seat, and through it the club learns
        // why it is out.
        Assert.Equal(StatusCode.KICKED_FROM_REALTIME_ROOM_BY_ROOM_OWNER, (await kicked.Ask(Command.GetRealtimeMatchRoomInfo)).Code);
        // He hears it before he is asked whether he wants to join.
        foreach (var wish in new[] { Command.ConfirmRealtimeMatchRoomEntrance, Command.EnterRealtimeMatchRoom })
        {
            var answer = await kicked.Player.Ask(wish, new() { [Key.room_key] = key });
            Assert.Equal(StatusCode.DUPLICATE_ENTRY_BY_IDENTICAL_OWNER, answer.Code);
        }
        // Creating a room gives up the old seat: 40 plus the 10 returned, less the new stake of 2,
        // makes 48. The club that stays still has 40.
        await moving.Create(stake: 2);
        Assert.Equal((Purse - 2, Purse - 10), (await Count(moving), await Count(staying)));
        await host.Leave();
        Assert.Equal(TournamentState.NonExistent, (await staying.GetRoom()).tournament_state);
        // Half an hour ends the moving club's own room, which never started, so its 2 coins must
        // come back as well.
        Pass(30 * Minute);
        Assert.Equal(StatusCode.UNUSED_ROOM_EXPIRED, (await moving.Ask(Command.GetRealtimeMatchRoomInfo)).Code);
        // No stake may be missing and no session may be left over, or a later sign-in would lead a
        // club into a room that is gone.
        foreach (var club in clubs)
            Assert.Equal((Purse, null), (await Count(club), (await club.Player.SignIn()).Json[Key.room_session_id]));
    }

    [Fact]
    public async Task At_the_end_of_its_life_a_public_room_starts_with_those_who_are_ready()
    {
        var (host, ready, idle) = (await NewClub(), await NewClub(), await NewClub(hasDeck: false));
        var key = KeyOf(await host.Create(clubs: 8, stake: 20, isPrivate: false));
        await ready.Enter(key);
        await idle.Enter(key);
        // Entries stand in the order in which the clubs came in: host, ready, idle. Without a live
        // deck the third is Untouched.
        Assert.Equal(
            [RegulationState.Ready, RegulationState.Ready, RegulationState.Untouched],
            (await host.GetRoom()).room_entries.ToArray().OfType<RoomEntry>().Select(entry => entry.regulation_state));
        // Computer-run clubs come at every stake.
        Pass(Minute);
        Assert.Equal(8, (await host.GetRoom()).room_entries.ToArray().OfType<RoomEntry>().Count());
        // With the minute above this makes ten, the whole life of a public room.
        Pass(9 * Minute);

        // The idle club is put out at the start and has its stake of 20 back.
        Assert.Equal((StatusCode.NOT_TO_JOIN_TOURNAMENT, Purse),
            ((await idle.Ask(Command.GetRealtimeMatchRoomInfo)).Code, await Count(idle)));
        // The first eight slots are the first round. Five clubs joined during the first minute and
        // do not count as NpcTeam; the single one that does fills the seat of the idle club.
        var starters = (await ready.GetTournament()).realtime_match_tournament_info.ToArray()[..8];
        Assert.Single(starters, slot => slot!.opponent_type == OpponentType.NpcTeam);
        // A guest may not start a room that is still preparing, but once the tournament runs, the
        // same request succeeds.
        Assert.Equal(StatusCode.Success, await ready.StartTournament());
        Assert.Equal(RoomState.Fixed, (await idle.Enter(key)).Data.As<ResponseEnterRealtimeMatchRoom>().room_state);
    }

    [Fact]
    public async Task The_list_offers_rooms_of_computer_run_hosts_that_fill_up_for_a_player_only()
    {
        await WaitForClubs();
        Pass(10 * Minute);
        var club = await NewClub();
        var rooms = await Browse(club, 1);
        // Six rooms on the first tab, three of them without a stake, in three different sizes.
        Assert.Equal((6, 3, 3), (rooms.Count, rooms.Count(room => room.bet_count == 0), rooms.DistinctBy(room => room.capacity).Count()));
        Assert.All(await Browse(club, 3), room => Assert.InRange(room.bet_count, 1, 2));
        var chosen = rooms.First(room => room.capacity == 8);
        await club.Enter(chosen.room_key);
        Pass(Minute);

        Assert.Equal(8, (await club.GetRoom()).room_entries.ToArray().Count(entry => entry != null));
        // The key is compared together with the number of entries, so a room that had gained a
        // club in that minute would not be found again.
        var later = (await Browse(club, 1)).Select(room => (room.room_key, room.entry)).ToList();
        Assert.All(rooms.Where(room => room != chosen), room => Assert.Contains((room.room_key, room.entry), later));
    }

    /// <summary>His friend would sit among clubs of twice his strength.</summary>
    [Fact]
    public async Task A_room_whose_host_only_watches_fills_up_with_clubs_that_match_who_plays()
    {
        await WaitForClubs();
        Pass(10 * Minute);
        var (host, guest) = (await NewClub(), await NewClub());
        await Strengthen(host);
        // The host has the strong eleven but takes no part. If the server went by his strength,
        // the leagues below would exceed 4.
        await guest.Enter(KeyOf(await host.Create(
            clubs: 8, isPrivate: false, change: wishes => wishes[Key.room_owner_observer] = (int)RoomOwnerRole.Spectator)));
        Pass(Minute);
        var clubs = (await host.GetRoom()).room_entries.ToArray().OfType<RoomEntry>().Select(entry => entry.user).ToList();
        Assert.Equal(8, clubs.Count);
        Assert.All(clubs, club => Assert.InRange(club.league_id, 1, 4));
    }

    [Fact]
    public async Task What_a_club_may_not_do_is_refused_and_costs_nothing()
    {
        var (host, guest) = (await NewClub(), await NewClub());
        // Prepares one cause for each refusal: a goalkeeper of rarity 5 against FewStars, level 21
        // against YoungClubs, and a guest with a single coin against a stake of 2.
        await Stage.Change(work =>
        {
            var star = PcFootballerDataManager.AllData.First(row => row is { rarity_id: 5, position_id: FootballerPositionType.GK });
            work.Sql.Run($"update footballers set footballer_id = {star.id} where id = {Teams.Find(work, host.Id)!.goalKeeper}");
            work.Sql.Run($"update clubs set level = 21 where id = {host.Id}");
            Items.Take(work, Clubs.Get(work, guest.Id), LiveRules.Coin, Purse - 1);
        });
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await host.Create(stake: 3)).Code);
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await host.Create(stake: -1)).Code);
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await host.Create(rules: 99)).Code);
        Assert.Equal(StatusCode.NOT_SUPPORTED_CHARACTER, (await host.Create(change: wishes => wishes[Key.room_name] = "<b>Trophy")).Code);
        Assert.Equal(StatusCode.IRREGULAR_REALTIME_MATCH_TEAM_LEVEL, (await host.Create(rules: YoungClubs)).Code);
        Assert.Equal(StatusCode.NOT_ENOUGH_ITEMS_TO_BET, (await guest.Create(stake: 2)).Code);

        // Unlike a level that is too high, a forbidden line-up does not prevent the room. The host
        // sits in it as TeamingUp and is refused only when he wants to start.
        var key = KeyOf(await host.Create(rules: FewStars));
        Assert.Equal(RegulationState.TeamingUp, (await host.GetRoom()).room_entries.position_1!.regulation_state);
        Assert.Equal(StatusCode.IRREGULAR_REALTIME_MATCH_TEAM, await host.StartTournament());
        await guest.Enter(key);
        Assert.Equal((StatusCode.INCONSISTENT, StatusCode.INCONSISTENT), (await guest.Kick(host.Id), await guest.StartTournament()));
        // A session is valid only for the club it was given to; with the host's session the guest
        // can neither leave nor look.
        guest.Session = host.Session;
        Assert.Equal((StatusCode.INCONSISTENT, StatusCode.INCONSISTENT),
            (await guest.Leave(), (await guest.Ask(Command.GetRealtimeMatchRoomInfo)).Code));
        // A fresh room without the strict rules, so that the missing opponents are now the reason
        // for the refusal.
        await host.Create();
        Assert.Equal(StatusCode.NOT_ENOUGH_NUM_TO_START_TOURNAMENT, await host.StartTournament());
        Assert.Equal((Purse, 1), (await Count(host), await Count(guest)));
    }

    [Fact]
    public async Task Rules_may_leave_the_highest_level_open_and_keep_out_who_has_certain_legends()
    {
        await WaitForClubs();
        // This is the object the server itself reads, so changes to it take effect at once and for
        // all rooms with these rules.
        var (host, rules) = (await NewClub(), RealtimeMatchRegulationDataManager.Get(YoungClubs));
        var shipped = rules.max_level;
        (rules.max_level, rules.rare7_legend_num) = (0, 1);
        try
        {
            await Stage.Change(work => work.Sql.Run($"update clubs set level = 21 where id = {host.Id}"));
            // With a highest level of 0 there is no upper limit, so the level 21 that YoungClubs
            // refuses elsewhere is accepted.
            AssertSuccess((await host.Create(rules: YoungClubs, isPrivate: false)).Code);
            Assert.Equal(RegulationState.Ready, await GetState());
            Pass(Minute);
            // The second entry is a club sent by the server, which must find one under an open
            // limit too.
            Assert.Equal(2, (await host.GetRoom()).room_entries.ToArray().OfType<RoomEntry>().Count());

            // He need not be in the line-up: kick-off would refuse it all the same.
            var legend = PcFootballerDataManager.AllData.First(row => row is { legend: 1, rarity_id: 7 });
            await Stage.Change(work => Footballers.Add(work, Footballers.Make(legend, host.Id)));
            AssertSuccess((await host.Create(rules: YoungClubs)).Code);
            Assert.Equal(RegulationState.TeamingUp, await GetState());
        }
        finally
        {
            (rules.max_level, rules.rare7_legend_num) = (shipped, 0);
        }

        async Task<RegulationState> GetState() => (await host.GetRoom()).room_entries.position_1!.regulation_state;
    }

    /// <summary>Its opponents would wait for it until the pair's time is over.</summary>
    [Fact]
    public async Task A_club_without_stamina_for_a_match_gets_into_no_room()
    {
        var (host, tired) = (await NewClub(), await NewClub());
        var key = KeyOf(await host.Create(stake: 1));
        await Stage.Change(work =>
        {
            var club = Clubs.Get(work, tired.Id);
            // Leaves the club one point short: with 10 points and a cost of 3 it would spend 8 and
            // keep 2.
            club.SpendMatch(club.match_point - Terms(1).match_point_cost + 1, work.Time);
            Clubs.Save(work, club);
        });
        Reply[] replies =
        [
            await tired.Enter(key), await tired.Create(stake: 1),
            await tired.Create(change: wishes => wishes[Key.room_type] = (int)RoomType.QuickMatch),
        ];
        Assert.All(replies, reply => Assert.Equal(StatusCode.NOT_ENOUGH_REALTIME_MATCH_POINT, reply.Code));
        Assert.Equal(Purse, await Count(tired));
        // It may still watch, and one point more lets it in.
        AssertSuccess((await tired.Create(change: wishes => wishes[Key.room_owner_observer] = (int)RoomOwnerRole.Spectator)).Code);
        // The constant is the time in seconds in which one point comes back, just the one that was
        // missing.
        Pass(Work.Constant("RECOVERY_TIME_MATCH_POINT"));
        AssertSuccess((await tired.Enter(key)).Code);
    }

    [Fact]
    public async Task While_the_service_is_closed_nobody_gets_in_or_starts_and_everybody_gets_out()
    {
        // The room has to exist before the service closes, since nobody could get into one
        // afterwards.
        var clubs = await Gather(players: 2, seats: 4, stake: 1);
        var (key, open) = ((await clubs[0].GetRoom()).room_key, GameConstantDataManager.Get("REALTIME_MATCH_ENABLE"));
        open.intValue = 0;
        try
        {
            StatusCode[] codes =
            [
                (await clubs[1].Create()).Code, (await clubs[1].Enter(key)).Code, await clubs[0].StartTournament(),
                (await clubs[1].Ask(Command.GetRealtimeMatchUserTeam)).Code,
            ];
            Assert.All(codes, code => Assert.Equal(StatusCode.REALTIME_MATCH_SERVICE_UNAVAILABLE, code));
            Assert.Equal((StatusCode.Success, Purse), (await clubs[1].Leave(), await Count(clubs[1])));
        }
        finally
        {
            open.intValue = 1;
        }
    }

    [Fact]
    public async Task A_live_deck_ties_its_men()
    {
        var club = await NewClub();
        await Stage.Change(work =>
        {
            var substitute = Footballers.Find(work, club.Id, Teams.Find(work, club.Id, TeamKind.Live)!.subPlayers[0])!;
            // Only bit 32 is compared, so other ties of the same man do not disturb the check.
            Assert.Equal(32, new Ties(work, club.Id).StateOf(substitute) & 32);
        });
    }

    private static void AssertSuccess(StatusCode code) => Assert.Equal(StatusCode.Success, code);

    /// <summary>
    /// The tab travels as target_type and decides which stakes are listed: tab 1 includes rooms
    /// without a stake, tab 3 has stakes of 1 to 2.
    /// </summary>
    private static async Task<List<BrowsableRoom>> Browse(LiveClub club, int tab) =>
        (await club.Player.Ask(Command.BrowseRealtimeMatchRooms, new() { [Key.target_type] = tab }))
            .Data.As<ResponseBrowseRealtimeMatchRooms>().public_rooms;
}
