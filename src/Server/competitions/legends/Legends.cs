using Zel.Network;

namespace Zel.Server;

/// <summary>Tells clubs how far they are with the legends, and notes which notices their players have read.</summary>
internal static class Legends
{
    /// <summary>For so long a visit that owes nothing is told of. After half a year a player wants the new legend, no goodbye.</summary>
    private static readonly TimeSpan memory = TimeSpan.FromDays(56);

    [Answers(Command.GetLegendInfo, Reads = true)]
    public static void GetInfo(Call call)
    {
        var now = LegendScheduleDataManager.GetOpeningData(call.Now)?.id ?? 0;
        var next = LegendScheduleDataManager.AllData.FirstOrDefault(legend => ServerTime.ToDevice(legend.start_at) > call.Now);
        var before = FindBefore(call, now);
        call.Answer(Key.current_legend_schedule_id, now);
        call.Answer(Key.previous_legend_schedule_id, before);
        call.Answer(Key.next_legend_schedule_id, next?.id ?? 0);
        Tell(now, Key.current_legend_circle_result, Key.current_legend_mission_result);
        Tell(before, Key.previous_legend_circle_result, Key.previous_legend_mission_result);

        void Tell(int schedule, string circles, string stages)
        {
            if (schedule == 0) return;
            var progress = new LegendProgress(call, call.UserId, schedule);
            call.Answer(circles, progress.Circles);
            call.Answer(stages, progress.Stages);
        }
    }

    /// <summary>Notes that the player saw a legend club arrive: from now on he takes part.</summary>
    [Answers(Command.SaveLegendEntryViewed)]
    public static void SaveEntryViewed(Call call)
    {
        var progress = LegendProgress.OfRunning(call, call.Body.Get<int>(Key.legend_schedule_id));
        if (progress.IsEntered) throw new Refusal(StatusCode.LEGEND_ENTRY_VIEWED);
        progress.Circles[0].entry_viewed = 1;
        progress.Save();
    }

    [Answers(Command.SaveLegendResultViewed)]
    public static void SaveResultViewed(Call call)
    {
        var progress = new LegendProgress(call, call.UserId, call.Body.Get<int>(Key.legend_schedule_id));
        if (!progress.IsEntered) throw new Refusal(StatusCode.LEGEND_NOT_PARTICIPATION);
        if (progress.Circles[0].result_viewed != 0) throw new Refusal(StatusCode.LEGEND_RESULT_VIEWED);
        progress.Circles[0].result_viewed = 1;
        progress.Save();
    }

    /// <summary>An ended visit that still owes a draw, else the last one entered lately; 0 for none that the tables still know.</summary>
    private static int FindBefore(Call call, int running)
    {
        var oldest = LegendScheduleDataManager.AllData.FirstOrDefault(legend => legend.GetTimeSpanFromEnd(call.Now) < memory)?.id ?? 0;
        return call.Sql.All<int>(
            $"""
            select legend_schedule_id from legend_circles where user_id = {call.UserId} and legend_schedule_id <> {running}
            group by legend_schedule_id
            having max(entry_viewed) = 1 and (max(slot_flg = {LegendCircleResult.DrawPending}) or legend_schedule_id >= {oldest})
            order by max(slot_flg = {LegendCircleResult.DrawPending}) desc, legend_schedule_id desc
            """)
            .Find(id => LegendScheduleDataManager.GetData(id)?.GetTimeSpanFromEnd(call.Now) >= TimeSpan.Zero);
    }
}
