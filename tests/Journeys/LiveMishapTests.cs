using Zel.Club;
using Zel.Live;
using Zel.Match;
using Zel.Network;
using Zel.Workbench.Journeys;

namespace Zel.Tests;

/// <summary>
/// The seasoned club goes every way of the live tournaments, and the first answer to each kind of request never reaches it. It has no deck
/// until its last room, so that no other starts before its time.
/// </summary>
public sealed class LiveMishapTests : IDisposable
{
    private const int Stake = 1;
    private const string Yes = "C_COMMON_BUTTON_YES";

    private static readonly Command[] requests =
        [.. Enum.GetValues<Command>().Where(one => one is >= Command.BrowseRealtimeMatchRooms and <= Command.StartRealtimeMatchTournament)];

    private static readonly Command[] looks =
    [
        Command.ConfirmRealtimeMatchRoomEntrance, Command.GetRealtimeMatchRegulation, Command.GetRealtimeMatchRoomInfo,
        Command.GetRealtimeMatchTournamentInfo, Command.GetRealtimeQuickMatchInfo, Command.ReflectTournamentResults,
    ];

    private readonly Bench bench;
    private readonly List<Command> sent = [];
    private readonly (int Coins, int Tickets) before;
    private GameClient game;
    private BrowsableRoom? visited;
    private bool isCut;

    public LiveMishapTests()
    {
        GameContent.Load();
        bench = WorkbenchTests.OpenBench();
        game = bench.StartGame(new());
        game.Open(LivePlayer.Level);
        before = LiveJourney.Held;
        // From the top page, for the very first request to be lost as well.
        game.Open("Top");
    }

    private static UserData Club => GameStateManager.UserData.Value!;

    private static bool HasDeck => GameStateManager.IsRealtimeMatchDeckSignUp();

    private bool HasKicked => sent.Contains(Command.KickUserFromRealtimeMatchRoom);

    private LivePlayer Player => new(game, GoIn) { InRoom = ActInRoom };

    public void Dispose() => bench.Dispose();

    [Fact]
    public void A_server_that_dies_after_each_change_takes_one_stake_and_pays_one_prize()
    {
        // Where nothing is stored, its death is no more than the cut line, and each start takes seconds.
        game.Wire.Broke = () =>
        {
            if (!looks.Contains(sent[^1])) bench.KillServer();
        };
        CutEachRequestOnce();
        PlayToEnd(repeatedSaves: 1);
    }

    [Fact]
    public void A_game_that_is_closed_at_each_request_and_at_half_time_takes_one_stake_and_pays_one_prize()
    {
        // Only once is a match given back, and that is to be at half-time.
        sent.Add(Command.StartRealtimeMatch);
        CutAndClose();
        RestartUntil(() => TeamManager.Instance != null && game.World.Find<TheGame>() is { is2ndHalf: true });
        Assert.True(Club.match_point < Club.max_match_point);
        Restart();
        RestartUntil(() => game.World.Find<RtmPanelTournament>() is { Standings.Own.matchState: MatchState.Waiting });
        Assert.Equal(Club.max_match_point, Club.match_point);

        RestartUntil(() => game.World.Find<RtmWinnerDialog>() != null);
        // Only a match that was shown to its end is reflected, and it may have been his only one.
        PlayToEnd(repeatedSaves: 0, Command.ReflectTournamentResults);
    }

    private void PlayToEnd(int repeatedSaves, params Command[] spared)
    {
        var isChampion = Player.PlayToEnd().Champion!.Team.IsOwn;
        var terms = RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetItemCnt(1, Stake)!;
        var (coins, tickets) = (before.Coins + terms.award_coin_participant - Stake, before.Tickets);
        Assert.Equal(isChampion ? (coins + 2 * Stake + terms.award_coin_champion, tickets + 1) : (coins, tickets), LiveJourney.Held);
        Assert.Equal(sent.Count(one => one == Command.SaveRealtimeMatch) - repeatedSaves, RealtimeMatchScene.UserCampaignProgress);
        Assert.Empty(requests.Except(sent).Except(spared));
        Assert.True(game.IsFree);
    }

    /// <summary>The server does each kind of live request, and the first time its answer is lost.</summary>
    private void CutEachRequestOnce() => game.Wire.Leaving = path =>
    {
        var live = Array.FindAll(requests, one => one.GetUrl() == path);
        game.Wire.BreakAt = live.Except(sent).Any() ? path : null;
        sent.AddRange(live);
    };

    private void CutAndClose()
    {
        CutEachRequestOnce();
        (isCut, game.Wire.Broke) = (false, () => isCut = true);
    }

    private void Restart()
    {
        game = bench.StartAgain(game.Venue);
        CutAndClose();
    }

    private void RestartUntil(Func<bool> isThere)
    {
        for (Player.PlayUntil(IsOver); isCut; Player.PlayUntil(IsOver)) Restart();

        bool IsOver() => isCut || isThere();
    }

    /// <summary>Asks for a quick match, visits a room that he has seen in the list, and opens two of his own.</summary>
    private void GoIn()
    {
        var hasVisited = sent.Contains(Command.LeaveRealtimeMatchRoom);
        switch (game.World.Find<RtmPanel>())
        {
            case RtmPanelTop when RtmOpening.effectStatus == RtmOpening.EffectStatus.PLAYING:
                break;
            case RtmPanelTop:
                Assert.Equal(before, LiveJourney.Held);
                if (HasKicked && !HasDeck) game.Press("C_LIVE_LINE_UP");
                else if (hasVisited) OpenRoom();
                else game.Press(sent.Contains(Command.GetRealtimeQuickMatchInfo) ? "C_LIVE_JOIN_ROOM" : "C_LIVE_QUICK");
                break;
            case RtmPanelKeyInput when !hasVisited:
                LiveJourney.AwaitHold(game);
                if (visited != null) game.Type($"{visited.room_key}");
                game.Press(visited != null ? "C_LIVE_JOIN" : "C_LIVE_BROWSER");
                break;
            default:
                visited ??= LiveJourney.Rooms(game).Where(room => room.bet_count > 0).MaxBy(room => room.room_lifetime);
                game.PressKey(Engine.Key.Escape);
                break;
        }
    }

    /// <summary>He leaves the room that he visits. Of his own he leaves the first after a kick, and starts the second.</summary>
    private void ActInRoom(RtmPanelRoom room)
    {
        var isHost = game.World.Find<RealtimeMatchScene>()!.InfoDesc.isRoomOwner;
        Assert.Equal(before.Coins - (isHost ? Stake : visited!.bet_count), LiveJourney.Held.Coins);
        if (!isHost || (HasKicked && !HasDeck))
        {
            game.PressKey(Engine.Key.Escape);
            game.Press(Yes);
        }
        else if (room.mTeamPlateGrid.ValidTeamPlateCount == 1)
        {
            game.Leap(TimeSpan.FromSeconds(12));
            game.Wait(3);
        }
        else if (HasKicked) game.PressAny("C_LIVE_START");
        else
        {
            game.Click<Engine.TouchButton>(button => button.Object.GetInParents<RtmTemaPlate>() != null);
            game.Press(Yes);
        }
    }

    private void OpenRoom()
    {
        game.Press("C_LIVE_CREATE");
        LiveJourney.AwaitHold(game);
        game.Click("2");
        game.Press("C_LIVE_NEXT");
        LiveJourney.AwaitHold(game);
        game.Click($"{Stake}");
        game.Press("C_LIVE_CREATE");
    }
}
