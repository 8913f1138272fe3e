/*
 * Times how long the server takes to hand over a full in-box, and judges the median of nine runs.
 * Each run joins a new player and fills his box before the clock starts, because collecting uses
 * the entries up.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>Collects an in-box of 2,000 entries with one request, there and back.</summary>
internal static class InBoxRuns
{
    private const int Entries = 2000, Runs = 9, WantedMilliseconds = 200;

    public static async Task<bool> Run(Trial trial)
    {
        var times = new List<double>();
        while (times.Count < Runs)
        {
            using var player = await trial.Join();
            await (await trial.Server.World).Write((sql, moment) => Fill(new(sql, moment), player.UserId));
            var (time, reply) =
                await Trial.Time(1, () => player.Ask(Command.ReceiveMultiUserBoxItem, new() { [Key.id] = new JsonArray() }));
            Console.WriteLine($"{reply.Data.Get<int>(Key.received_count)} entries in {time[0]:F0} ms");
            times.Add(time[0]);
        }
        // The runs are listed in the order they happened, so they are sorted here. Entry 4 of 9 is
        // the middle one.
        return times.Order().ElementAt(Runs / 2) < WantedMilliseconds;
    }

    private static bool Fill(Work work, int club)
    {
        var items = ItemDataManager.AllData;
        // The remainder goes round the first 100 items, so each is put in 20 times. The item data
        // must hold at least 100.
        for (var entry = 0; entry < Entries; entry++) InBox.Put(work, club, InBoxReason.REWARD, ItemType.ITEM, items[entry % 100].id, 1);
        return true;
    }
}
