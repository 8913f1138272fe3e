namespace Zel.Home;

/// <summary>What the page tells of the cups, or of the night cups: which one, and whether it runs, comes or is over.</summary>
/// <param name="Cup">None while nothing is known of the next one.</param>
public sealed record CupOutlook(CupOutlook.Kind What, CupScheduleBase? Cup)
{
    /// <summary>How long the page says that a cup is over.</summary>
    private static readonly TimeSpan END_MESSAGE_TIME = TimeSpan.FromHours(24);

    public enum Kind
    {
        Undecided,
        Running,
        Next,
        Over,
    }

    /// <summary>When the cup runs.</summary>
    public string Period => Cup is null ? "" : Describe(ServerTime.ToDevice(Cup.start_at), ServerTime.ToDevice(Cup.end_at));

    /// <summary>"29 Dec 06:00 – 23:59"; the end has a date if that is another one.</summary>
    public static string Describe(DateTime start, DateTime end) => TextDataManager.Format("C_TOP_LABEL_CUP_NEXT_TIME", start)
        + TextDataManager.Format(start.Date == end.Date ? "C_TOP_LABEL_CUP_END_TIME" : "C_TOP_LABEL_CUP_END_DAY", end);

    public static CupOutlook Of(CupInfo info, DateTime now) => Of(
        CupScheduleDataManager.Find(info.current_cup_schedule_id),
        CupScheduleDataManager.Find(info.previous_cup_schedule_id),
        CupScheduleDataManager.Find(info.next_cup_schedule_id), now);

    public static CupOutlook Of(NightCupInfo info, DateTime now)
    {
        var next = NightCupScheduleDataManager.Find(info.next_night_cup_schedule_id);
        while (next?.GetTimeSpanFromEnd(now) >= TimeSpan.Zero) next = NightCupScheduleDataManager.Find(next.next_night_cup_schedule_id);
        return Of(
            NightCupScheduleDataManager.Find(info.current_night_cup_schedule_id),
            NightCupScheduleDataManager.Find(info.previous_night_cup_schedule_id), next, now);
    }

    private static CupOutlook Of(CupScheduleBase? current, CupScheduleBase? previous, CupScheduleBase? next, DateTime now)
    {
        if (current?.GetTimeSpanFromEnd(now) < TimeSpan.Zero) return new(Kind.Running, current);
        // Since the server was last asked, the next one may have begun, or even ended.
        if (next?.isOpening(now) == true) return new(Kind.Running, next);
        if (next != null) return new(next.GetTimeSpanFromEnd(now) < TimeSpan.Zero ? Kind.Next : Kind.Over, next);
        if (current != null) return new(Kind.Over, current);
        return previous?.GetTimeSpanFromEnd(now) < END_MESSAGE_TIME ? new(Kind.Over, previous) : new(Kind.Undecided, null);
    }
}
