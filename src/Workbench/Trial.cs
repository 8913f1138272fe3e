using System.Diagnostics;

namespace Zel.Workbench;

/// <summary>Plays something and says in one line whether it went well. A word on the error stream meanwhile fails it.</summary>
public static class Trial
{
    /// <summary>A stage shows by then what it is about.</summary>
    private const float Stay = 1.5f;

    public static bool Play(Journey journey, Bench bench, Venue venue) =>
        Judge(journey.Name, venue, () => journey.Run(bench, venue).Rest());

    /// <summary>The way to a level of the game, and its picture.</summary>
    public static Journey Visit(string level) => Journey.To(level) with
    {
        Name = $"level {level}",
        Play = game =>
        {
            // Some levels only lead on to another.
            var seen = new HashSet<string>(StringComparer.OrdinalIgnoreCase) { game.World.Level };
            game.World.LevelLoaded += loaded => seen.Add(loaded);
            game.Open(level);
            game.Expect(seen.Contains(level), "the level to open");
            Keep(game, level);
        },
    };

    public static bool VisitStage(string level, Venue venue) => Judge($"level {level}", venue, () =>
    {
        var game = new SteppedGame(venue, seed: 0);
        game.World.LoadLevel(level);
        game.Wait(Stay);
        game.WaitFor("what the stage loads", () => !game.IsLoading);
        Keep(game, level);
        game.World.Quit();
    });

    private static void Keep(SteppedGame game, string level)
    {
        game.Expect(game.Venue.Keep(game.World, level), "something to be seen in the middle of its picture");
        // That scene is there to show one.
        if (game.World.Find<TroubleScene>() != null) return;
        game.Expect(!DialogManager.IsExistInstance || !DialogManager.Instance.IsExistSystemDialog, "no error dialog");
    }

    private static bool Judge(string name, Venue venue, Action play)
    {
        var watch = Stopwatch.StartNew();
        var (usual, errors) = (Console.Error, new StringWriter());
        Console.SetError(errors);
        try
        {
            play();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Console.Error.WriteLine(error is JourneyFailure ? error.Message + FindLine(error) : error);
            venue.Keep(Engine.World.Current, $"failed {name}");
        }
        finally
        {
            Console.SetError(usual);
        }
        var (title, problem) = ($"{name} at {venue.Size.Width}x{venue.Size.Height}", errors.ToString().Trim());
        Console.WriteLine(problem.Length == 0
            ? $"passed: {title}, {watch.Elapsed.TotalSeconds:0} s"
            : $"failed: {title}\n    {problem.ReplaceLineEndings("\n    ")}");
        return problem.Length == 0;
    }

    /// <summary>Where in the written journey it happened.</summary>
    private static string FindLine(Exception error) => error.StackTrace?.Split('\n')
        .FirstOrDefault(line => line.Contains($"{typeof(Trial).Namespace}.Journeys.", StringComparison.Ordinal)) is { } line
        ? $"\n{line.Trim()}"
        : "";
}
