/*
 * Times the help window and each of its topics, then looks for memory left behind by the windows
 * of the option scene. Topics are changed with the Down key, and their time is that of
 * PageRuns.Open, which steps and paints, plus that of reading the pictures' pixels. After that
 * OpenAndClose runs twice for each window, and the difference is printed.
 */
using System.Diagnostics;
using Zel.Engine;
using Zel.Home;

namespace Zel.Benchmarks;

/// <summary>A topic of the help appears within 50 ms, everything painted, and the windows of the options leave no memory behind.</summary>
public static class HelpRuns
{
    private const int Rounds = 100;

    public static void Measure()
    {
        var world = TeamRuns.CreateWorld();
        world.LoadLevel("Option");
        // Paints the options page beforehand. PageRuns paints a drawing only once, so the next
        // call counts just what the help window adds.
        PageRuns.Open(world);
        var scene = world.Find<OptionScene>()!;
        scene.OnButtonClickHelp();
        Console.WriteLine($"window with its first topic: {PageRuns.Open(world):F0} ms");
        foreach (var topic in HelpMenuDataManager.AllData.Skip(1))
        {
            world.Input.PressKey(Key.Down);
            world.Input.ReleaseKey(Key.Down);
            var time = PageRuns.Open(world);
            var decoding = Stopwatch.StartNew();
            foreach (var picture in world.Find<OP_HelpDataView>()!.imgList) _ = picture.Get<Picture>()!.Texture!.Pixels;
            Console.WriteLine($"{topic.text}: {time + decoding.Elapsed.TotalMilliseconds:F0} ms");
        }
        scene.helpView.CloseWindow();

        // The array fixes the set of windows before opening and closing them can change what the
        // world finds.
        foreach (var window in world.FindAll<GameWindow>(includeInactive: true).ToArray())
        {
            // The first hundred rounds absorb what a window loads once and keeps; only growth
            // during the second hundred is reported.
            var before = OpenAndClose(world, window);
            Console.WriteLine($"{window.Name}: {(OpenAndClose(world, window) - before) / 1024} KB more after {Rounds} openings");
        }
    }

    private static long OpenAndClose(World world, GameWindow window)
    {
        for (var round = 0; round < Rounds; round++)
        {
            window.OpendWindow();
            TeamRuns.Step(world);
            window.CloseWindow();
            TeamRuns.Step(world);
        }
        return GC.GetTotalMemory(forceFullCollection: true);
    }
}
