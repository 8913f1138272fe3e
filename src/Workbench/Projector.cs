using System.Diagnostics;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Shows a game that is played by machine as fast as a player sees it.</summary>
internal sealed class Projector(Venue venue)
{
    private const double Frame = 1 / 60.0, LongestDelay = .25;

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double next;

    /// <summary>Draws a frame and waits for the next one. Where drawing can't keep up, frames are left out, as in the real game.</summary>
    /// <returns>whether it was drawn</returns>
    public bool Show(World world)
    {
        next += Frame;
        var now = watch.Elapsed.TotalSeconds;
        if (now >= next && now <= next + LongestDelay) return false;
        next = Math.Max(next, now);
        venue.Show(world);
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(next - watch.Elapsed.TotalSeconds, 0)));
        return true;
    }
}
