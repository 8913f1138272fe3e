/*
 * Sets one real game among clubs that speak to the server by direct requests, and checks what its
 * player sees when something goes amiss. A test founds its clubs on numbered devices, brings them
 * to the state it needs, and then lets Visit start the game as one of them. That sign-in ends the
 * club's session, so a club that goes on by direct requests afterwards signs in again first. The
 * tests share a server, and their device numbers do not overlap.
 */
using Zel.DataBase;
using Zel.Live;
using Zel.Match;
using Zel.Network;
using Zel.Workbench.Journeys;

namespace Zel.Tests;

/// <summary>Rooms of players, one of whom plays the real game; the other speaks to the server himself.</summary>
public sealed class LiveRoomTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    private const string Yes = "C_COMMON_BUTTON_YES";
    private const int LiveDeck = 3;

    private readonly string devices = Directory.CreateTempSubdirectory("zel").FullName;
    private GameClient? game;

    public void Dispose()
    {
        // A test may fail before its first Visit, so there may be no game. If there is one, it
        // quits before the folder that holds its device is deleted.
        game?.World.Quit();
        Directory.Delete(devices, recursive: true);
    }

    [Fact]
    public void A_table_club_keeps_its_formation_and_a_deck_an_opponent_a_champion_or_a_line_that_is_gone_is_no_dead_end()
    {
        const int Device = 10;
        const string ChampionOfTwo = nameof(TournamentArrangement.phase_2_position_1_user_info);
        GameContent.Load();
        var (host, guest) = (Found(Device), Found(Device + 1));
        int? tableMatch = null;
        // Two clubs sit in a room of eight, so the host may meet the guest or a table club. Rooms
        // are opened until npc_id is set, which means a table club.
        while (tableMatch == null)
        {
            Gather(seats: 8);
            Await(host.StartTournament());
            tableMatch = Await(host.GetTournament()).npc_id;
        }
        GoToKickOff();
        var opponent = game!.World.FindAll<Team>().Single(team => team.userOrNPC == OpponentType.NpcTeam);
        Assert.Equal(LeagueNpcMatchDataManager.Get(tableMatch.Value).formation_id, opponent.SelectedFormationID);

        // The game has just signed in as the host, so he needs a new session before he can open a
        // room himself.
        Resume(host);
        Gather(seats: 2);
        Await(host.StartTournament());
        GoToKickOff();
        // The guest leaves while the game stands at the kick-off, so it learns that he is gone
        // only after the button is pressed.
        Await(guest.Leave());
        // The name gets a null value, and its old value moves to a key called nobody: "X":{...}
        // becomes "X":null,"nobody":{...}. The reply remains valid JSON but has no champion.
        game.Wire.Edit = reply => reply.Replace(ChampionOfTwo, $"{ChampionOfTwo}\":null,\"nobody");
        game.Press("C_GAME_LABEL_START");
        LiveJourney.ExpectDialog(game, "C_LIVE_PAIR_DECIDED");
        LiveJourney.ExpectDialog(game, "C_REALTIME_MATCH_TOURNAMENT_FINISH_MESSAGE");
        game.WaitFor("the top panel", () => game.World.Find<RtmPanelTop>() != null);

        Await(host.Player.SignIn());
        Gather(seats: 4);
        Visit<RtmPanelRoom>(Device);
        // The line may die only after the room has shown its guest, or the game would fail on an
        // empty room instead.
        game.WaitFor("the guest", () => game.Shows($"Harbour {Device + 1}"));
        game.Wire.IsDead = true;
        LiveJourney.ExpectDialog(game, "C_NETWORK_MESSGE_ERROR_CONNECT");
        game.Wait(1);
        game.PressKey(Engine.Key.Escape);
        game.Press("C_COMMON_BUTTON_NO");
        game.Wire.IsDead = false;
        game.Press("C_LIVE_START");
        // The deck goes between the question and the answer, so the game has already asked when
        // the start is refused.
        server.Change($"delete from teams where user_id = {host.Id} and kind = {LiveDeck}");
        game.Press(Yes);
        LiveJourney.ExpectDialog(game, "C_REALTIME_MATCH_ROOM_INVALID_REGULATION");
        game.WaitFor("the top panel", () => game.World.Find<RtmPanelTop>() != null);
        Assert.Equal(TournamentState.NonExistent, Await(guest.GetRoom()).tournament_state);

        // The room key comes from the host's reply, so the guest can enter only after it. Seats
        // beyond these two stay empty.
        void Gather(int seats) => Await(guest.Enter(Await(host.Create(seats)).Data.Int(Key.room_key)));

        void GoToKickOff()
        {
            Visit<RtmPanelTournament>(Device);
            game!.WaitFor("a match to play", () => game.World.Find<RtmGlow>() != null);
            game.Press("C_LIVE_NEXT_MATCH");
            game.Press("C_LIVE_KICK_OFF");
            TeamJourney.WaitForTheScreen(game);
        }
    }

    [Fact]
    public void A_match_that_broke_off_twice_can_only_be_given_up_and_its_club_may_still_go_through()
    {
        const int Device = 20;
        GameContent.Load();
        LiveClub[] clubs = [.. Enumerable.Range(Device, 4).Select(Found)];
        var (host, key) = (clubs[0], Await(clubs[0].Create(clubs.Length)).Data.Int(Key.room_key));
        foreach (var guest in clubs[1..]) Await(guest.Enter(key));
        Await(host.StartTournament());
        // This kick-off is never followed by a result, so it counts as the first time the match
        // breaks off. The game must still offer the same match.
        Await(host.KickOff());
        Visit<RtmPanelTournament>(Device);
        game!.WaitFor("the same match", () => game.World.Find<RtmGlow>() != null);

        Resume(host);
        // The second kick-off without a result uses up the last chance: from here the game offers
        // no match, only the way to give up.
        Await(host.KickOff());
        Visit<RtmPanelTournament>(Device);
        LiveJourney.ExpectDialog(game, "C_LIVE_BROKEN_OFF");
        game.WaitFor("a way out", () => game.CanPress("C_LIVE_GIVE_UP"));
        Assert.Null(game.World.Find<RtmGlow>());
        // The points are still spent here; the last wait of the test expects them back in full.
        Assert.True(RtmPanel.Club.match_point < RtmPanel.Club.max_match_point);
        // The server decides the pairing, so the opponent is read from the game and not taken from
        // the order of the clubs.
        var opponent = game.World.Find<RealtimeMatchScene>()!.InfoDesc.opponentUser!.user!.id;
        (game.Wire.BreakAt, game.Wire.Broke) = (Command.GetRealtimeMatchUserTeam.GetUrl(), () => game.Wire.BreakAt = null);
        // The opponent's leaving lets the host go through. The request for a team is cut only
        // once, as Broke clears BreakAt, so the game shows one connection error and can then
        // recover.
        Await(clubs.Single(club => club.Id == opponent).Leave());
        LiveJourney.ExpectDialog(game, "C_NETWORK_MESSGE_ERROR_CONNECT");
        game.WaitFor("his points", () => RtmPanel.Club.match_point == RtmPanel.Club.max_match_point);
    }

    /// <summary>After the final there is no next match.</summary>
    [Theory]
    [InlineData(4, "C_REALTIME_MATCH_TIME_WAIT_TIME_CAPTION")]
    [InlineData(2, "C_LIVE_RESULT_WITHIN")]
    public void Whoever_has_played_reads_what_he_waits_for_while_his_opponent_is_still_at_it(int seats, string caption)
    {
        // Four seats give devices 50 to 53 and two give 30 and 31, so both cases keep clear of
        // each other and of the other tests.
        var device = 10 * (seats + 1);
        GameContent.Load();
        LiveClub[] clubs = [.. Enumerable.Range(device, seats).Select(Found)];
        var (host, key) = (clubs[0], Await(clubs[0].Create(seats)).Data.Int(Key.room_key));
        foreach (var guest in clubs[1..]) Await(guest.Enter(key));
        Await(host.StartTournament());
        // Only the host's result is in when the game starts, so his opponent is the one being
        // waited for.
        Await(host.Play(1, 0));
        Visit<RtmPanelTournament>(device);
        game!.WaitFor("the wait", () => game.Shows(TextDataManager.Change(caption)));
    }

    [Fact]
    public void The_host_hears_at_the_start_that_clubs_without_a_line_up_do_not_count_and_finds_the_same_room_after_his_own_line_up()
    {
        const int Device = 60;
        GameContent.Load();
        var (host, ready, idle) = (Found(Device), Found(Device + 1), Found(Device + 2));
        // Found gives every club a live deck, so the idle one has to lose it again.
        server.Change($"delete from teams where user_id = {idle.Id} and kind = {LiveDeck}");
        var key = Await(host.Create(clubs: 4)).Data.Int(Key.room_key);
        Await(idle.Enter(key));
        Visit<RtmPanelRoom>(Device);
        Start(Device + 2);
        LiveJourney.ExpectDialog(game!, "C_REALTIME_MATCH_ROOM_NOTSTART_WARNING");
        // With the host that makes two clubs with a line-up, enough to start. The warning
        // therefore gives way to a question about the one without.
        Await(ready.Enter(key));
        Start(Device + 1);
        game!.WaitFor("the question", () => game.IsAsked("C_LIVE_START_WITHOUT_SOME"));
        game.Press("C_COMMON_BUTTON_NO");
        Await(idle.SignUp());
        // The line-up was signed up behind the game's back, so the button must wait until the game
        // has fetched the room again and dropped the caption.
        game.WaitFor("a line-up of each", () => !game.Shows(TextDataManager.Change("C_REALTIME_MATCH_ROOM_REGULATION_NG")));
        game.Press("C_LIVE_START");
        game.WaitFor("the usual question", () => game.IsAsked("C_REALTIME_MATCH_ROOM_START_WARNING"));
        game.Press("C_COMMON_BUTTON_NO");

        game.Press("C_LIVE_LINE_UP");
        TeamJourney.WaitForTheScreen(game);
        var (room, asked) = (Command.GetRealtimeMatchRoomInfo.GetUrl(), 0);
        // Only requests for the room are counted. The first passes and the second kills the line;
        // |= keeps it dead when a later request makes the right side false.
        game.Wire.Leaving = path => game.Wire.IsDead |= path == room && ++asked == 2;
        game.PressKey(Engine.Key.Escape);
        LiveJourney.ExpectDialog(game, "C_NETWORK_MESSGE_ERROR_CONNECT");
        // Host, ready and idle are still on show although the room could not be fetched again.
        Assert.Equal(3, game.World.Find<RtmPanelRoom>()!.mTeamPlateGrid.ValidTeamPlateCount);
        (game.Wire.Leaving, game.Wire.IsDead) = (null, false);
        game.Press("C_LIVE_START");
        game.WaitFor("the question as before", () => game.IsAsked("C_REALTIME_MATCH_ROOM_START_WARNING"));

        void Start(int last)
        {
            // The name shows that the game knows of the newest guest; pressed earlier, the button
            // would act on the room without him.
            game!.WaitFor("the guest", () => game.Shows($"Harbour {last}"));
            game.Press("C_LIVE_START");
        }
    }

    [Fact]
    public void Whoever_is_refused_a_quick_match_while_the_page_builds_up_finds_all_of_it()
    {
        const int Device = 70;
        GameContent.Load();
        var club = Found(Device);
        // Points that are full only 1000000 seconds from now are short today, which is what gets
        // the quick match refused.
        server.Change($"update clubs set match_full_at = unixepoch() + 1000000 where id = {club.Id}");
        // This is static state that the page reads as it opens, so it must be set before Visit.
        RtmOpening.effectStatus = RtmOpening.EffectStatus.PLAY_START;
        Visit<RtmPanelTop>(Device);
        game!.Press("C_LIVE_QUICK");
        // The line-up button can't be pressed yet, which proves that the refusal falls into the
        // build-up of the page.
        Assert.False(game.CanPress("C_LIVE_LINE_UP"));
        LiveJourney.ExpectDialog(game, "C_REALTIME_MATCH_STAMINA_SHORT");
        Assert.All(["C_LIVE_LINE_UP", "C_LIVE_CAMPAIGN"], button => Assert.True(game.CanPress(button)));
        Assert.True(game.Shows(TextDataManager.Change("C_LIVE_QUICK")));
        game.PressKey(Engine.Key.Escape);
        game.WaitFor("the way out", () => game.World.Level == "Top");
    }

    private static T Await<T>(Task<T> request) => request.GetAwaiter().GetResult();

    private static void Await(Task request) => request.GetAwaiter().GetResult();

    /// <summary>Goes on without the game, whose sign-in has ended the club's session.</summary>
    private static void Resume(LiveClub club) => club.Session = (string)Await(club.Player.SignIn()).Json[Key.room_session_id]!;

    /// <summary>A club that is past its first steps and has a live deck, on a device of its own.</summary>
    private LiveClub Found(int device)
    {
        // The device must be chosen before UiidUtility.Get is called, as the club is tied to the
        // id found there. Visit opens the same folder, and so the game signs in as this club.
        GameClient.UseDevice(Path.Combine(devices, $"{device}"));
        var club = new LiveClub(new(server.Installation.Host, server.Installation, UiidUtility.Get()));
        Await(club.Player.Arrive());
        Await(club.Player.Ask(Command.ClubSignUp, club.Player.Club($"Harbour {device}")));
        // The tutorial is marked as done in the database, so that the game can go straight to the
        // live page.
        server.Change($"update clubs set tutorial = {(int)TutorialState.COMPLETION}, help = -1 where id = {club.Id}");
        Assert.Equal(StatusCode.Success, Await(club.SignUp()));
        return club;
    }

    private void Visit<T>(int device) where T : RtmPanel
    {
        // Every visit makes a new game, so cuts and edits set on the wire of the one before do not
        // carry over.
        game?.World.Quit();
        game = new(server.Installation, Path.Combine(devices, $"{device}"));
        game.Enter(LivePlayer.Level);
        game.WaitFor("the panel", () => game.World.Find<T>() != null);
    }
}
