using Zel.Engine;

namespace Zel;

/// <summary>Measures by the clock of the device, so that it shows when somebody sets that clock back.</summary>
public sealed class StopWatchTimer
{
    private TimeSpan startTime;

    // In universal time: the hour that summer time gives and takes is no change of the clock.
    private static TimeSpan Now => World.Current.UtcNow - DateTimeOffset.UnixEpoch;

    public void Start() => startTime = Now;

    public void Reset() => Start();

    public void Stop() => startTime = TimeSpan.Zero;

    public TimeSpan GetElapsed() => Now - startTime;
}
