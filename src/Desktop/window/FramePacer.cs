using System.Diagnostics;

namespace Zel.Desktop;

/// <summary>
/// Turns real time into whole steps of the world: always 1/60 or 1/30 of a second long, however fast pictures are drawn.
/// </summary>
internal sealed class FramePacer
{
    /// <summary>Screens and clocks differ a little: a step that is nearly due is taken.</summary>
    private const double Early = .25;

    /// <summary>After a longer pause the world goes on where it stood, instead of hurrying after.</summary>
    private const double Longest = .25;

    private long last = Stopwatch.GetTimestamp();
    private double waiting;

    /// <summary>Waits until at least one step is due, and meanwhile looks after the player every 2 ms.</summary>
    /// <returns>how many steps are due</returns>
    public int Wait(float step, Action look)
    {
        while (true)
        {
            look();
            var now = Stopwatch.GetTimestamp();
            waiting = Math.Min(waiting + Stopwatch.GetElapsedTime(last, now).TotalSeconds, Longest);
            last = now;
            var due = (int)(waiting / step + Early);
            if (due > 0)
            {
                waiting -= due * step;
                return due;
            }
            Thread.Sleep((int)Math.Clamp((step * (1 - Early) - waiting) * 1000, 0, 2));
        }
    }
}
