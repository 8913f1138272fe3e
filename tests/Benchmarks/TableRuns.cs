using System.Collections;
using System.Diagnostics;
using Zel.DataBase;

namespace Zel.Benchmarks;

/// <summary>A first start and a next one with all tables of the game, code that runs for the first time included.</summary>
public static class TableRuns
{
    public static void Measure()
    {
        var folder = Directory.CreateTempSubdirectory("zel");
        Utility.DataFolder = folder.FullName + "/";
        InstallationSettings.Current = InstallationSettings.LoadOrCreate(folder.FullName);
        var content = new ContentTables(FindContent(), new DateTime(2026, 1, 5), "http://server");
        var texts = ContentTables.Names.ToDictionary(name => name, name => content.Render(name, new DateTime(2026, 3, 18)));
        var versions = texts.ToDictionary(table => table.Key, _ => 1);

        Measure("set up and saved", GameTotalDataManager.Instance.SetupAll(versions, texts));
        Measure("loaded", GameTotalDataManager.Instance.LoadAll());
        folder.Delete(recursive: true);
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
        var longest = string.Join(", ", frames.OrderDescending().Take(5).Select(frame => $"{frame:F1}"));
        Console.WriteLine($"All tables {what} in {processor:F0} ms of processor time; the longest frames took {longest} ms.");
    }
}
