/*
 * Tests the workbench that other checks rely on: the prepared club, the written journeys and the
 * random player. Every test gets a bench of its own, because xUnit runs the constructor and
 * Dispose around each one. Journeys bring a game to a known page, and the tests then inspect its
 * state, spoil it or walk on from there.
 */
using Zel.Engine;

namespace Zel.Tests;

/// <summary>The tools themselves, without a window: each must find what it is there for.</summary>
public sealed class WorkbenchTests : IDisposable
{
    private readonly Bench bench;

    public WorkbenchTests()
    {
        GameContent.Load();
        bench = OpenBench();
    }

    public void Dispose() => bench.Dispose();

    [Fact]
    public void The_seasoned_club_is_in_mid_career_and_plays_a_written_journey()
    {
        Journey.Named("Pages").Run(bench, new());
        var (club, squad) = (GameStateManager.UserData.Value!, GameStateManager.OwnedFootballerData.Value!.Values);
        Assert.Equal((25, 10), (club.level, club.league_id));
        Assert.InRange(squad.Count, 60, club.max_footballer_cnt);
        // Distinct and Order reduce the squad to its sorted rarities, so this demands at least one
        // footballer of each from 1 to 7 and none outside.
        Assert.Equal(Enumerable.Range(1, 7), squad.Select(footballer => footballer.commonData!.rarity_id).Distinct().Order());
        Assert.True(club.user_box_cnt > 30);
    }

    [Fact]
    public void The_random_player_finds_a_game_that_has_gone_wrong()
    {
        (string Complaint, Action Spoil)[] faults =
        [
            ("busy count", () => DialogManager.Instance.AddNetworkAccess()),
            ("modal count", () => DialogManager.Instance.AddModal()),
            ("something to answer", () => World.Current.Touches.Mask = 0),
            ("balances", () => GameStateManager.UserData.Value!.game_point++),
            ("error: spoilt", () => Debug.LogError("spoilt")),
            ("division by nobody", () => World.Current.Add(new("Fault") { Components = { new Faulty() } })),
        ];
        // Each fault starts from a newly run journey, so that the complaint found belongs to this
        // fault and not to the one before.
        foreach (var (complaint, spoil) in faults)
        {
            var game = Journey.To("Top").Run(bench, new());
            // He could leave by this key, and a new screen may fetch the club anew.
            EscapeHandler.Instance.Enabled = false;
            spoil();
            // If the walk ends without an exception, the message is null and the assertion fails.
            // A different complaint fails too, as the text must contain the expected one.
            Assert.Contains(complaint, Record.Exception(() => new RandomPlayer(game, 3).Walk(100))?.Message);
        }
    }

    [Fact]
    public void A_seed_repeats_its_walk()
    {
        var first = Walk(bench);
        // The first walk has changed the world of its bench, so the second needs a new one. The
        // seed alone would not make the diaries equal.
        using var other = OpenBench();
        Assert.Equal(first, Walk(other));

        static IReadOnlyList<string> Walk(Bench bench)
        {
            var player = new RandomPlayer(Journey.To("Top").Run(bench, new()), 7);
            player.Walk(25);
            return player.Diary;
        }
    }

    private sealed class Faulty : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("division by nobody");
    }

    /// <summary>
    /// The clock is set to the same usual time for every bench, which lets two of them start alike.
    /// </summary>
    internal static Bench OpenBench() =>
        new(Path.Combine(AppContext.BaseDirectory, "zel-server.dll"), ClockShift.Read(ClockShift.Usual)!.Value);
}
