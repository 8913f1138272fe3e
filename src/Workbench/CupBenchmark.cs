using System.Diagnostics;
using Zel.Competitions;

namespace Zel.Workbench;

/// <summary>Times the frames of a way through the cup's screen, and counts those that make garbage while only its clock ticks.</summary>
public sealed class CupBenchmark(Venue venue)
{
    private const float Frame = FrameTimer.Frame;
    private const int IdleSeconds = 10;

    public void Run(Bench bench)
    {
        var game = bench.StartGame(venue);
        game.SignIn();
        var timer = new FrameTimer(venue, game);
        // Nothing was drawn on the way here, but a player comes from a page that he has seen.
        timer.Time("the top page before", () => { }, 1);
        foreach (var visit in new[] { "first", "second" })
        {
            Console.WriteLine($"{visit} visit");
            timer.Time("arrival", () => GameStateManager.GotoScene(GameScene.RepresentationGame), 1);
            var scene = game.World.Find<RepresentationGameScene>()!;
            timer.Time("cover and prizes", () => { }, 5);
            CountGarbage(game);
            timer.Time("past cups", scene.History.OnClickRecord, 1);
            timer.Time("my page", scene.OnClickNextButton, 1);
            timer.Time("helpers", scene.MyPage.OnClickFriendPlayer, 1);
            timer.Time("match", scene.OnClickNextButton, 1);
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
}
