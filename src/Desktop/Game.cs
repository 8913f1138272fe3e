using System.Runtime.InteropServices;
using SkiaSharp;
using Zel.DataBase;
using Zel.Engine;
using Zel.Match;

namespace Zel.Desktop;

/// <summary>The running program: a world, the window that shows it, and the player in front of it.</summary>
internal sealed class Game : IDisposable
{
    /// <summary>Where the game begins when no level is asked for.</summary>
    private const string FirstLevel = "Initial";

    /// <summary>After so many pictures a new level has loaded what it shows, and what it needed for that can go.</summary>
    private const int SettlingPictures = 4;

    private readonly Options options;
    private readonly Catalogue catalogue;
    private readonly Window window;
    private readonly Speaker speaker;
    private readonly Graphics graphics;
    private readonly PosixSignalRegistration[] signals;
    private readonly Statistics statistics = new();
    private World world;
    private int picturesOfLevel;
    private volatile bool isEnding;

    public Game(Options options, Catalogue catalogue)
    {
        (this.options, this.catalogue) = (options, catalogue);
        Display.KeepMemory();
        MemoryUtility.GiveBack = Display.GiveBackMemory;
        BundleStore.Server = ContentFolder.Bundles;
        Debug.Listener = line => (line.StartsWith("error", StringComparison.Ordinal) ? Console.Error : TextWriter.Null).WriteLine(line);
        // Without a graphics card smooth edges cost too much for play, but a picture can wait.
        window = new("Zel", (int)options.Size.X, (int)options.Size.Y, isSmooth: Display.HasGraphicsCard || (options.Picture ?? options.Tour) is not null && !options.Stats);
        DataDefine.ReadResource = Resources.Text;
        if (options.IsWholeGame) PlayerFolder.Open();
        speaker = new(Resources);
        graphics = new();
        world = NewWorld();
        // A level that is opened alone has no sign-in before it that would bring the tables.
        if (!options.IsWholeGame) ShippedTables.Load();
        signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM }.Select(s => PosixSignalRegistration.Create(s, End))];
    }

    private static ResourceFolder Resources { get; } = new(ContentFolder.Resources);

    /// <summary>Plays until the player, the game or the command line wants to end.</summary>
    public void Play()
    {
        var player = new PlayerInput(world.Input, world.Screen);
        var (pacer, look) = (new FramePacer(), (Action)player.Read);
        try
        {
            world.LoadLevel(options.Level ?? FirstLevel);
            while (!isEnding && !world.WantsToQuit && !Window.IsClosing && (options.Picture is null || world.Time < options.After))
            {
                var step = 1f / world.TargetFrameRate;
                var steps = pacer.Wait(step, look);
                statistics.BeginFrame();
                for (; steps > 0; steps--)
                {
                    options.Script.Play(world);
                    world.Step(step);
                }
                Draw();
                Window.Show();
                statistics.EndFrame(graphics.Draws);
                if (++picturesOfLevel == SettlingPictures) MemoryUtility.Settle();
            }
        }
        finally
        {
            if (options.Picture is { } file) Save(file);
            if (options.Stats) Console.WriteLine(statistics);
            world.Quit();
        }
    }

    /// <summary>Opens every level for a moment and keeps its picture; false when one shows nothing or reports an error.</summary>
    public bool Tour(string folder)
    {
        var isGood = true;
        foreach (var level in catalogue.LevelNames)
        {
            var problem = Visit(level, Path.Combine(folder, level + ".png"));
            Console.WriteLine(problem is null ? $"passed: level {level}" : $"failed: level {level}: {problem}");
            isGood &= problem is null;
        }
        return isGood;
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        speaker.Dispose();
        window.Dispose();
    }

    private World NewWorld()
    {
        var next = new World(new()
        {
            Catalogue = catalogue,
            Resources = Resources,
            Audio = speaker,
            Screen = new((int)Window.Size.X, (int)Window.Size.Y),
        });
        GameLayers.SetUp(next.Layers);
        next.LevelLoaded += _ => picturesOfLevel = 0;
        return next;
    }

    private void Draw()
    {
        world.Screen.Resize((int)Window.Size.X, (int)Window.Size.Y);
        graphics.Plan(world);
        statistics.BeginDrawing();
        graphics.Draw(world.Screen);
    }

    private string? Visit(string level, string file)
    {
        const float Step = 1f / 60, Stay = 1.5f;
        var (usual, errors) = (Console.Error, new StringWriter());
        Console.SetError(errors);
        try
        {
            world = NewWorld();
            world.LoadLevel(level);
            while (world.Time < Stay)
            {
                for (var i = 0; i < 6; i++) world.Step(Step);
                Draw();
                Window.Show();
            }
            var isSomething = Save(file);
            world.Quit();
            return errors.ToString() is { Length: > 0 } text ? text.Trim() : isSomething ? null : "it shows nothing";
        }
        catch (Exception error)
        {
            return error.ToString();
        }
        finally
        {
            Console.SetError(usual);
        }
    }

    /// <summary>Writes what the window shows; false when that is a single colour.</summary>
    private bool Save(string file)
    {
        Draw();
        var isSomething = Write(file);
        // Copies of the screen take room that play never needs.
        MemoryUtility.GiveBack();
        return isSomething;
    }

    private bool Write(string file)
    {
        using var picture = Window.Picture(world.Screen);
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        return pixels.ContainsAnyExcept(pixels[0]);
    }

    private void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isEnding = true;
    }
}
