/*
 * Checks that a world left alone for a year opens quickly and has caught up with everything that
 * fell due. Run has Play leave unfinished business in a world on a Monday evening, and keeps a
 * copy of its database. Open then starts a server on that state with the clock a year further on,
 * three times over. Check compares the last world opened with the copy, through the queries in
 * Faults. Both the speed and the state must be right.
 */
using System.Diagnostics;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>A world that was closed on the evening of a cup and left alone for a year answers within 3 s.</summary>
internal static class YearAway
{
    /// <summary>
    /// Wanted is in seconds, unlike the times of a single request. MostPosted and LeastMoved are
    /// limits for the queries below.
    /// </summary>
    private const int Clubs = 8, Runs = 3, Wanted = 3, MostPosted = 6, LeastMoved = 40;

    /// <summary>Each finds nothing in a sound world. "before" is the world as it was, "news" what has come to the in-boxes since.</summary>
    private static readonly Dictionary<string, FormattableString> Faults = new()
    {
        ["deeds overdue"] = $"select count(*) from agenda where due_at < (select max(answered_at) from answered)",
        ["rounds of cups still open"] = $"select count(*) from cup_rounds where not is_closed",
        ["matches of closed rounds"] = $"select count(*) from cup_matches",
        ["trades and live rooms left over"] = $"select (select count(*) from trades where alive = 1) + (select count(*) from live_rooms)",
        ["in-boxes that have filled up"] =
            $"select count(*) from (select 1 from news group by user_id having count(*) > {MostPosted})",
        ["prizes posted twice"] =
            $"select count(*) from (select 1 from news group by user_id, target_type, target_id, stored_at having count(*) > 1)",
        ["cup clubs without a prize"] =
            $"select count(*) from cup_seats where not is_computer and ranking = 1 and user_id not in (select user_id from news)",
        ["leagues that stood still"] =
            $"""
            select count(*) < {LeastMoved} from clubs join before.clubs as old on old.id = clubs.id
            where old.is_computer and old.league_id <> clubs.league_id
            """,
    };

    public static async Task<bool> Run()
    {
        using ScratchWorld world = new(), before = new();
        var devices = Enumerable.Range(0, Clubs).Select(number => $"DEVICE-{number}").ToArray();
        var today = DateTime.Today;
        // The shift from now to 19:00 on next week's Monday. Adding 6 makes Monday day 0: a
        // Wednesday gives (3 + 6) % 7 = 2 and so 5 days, a Sunday 1 day, and a Monday 7 days, so
        // the shift does not point into the past.
        var monday = today.AddDays(7 - (((int)today.DayOfWeek + 6) % 7)).AddHours(19) - DateTime.Now;
        await Trial.Run(world.Folder, trial => Play(trial, devices), "--seasoned", devices[0], "--ahead", $"{monday:c}");
        // Trial.Run has shut its server down by now, so the file can be copied while nobody writes
        // to it.
        File.Copy(world.File, before.File);
        var best = double.MaxValue;
        for (var run = 0; run < Runs; run++)
        {
            // The daily copy as well, which a server makes before it opens.
            foreach (var file in Directory.GetFiles(world.Folder, "*.db*")) File.Delete(file);
            File.Copy(before.File, world.File);
            // Each run starts from the same copy, as the first opening would otherwise do the
            // year's work for the next. The best of three leaves out delays from other work on the
            // machine.
            best = Math.Min(best, await Open(world, devices[0], monday + TimeSpan.FromDays(365)));
        }
        // Check comes first so that its counts are printed even when the opening was too slow.
        return Check(world, before) && best < Wanted;
    }

    /// <summary>Leaves matches, a trade and a room unfinished.</summary>
    private static async Task<bool> Play(Trial trial, string[] devices)
    {
        var keeper = await trial.Server.World;
        // The first device has its club already from the "--seasoned" option, so the others are
        // founded here.
        foreach (var device in devices[1..]) await keeper.Write((sql, moment) => Regular.Found(new(sql, moment), device));
        foreach (var device in devices)
        {
            using var player = new Player(trial.Server.Address, InstallationSettings.Load(trial.Folder), device);
            await player.SignIn();
            // The trade needs a partner, so every club must have at least one friend in its list.
            var (cup, live, friend) = (new CupClub(player), new LiveClub(player), (await player.GetClub()).friend_list!.Split(',')[0]);
            await cup.TurnUp();
            for (var match = 0; match < 3; match++) await cup.Play(5);
            await new PlayedMatch(player).Play(2, 1);
            await live.Create();
            var drink = new TradeItemSendParameter([new() { item_id = 1, item_count = 1 }]);
            await player.Ask(Command.ProposeTrade, JsonHelper.ToJson(drink), $"&to_user_id={friend}");
        }
        return true;
    }

    /// <returns>the seconds until the first answer</returns>
    private static async Task<double> Open(ScratchWorld world, string device, TimeSpan ahead)
    {
        // The clock starts before the process does, so the result covers the start of the server
        // and its catching up until the first answer. It is restarted for the sign-in, which is
        // printed but not judged.
        var start = Stopwatch.GetTimestamp();
        using var server = new ServerProcess(world.Folder, "--ahead", $"{ahead:c}");
        using var player = server.NewPlayer(device);
        await player.Ask(Command.GetApplicationStatus);
        var (opened, processor) = (Stopwatch.GetElapsedTime(start).TotalSeconds, server.ProcessorTime.TotalSeconds);
        start = Stopwatch.GetTimestamp();
        await player.SignIn();
        var signedIn = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine($"answers after {opened:F1} s, with {processor:F1} s of a core; an old club signs in within {signedIn:F0} ms");
        return opened;
    }

    /// <summary>
    /// The attached database and the temporary view belong to this one connection, so all queries
    /// have to run on it, and after both exist.
    /// </summary>
    private static bool Check(ScratchWorld world, ScratchWorld old)
    {
        using var sql = world.Connect();
        sql.Run($"attach {old.File} as before");
        // Box ids grow, so an entry above the old highest id has come since the copy was made.
        sql.RunScript("create temp view news as select * from main.box where id > (select max(id) from before.box)");
        // A query gives a number of faults or, for the leagues, the result of a comparison: 39
        // clubs moved gives 1, a fault, and 40 gives 0.
        var counts = Faults.Select(fault => (Name: fault.Key, Count: sql.Find<int>(fault.Value))).ToList();
        foreach (var (name, count) in counts) Console.WriteLine($"{name}: {count}");
        return counts.TrueForAll(fault => fault.Count == 0);
    }
}
