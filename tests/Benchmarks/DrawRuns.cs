using System.Diagnostics;
using Zel.Acquisition;
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Benchmarks;

/// <summary>
/// Neither a step of the carousel nor the start of a presentation costs a frame over 30 ms, and fifty presentations leave no more than
/// 10 MB behind. Frames are the engine's: what the graphics card takes is seen with "play --stats".
/// </summary>
public static class DrawRuns
{
    private const int Presentations = 50, StarDraw = 2;

    public static void Measure()
    {
        var made = Path.Combine(Repository.Root, "artifacts", "content");
        var world = new World(
            new() { Resources = new ResourceFolder(Path.Combine(made, "resources")), Catalogue = new(typeof(Theme).Assembly) });
        GameLayers.SetUp(world.Layers);
        BundleStore.Server = Path.Combine(made, "bundles");
        var (starts, memory) = (new List<double>(), new List<double>());
        world.LoadLevel("New footballer");
        Longest(world, 60, () => { });
        for (var man = 0; man < Presentations; man++)
        {
            var scene = world.Find<PlayerGetScene>()!;
            Longest(world, 60, scene.SkipAction);
            // On this stage the end of one is the start of the next.
            starts.Add(Longest(world, 30, scene.OnClickScreenButton));
            memory.Add(GC.GetTotalMemory(forceFullCollection: true) / 1e6);
        }
        Tell("start of a presentation", starts);
        Console.WriteLine($"memory: {memory[0]:F1} MB after the first, {memory[^1]:F1} MB after {Presentations}");

        world.LoadLevel("Draw of several");
        Longest(world, 30, () => { });
        Longest(world, 30, world.Find<PlayerGetScene>()!.EndAction);
        DialogManager.Instance.DestroyAppliDialog();
        Longest(world, 30, () => world.Find<GachaScene>()!.onClick_Category(GachaGroupDataManager.Get(StarDraw)));
        Tell("step of the carousel", [.. GachaDataManager.MakeList(StarDraw).Skip(1).Select(_ => Longest(world, 30, StepOn))]);

        void StepOn() => world.FindAll<LabelButton>().First(button => button.Name == "Next").Click();
    }

    private static void Tell(string what, List<double> frames) =>
        Console.WriteLine($"{what}: {frames.Order().ElementAt(frames.Count / 2):F1} ms as a rule, {frames.Max():F1} ms at most");

    /// <summary>The longest of the frames from a deed on, in milliseconds.</summary>
    private static double Longest(World world, int frames, Action deed) => Enumerable.Range(0, frames).Max(frame =>
    {
        var start = Stopwatch.GetTimestamp();
        if (frame == 0) deed();
        world.Step(1f / 60);
        _ = world.Renderers;
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    });
}
