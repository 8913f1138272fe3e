using System.Runtime.InteropServices;
using SkiaSharp;
using Zel.DataBase;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>The running program: a world, the window that shows it, and the player in front of it.</summary>
internal sealed class Game : IDisposable
{
    /// <summary>Where the game begins when no level is asked for.</summary>
    private const string FirstLevel = "Initial";

    private readonly Options options;
    private readonly Window window;
    private readonly Speaker speaker;
    private readonly World world;
    private readonly PlayerInput player;
    private readonly Graphics graphics;
    private readonly PosixSignalRegistration[] signals;
    private readonly Statistics statistics = new();
    private volatile bool isEnding;

    public Game(Options options, Catalogue catalogue)
    {
        this.options = options;
        Display.KeepMemory();
        window = new("Zel", (int)options.Size.X, (int)options.Size.Y, isSmooth: Display.HasGraphicsCard || !options.Stats);
        var resources = new ResourceFolder(ContentFolder.Resources);
        DataDefine.ReadResource = resources.Text;
        if (options.Level is null) PlayerFolder.Open();
        speaker = new(resources);
        world = new(new()
        {
            Catalogue = catalogue,
            Resources = resources,
            Audio = speaker,
            Screen = new((int)Window.Size.X, (int)Window.Size.Y),
        });
        GameLayers.SetUp(world.Layers);
        BundleStore.Server = ContentFolder.Bundles;
        player = new(world.Input, world.Screen);
        graphics = new();
        signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM }.Select(s => PosixSignalRegistration.Create(s, End))];
    }

    /// <summary>Plays until the end; false when something went wrong.</summary>
    public bool Run()
    {
        world.LoadLevel(options.Level ?? FirstLevel);
        var pacer = new FramePacer();
        var look = player.Read;
        while (!isEnding && !world.WantsToQuit && !Window.IsClosing)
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
            if (options.Picture is not null && world.Time >= options.After) break;
            Window.Show();
            statistics.EndFrame(graphics.Draws);
        }
        if (options.Picture is { } file) Save(file);
        if (options.Stats) Console.WriteLine(statistics);
        world.Quit();
        return true;
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        speaker.Dispose();
        window.Dispose();
    }

    private void Draw()
    {
        world.Screen.Resize((int)Window.Size.X, (int)Window.Size.Y);
        graphics.Plan(world);
        statistics.BeginDrawing();
        graphics.Draw(world.Screen);
    }

    private void Save(string file)
    {
        Draw();
        using var picture = Window.Picture(world.Screen);
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    private void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isEnding = true;
    }
}
