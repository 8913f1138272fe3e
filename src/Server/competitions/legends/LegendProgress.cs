using Zel.Network;

namespace Zel.Server;

/// <summary>How far a club has come in one visit. The first stage of the first circle is open to everybody.</summary>
internal sealed class LegendProgress
{
    private readonly Work work;
    private readonly int userId, schedule;

    public LegendProgress(Work work, int userId, int schedule)
    {
        (this.work, this.userId, this.schedule) = (work, userId, schedule);
        Circles = work.Sql.All<ResLegendCircleResult>(
            $"select * from legend_circles where user_id = {userId} and legend_schedule_id = {schedule} order by circle_number");
        if (Circles.Count == 0 && !OpenCircle()) throw new Refusal(StatusCode.LEGEND_NOT_OPEN);
        Stages = work.Sql.All<ResLegendMissionResult>(
            $"select * from legend_missions where user_id = {userId} and legend_circle_id = {CircleId} order by mission_number");
        if (Stages.Count == 0) OpenStage();
    }

    /// <summary>Those that the club has reached; the last is the current one.</summary>
    public List<ResLegendCircleResult> Circles { get; }

    /// <summary>The same of the current circle's stages.</summary>
    public List<ResLegendMissionResult> Stages { get; }

    public bool IsEntered => Circles[0].entry_viewed == 1;

    /// <summary>The stage that the next match is played for; null when the last card is full.</summary>
    public LegendMissionsData? Stage =>
        LegendMissionsDataManager.GetStageData(CircleId, Stages.Count) is { } stage && Stages[^1].success_cnt < stage.GetStampsNeeded()
            ? stage
            : null;

    private int CircleId => Circles[^1].legend_circle_id!.Value;

    public static LegendProgress OfRunning(Call call, int schedule) => LegendScheduleDataManager.GetOpeningData(call.Now)?.id == schedule
        ? new(call, call.UserId, schedule)
        : throw new Refusal(StatusCode.LEGEND_NOT_OPEN);

    /// <summary>Enters a match in the current circle's record, and keeps the level that it was played at.</summary>
    /// <param name="margin">goals more than the legend club's</param>
    public void Count(int margin, int level)
    {
        var circle = Circles[^1];
        (circle.legend_level, circle.goal_diff) = (level, circle.goal_diff + margin);
        if (margin > 0) circle.win++;
        else if (margin < 0) circle.lose++;
        else circle.draw++;
        Stages[^1].challenge_cnt++;
    }

    /// <summary>A full card brings its reward and opens the next stage; the last one of a circle a draw, and the next circle.</summary>
    public void Stamp(Club club)
    {
        var stage = Stage!;
        if (++Stages[^1].success_cnt < stage.GetStampsNeeded()) return;
        InBox.Put(work, club, InBoxReason.REWARD, ItemType.ITEM, stage.item_id, stage.cnt);
        if (OpenStage()) return;
        Circles[^1].slot_flg = LegendCircleResult.DrawPending;
        if (Circles.Count >= LegendScheduleDataManager.Get(schedule).max_circle || !OpenCircle()) return;
        Save();
        Stages.Clear();
        OpenStage();
    }

    public void Save()
    {
        foreach (var circle in Circles) work.Sql.Save("legend_circles", circle, ("user_id", userId), ("legend_schedule_id", schedule));
        foreach (var stage in Stages) work.Sql.Save("legend_missions", stage, ("user_id", userId));
    }

    private bool OpenCircle()
    {
        if (LegendCirclesDataManager.GetData(schedule, Circles.Count + 1) is not { } next) return false;
        Circles.Add(new()
        {
            legend_circle_id = next.id, circle_number = next.circle_number, legend_level = 0, entry_viewed = 0, result_viewed = 0,
            slot_flg = 0, goal_diff = 0, win = 0, lose = 0, draw = 0,
        });
        return true;
    }

    private bool OpenStage()
    {
        if (LegendMissionsDataManager.GetStageData(CircleId, Stages.Count + 1) is not { } next) return false;
        Stages.Add(new()
        {
            legend_circle_id = CircleId, legend_mission_id = next.id, circle_number = Circles.Count,
            mission_number = next.mission_number, challenge_cnt = 0, success_cnt = 0,
        });
        return true;
    }
}
