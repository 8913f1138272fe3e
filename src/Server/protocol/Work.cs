using System.Globalization;

namespace Zel.Server;

/// <summary>A piece of work on the world: one transaction, and the moment in which it happens.</summary>
internal class Work(Sql sql, Moment moment)
{
    public Sql Sql => sql;

    /// <summary>All chance comes from here, so that a world with a seed goes the same way every time.</summary>
    public Random Dice => sql.Dice;

    public Moment Moment => moment;

    /// <summary>The server's date and time, as tables and players read them.</summary>
    public DateTime Now { get; } = moment.Local.DateTime;

    public string NowText => field ??= Now.ToString(ServerTime.Format, CultureInfo.InvariantCulture);

    /// <summary>The same moment in seconds since 1970, for reckoning.</summary>
    public long Time => moment.Time;

    /// <summary>The moment that it is in truth; a deed may be done long after it was due.</summary>
    public long Present { get; private init; } = moment.Time;

    /// <summary>The number of the day that the game counts; it begins some hours after midnight.</summary>
    public int Day => DayOf(Now);

    /// <summary>A moment in seconds as tables and players read it.</summary>
    public string ToText(long time) => At(time).NowText;

    /// <summary>
    /// A moment in seconds as something to count down to. The game takes the reply's own time from it, which summer time must not change
    /// in between.
    /// </summary>
    public string ToDeadline(long time) => Now.AddSeconds(time - Time).ToString(ServerTime.Format, CultureInfo.InvariantCulture);

    /// <summary>A date and time of the tables in seconds.</summary>
    public long ToTime(DateTime shown) => moment.At(shown).Time;

    /// <summary>The same transaction at another moment.</summary>
    public Work At(long time) => new(sql, moment.At(time)) { Present = Present };

    public static int DayOf(DateTime moment) => DateOnly.FromDateTime(ServerTime.DayOf(moment)).DayNumber;

    public static DateTime StartOf(int day) =>
        DateOnly.FromDayNumber(day).ToDateTime(TimeOnly.MinValue).AddSeconds(Constant("GREETING_TIME_SPAN"));

    public static int Constant(string name) => GameConstantDataManager.Get(name).intValue;
}
