using System.Diagnostics;

namespace Zel.Workbench;

/// <summary>
/// Plays the season in the window, as fast as a player sees it. After an hour the game should take within 30 MB of what it took after ten
/// minutes, and always less than 450 MB.
/// </summary>
public sealed class SeasonBenchmark(Venue venue)
{
    private const int Minutes = 60, Days = 1000;

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly Projector projector = new(venue);
    private int minutes;
    private long most;

    public void Run(Bench bench)
    {
        venue.Onlooker = Watch;
        try
        {
            ScriptedSeason.Of(Days).Run(bench, venue);
        }
        catch (OperationCanceledException) when (minutes == Minutes)
        {
            // The hour is over.
        }
    }

    private void Watch(SteppedGame game)
    {
        projector.Show(game.World);
        if (game.World.Frame % 60 == 0) most = Math.Max(most, Environment.WorkingSet);
        if (watch.Elapsed.TotalMinutes < minutes + 1) return;
        minutes++;
        Console.WriteLine($"minute {minutes}: {Environment.WorkingSet / 1e6:0} MB, at most {most / 1e6:0} MB, "
            + $"{GC.GetTotalMemory(false) / 1e6:0.0} MB of objects, at {game.World.Level}");
        most = 0;
        if (minutes == Minutes) throw new OperationCanceledException();
    }
}
