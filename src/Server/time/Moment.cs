namespace Zel.Server;

/// <summary>A moment in the world's time zone.</summary>
internal readonly record struct Moment(DateTimeOffset Instant, TimeZoneInfo Zone)
{
    public DateTimeOffset Local => TimeZoneInfo.ConvertTime(Instant, Zone);

    /// <summary>Seconds since 1970.</summary>
    public long Time => Instant.ToUnixTimeSeconds();

    public Moment At(long time) => new(DateTimeOffset.FromUnixTimeSeconds(time), Zone);

    /// <summary>The moment at which the world's clocks show a date and time.</summary>
    public Moment At(DateTime shown)
    {
        shown = DateTime.SpecifyKind(shown, DateTimeKind.Unspecified);
        return new(new DateTimeOffset(shown, Zone.GetUtcOffset(shown)), Zone);
    }
}
