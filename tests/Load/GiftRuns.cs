using System.Diagnostics;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>A page of the gift list of a club of 250, there and back.</summary>
internal static class GiftRuns
{
    private const int Men = 250, Runs = 600, WantedMilliseconds = 10;

    public static async Task<bool> Run()
    {
        var folder = Directory.CreateTempSubdirectory("zel").FullName;
        try
        {
            await using var server = await GameServer.Start(["--urls", "http://127.0.0.1:0", "--data", folder]);
            using var player = new Player(server.Address, InstallationSettings.Load(folder));
            await player.Ask(Command.GetApplicationStatus);
            await player.Arrive();
            await (await server.World).Write((sql, moment) => Fill(new(sql, moment), player.UserId));

            var times = new List<double>();
            for (var run = 0; run < Runs; run++)
            {
                var start = Stopwatch.GetTimestamp();
                if ((await player.Ask(Command.GetGifts, query: "&limit=100&offset=100")).Code != StatusCode.Success) return false;
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            times.Sort();
            Console.WriteLine($"half within {times[Runs / 2]:F1} ms, 9 of 10 within {times[Runs * 9 / 10]:F1} ms");
            return times[Runs / 2] < WantedMilliseconds;
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static bool Fill(Work work, int club)
    {
        foreach (var person in PcFootballerDataManager.AllData.TakeLast(Men - Footballers.All(work, club).Count))
            Footballers.Add(work, Footballers.Make(person, club));
        return true;
    }
}
