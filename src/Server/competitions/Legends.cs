/*
 * Answers what a club has reached in the legend missions, for the open visit and for the last one
 * it took part in, and records what the player has seen. Progress is read from legend_circles and
 * legend_missions; where nothing is stored, a first circle or stage is made up in memory from the
 * game tables. Only the two save requests write here, and both touch just the first circle. Its
 * entry_viewed must be set before its result_viewed can be, and it also decides which visit counts
 * as the previous one.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>How far clubs are with the legend missions.</summary>
internal static class Legends
{
    [Answers(Command.GetLegendInfo, Reads = true)]
    public static void GetInfo(Call call)
    {
        var now = LegendScheduleDataManager.GetOpeningData(call.Now);
        // The first row in table order that starts later than now; the start is converted by
        // ServerTime.ToDevice before it is compared with call.Now.
        var next = LegendScheduleDataManager.AllData.FirstOrDefault(legend => ServerTime.ToDevice(legend.start_at) > call.Now);
        var before = FindBefore(call, now);
        call.Answer(Key.current_legend_schedule_id, now?.id ?? 0);
        call.Answer(Key.previous_legend_schedule_id, before);
        call.Answer(Key.next_legend_schedule_id, next?.id ?? 0);
        if (now != null)
        {
            // Circles refuses the request rather than return an empty list, so circles[^1] exists;
            // as the rows are ordered by circle_number, it is the furthest circle reached.
            var circles = Circles(call, now.id);
            call.Answer(Key.current_legend_circle_result, circles);
            call.Answer(Key.current_legend_mission_result, Stages(call, circles[^1]));
        }
        if (before != 0)
        {
            // FindBefore matched a stored first circle with entry_viewed = 1, so rows exist here
            // and none has to be made up.
            var circles = Circles(call, before);
            call.Answer(Key.previous_legend_circle_result, circles);
            call.Answer(Key.previous_legend_mission_result, Stages(call, circles[^1]));
        }
    }

    /// <summary>Notes that the player saw a legend club arrive: from now on he takes part.</summary>
    [Answers(Command.SaveLegendEntryViewed)]
    public static void SaveEntryViewed(Call call)
    {
        var schedule = call.Body.Get<int>(Key.legend_schedule_id);
        // With no open visit the left side is null, which differs from any number, so that case is
        // refused too.
        if (LegendScheduleDataManager.GetOpeningData(call.Now)?.id != schedule) throw new Refusal(StatusCode.LEGEND_NOT_OPEN);
        var circle = Circles(call, schedule)[0];
        if (circle.entry_viewed != 0) throw new Refusal(StatusCode.LEGEND_ENTRY_VIEWED);
        circle.entry_viewed = 1;
        Save(call, schedule, circle);
    }

    [Answers(Command.SaveLegendResultViewed)]
    public static void SaveResultViewed(Call call)
    {
        // The visit need not be open here, so a result can still be marked after its end.
        var schedule = call.Body.Get<int>(Key.legend_schedule_id);
        var circle = Circles(call, schedule)[0];
        if (circle.entry_viewed == 0) throw new Refusal(StatusCode.LEGEND_NOT_PARTICIPATION);
        if (circle.result_viewed != 0) throw new Refusal(StatusCode.LEGEND_RESULT_VIEWED);
        circle.result_viewed = 1;
        Save(call, schedule, circle);
    }

    /// <summary>The circles that a club has reached; the first one is open to everybody.</summary>
    private static List<ResLegendCircleResult> Circles(Call call, int schedule)
    {
        var circles = call.Sql.All<ResLegendCircleResult>(
            $"select * from legend_circles where user_id = {call.UserId} and legend_schedule_id = {schedule} order by circle_number");
        if (circles.Count == 0 && LegendCirclesDataManager.GetCircleId(schedule) is not 0 and var first)
        {
            // This row is only in memory; it reaches the database when Save is called with it, as
            // SaveEntryViewed does.
            circles.Add(new()
            {
                legend_circle_id = first, circle_number = 1, legend_level = 0, entry_viewed = 0, result_viewed = 0, slot_flg = 0,
                goal_diff = 0, win = 0, lose = 0, draw = 0,
            });
        }
        return circles.Count > 0 ? circles : throw new Refusal(StatusCode.LEGEND_NOT_OPEN);
    }

    /// <summary>The stages of a circle that a club has reached, likewise.</summary>
    private static List<ResLegendMissionResult> Stages(Call call, ResLegendCircleResult circle)
    {
        var stages = call.Sql.All<ResLegendMissionResult>(
            $"""
            select * from legend_missions
            where user_id = {call.UserId} and legend_circle_id = {circle.legend_circle_id} order by mission_number
            """);
        // Without table data for stage 1 the list stays empty; unlike Circles, this refuses
        // nothing.
        if (stages.Count == 0 && LegendMissionsDataManager.GetStageData(circle.legend_circle_id!.Value, 1) is { } first)
        {
            stages.Add(new()
            {
                legend_circle_id = circle.legend_circle_id, legend_mission_id = first.id, circle_number = circle.circle_number,
                mission_number = 1, challenge_cnt = 0, success_cnt = 0,
            });
        }
        return stages;
    }

    /// <summary>The last visit in which the club took part, 0 for none.</summary>
    private static int FindBefore(Call call, LegendScheduleData? now) => call.Sql.Find<int>(
        $"""
        select legend_schedule_id from legend_circles
        where user_id = {call.UserId} and legend_schedule_id <> {now?.id ?? 0} and circle_number = 1 and entry_viewed = 1
        order by legend_schedule_id desc
        """);

    private static void Save(Call call, int schedule, ResLegendCircleResult circle) =>
        call.Sql.Save("legend_circles", circle, ("user_id", call.UserId), ("legend_schedule_id", schedule));
}
