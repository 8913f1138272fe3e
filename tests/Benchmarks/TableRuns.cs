using System.Collections;
using System.Diagnostics;
using Zel.DataBase;

namespace Zel.Benchmarks;

/// <summary>A first start and a next one, with all tables of the game: how long each frame takes, code that runs for the first time included.</summary>
public static class TableRuns
{
    public static void Measure()
    {
        var content = new ContentTables(FindContent(), new DateTime(2026, 1, 5), "http://server");
        var texts = ContentTables.Names.ToDictionary(name => name, name => content.Render(name, new DateTime(2026, 3, 18)));
        var versions = texts.ToDictionary(table => table.Key, _ => 1);
        var registry = GameTotalDataManager.Instance;

        Measure("set up and saved", registry.SetupAll(versions, texts));
        Measure("loaded", registry.LoadAll());
    }

    public static string FindContent()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content");
    }

    private static void Measure(string what, IEnumerator run)
    {
        var frames = new List<double>();
        var before = Environment.CpuUsage.TotalTime;
        bool isGoingOn;
        do
        {
            var start = Stopwatch.GetTimestamp();
            isGoingOn = run.MoveNext();
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        while (isGoingOn);
        var processor = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        Console.WriteLine($"{frames.Count - 1} frames: tables {what}, {processor:F0} ms of processor time, the longest frame {frames.Max():F1} ms");
    }
}
