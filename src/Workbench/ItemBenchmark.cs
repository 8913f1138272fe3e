using Zel.Acquisition;

namespace Zel.Workbench;

/// <summary>Times the frames of the tabs of items, for a club that seems to hold all there are.</summary>
public sealed class ItemBenchmark(Venue venue)
{
    private const int FramesAnItem = 4;

    public void Run(Bench bench)
    {
        var game = bench.StartGame(venue);
        game.SignIn();
        GameStateManager.ItemStack.UpdateData(ItemDataManager.AllData.ToDictionary(item => item.id, item => new ItemStack(item.id, 9)));
        game.Open("Inventory");
        var (timer, tabs) = (new FrameTimer(venue, game), game.World.Find<ItemScene>()!.Tabs);
        // The program's first picture takes longer than any tab.
        timer.Time("page", () => { }, 1);
        foreach (var tab in (int[])[ItemScene.AvatarTab, ItemScene.EmblemTab, ItemScene.ItemTab])
        {
            Console.WriteLine(tabs.Bar.Texts[tab]);
            timer.Time("opening", () => tabs.Chosen!(tab), 1);
            var strip = game.World.Find<CoverFlowList>()!;
            timer.Time($"scrolling through {strip.Length}", strip.Length * FramesAnItem, frame =>
            {
                if (frame % FramesAnItem == 0) strip.Step(1);
            });
        }
    }
}
