/*
 * Plays 22 minigames, each followed by the self training page, and prints how long both took to
 * open and how much memory is left. Open loads a level and steps it twice; Measure then clicks on
 * the ball at intervals until the game ends or its frames run out.
 */
using System.Diagnostics;
using System.Numerics;
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Benchmarks;

/// <summary>Twenty games of self training in a row, each with its page before it: they leave nothing behind.</summary>
public static class MinigameRuns
{
    private const float Frame = 1f / 60;
    private const int Games = 22, PlayedFrames = 900, ClickEvery = 20;

    public static void Measure()
    {
        var world = TeamRuns.CreateWorld();
        for (var number = 1; number <= Games; number++)
        {
            // Odd numbers play the shooting game and even ones the other, so growth in either
            // shows up over several rounds.
            var level = number % 2 == 0 ? MinigameMain.Level : ShootingMinigameMain.Level;
            var opening = Open(world, level);
            var game = world.Find<Minigame>()!;
            // A game gets at most 900 frames, which is 15 seconds of its own time, with a click
            // every 20 frames or three times a second.
            for (var frame = 0; frame < PlayedFrames && game.IsAlive; frame++)
            {
                if (frame % ClickEvery == 0 && game.Rules.Ball is { } ball)
                {
                    // The pointer is set before the press, so that the click lands where the ball
                    // is on the screen in this frame.
                    world.Input.Pointer = game.Camera.WorldToScreen(ball.Place).AsVector2();
                    world.Input.Press();
                    world.Input.Release();
                }
                Step(world);
            }
            var page = Open(world, GameScene.SelfTraining.GetLabel());
            // Read once the page has replaced the game, so that what the game fails to release is
            // counted.
            var memory = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            Console.WriteLine($"game {number}: {level} stands after {opening:F0} ms, the page after {page:F0} ms, {memory:F2} MB left");
        }
    }

    private static double Open(World world, string level)
    {
        var start = Stopwatch.GetTimestamp();
        world.LoadLevel(level);
        Step(world);
        Step(world);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The world lets go of what is no longer seen when a picture asks what is.</summary>
    private static void Step(World world)
    {
        world.Step(Frame);
        _ = world.Renderers;
    }
}
