namespace Zel.Tests;

/// <summary>Stands still until the test moves it.</summary>
public sealed class HandClock : TimeProvider
{
    public DateTimeOffset Now = DateTimeOffset.UnixEpoch;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => Now;

    public override long GetTimestamp() => Now.Ticks;
}
