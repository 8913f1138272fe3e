/*
 * Plays an hour of frames in each of two live levels, as fast as they can be computed, and prints
 * the average frame, the growth in memory and the number of requests. Pass does the stepping, and
 * CountingLine sits in front of the current HTTP client to count what goes through.
 */
using System.Diagnostics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Benchmarks;

/// <summary>An hour of polls in a room, and one before the bracket of eight: what a frame takes, and what stays in memory.</summary>
public static class LiveRuns
{
    private const int FramesAMinute = 3600, Minutes = 60, WarmUp = 5;

    public static void Measure()
    {
        var world = TeamRuns.CreateWorld();
        foreach (var level in new[] { "Live private room", "Live bracket of eight" })
        {
            world.LoadLevel(level);
            // Five minutes of play come first, so that loading and first use do not show up as
            // growth.
            Pass(world, WarmUp);
            // Wrapped after the warm-up, so Calls starts at zero for each level and covers the
            // measured hour only.
            var line = new CountingLine(NetworkManager.Http);
            NetworkManager.Http = line;
            var (before, start) = (GC.GetTotalMemory(forceFullCollection: true), Stopwatch.GetTimestamp());
            Pass(world, Minutes);
            // An hour is 60 times 3,600, or 216,000 frames.
            var frame = Stopwatch.GetElapsedTime(start).TotalMilliseconds / (Minutes * FramesAMinute);
            var growth = (GC.GetTotalMemory(forceFullCollection: true) - before) / 1e3;
            Console.WriteLine($"{level}: {frame:F3} ms a frame, {growth:F0} KB more after an hour with {line.Calls} polls");
        }
    }

    private static void Pass(World world, int minutes)
    {
        for (var frame = 0; frame < minutes * FramesAMinute; frame++) TeamRuns.Step(world);
    }

    private sealed class CountingLine(IHttp line) : IHttp
    {
        public int Calls { get; private set; }

        public Task<HttpReply> Send(HttpCall call)
        {
            Calls++;
            return line.Send(call);
        }
    }
}
