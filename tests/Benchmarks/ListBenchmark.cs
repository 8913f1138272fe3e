using BenchmarkDotNet.Attributes;
using Zel.Engine;

namespace Zel.Benchmarks;

/// <summary>A frame without the graphics card's work, with a short and with a long list. The long one may cost 1.5 times as much.</summary>
[MemoryDiagnoser]
public class ListBenchmark
{
    private readonly ScrollList list = new() { ViewSize = new(336, 560) };
    private World world = null!;
    private int frame;

    [Params(10, 1000)]
    public int Rows { get; set; }

    [GlobalSetup]
    public void Open()
    {
        world = new(new() { Catalogue = new(typeof(ScrollList).Assembly) });
        world.Add(InterfaceCamera.Create());
        world.Add(new SceneObject("List") { Components = { list, new GalleryFootballers { Number = Rows } } });
        // Every row is seen once, so that none is spared for never having lived.
        for (var place = 0f; place <= 1; place += .25f / Rows)
        {
            list.ScrollPosition = place;
            Still();
        }
    }

    [Benchmark(Baseline = true)]
    public float Still()
    {
        world.Step(1f / 60);
        // What a picture asks of everything that is seen.
        var sum = 0f;
        for (var i = 0; i < world.Renderers.Count; i++)
        {
            var seen = world.Renderers[i];
            sum += seen.Object.ToWorld.M42 + seen.GroupOpacity + (seen.Clip?.Edges.Max.Y ?? 0);
        }
        return sum;
    }

    [Benchmark]
    public float Scrolling()
    {
        list.Scroller.JumpTo(list.Scroller.Max / 2 + frame++ % 40);
        return Still();
    }
}
