/*
 * Fills a new player's club up to 250 footballers, then asks 600 times for a page of gifts and
 * passes if the median is below 10 ms.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>A page of the gift list of a club of 250, there and back.</summary>
internal static class GiftRuns
{
    private const int Men = 250, Runs = 600, WantedMilliseconds = 10;

    public static async Task<bool> Run(Trial trial)
    {
        using var player = await trial.Join();
        await (await trial.Server.World).Write((sql, moment) => Fill(new(sql, moment), player.UserId));
        var (times, _) = await Trial.Time(Runs, () => player.Ask(Command.GetGifts, query: "&limit=100&offset=100"));
        Console.WriteLine($"half within {times[Runs / 2]:F1} ms, 9 of 10 within {times[Runs * 9 / 10]:F1} ms");
        return times[Runs / 2] < WantedMilliseconds;
    }

    private static bool Fill(Work work, int club)
    {
        // Footballers the club already owns count towards the 250: with 20 there, 230 are added,
        // taken from the end of the data.
        foreach (var person in PcFootballerDataManager.AllData.TakeLast(Men - Footballers.All(work, club).Count))
            Footballers.Add(work, Footballers.Make(person, club));
        return true;
    }
}
