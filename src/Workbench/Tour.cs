using System.Collections.Concurrent;
using System.Diagnostics;

namespace Zel.Workbench;

/// <summary>
/// Runs many trials side by side. The game keeps its state in one place for the whole program, so each gets a program of its own; only
/// levels, which are quick, share one.
/// </summary>
public static class Tour
{
    private const int StagesTogether = 10, LevelsTogether = 8, ShortWalk = 200;

    private static readonly string[] Sizes = ["1280x720", "960x640"];

    /// <summary>Where walks begin, in turn: with the seasoned club, and as often with a new one, founded or still to be founded.</summary>
    private static readonly string[] Starts = ["Top", GameClient.Founding, GameStateManager.LOGIN_SCENE, "Initial"];

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(15);

    /// <summary>Every journey and every level in both sizes, and a few short walks; then the contact sheets.</summary>
    public static bool ShowEverything(string folder)
    {
        var levels = Venue.Catalogue.LevelNames.ToLookup(Venue.Catalogue.IsStage);
        var journeys = Journey.All.ToLookup(journey => journey.IsPlayedOnce);
        string[][] errands =
        [
            .. journeys[false].Select(journey => new[] { "--journey", journey.Name }),
            .. levels[false].Chunk(LevelsTogether).Concat(levels[true].Chunk(StagesTogether))
                .Select(some => new[] { "--visit", string.Join(',', some) }),
        ];
        foreach (var size in Sizes.Select(size => Path.Combine(folder, size)).Where(Directory.Exists))
            Directory.Delete(size, recursive: true);
        var isGood = Run(folder,
        [
            .. PlanWalks(1, Starts.Length, ShortWalk),
            .. journeys[true].Select(journey => new[] { "--journey", journey.Name, "--size", Sizes[^1] }),
            .. errands.SelectMany(errand => Sizes.Select(size => (string[])[.. errand, "--size", size])),
        ]);
        Parallel.ForEach(Sizes, size => ContactSheets.Make(Path.Combine(folder, size)));
        return isGood;
    }

    /// <summary>Lets the random player walk with one seed after the other.</summary>
    public static bool Walk(string folder, int firstSeed, int count, int deeds) => Run(folder, [.. PlanWalks(firstSeed, count, deeds)]);

    private static IEnumerable<string[]> PlanWalks(int firstSeed, int count, int deeds) =>
        from seed in Enumerable.Range(firstSeed, count)
        let size = Sizes[(seed / 2 + seed / Starts.Length) % Sizes.Length]
        select new[] { "--walk", $"{seed}", "--level", Starts[seed % Starts.Length], "--deeds", $"{deeds}", "--size", size };

    /// <summary>The first ones take longest, so that all end at about the same time.</summary>
    private static bool Run(string folder, string[][] errands)
    {
        var failed = 0;
        Parallel.ForEach(
            Partitioner.Create(errands, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = Environment.ProcessorCount },
            errand => Interlocked.Add(ref failed, Run([.. errand, "--pictures", folder]) ? 0 : 1));
        return failed == 0;
    }

    private static bool Run(string[] arguments)
    {
        string[] command = [.. ProgramCommand.Own, .. arguments];
        var start = new ProcessStartInfo(command[0], command[1..]) { RedirectStandardOutput = true };
        // The cores are shared out already.
        start.Environment["LP_NUM_THREADS"] = "0";
        using var program = Process.Start(start)!;
        var output = program.StandardOutput.ReadToEndAsync();
        if (!program.WaitForExit(Patience)) program.Kill(entireProcessTree: true);
        program.WaitForExit();
        var (lines, isGood) = (output.Result, program.ExitCode == 0);
        if (!isGood && !lines.Contains("failed: ", StringComparison.Ordinal)) lines += $"failed: it ended with code {program.ExitCode}\n";
        if (!isGood) lines += $"    again: ./play {string.Join(' ', arguments.Select(word => word.Contains(' ') ? $"'{word}'" : word))}\n";
        Console.Write(lines);
        return isGood;
    }
}
