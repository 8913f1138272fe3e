namespace Zel.Server;

/// <summary>The system's clock, perhaps ahead of it.</summary>
internal sealed class ServerClock(TimeSpan ahead) : TimeProvider
{
    public TimeSpan Ahead { get; set; } = ahead;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;
}
