using System.Globalization;

namespace Zel.Server;

/// <summary>A piece of work on the world: one transaction, and the moment in which it happens.</summary>
internal class Work(Sql sql, DateTimeOffset moment)
{
    public Sql Sql => sql;

    /// <summary>The server's date and time, as tables and players read them.</summary>
    public DateTime Now { get; } = moment.DateTime;

    public string NowText => Now.ToString(ServerTime.Format, CultureInfo.InvariantCulture);

    /// <summary>The same moment in seconds since 1970, for reckoning.</summary>
    public long Time { get; } = moment.ToUnixTimeSeconds();

    /// <summary>The number of the day that the game counts; it begins some hours after midnight.</summary>
    public int Day => DayOf(Now);

    /// <summary>A moment in seconds as tables and players read it.</summary>
    public string ToText(long time) =>
        DateTimeOffset.FromUnixTimeSeconds(time).ToOffset(moment.Offset).ToString(ServerTime.Format, CultureInfo.InvariantCulture);

    public static int DayOf(DateTime moment) => DateOnly.FromDateTime(moment.AddSeconds(-Constant("GREETING_TIME_SPAN"))).DayNumber;

    public static int Constant(string name) => GameConstantDataManager.Get(name).intValue;
}
