/*
 * Plays a whole season, evening by evening, from the first lessons of a new player on. Play runs
 * the chores of each day in their order through Try, prints a line about the club, then leaps to
 * the next evening and restarts the game. Because a restart replaces the GameClient, the field
 * game changes during the season, and the requests of each former client are gathered in calls. At
 * the end these are counted against deeds, to show whether the player got round to everything.
 */
using System.Diagnostics;
using Zel.Home;
using Zel.Workbench.Journeys;
using static System.DayOfWeek;
using static Zel.Workbench.Journeys.ItemSteps;

namespace Zel.Workbench;

/// <summary>A new player who comes every evening for half an hour. It shows how fast the tables let a club grow.</summary>
public sealed class ScriptedSeason
{
    private const int Week = 7, MostLeftInBox = 20;

    /// <summary>In seconds of the game.</summary>
    private const int LongestChore = 400;

    private static readonly TimeSpan evening = TimeSpan.FromHours(19);

    /// <summary>In the order of an evening. A chore without days is done on all.</summary>
    private static readonly (Action<GameClient> Do, DayOfWeek[] Days)[] chores =
    [
        (Office.Collect, []),
        (Office.Greet, []),
        (Office.Combine, []),
        (Office.Scout, []),
        (Office.LineUp, []),
        (Office.MakeRoom, []),
        (Office.Coach, []),
        (Fixtures.TrainOneMan, [Sunday]),
        (Fixtures.Train, []),
        (Fixtures.PlayFriendly, [Sunday]),
        (Fixtures.PlayLive, [Saturday]),
        (Fixtures.PlayLeague, []),
        (Fixtures.PlayCup, []),
        (Fixtures.SignUpForTheWeekend, [Friday]),
        (Fixtures.PlayNightCup, [Friday]),
        (Fixtures.MeetLegends, []),
        (Office.Trade, [Thursday]),
        (Office.Shop, [Sunday]),
        (Office.Collect, []),
        (CompareWithServer, []),
    ];

    /// <summary>What he must have got round to in a fortnight, by the request that books it.</summary>
    private static readonly (string Name, string Request)[] deeds =
    [
        ("league matches", "save_league_match"), ("cup matches", "save_cup_match"), ("night cup matches", "save_night_cup_match"),
        ("legend matches", "save_legend_match"), ("training matches", "save_training_match"), ("friendlies", "save_friend_match"),
        ("live matches", "save_realtime_match"), ("self trainings", "save_individual_training"), ("draws", "play_gacha"),
        ("greetings", "greeting"), ("trades", "accept_trade"), ("purchases", "purchase_shop_item"), ("sales", "sell_item"),
        ("combinations", "play_item_combine"), ("spendings of points", "assign_bonus_points"),
    ];

    private readonly Stopwatch watch = Stopwatch.StartNew();
    /// <summary>
    /// Holds the requests of the clients that have been replaced; those of the running one are
    /// still on its wire.
    /// </summary>
    private readonly List<string> calls = [];
    /// <summary>
    /// Replaced at each restart, which is why the chores are given the client as an argument and
    /// keep none.
    /// </summary>
    private GameClient game;

    private ScriptedSeason(GameClient game) => this.game = game;

    private static DateTime Now => ClientState.Current.Now;

    /// <param name="worlds">Where each evening's world is kept, if anybody wants them.</param>
    public static Journey Of(int days, string? worlds = null) =>
        new("Season", game => new ScriptedSeason(game).Play(days, worlds), IsNewcomer: true, $"Monday {evening}");

    private static void CompareWithServer(GameClient game)
    {
        game.Visit(GameScene.Top);
        new WalkWatch(game).LetRest(hasLine: true);
        // The figures are noted before the server is asked, because its reply replaces the ones
        // that they are compared with.
        var shown = Standing();
        DrawsJourney.ExpectAgreement(game);
        var isFresh = false;
        GameStateManager.CupInfo.GetServer(came => isFresh = came, force: true);
        // The request is answered later, through the callback, so the comparison must wait for it.
        game.WaitFor("the club's places", () => isFresh);
        game.Expect(shown == Standing(), $"the server's {Standing()}, not {shown}");
        game.Expect(Own.user_box_cnt <= MostLeftInBox, $"an in-box that can be emptied, not {Own.user_box_cnt} entries");

        static (int, int, int, int, int, int) Standing() => (
            Own.league_id, GameStateManager.CupInfo.Value!.league_ranking, GameStateManager.CupInfo.Value.league_ranking_in_hometown,
            Own.level, Own.level_supporter_cnt, LineUpPower.GetTeamTotal());
    }

    private void Play(int days, string? worlds)
    {
        var pupil = new Pupil(game);
        pupil.Follow("the end of the lessons", () => GameStateManager.IsInGame && pupil.IsThrough);
        Console.WriteLine("day  league  level   power      money    ZEL  squad  in-box  seconds");
        for (var day = 1; day <= days; day++)
        {
            // Both are fixed before the chores, which let time pass themselves. A Monday evening
            // that runs past midnight keeps Monday's chores, and the leap still goes to Tuesday at
            // 19:00.
            var (today, next) = (Now.DayOfWeek, Now.Date.AddDays(1) + evening);
            // An empty list of days fits any day. Try uses the field game, so after a failure the
            // next chore gets the restarted client.
            foreach (var (chore, _) in chores.Where(chore => chore.Days is [] || chore.Days.Contains(today))) Try(chore, day);
            Console.WriteLine($"{day,3}{Own.league_id,8}{Own.level,7}{LineUpPower.GetTeamTotal(),8}{Own.game_point,11}{Own.Money,7}"
                + $"{Squad.Count,7}{Own.user_box_cnt,8}{watch.Elapsed.TotalSeconds,9:0}{(day % Week == 0 ? $"  week {day / Week}" : "")}");
            if (worlds != null) game.KeepWorld(Path.Combine(worlds, $"day {day:00}"));
            // The last evening ends without a restart, so its requests are still on the wire and
            // are added to the count below.
            if (day == days) break;
            game.LeapTo(next);
            StartAgain();
        }
        // A lookup gives an empty group for a request that was not made, so such a deed is printed
        // with 0.
        var counts = calls.Concat(game.Wire.Calls).ToLookup(call => call);
        Console.WriteLine(string.Join(", ", deeds.Select(deed => $"{deed.Name} {counts[deed.Request].Count()}")));
        // Some chores come only once a week, so a season under 14 days is counted but not judged.
        if (days < 2 * Week) return;
        foreach (var (name, request) in deeds) game.Expect(counts.Contains(request), name);
    }

    /// <summary>A chore that goes wrong fails the season, which goes on all the same: one run tells of all faults.</summary>
    private void Try(Action<GameClient> chore, int day)
    {
        try
        {
            // The limit is set anew for each chore and also covers the clearing up after it, so
            // one that hangs cannot use up the evening.
            game.Deadline = game.World.Time + LongestChore;
            chore(game);
            game.CarryOn();
            game.Deadline = double.PositiveInfinity;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // A JourneyFailure explains itself by its message, while other exceptions are printed
            // whole, with their stack. A cancellation is not caught here and ends the season, as
            // SeasonBenchmark needs it to.
            Console.Error.WriteLine($"day {day}, {chore.Method.Name}: {(failure is JourneyFailure ? failure.Message : failure)}");
            StartAgain();
        }
    }

    private void StartAgain()
    {
        // The requests must be saved before the restart, because the new client brings its own
        // wire.
        calls.AddRange(game.Wire.Calls);
        // Lifted here as well, since a chore that failed did not get as far as lifting its limit.
        game.Deadline = double.PositiveInfinity;
        game = game.Restart();
        game.Arrive();
        game.CarryOn("the top page", () => game.World.Level == "Top" && GameStateManager.BonusData == null);
    }
}
