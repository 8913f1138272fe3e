namespace Zel.Tests;

/// <summary>The system's clock, as far ahead as a test wants.</summary>
public class ShiftedClock : TimeProvider
{
    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;
}
