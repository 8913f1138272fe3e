using Zel.DataBase;
using Zel.Live;
using Zel.Match;
using Zel.Network;
using Zel.Workbench.Journeys;

namespace Zel.Tests;

/// <summary>Rooms of players. A host and one guest play the real game, in turns; the others speak to the server themselves.</summary>
public sealed class LiveRoomTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    private const string Yes = "C_COMMON_BUTTON_YES";

    private readonly string devices = Directory.CreateTempSubdirectory("zel").FullName;
    private GameClient? game;

    public void Dispose()
    {
        game?.World.Quit();
        Directory.Delete(devices, recursive: true);
    }

    [Fact]
    public void All_see_the_same_bracket_through_a_kick_a_leave_a_rematch_and_a_missed_deadline()
    {
        GameContent.Load();
        var clubs = Enumerable.Range(0, 10).Select(Found).ToArray();
        var (host, guest, kicked) = (clubs[0], clubs[1], clubs[^1]);
        var key = OpenRoomToWatch();
        foreach (var club in clubs[3..]) Await(club.Enter(key));

        Visit<RtmPanelTop>(device: 1);
        game!.Press("C_LIVE_JOIN_ROOM");
        LiveJourney.AwaitHold(game);
        game.Type($"{key}");
        game.Press("C_LIVE_JOIN");
        game.Press(Yes);
        game.WaitFor("a full room", () => game.World.Find<RtmPanelRoom>() is { mTeamPlateGrid.ValidTeamPlateCount: 8 });
        Resume(guest);

        var room = Visit<RtmPanelRoom>(device: 0);
        game.Click<Engine.TouchButton>(button => button.Object.GetInParents<RtmTemaPlate>()?.Team?.UserId == kicked.Id);
        game.Press(Yes);
        game.WaitFor("a free seat", () => room.mTeamPlateGrid.ValidTeamPlateCount == 7);
        Await(clubs[2].Enter(key));
        game.WaitFor("a full room", () => room.mTeamPlateGrid.ValidTeamPlateCount == 8);
        game.Press("C_LIVE_START");
        game.WaitFor("the bracket", () => game.World.Find<RtmPanelTournament>() is { Standings: not null });
        Assert.False(game.CanPress("C_LIVE_NEXT_MATCH"));

        var seats = Array.ConvertAll(Bracket(guest)[..8], slot => clubs.Single(club => club.Id == slot!.Value.Id));
        // The guest is to come back, so his is not the club that leaves.
        if (seats[..2].Contains(guest)) Array.Reverse(seats);
        Await(seats[0].KickOff());
        Await(seats[1].KickOff());
        Await(seats[1].Leave());
        Await(seats[0].Save(1, 0));
        // The second pair ties. Of the rematch, and of the third pair, one match is never played.
        foreach (var (seat, goals) in new[] { (2, 1), (3, 1), (2, 2), (4, 0), (6, 3), (7, 0) }) Await(seats[seat].Play(goals, 0));
        server.Restart("--ahead", "00:15:00");
        var expected = Bracket(seats[0]);
        Assert.Equal([0, 2, 4, 6], expected[8..12].Select(slot => Array.FindIndex(seats, club => club.Id == slot!.Value.Id)).Order());
        foreach (var club in seats.Where(club => club != seats[1])) Assert.Equal(expected, Bracket(club));
        AwaitBracket(expected);
        Visit<RtmPanelTournament>(device: 1);
        AwaitBracket(expected);
        Resume(guest);

        foreach (var (seat, goals) in new[] { (0, 2), (2, 0), (4, 2), (6, 0), (0, 0), (4, 1) }) Await(seats[seat].Play(goals, 0));
        Visit<RtmPanelTournament>(device: 0);
        LiveJourney.ExpectDialog(game, "C_REALTIME_MATCH_TOURNAMENT_FINISH_MESSAGE");
        game.WaitFor("the champion", () => game.World.Find<RtmWinnerDialog>() != null);
        Assert.Equal(seats[4].Id, game.World.Find<RtmPanelTournament>()!.Standings!.Champion!.Team.UserId);
        Assert.Equal(3, Await(seats[4].Arrive()).rt_reward_cnt);
        Assert.Null(Await(host.Player.SignIn()).Json[Key.room_session_id]);
    }

    [Fact]
    public void A_table_club_keeps_its_formation_and_a_deck_an_opponent_or_a_champion_that_is_gone_is_no_dead_end()
    {
        const int Device = 10, LiveDeck = 3;
        const string ChampionOfTwo = nameof(TournamentArrangement.phase_2_position_1_user_info);
        GameContent.Load();
        var (host, guest) = (Found(Device), Found(Device + 1));
        int? tableMatch = null;
        while (tableMatch == null)
        {
            Gather(seats: 8);
            Await(host.StartTournament());
            tableMatch = Await(host.GetTournament()).npc_id;
        }
        GoToKickOff();
        var opponent = game!.World.FindAll<Team>().Single(team => team.userOrNPC == OpponentType.NpcTeam);
        Assert.Equal(LeagueNpcMatchDataManager.Get(tableMatch.Value).formation_id, opponent.SelectedFormationID);

        Resume(host);
        Gather(seats: 2);
        Await(host.StartTournament());
        GoToKickOff();
        Await(guest.Leave());
        game.Wire.Edit = reply => reply.Replace(ChampionOfTwo, $"{ChampionOfTwo}\":null,\"nobody");
        game.Press("C_GAME_LABEL_START");
        LiveJourney.ExpectDialog(game, "C_LIVE_PAIR_DECIDED");
        LiveJourney.ExpectDialog(game, "C_REALTIME_MATCH_TOURNAMENT_FINISH_MESSAGE");
        game.WaitFor("the top panel", () => game.World.Find<RtmPanelTop>() != null);

        Await(host.Player.SignIn());
        Gather(seats: 4);
        Visit<RtmPanelRoom>(Device);
        game.WaitFor("the guest", () => game.Shows($"Harbour {Device + 1}"));
        game.Press("C_LIVE_START");
        server.Change($"delete from teams where user_id = {host.Id} and kind = {LiveDeck}");
        game.Press(Yes);
        LiveJourney.ExpectDialog(game, "C_REALTIME_MATCH_ROOM_INVALID_REGULATION");
        game.WaitFor("the top panel", () => game.World.Find<RtmPanelTop>() != null);
        Assert.Equal(TournamentState.NonExistent, Await(guest.GetRoom()).tournament_state);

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

    private static T Await<T>(Task<T> request) => request.GetAwaiter().GetResult();

    private static void Await(Task request) => request.GetAwaiter().GetResult();

    private static (int Id, MatchState State, string? Goals)?[] Bracket(LiveClub club) => Array.ConvertAll(
        Await(club.GetTournament()).realtime_match_tournament_info.ToArray(),
        slot => slot is null ? null
            : ((int, MatchState, string?)?)(slot.user_id, slot.match_state, slot.user_score is "" ? "0" : slot.user_score));

    /// <summary>Goes on without the game, whose sign-in has ended the club's session.</summary>
    private static void Resume(LiveClub club) => club.Session = (string)Await(club.Player.SignIn()).Json[Key.room_session_id]!;

    private void AwaitBracket((int, MatchState, string?)?[] expected) => game!.WaitFor("the same bracket", () =>
    {
        if (game.Dialog != null) game.CloseDialog();
        return game.World.Find<RtmPanelTournament>()!.Standings?.Slots
            .Select(slot => slot is null ? null : ((int, MatchState, string?)?)(slot.Team.UserId, slot.matchState, $"{slot.userScore}"))
            .SequenceEqual(expected) == true;
    });

    /// <summary>A club that is past its first steps and has a live deck, on a device of its own.</summary>
    private LiveClub Found(int device)
    {
        GameClient.UseDevice(Path.Combine(devices, $"{device}"));
        var club = new LiveClub(new(server.Installation.Host, server.Installation, UiidUtility.Get()));
        Await(club.Player.Arrive());
        Await(club.Player.Ask(Command.ClubSignUp, club.Player.Club($"Harbour {device}")));
        server.Change($"update clubs set tutorial = {(int)TutorialState.COMPLETION}, help = -1 where id = {club.Id}");
        Assert.Equal(StatusCode.Success, Await(club.SignUp()));
        return club;
    }

    private T Visit<T>(int device) where T : RtmPanel
    {
        game?.World.Quit();
        game = new(server.Installation, Path.Combine(devices, $"{device}"));
        game.Enter(LivePlayer.Level);
        game.WaitFor("the panel", () => game.World.Find<T>() != null);
        if (typeof(T) == typeof(RtmPanelTop))
            game.WaitFor("the opening's end", () => RtmOpening.effectStatus != RtmOpening.EffectStatus.PLAYING);
        return game.World.Find<T>()!;
    }

    private int OpenRoomToWatch()
    {
        Visit<RtmPanelTop>(device: 0);
        game!.Press("C_LIVE_CREATE");
        LiveJourney.AwaitHold(game);
        game.Click("8");
        game.Click(TextDataManager.Change("C_LIVE_PRIVATE"));
        game.Press("C_LIVE_NEXT");
        LiveJourney.AwaitHold(game);
        game.Press("C_LIVE_CREATE");
        game.Press("C_COMMON_BUTTON_NO");
        var copied = "";
        game.World.Input.WriteClipboard = text => copied = text;
        game.Press("C_LIVE_COPY");
        game.WaitFor("the number", () => copied.Length == LiveRules.KeyDigits);
        return int.Parse(copied, null);
    }
}
