using System.Globalization;

namespace Zel.Server;

/// <summary>The clock of a world. It stays in the time zone that the world was made in, wherever the computer travels.</summary>
internal sealed class WorldClock(TimeProvider system, TimeZoneInfo zone) : TimeProvider
{
    private const string ZoneName = "zone", ZoneOffset = "zone offset";

    public override TimeZoneInfo LocalTimeZone => zone;

    public Moment Now => new(GetUtcNow(), zone);

    public override DateTimeOffset GetUtcNow() => system.GetUtcNow();

    /// <summary>A world that has no zone yet takes the computer's.</summary>
    public static WorldClock Open(Sql sql, TimeProvider system)
    {
        var name = WorldFacts.Keep(sql, ZoneName, system.LocalTimeZone.Id);
        var offset = TimeSpan.Parse(WorldFacts.Keep(sql, ZoneOffset, system.GetLocalNow().Offset.ToString()), CultureInfo.InvariantCulture);
        // Another system may not know the name. The world then goes without summer time.
        return new(system, TimeZoneInfo.TryFindSystemTimeZoneById(name, out var zone)
            ? zone
            : TimeZoneInfo.CreateCustomTimeZone(name, offset, name, name));
    }
}
