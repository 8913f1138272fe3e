using System.Diagnostics;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>
/// Times every screen of the seasoned club, beside the level "Stadium" as a yardstick for the machine. What a screen holds should be
/// seen within 0.3 s of its last reply (top page and line-up 1 s), its frames should take at most a third longer than the yardstick's,
/// and at rest nothing should make garbage but the ticking of clocks, nor take more than 15 % of a core where no figure breathes. What
/// misses that is marked.
/// </summary>
public sealed class ScreenBenchmark(Venue venue)
{
    private const float Frame = FrameTimer.Frame;
    private const int Settling = 300, Resting = 180, Moving = 90, WheelEvery = 6;
    private const double LongestWait = .3, LongestWaitForLarge = 1, SlowestFrame = 4 / 3.0;

    /// <summary>In frames a second: two clocks may stand on a page, and what one writes is painted in the next frame.</summary>
    private const double MostGarbage = 4.5;

    /// <summary>As a share of one core, drawing by the processor included.</summary>
    private const double MostWork = .15;

    private static readonly GameScene[] large = [GameScene.Top, GameScene.Team];

    /// <summary>They show no page of their own.</summary>
    private static readonly GameScene[] passages = [GameScene.Blank, GameScene.LoadMotion];

    private readonly Projector projector = new(venue);
    private readonly Dictionary<FlatRenderer, long> firstSeen = [];
    private readonly List<double> times = new(Math.Max(Resting, Moving));
    private World? watched;
    private long answered;

    /// <summary>All moments leave out what the looking itself took.</summary>
    private long lookedFor, frameStart, arrived, reply;

    public void Run(Bench bench)
    {
        var yardstick = TimeStadium();
        venue.Onlooker = Watch;
        var game = bench.StartGame(venue);
        game.SignIn();
        Console.WriteLine($"\"Stadium\": {yardstick:0.0} ms");
        Console.WriteLine($"{"",-27}s until shown  ms at rest  ms moving  % of a core at rest  frames a second with garbage at rest");
        // Who has signed in stands on the top page already, so it comes last.
        foreach (var scene in Enum.GetValues<GameScene>().Except(passages).OrderBy(scene => scene == GameScene.Top))
        {
            if (!Venue.Catalogue.HasLevel(scene.GetLabel())) continue;
            frameStart = Stopwatch.GetTimestamp() - lookedFor;
            game.Open(scene.GetLabel());
            var shown = TimeUntilShown(game.World);
            // What belongs to the opening has ended by then, and the window has let go of the page before.
            Play(game.World, Settling);
            var (rest, load, garbage) = Play(game.World, Resting);
            var (moving, _, _) = Play(game.World, Moving, Stir);
            Console.WriteLine($"{scene.GetLabel(),-27}{shown,13:0.00}{rest,12:0.0}{moving,11:0.0}{load * 100,21:0}{garbage,38:0.0}"
                + (shown > (large.Contains(scene) ? LongestWaitForLarge : LongestWait) ? "  late" : "")
                + (Math.Max(rest, moving) > SlowestFrame * yardstick ? "  slow" : "") + (garbage > MostGarbage ? "  garbage" : "")
                + (load > MostWork && !game.World.FindAll<MeshRenderer>().Any(figure => figure.IsWorking) ? "  busy" : ""));
        }
        Console.WriteLine($"\"Stadium\" again: {TimeStadium():0.0} ms");

        void Stir(int frame)
        {
            var (screen, input) = (World.Current.Screen, World.Current.Input);
            input.Pointer = new(screen.Width * (.2f + .6f * frame / Moving), screen.Height / 2f);
            if (frame % WheelEvery == 0) input.Turn(frame < Moving / 2 ? -1 : 1);
        }
    }

    private double TimeStadium()
    {
        var world = new SteppedGame(venue, seed: 0).World;
        world.LoadLevel("Stadium");
        Play(world, Moving);
        var (median, _, _) = Play(world, Resting);
        world.Quit();
        return median;
    }

    /// <summary>From its last reply, or from its level's load, until the last piece is seen of those that stand there at rest.</summary>
    private double TimeUntilShown(World world)
    {
        var last = new Sight(world).Pieces.Max(seen => firstSeen.GetValueOrDefault(seen.Piece));
        return Math.Max(Stopwatch.GetElapsedTime(Math.Max(arrived, reply), last).TotalSeconds, 0);
    }

    /// <returns>
    /// the median of the frames in milliseconds, how much of a core they take at full speed, and how many of them made garbage, in a second
    /// </returns>
    private (double Median, double Load, double Garbage) Play(World world, int frames, Action<int>? act = null)
    {
        times.Clear();
        var (start, work, litter) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime, 0);
        for (var frame = 0; frame < frames; frame++)
        {
            var frameBegin = Stopwatch.GetTimestamp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            act?.Invoke(frame);
            venue.BeforeStep();
            world.Step(Frame);
            venue.Show(world);
            var time = Stopwatch.GetElapsedTime(frameBegin);
            if (GC.GetAllocatedBytesForCurrentThread() > before) litter++;
            times.Add(time.TotalMilliseconds);
            if (time.TotalSeconds < Frame) Thread.Sleep(TimeSpan.FromSeconds(Frame) - time);
        }
        var passed = Stopwatch.GetElapsedTime(start);
        work = Environment.CpuUsage.TotalTime - work;
        times.Sort();
        return (times[frames / 2], work.TotalSeconds / (frames * Frame), litter / passed.TotalSeconds);
    }

    /// <summary>Notes when each piece is first seen.</summary>
    private void Watch(SteppedGame game)
    {
        if (watched != game.World)
        {
            (watched = game.World).LevelLoaded += _ =>
            {
                firstSeen.Clear();
                arrived = frameStart;
            };
        }
        if (answered != game.Wire.AnsweredAt) reply = (answered = game.Wire.AnsweredAt) - lookedFor;
        if (projector.Show(game.World))
        {
            var now = Stopwatch.GetTimestamp();
            foreach (var seen in new Sight(game.World).Pieces)
                if (seen.Piece is not Picture { Texture: null })
                    firstSeen.TryAdd(seen.Piece, now - lookedFor);
            lookedFor += Stopwatch.GetTimestamp() - now;
        }
        frameStart = Stopwatch.GetTimestamp() - lookedFor;
    }
}
