using System.Diagnostics;

namespace Zel.Workbench;

/// <summary>The day goes on as it does outside, perhaps ahead of it; only the seconds of the game pass as it is stepped.</summary>
internal sealed class SteppedClock : TimeProvider
{
    private readonly Stopwatch free = new();
    private long ticks;

    public TimeSpan Ahead { get; set; }

    /// <summary>Null for that of this computer, which the server has too.</summary>
    public TimeZoneInfo? Zone { get; set; }

    public override TimeZoneInfo LocalTimeZone => Zone ?? base.LocalTimeZone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => ticks + free.Elapsed.Ticks;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;

    public void Advance(float seconds) => ticks += (long)(seconds * TimeSpan.TicksPerSecond);

    /// <summary>From now on the seconds pass by themselves.</summary>
    public void Release() => free.Start();
}
