using System.Collections;
using System.Diagnostics;
using Zel.DataBase;

namespace Zel.Benchmarks;

/// <summary>
/// One start of the game with all its tables, code that runs for the first time included: the first in a data folder sets them up and
/// saves them, every later one loads them.
/// </summary>
public static class TableRuns
{
    public static void Measure(string dataFolder)
    {
        Utility.DataFolder = Path.GetFullPath(dataFolder) + "/";
        InstallationSettings.Current = InstallationSettings.LoadOrCreate(Utility.DataFolder);
        var content = new ContentTables(Repository.Content, new DateTime(2026, 1, 5), "http://server");
        string Render(string name) => content.Render(name, new DateTime(2026, 3, 18));

        // The first scene shows its texts before it loads anything.
        TextDataManager.Instance.Setup(Render("text_resources"), 0);
        if (Directory.Exists(Utility.GetCachePath()))
        {
            Measure("loaded", GameTotalDataManager.Instance.LoadAll());
            return;
        }
        var texts = ContentTables.Names.ToDictionary(name => name, Render);
        Measure("set up and saved", GameTotalDataManager.Instance.SetupAll(texts.ToDictionary(table => table.Key, _ => 1), texts));
    }

    private static void Measure(string what, IEnumerator run)
    {
        var frames = new List<double>();
        var (processor, pauses) = (Environment.CpuUsage.TotalTime, GC.GetTotalPauseDuration());
        bool isGoingOn;
        do
        {
            var (start, pause) = (Stopwatch.GetTimestamp(), GC.GetTotalPauseDuration());
            isGoingOn = run.MoveNext();
            frames.Add((Stopwatch.GetElapsedTime(start) - (GC.GetTotalPauseDuration() - pause)).TotalMilliseconds);
        }
        while (isGoingOn);
        var spent = Environment.CpuUsage.TotalTime - processor;
        Console.WriteLine($"All tables {what} in {spent.TotalMilliseconds:F0} ms of processor time; " +
            $"the longest frames took {string.Join(", ", frames.OrderDescending().Take(4).Select(frame => $"{frame:F1}"))} ms, " +
            $"clearing memory {(GC.GetTotalPauseDuration() - pauses).TotalMilliseconds:F1} ms more.");
    }
}
