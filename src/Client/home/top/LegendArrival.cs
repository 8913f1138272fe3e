namespace Zel.Home;

/// <summary>What there is to tell about legends to a player who comes to the top page.</summary>
/// <param name="Index">0 when one has arrived, 1 when one has left, 2 for nothing.</param>
public readonly record struct LegendArrival(int Index, LegendScheduleData? Legend)
{
    private static readonly LegendArrival nothing = new(2, null);

    /// <summary>Looks at what the player has already been told.</summary>
    public static LegendArrival Of(LegendInfo? info, DateTime now)
    {
        if (info == null) return nothing;
        var current = LegendScheduleDataManager.Find(info.legend_schedule_id);
        var previous = LegendScheduleDataManager.Find(info.previous_legend_schedule_id);
        if (previous != null && info.previous_legend_circle_result.GetValueOrDefault(1) is { result_viewed: 0 } last
            && (last.entry_viewed == 1 || info.legend_schedule_id == 0)) return new(1, previous);
        var isHere = current?.GetTimeSpanFromEnd(now) < TimeSpan.Zero;
        return isHere && info.legend_circle_result.GetValueOrDefault(1) is not { entry_viewed: not 0 } ? new(0, current) : nothing;
    }

    /// <summary>Whether a legend is here whose missions the player knows and has not finished.</summary>
    public static bool IsWaiting(LegendInfo? info, DateTime now) =>
        info != null && LegendScheduleDataManager.Find(info.legend_schedule_id)?.GetTimeSpanFromEnd(now) < TimeSpan.Zero
        && info.legend_circle_result.GetValueOrDefault(1) is { entry_viewed: not 0, result_viewed: not 1 };
}
