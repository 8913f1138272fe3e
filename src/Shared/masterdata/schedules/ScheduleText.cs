using System.Globalization;

namespace Zel;

/// <summary>Dates of the tables as players read them, by their own clock.</summary>
public static class ScheduleText
{
    private const string DateKey = "C_CUP_VALUE_DATE";

    public static string Show(string date, string key = DateKey)
    {
        var moment = ServerTime.ToDevice(date);
        return Format(moment, key, moment.Year);
    }

    /// <summary>The date with or without its year, and a piece put in between day and time.</summary>
    public static string Show(string date, bool withYear, string between)
    {
        var moment = ServerTime.ToDevice(date);
        return withYear ? Format(moment, DateKey, moment.Year).Insert(11, between) : Format(moment, DateKey, "")[1..].Insert(6, between);
    }

    /// <summary>The short weekday in brackets.</summary>
    public static string Weekday(string date) => $"({TextDataManager.Change($"C_WEEKDAY_{(int)ServerTime.ToDevice(date).DayOfWeek}")})";

    private static string Format(DateTime moment, string key, object year) => string.Format(
        CultureInfo.InvariantCulture, TextDataManager.Change(key), year, moment.Month, moment.Day, moment.Hour, moment.Minute);
}
