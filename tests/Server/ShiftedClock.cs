namespace Zel.Tests;

/// <summary>The system's clock, as far ahead as a test wants.</summary>
public class ShiftedClock : TimeProvider
{
    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;

    /// <summary>How long it takes until the clocks here show a date and time. They may be changed meanwhile.</summary>
    public TimeSpan Until(DateTime shown)
    {
        shown = DateTime.SpecifyKind(shown, DateTimeKind.Unspecified);
        return new DateTimeOffset(shown, LocalTimeZone.GetUtcOffset(shown)) - GetUtcNow();
    }
}
