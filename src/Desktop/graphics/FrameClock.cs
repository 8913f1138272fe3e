using System.Diagnostics;

namespace Zel.Desktop;

/// <summary>
/// Measures frames in 60ths of a second. What nobody sees is forgotten by this clock, and not by the number of frames: a slow computer
/// draws few, and would keep the pictures of one page after the other.
/// </summary>
internal sealed class FrameClock
{
    /// <summary>In a longer pause nothing could be seen, so nothing grows older.</summary>
    private const int Longest = 15;

    private long last = Stopwatch.GetTimestamp();

    /// <returns>how long the last frame took</returns>
    public int Next()
    {
        var (from, now) = (last, Stopwatch.GetTimestamp());
        last = now;
        return (int)Math.Clamp(Math.Round(Stopwatch.GetElapsedTime(from, now).TotalSeconds * 60), 1, Longest);
    }
}
