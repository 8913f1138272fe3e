namespace Zel.Server;

/// <summary>The system's clock, perhaps ahead of it.</summary>
internal sealed class ServerClock(TimeSpan ahead) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + ahead;
}
