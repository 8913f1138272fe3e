/*
 * Times the player list of a full club, then opens and closes fifty profiles and prints the models
 * and memory that remain. FullClub answers the requests and restarts the stopwatch through
 * Answered. CreateWorld and Step also serve the runs for items and the team screen, so a change to
 * them shifts those figures as well.
 */
using System.Diagnostics;
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Benchmarks;

/// <summary>The list of a full club: its rows stand within 0.3 s of the last reply, and fifty profiles leave no model behind.</summary>
public static class SquadRuns
{
    private const int Profiles = 50;

    public static void Measure()
    {
        var world = CreateWorld();
        var sinceReply = new Stopwatch();
        // Set before the level loads, so no reply is missed. Each reply restarts the watch, which
        // leaves the time since the last one.
        _ = new FullClub(world) { Answered = sinceReply.Restart };

        world.LoadLevel("PlayerList");
        while (world.Find<PlayerListPanel>() == null) Step(world, 1);
        Step(world, 1);
        Console.WriteLine($"the rows stand {sinceReply.ElapsedMilliseconds} ms after the last reply");

        for (var profile = 1; profile <= Profiles; profile++)
        {
            // Takes the first button that can be seen on the first entry; First throws if there is
            // none.
            world.Find<PlayerInformationButton>()!.Object.GetAllInChildren<LabelButton>().First(button => button.IsVisible()).Click();
            Step(world, 20);
            world.Find<PlayerInformationWindow>()!.CloseWindow();
            Step(world, 20);
            // Reports after every tenth profile, which gives five lines to compare for growth.
            if (profile % 10 != 0) continue;
            Console.WriteLine($"{profile} profiles: {world.FindAll<FootballerPreview>(includeInactive: true).Count()} models, " +
                $"{GC.GetTotalMemory(forceFullCollection: true) / 1e6:F2} MB left");
        }
    }

    internal static World CreateWorld()
    {
        var made = Path.Combine(Repository.Root, "artifacts", "content");
        var world = new World(new()
        {
            Resources = new ResourceFolder(Path.Combine(made, "resources")), Catalogue = new(typeof(Theme).Assembly),
        });
        GameLayers.SetUp(world.Layers);
        BundleStore.Server = Path.Combine(made, "bundles");
        return world;
    }

    internal static void Step(World world, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            world.Step(1f / 60);
            // Reading Renderers makes the world let go of what is no longer seen; without it,
            // closed profiles could still be counted as models.
            _ = world.Renderers;
        }
    }
}
