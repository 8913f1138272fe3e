using System.Globalization;

namespace Zel;

/// <summary>A cup of one evening; its id is also its cup number.</summary>
public class NightCupScheduleData : CupScheduleBase
{
    /// <summary>The number shown in the cup's name.</summary>
    public int disp_night_cup_number;

    /// <summary>The night cup that follows.</summary>
    public int next_night_cup_schedule_id;

    protected override int DisplayNumber => disp_night_cup_number;

    public string GetString_StartAt(bool in_isDrawYear, bool in_isDrawWeek) =>
        ScheduleText.Show(start_at, in_isDrawYear, (in_isDrawWeek ? ScheduleText.Weekday(start_at) : "") + "\n");

    public string GetString_EndAt(bool in_isDrawYear, bool in_isDrawWeek) =>
        ScheduleText.Show(end_at, in_isDrawYear, in_isDrawWeek ? ScheduleText.Weekday(end_at) : "\n");

    /// <summary>The time of day only.</summary>
    public string GetString_EndAt3() => ServerTime.ToDevice(end_at).ToString("HH:mm", CultureInfo.InvariantCulture);
}
