/*
 * Turns the options of the command line into one job and runs it. Run picks the job by the first
 * pattern that fits, and its result says whether all went well. Each job builds the venue it
 * needs, with a window or a bench where the job calls for them, and these are disposed when it
 * ends.
 */
using Zel.Engine;
using Zel.Workbench;
using Zel.Workbench.Journeys;

namespace Zel.Desktop;

/// <summary>Does what the command line asks of the workbench: all that needs the seasoned club, and all that is judged.</summary>
internal sealed class Workshop(Options options, Catalogue catalogue)
{
    /// <summary>
    /// A level that the catalogue counts as a stage is not enough. Run's last case rests on this:
    /// without IsTrial, only a level can have made this true, so Level is not null there.
    /// </summary>
    public bool IsAskedFor => options.IsTrial || (options.Level is { } level && !catalogue.IsStage(level));

    /// <returns>whether all went well</returns>
    public bool Run()
    {
        try
        {
            // The first match wins, so the general IsTrial stands behind the special jobs.
            return options switch
            {
                { IsAboutScenes: true } => TryScenes(),
                { Benchmark: { } benchmark } => Time(benchmark),
                { Tour: { } folder } => Tour.ShowEverything(folder),
                { Guest: { } device } => PlayAsGuest(device),
                { Walks: > 0 } => Tour.Walk(options.Pictures, Math.Max(options.Walk, 1), options.Walks, options.Deeds),
                { IsTrial: true } => Try(),
                _ => Open(Journey.To(options.Level!)),
            };
        }
        catch (Exception error) when (error is JourneyFailure or OperationCanceledException)
        {
            // Only these two kinds of exception become a message and false; others go on to the
            // caller.
            Console.Error.WriteLine(error.Message);
            return false;
        }
    }

    /// <summary>Leads the way to a level, and leaves the game to the player.</summary>
    private bool Open(Journey way)
    {
        using var bench = new Bench(GameFiles.Own.Server, options.Ahead ?? default);
        using var game = new Game(options, catalogue);
        var venue = new DesktopVenue(game, options.Pictures) { Size = Size, Audio = game.Audio, IsInspected = false };
        // The journey runs to its end before the player gets the game. Bench and game must live
        // until Play returns.
        game.Play(way.Run(bench, venue).HandOver());
        return true;
    }

    private bool Try()
    {
        var levels = options.Visits.ToLookup(catalogue.IsStage);
        List<Journey> journeys = [.. levels[false].Select(Trial.Visit)];
        if (options.Journey is { } name) journeys.Add(Journey.Named(name));
        if (options.Season > 0) journeys.Add(ScriptedSeason.Of(options.Season, options.Worlds));
        if (options.Walk > 0) journeys.Add(RandomPlayer.From(options.Level ?? GameScene.Top.GetLabel(), options.Walk, options.Deeds));
        // All journeys share this bench, so the first one sets the clock unless Ahead is given.
        // With stages alone there is none.
        using var bench = journeys is [var first, ..]
            ? new Bench(GameFiles.Own.Server, options.Ahead ?? ClockShift.Read(first.At)!.Value, options.Seed > 0 ? options.Seed : null)
            : null;
        using var game = options.IsWindowless ? null : new Game(options, catalogue);
        // Without visits the last journey gives the name, so there must be one.
        var venue = new DesktopVenue(game, options.Pictures)
        {
            Size = Size, Series = options.Visits.Length > 0 ? null : journeys[^1].Name,
        };
        var failed = levels[true].Count(stage => !Trial.VisitStage(stage, venue));
        // A false result doesn't stop the others. The bench is there whenever this lambda is
        // called, since both need a journey.
        return failed + journeys.Count(journey => !Trial.Play(journey, bench!, venue)) == 0;
    }

    /// <param name="device">The folder of his device, with his name and the server's installation.</param>
    private bool PlayAsGuest(string device)
    {
        var venue = new DesktopVenue(null, options.Pictures) { Size = Size };
        // The folder's last part becomes the guest's name, so the path must not end with a
        // separator.
        var game = new GameClient(InstallationSettings.Load(device), device, options.Ahead ?? default, venue);
        LiveGuest.Play(game, Path.GetFileName(device));
        return true;
    }

    private bool TryScenes()
    {
        using var game = options.Sheets.Length > 0 ? new Game(options, catalogue) : null;
        var venue = new DesktopVenue(game, options.Pictures) { Size = Size };
        var isGood = Judge.Report(venue, options.Judged, options.Take);
        foreach (var scene in options.Sheets)
            Console.WriteLine(SceneSheets.Make(venue, scene, options.Take, Path.Combine("artifacts", "scenes")));
        return isGood;
    }

    private bool Time(Action<Venue, Bench> benchmark)
    {
        // Uses the usual clock and not options.Ahead.
        using var bench = new Bench(GameFiles.Own.Server, ClockShift.Read(ClockShift.Usual)!.Value);
        using var game = options.IsWindowless ? null : new Game(options, catalogue);
        benchmark(new DesktopVenue(game, options.Pictures) { Size = Size, IsInspected = false }, bench);
        return true;
    }

    private (int, int) Size => ((int)options.Size.X, (int)options.Size.Y);
}
