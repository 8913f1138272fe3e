using Zel.Club;
using Zel.Live;
using Zel.Match;
using Zel.Network;
using Zel.Workbench.Journeys;

namespace Zel.Tests;

/// <summary>The seasoned club in live tournaments, while line, server and game fail it.</summary>
public sealed class LiveMishapTests : IDisposable
{
    private const int Stake = 1;

    private readonly Bench bench;
    private readonly HashSet<string> broken = [];
    private GameClient game;

    public LiveMishapTests()
    {
        GameContent.Load();
        bench = WorkbenchTests.OpenBench();
        game = bench.StartGame(new());
        game.Open(LivePlayer.Level);
        game.WaitFor("the opening's end", () => RtmOpening.effectStatus != RtmOpening.EffectStatus.PLAYING);
        LiveJourney.SignUp(game);
    }

    private static UserData Club => GameStateManager.UserData.Value!;

    public void Dispose() => bench.Dispose();

    [Fact]
    public void A_server_that_dies_before_each_of_its_answers_takes_one_stake_and_pays_one_prize()
    {
        var (coins, tickets) = LiveJourney.Held;
        game.KillServerAtBreaks();
        BreakEachRequestOnce();
        var player = new LivePlayer(game, OpenRoom);

        var isChampion = player.PlayToEnd().Champion!.Team.IsOwn;

        var terms = RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetItemCnt(1, Stake)!;
        coins += terms.award_coin_participant - Stake;
        Assert.Equal(isChampion ? (coins + 2 * Stake + terms.award_coin_champion, tickets + 1) : (coins, tickets), LiveJourney.Held);
        Assert.Equal((player.Matches, 10, true), (RealtimeMatchScene.UserCampaignProgress, broken.Count, game.IsFree));
    }

    [Fact]
    public void A_cut_line_on_any_way_into_a_room_and_a_game_closed_at_half_time_cost_nothing()
    {
        var coins = LiveJourney.Held.Coins;
        BreakEachRequestOnce();
        game.Press("C_LIVE_JOIN_ROOM");
        LiveJourney.AwaitHold(game);
        game.Press("C_LIVE_BROWSER");
        game.CloseDialog();
        game.Click(TextDataManager.Change("C_LIVE_BROWSER_ALL"));
        game.Rest();
        var room = LiveJourney.FindOpenRoom(game);
        game.PressKey(Engine.Key.Escape);
        new LivePlayer(game, () => JoinByKey(room.room_key)).PlayUntil(IsInRoom);
        Assert.Equal(coins - room.bet_count, LiveJourney.Held.Coins);

        game.Click("Back");
        game.Press("C_COMMON_BUTTON_YES");
        new LivePlayer(game, TakeQuickMatch).PlayUntil(() => IsInRoom() && game.Shows("Quick match"));
        Assert.Equal(coins, LiveJourney.Held.Coins);

        new LivePlayer(game, () => { }).PlayUntil(() => TeamManager.Instance != null && game.World.Find<TheGame>() is { is2ndHalf: true });
        Assert.True(Club.match_point < Club.max_match_point);
        game = game.ComeBack(TimeSpan.Zero);
        game.Enter(LivePlayer.Level);
        game.WaitFor("the match again", () => game.World.Find<RtmPanelTournament>() is { Standings.Own.matchState: MatchState.Waiting });
        Assert.Equal(Club.max_match_point, Club.match_point);
    }

    private bool IsInRoom() => game.IsFree && game.World.Find<RtmPanelRoom>() is { mTeamPlateGrid.ValidTeamPlateCount: > 0 };

    /// <summary>The server does each kind of live request, and the first time its answer is lost.</summary>
    private void BreakEachRequestOnce() => game.Wire.Leaving = path =>
    {
        var isLive = path.Contains("realtime", StringComparison.Ordinal) || path.Contains("tournament", StringComparison.Ordinal);
        game.Wire.BreakAt = isLive && broken.Add(path) ? path : null;
    };

    private void TakeQuickMatch()
    {
        if (!game.PressAny("C_LIVE_QUICK")) game.PressKey(Engine.Key.Escape);
    }

    private void JoinByKey(int key)
    {
        LiveJourney.AwaitHold(game);
        game.Type($"{key}");
        game.Press("C_LIVE_JOIN");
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
