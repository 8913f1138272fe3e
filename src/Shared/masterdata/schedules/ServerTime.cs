using System.Globalization;

namespace Zel;

/// <summary>Dates in tables are the server's; the device compares and shows them by its own clock.</summary>
public static class ServerTime
{
    public const string Format = "yyyy-MM-dd HH:mm:ss";

    /// <summary>What the end of the year 9999 stands for. Clocks of every time zone still reach it.</summary>
    private static readonly DateTime Never = DateTime.MaxValue.Date.AddDays(-1);

    /// <summary>The moment on the device's clock.</summary>
    public static DateTime ToDevice(string text) => Parse(text) + ClientState.Current.TimeDifference;

    /// <summary>Refuses the row of a table that has anything else for a date: whatever shows the row would fail.</summary>
    public static void Require(params ReadOnlySpan<string> dates)
    {
        foreach (var date in dates) _ = Parse(date);
    }

    /// <summary>The time between two moments on the device's clock, also if summer time begins or ends meanwhile.</summary>
    public static TimeSpan Between(DateTime from, DateTime to)
    {
        // A server in another zone may change its clocks in another night, or never: only its hour of today is known.
        if (ClientState.Current.TimeDifference != TimeSpan.Zero) return to - from;
        var zone = ClientState.Current.Zone;
        return (to - zone.GetUtcOffset(to)) - (from - zone.GetUtcOffset(from));
    }

    /// <summary>The day that the game counts for a moment on the server's clock; it begins some hours after midnight.</summary>
    public static DateTime DayOf(DateTime moment) => moment.AddSeconds(-GameConstantDataManager.Get("GREETING_TIME_SPAN").intValue).Date;

    /// <summary>Whether a period holds the device's date; its end is no longer part of it.</summary>
    public static bool IsWithin(string start_at, string end_at, DateTime date) => ToDevice(start_at) <= date && date < ToDevice(end_at);

    private static DateTime Parse(string text)
    {
        var moment = DateTime.ParseExact(text, Format, CultureInfo.InvariantCulture);
        return moment < Never ? moment : Never;
    }
}
