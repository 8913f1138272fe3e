using System.Diagnostics;
using Zel.Acquisition;
using Zel.Engine;

namespace Zel.Benchmarks;

/// <summary>
/// A club with every item and 250 men: a tab opens within 100 ms and scrolls within a frame's 16 ms, the picker opens within 200 ms, and
/// fifty previews add less than 10 MB. Drawing is not part of it.
/// </summary>
public static class ItemRuns
{
    private const int Previews = 50, Book = 20;

    public static void Measure()
    {
        var world = SquadRuns.CreateWorld();
        _ = new FullClub(world);
        GameStateManager.ItemStack.UpdateData(ItemDataManager.AllData.ToDictionary(item => item.id, item => new ItemStack(item.id, 9)));
        world.LoadLevel("Inventory");
        while (world.Find<ItemTabPanelItem>() == null) SquadRuns.Step(world, 1);
        var (tabs, lists) = (world.Find<ItemScene>()!.Tabs, ItemScene.collectItems(GameStateManager.ItemStack.Value!.Values));
        foreach (var tab in (int[])[ItemScene.AvatarTab, ItemScene.EmblemTab, ItemScene.ItemTab, ItemScene.AvatarTab])
        {
            var opening = Time(world, () => tabs.Chosen!(tab));
            var flow = world.Find<CoverFlowList>()!;
            var frames =
                Enumerable.Range(0, 4 * flow.Length).Select(frame => Time(world, () => flow.Step(frame % 4 / 3), 1)).Order().ToList();
            Console.WriteLine($"{lists[tab].Count} entries, {flow.Length} in the strip: open in {opening:F0} ms, "
                + $"frames {frames[frames.Count / 2]:F1} ms, the longest {frames[^1]:F1} ms");
        }

        var (kits, before) = (tabs[ItemScene.AvatarTab], 0L);
        foreach (var (number, part) in lists[ItemScene.AvatarTab].Keys.Take(Previews + 1).Index())
        {
            kits.mItemTabPanelChildActivator.activate(kits, part, 1, skip: false);
            SquadRuns.Step(world, 20);
            kits.backFromChild(0);
            SquadRuns.Step(world, 20);
            if (number == 0) before = GC.GetTotalMemory(forceFullCollection: true);
        }

        Console.WriteLine($"{Previews} previews add {(GC.GetTotalMemory(forceFullCollection: true) - before) / 1e6:F2} MB");
        tabs.Chosen!(ItemScene.ItemTab);
        Console.WriteLine(
            $"the picker over {FullClub.Men} men opens in {Time(world, () => tabs[ItemScene.ItemTab].backFromChild(Book)):F0} ms");
    }

    /// <summary>The milliseconds for a deed and the frames until it is seen.</summary>
    private static double Time(World world, Action deed, int frames = 3)
    {
        var start = Stopwatch.GetTimestamp();
        deed();
        SquadRuns.Step(world, frames);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
