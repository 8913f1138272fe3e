using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zel.DataBase;
using Zel.Engine;
using Zel.Footballers;
using Zel.Workbench;
using Zel.Match;

namespace Zel.Desktop;

/// <summary>The running program: a world, the window that shows it, and the player in front of it.</summary>
internal sealed class Game : IDisposable
{
    /// <summary>Where the game begins when no level is asked for.</summary>
    private const string FirstLevel = "Initial";

    /// <summary>After so many pictures a new level has loaded what it shows, and what it needed for that can go.</summary>
    private const int SettlingPictures = 4;

    private static readonly TimeSpan pauseBehind = TimeSpan.FromSeconds(.1);

    private readonly Options options;
    private readonly Catalogue catalogue;
    private readonly Window window;
    private readonly Speaker? speaker;
    private readonly Presenter presenter;
    private readonly PosixSignalRegistration[] signals;
    private readonly Statistics statistics = new();
    private World world;
    private World? watched;
    private int picturesOfLevel;
    private long levelFrame = -1, shownAt;
    private volatile bool isEnding;

    public Game(Options options, Catalogue catalogue)
    {
        (this.options, this.catalogue) = (options, catalogue);
        Display.KeepMemory();
        MemoryUtility.GiveBack = Display.GiveBackMemory;
        MemoryUtility.SetDeviceSleep = isAllowed => ScreenSleep.IsAllowed = isAllowed;
        BundleStore.Server = GameFiles.Own.Bundles;
        Debug.Listener = line => (line.StartsWith("error", StringComparison.Ordinal) ? Console.Error : TextWriter.Null).WriteLine(line);
        // Without a graphics card smooth edges cost too much for play, but a picture can wait.
        window = new("Zel", options.Size, options.IsPlain,
            isSmooth: Display.HasGraphicsCard || (options.Picture is not null || options.IsTrial) && !options.Stats);
        DataDefine.ReadResource = Resources.Text;
        speaker = options.IsTrial ? null : new(Resources);
        presenter = new(statistics);
        world = NewWorld();
        // A level that is opened alone has no sign-in before it that would bring the tables.
        if (options.Visits.Append(options.Level).Any(level => level is not null && catalogue.IsStage(level))) ShippedTables.Load();
        PosixSignal[] ends = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        signals = Array.ConvertAll(ends, signal => PosixSignalRegistration.Create(signal, End));
    }

    public static ResourceFolder Resources { get; } = new(GameFiles.Own.Resources);

    public IAudio Audio => speaker ?? (IAudio)new SilentAudio();

    /// <summary>The system has asked the program to end, or the player to close the window.</summary>
    public bool IsEnding => isEnding || Window.IsClosing;

    /// <summary>
    /// Shows the maker's sign while something else is awaited, or until the game is to end. The window may get its size only now, or be
    /// covered.
    /// </summary>
    public void ShowSign(Task awaited)
    {
        world.LoadLevel("Sign");
        // It is complete in its first frame, after that in which it is loaded.
        world.Step(World.FixedStep);
        do
        {
            world.Step(World.FixedStep);
            Window.Poll();
            Show(world);
        }
        while (!IsEnding && Task.WaitAny([awaited], TimeSpan.FromSeconds(World.FixedStep)) < 0);
    }

    /// <summary>Plays until the player, the game or the command line wants to end.</summary>
    /// <param name="begun">A world that was led to its level already; the command line's seconds count from now.</param>
    /// <param name="isOver">Asked before each frame whether something else ends it.</param>
    public void Play(World? begun = null, Func<bool>? isOver = null)
    {
        world = begun ?? world;
        var start = options.Script.Start = world.Time;
        var player = new PlayerInput(world);
        var (pacer, look) = (new FramePacer(), (Action)player.Read);
        try
        {
            options.Take?.Choose(world);
            if (begun is null) world.LoadLevel(options.Level ?? FirstLevel);
            while (!IsEnding && !world.WantsToQuit && (options.Picture is null || world.Time < start + options.After)
                && isOver?.Invoke() != true)
            {
                var step = 1f / world.TargetFrameRate;
                var steps = pacer.Wait(step, look);
                // A game of self training is paid for, and nobody can play it unseen. One that is over still has to be saved.
                if (Window.IsAway && world.Find<Minigame>() is { CurrentMode: < Minigame.Mode.Finish }) steps = 0;
                statistics.BeginFrame();
                for (; steps > 0; steps--)
                {
                    options.Script.Play(world);
                    world.Step(step);
                }
                if (IsDue) Show(world);
                if (!Window.IsAway) statistics.EndFrame(presenter.Draws);
            }
        }
        finally
        {
            if (options.Picture is { } file) Save(world, file);
            if (options.Stats) Console.WriteLine(statistics);
            world.Quit();
        }
    }

    /// <summary>Draws a frame for the player.</summary>
    public void Show(World shown)
    {
        shownAt = Stopwatch.GetTimestamp();
        if (shown != watched) (watched = shown).LevelLoaded += NoteLevel;
        world = shown;
        // A level that has not started yet shows all its panels at once, and no words: the old picture stays a frame longer.
        if (shown.Frame == levelFrame) return;
        if (++picturesOfLevel == SettlingPictures) MemoryUtility.Settle();
        presenter.Show(shown);
    }

    /// <summary>Shows a frame, and says whether nothing old is left in the window.</summary>
    public bool ShowsAll(World shown) => presenter.ShowsAll(world = shown);

    /// <summary>Says why the game can't begin, or not go on. True when the player wants it to go on.</summary>
    /// <inheritdoc cref="TroubleScene.Open"/>
    public bool Tell(string trouble, bool isLoss)
    {
        if (world.IsQuitting) world = NewWorld();
        TroubleScene.Open(world, trouble, isLoss);
        Play(world);
        world = NewWorld();
        return TroubleScene.IsToGoOn;
    }

    /// <summary>Writes what the window shows of a world; false when that is next to nothing.</summary>
    public bool Save(World shown, string file)
    {
        world = shown;
        presenter.Draw(shown);
        var isSomething = Write(file);
        // Copies of the screen take room that play never needs.
        if (options.Stats) MemoryUtility.GiveBack();
        return isSomething;
    }

    /// <summary>What the window shows of a world.</summary>
    public SKImage Look(World shown)
    {
        world = shown;
        presenter.Draw(shown);
        using var picture = Window.Picture(world.Screen);
        return SKImage.FromBitmap(picture);
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        speaker?.Dispose();
        window.Dispose();
    }

    /// <summary>
    /// Behind another program a page is shown less often. A match, which somebody may watch beside his work, goes on in full.
    /// </summary>
    private bool IsDue => Window.IsInFront || options.Stats || Stopwatch.GetElapsedTime(shownAt) >= pauseBehind
        || world.Cameras.Any(camera => camera is { IsWorking: true, IsOrthographic: false });

    private World NewWorld()
    {
        var next = new World(new()
        {
            Catalogue = catalogue,
            Resources = Resources,
            Audio = Audio,
            Screen = new((int)Window.Size.X, (int)Window.Size.Y),
        });
        GameLayers.SetUp(next.Layers);
        return next;
    }

    private void NoteLevel(string level) => (picturesOfLevel, levelFrame) = (0, watched!.Frame);

    private bool Write(string file)
    {
        using var picture = Window.Picture(world.Screen);
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        using var pixels = picture.PeekPixels();
        // The best packing takes longer than all drawing.
        pixels.Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2));
        return PictureContent.IsIn(picture);
    }

    private void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isEnding = true;
    }
}
