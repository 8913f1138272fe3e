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
            Display.ShareMemory();
            HttpClient.DefaultProxy = new OutwardProxy(HttpClient.DefaultProxy);
            if (arguments.Contains("--help"))
            {
                Display.Tell(Options.Help, Console.Out);
                return 0;
            }
            var options = Options.Read(arguments);
            GameFiles.Own.Check();
            Settings.StartsForDevelopment = options.Development;
            var catalogue = Venue.Catalogue;
            if (options.Visits.Append(options.Level).FirstOrDefault(name => name is not null && !catalogue.HasLevel(name)) is { } level)
                throw new ArgumentException($"There is no level \"{level}\". There are: {string.Join(", ", catalogue.LevelNames)}.");
            if (!options.IsWindowless && !Display.Exists)
            {
                var advice = GameFiles.Own.IsPublished ? "Start the game from a desktop." : "./play brings a virtual one.";
                Display.Tell(Display.IsWayland ? "Zel needs XWayland to open its window. Install it, and log in again."
                    : $"There is no screen to open a window on. {advice}");
                return Failed;
            }
            if (new Workshop(options, catalogue) is { IsAskedFor: true } workshop) return workshop.Run() ? 0 : Failed;
            using var server = options.IsWholeGame ? new LocalServer() : null;
            using var game = new Game(options, catalogue);
            return Play(game, server);
        }
        catch (ArgumentException error) when (error is not (ArgumentOutOfRangeException or ArgumentNullException))
        {
            Display.Tell(error.Message);
            return Misused;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A part of the game that is missing, a picture or the player's folder that can't be written: the message names it.
            Display.Tell(error.Message);
            return Failed;
        }
        catch (Exception error) when (error.GetBaseException() is DllNotFoundException library)
        {
            Display.Tell($"Zel can't start, as a library is missing. {library.Message.Split(". ")[0]}.");
            return Failed;
        }
    }

    private static int Play(Game game, LocalServer? server)
    {
        var (home, isLost) = (Utility.DataFolder, false);
        while ((Open(game, server, beginsAnew: isLost) ?? PlayOn(game, server)) is { } trouble)
        {
            Console.Error.WriteLine(trouble.Message);
            isLost = trouble is LostDeviceException;
            if (!game.Tell(trouble.Message, isLost)) return Failed;
            if (isLost) UiidUtility.Keeper!.SetAside();
            // The folder of the server that was played on lies in it.
            Utility.DataFolder = home;
        }
        return 0;
    }

    /// <summary>
    /// Why the game ended although nobody wanted that: its server can't open the world. A club that is signed in plays on, as the server
    /// may return before it is needed; its player hears of it at the title.
    /// </summary>
    private static Exception? PlayOn(Game game, LocalServer? server)
    {
        // Whoever closes the window while the sign shows has no server yet, and nothing to save.
        if (game.IsEnding) return null;
        Exception? trouble = null;
        game.Play(isOver: () =>
        {
            if (!GameStateManager.IsInGame) trouble = server?.Trouble;
            // The next world would not know which music it has to end.
            if (trouble is not null) Sound.StopBgm();
            return trouble is not null;
        });
        return trouble;
    }

    /// <summary>What keeps the player's own club from him; null when nothing does, or when he no longer wants to play.</summary>
    /// <param name="beginsAnew">He has agreed to leave it behind.</param>
    private static Exception? Open(Game game, LocalServer? server, bool beginsAnew)
    {
        if (server is null) return null;
        try
        {
            // It may take seconds to answer.
            var joining = Task.Run(server.Join);
            game.ShowSign(joining);
            if (game.IsEnding) return null;
            joining.GetAwaiter().GetResult();
            PlayerFolder.Open(server.IsPlayedOn, hasClub: server.HasClubs && !beginsAnew);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return DiskTrouble.Explain(error, Utility.DataFolder) ?? error;
        }
    }
}
