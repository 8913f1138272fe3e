using System.Globalization;

namespace Zel.Workbench;

/// <summary>Says how far clocks must run ahead.</summary>
public static class ClockShift
{
    /// <summary>Cups, campaigns and bonuses go by the week, so whatever has to be the same every time happens at this hour.</summary>
    public const string Usual = "Wednesday 12:00";

    /// <param name="text">"Saturday 18:30" for the next such moment, or days and a time such as "2" or "1.06:00"</param>
    /// <returns>null when the text is neither</returns>
    public static TimeSpan? Read(string text)
    {
        if (text.Split(' ') is not [var name, var clock]) return ReadTime(text);
        if (!Enum.TryParse<DayOfWeek>(name, ignoreCase: true, out var day) || ReadTime(clock) is not { } time) return null;
        var now = DateTime.Now;
        var moment = now.Date.AddDays(day - now.DayOfWeek) + time;
        return (moment < now ? moment.AddDays(7) : moment).ToUniversalTime() - now.ToUniversalTime();
    }

    private static TimeSpan? ReadTime(string text) => TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time : null;
}
