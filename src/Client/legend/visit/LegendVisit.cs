namespace Zel.Legend;

/// <summary>The visit that the scene shows, and where the club stands in it.</summary>
/// <param name="Record">Of its current circle.</param>
/// <param name="Stages">Of that circle, as far as reached.</param>
/// <param name="IsOpen">There is a match to play.</param>
public sealed record LegendVisit(
    LegendScheduleData Schedule, LegendCircleResult Record, IReadOnlyDictionary<int, LegendMissionResult> Stages, bool IsOpen)
{
    public LegendCirclesData Circle => LegendCirclesDataManager.Get(Record.legend_circle_id);

    /// <summary>The running visit once the player has met it, else the one before; null without either.</summary>
    public static LegendVisit? Of(LegendInfo info)
    {
        if (LegendScheduleDataManager.Find(info.legend_schedule_id) is { } running && info.GetEntryFlag() == 1)
        {
            var circle = info.legend_circle_result[info.circle_now];
            return new(running, circle, info.legend_mission_result, IsOpen: circle.sloat_flag != LegendCircleResult.AllFinished);
        }
        return LegendScheduleDataManager.Find(info.previous_legend_schedule_id) is { } before
            ? new(before, info.previous_legend_circle_result[info.pre_circle_now], info.previous_legend_mission_result, IsOpen: false)
            : null;
    }

    /// <summary>The card of a stage of the current circle.</summary>
    public LegendMissionResult GetCard(int stage) => Stages.GetValueOrDefault(stage)
        ?? new() { legend_circle_id = Record.legend_circle_id, circle_number = Record.circle_number, mission_number = stage };
}
