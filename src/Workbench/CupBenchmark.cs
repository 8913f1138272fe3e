using System.Diagnostics;
using Zel.Competitions;

namespace Zel.Workbench;

/// <summary>Times the frames of a way through the cup's screen, and counts those that make garbage while only its clock ticks.</summary>
public sealed class CupBenchmark(Venue venue)
{
    private const float Frame = 1f / 60;
    private const int Second = 60, IdleSeconds = 10;

    public void Run(Bench bench)
    {
        var game = bench.StartGame(venue);
        game.SignIn();
        // The first way also compiles the code, which a player waits for once.
        foreach (var visit in new[] { "first", "second" })
        {
            Console.WriteLine($"{visit} visit");
            Time(game, "arrival", () => GameStateManager.GotoScene(GameScene.RepresentationGame), 1);
            var scene = game.World.Find<RepresentationGameScene>()!;
            Time(game, "cover and prizes", () => { }, 5);
            CountGarbage(game);
            Time(game, "past cups", scene.History.OnClickRecord, 1);
            Time(game, "my page", scene.OnClickNextButton, 1);
            Time(game, "helpers", scene.MyPage.OnClickFriendPlayer, 1);
            Time(game, "match", scene.OnClickNextButton, 1);
            game.Open("Top");
        }
    }

    /// <summary>By the real clock, which the screen's own follows.</summary>
    private static void CountGarbage(GameClient game)
    {
        var (frames, bytes, watch) = (0, 0L, Stopwatch.StartNew());
        while (watch.Elapsed.TotalSeconds < IdleSeconds)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.World.Step(Frame);
            var made = GC.GetAllocatedBytesForCurrentThread() - before;
            (frames, bytes) = (frames + (made > 0 ? 1 : 0), bytes + made);
            Thread.Sleep(TimeSpan.FromSeconds(Frame));
        }
        Console.WriteLine($"  {IdleSeconds} s at rest: garbage in {frames} frames, {bytes} bytes");
    }

    private void Time(GameClient game, string what, Action act, int seconds)
    {
        var (times, longestStep) = (new List<double>(), 0.0);
        for (var frame = 0; frame < seconds * Second || game.IsWaiting; frame++)
        {
            game.Wire.WaitForReplies();
            var start = Stopwatch.GetTimestamp();
            if (frame == 0) act();
            venue.BeforeStep();
            game.World.Step(Frame);
            longestStep = Math.Max(longestStep, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            venue.Show(game.World);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        var median = times.Order().ElementAt(times.Count / 2);
        Console.WriteLine($"  {what}: {median:0.0} ms median, {times.Max():0.0} ms at most, {longestStep:0.0} ms without drawing");
    }
}
