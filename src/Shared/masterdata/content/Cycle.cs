using System.Globalization;

namespace Zel.DataBase;

/// <summary>How a table's rows come round: which rounds it holds at a time, and what counts up from one to the next.</summary>
/// <param name="Days">Length of a round.</param>
/// <param name="Past">Rounds kept behind the running one.</param>
/// <param name="Next">Rounds shown ahead of it.</param>
public record Cycle(int Days, int Past, int Next, params Counter[] Counters)
{
    private const int Month = 28;

    /// <summary>Players look up the cups of three years.</summary>
    private const int CupHistory = 39;

    /// <summary>For so long a spin that was earned waits at the slot machine.</summary>
    private const int LegendHistory = 13;

    // Worlds remember by number what a club has played, so no step ever changes. Rows that are added take numbers far above.
    private const int CupSchedules = 36;
    private const int CupNumbers = 12;
    private const int NightCups = 4;
    private const int Legends = 8;
    private const int LegendCircles = 24;
    private const int Missions = 4;
    private const int MissionTasks = 84;
    private const int LiveCampaigns = 4;
    private const int Campaigns = 46;

    /// <summary>One copy of each row, dated for the running month.</summary>
    private static readonly Cycle Plain = new(Month, 0, 0);

    private static readonly Dictionary<string, Cycle> Tables = new()
    {
        ["cup_schedules"] = new(Month, CupHistory, 1,
            new("id", CupSchedules), new("next_cup_schedule_id", CupSchedules), new("disp_cup_number", 4),
            new("cup_number", CupNumbers), new("parallel_min", CupNumbers), new("parallel_max", CupNumbers)),
        ["cup_awards"] = new(Month, 1, 1, new("id", 280), new("cup_schedule_id", CupSchedules)),
        ["cup_condition_bonus"] = new(Month, 1, 1, new("id", 66), new("cup_number", CupNumbers)),
        ["cup_news"] = new(Month, 1, 1, new Counter("id", CupNumbers)),
        ["night_cup_schedules"] = new(Month, CupHistory, 1, new("id", NightCups), new("next_night_cup_schedule_id", NightCups)),
        ["night_cup_awards"] = new(Month, 1, 1, new("id", 36), new("night_cup_schedule_id", NightCups)),
        ["legend_schedules"] = new(Month, LegendHistory, 1, new Counter("id", Legends)),
        ["legend_circles"] = new(Month, LegendHistory, 1, new("id", LegendCircles), new("legend_schedule_id", Legends)),
        ["legend_missions"] = new(Month, LegendHistory, 1, new("id", 72), new("legend_circle_id", LegendCircles)),
        ["master_event_mission"] = new(Month, 1, 1, new Counter("id", Missions)),
        ["master_event_mission_task"] = new(Month, 1, 1, new("id", MissionTasks), new("e_mission_id", Missions)),
        ["master_event_mission_reward"] = new(Month, 1, 1,
            new("id", 92), new("m_id", MissionTasks, ("m_type", "1")), new("m_id", Missions, ("m_type", "2"))),
        ["master_realtime_match_campaign_schedules"] = new(Month, 1, 1, new("id", LiveCampaigns), new("campaign_id", LiveCampaigns)),
        ["campaign_schedules"] = new(Month, 0, 1, new Counter("id", Campaigns)),
        ["continuous_login_bonus_schedules"] = new(14, 0, 0),
        ["vek_pc_footballer_bonuses"] = new(Month, 0, 0) { HasMonthInId = true },
    };

    /// <summary>Whether the hundreds of ids below 40000 are the month, 1 to 12, in which the row counts.</summary>
    public bool HasMonthInId { get; init; }

    public static Cycle Of(string tableName) => Tables.GetValueOrDefault(tableName, Plain);

    /// <summary>Whether the row of that id stands in a round's table.</summary>
    public bool IsShown(string? id, int round)
    {
        if (!HasMonthInId || !int.TryParse(id, CultureInfo.InvariantCulture, out var number)) return true;
        return number >= 40000 || number / 100 % 100 == (round % 12) + 1;
    }
}
