using Zel.Workbench;

namespace Zel.Desktop;

/// <summary>Starts the game as the command line wants it.</summary>
internal static class Launcher
{
    private const int Failed = 1, Misused = 2;

    public static int Run(string[] arguments)
    {
        try
        {
            var options = Options.Read(arguments);
            Settings.StartsForDevelopment = options.Development;
            var catalogue = Venue.Catalogue;
            if (options.Visits.Append(options.Level).FirstOrDefault(name => name is not null && !catalogue.HasLevel(name)) is { } level)
                throw new ArgumentException($"There is no level \"{level}\". There are: {string.Join(", ", catalogue.LevelNames)}.");
            if (!options.IsWindowless && !Display.Exists)
            {
                Console.Error.WriteLine("There is no screen to open a window on. ./play brings a virtual one.");
                return Failed;
            }
            if (new Workshop(options, catalogue) is { IsAskedFor: true } workshop) return workshop.Run() ? 0 : Failed;
            using var server = options.IsWholeGame ? new LocalServer() : null;
            using var game = new Game(options, catalogue);
            return Play(game, server);
        }
        catch (ArgumentException error)
        {
            Console.Error.WriteLine(error.Message);
            return Misused;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A picture or the player's folder that can't be written: the message names it.
            Console.Error.WriteLine(error.Message);
            return Failed;
        }
    }

    private static int Play(Game game, LocalServer? server)
    {
        try
        {
            server?.Join();
        }
        catch (DamagedFileException damage)
        {
            Console.Error.WriteLine(damage.Message);
            game.Tell(damage.Message);
            return Failed;
        }
        game.Play();
        return 0;
    }
}
