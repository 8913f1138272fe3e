using System.Diagnostics;
using Zel.Club;
using Zel.Engine;
using Zel.Match;

namespace Zel.Benchmarks;

/// <summary>
/// The team screen of a club of 250 before a match: it stands within a second, makes no garbage at rest, and ten matches leave nothing.
/// </summary>
public static class TeamRuns
{
    private const float Frame = 1f / 60;
    private const int Matches = 11, RestFrames = 600;

    public static void Measure()
    {
        var world = CreateWorld();
        world.Catalogue.AddLevel("Between", () => []);
        for (var match = 1; match <= Matches; match++)
        {
            var game = StageSquad.PrepareMatch(TheGame.MatchType.OfficialLeague);
            var (opening, frames) = Open(world);
            var garbage = Rest(world);
            TeamManager.Instance!.ReadyForCutScene();
            game.is2ndHalf = true;
            Open(world);
            world.LoadLevel("Between");
            for (var frame = 0; frame < 3; frame++) Step(world);
            var memory = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            Console.WriteLine($"match {match}: stands after {opening:F0} ms in {frames} frames, " +
                $"{garbage} bytes in {RestFrames} frames at rest, {memory:F2} MB left");
        }
    }

    /// <summary>With the built content and the club of 250.</summary>
    internal static World CreateWorld()
    {
        var world = SquadRuns.CreateWorld();
        StageSquad.SignIn(footballers: 250);
        return world;
    }

    private static (double Milliseconds, int Frames) Open(World world)
    {
        var (start, first) = (Stopwatch.GetTimestamp(), world.Frame);
        world.LoadLevel("Team");
        do Step(world);
        while (TeamManager.Instance is not { teamSetUp: true });
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds, world.Frame - first);
    }

    /// <summary>The world lets go of what is no longer seen when a picture asks what is.</summary>
    internal static void Step(World world)
    {
        world.Step(Frame);
        _ = world.Renderers;
    }

    private static long Rest(World world)
    {
        for (var frame = 0; frame < RestFrames; frame++) Step(world);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < RestFrames; frame++) Step(world);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
