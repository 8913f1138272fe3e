using System.Security.Cryptography;
using System.Text;
using Zel.Network;

namespace Zel;

/// <summary>A club's progress in the legend missions, and what happened in the legend match that it plays.</summary>
public class LegendInfo
{
    private const int MissionCount = 4;

    /// <summary>The schedules now running, before and next; 0 for none.</summary>
    public int legend_schedule_id, previous_legend_schedule_id, next_legend_schedule_id;

    /// <summary>The circles and the current circle's stages, numbered from 1; the last one is the current one.</summary>
    public Dictionary<int, LegendCircleResult> legend_circle_result = [], previous_legend_circle_result = [];
    public Dictionary<int, LegendMissionResult> legend_mission_result = [], previous_legend_mission_result = [];
    public int legend_level, pre_legend_level;
    public int circle_now, pre_circle_now;
    public int stage_now, pre_stage_now;

    /// <summary>The stage shown before the last match.</summary>
    public int stage_old = 1;

    /// <summary>Set at kick-off.</summary>
    public int formation_id, rarity_sum;
    public int user_score, opponent_score;

    /// <summary>The missions of the stage, and each again where it was met.</summary>
    public int[] mission_id = new int[MissionCount], result_id = new int[MissionCount];

    /// <summary>The stage's row once all its missions were met, else 0.</summary>
    public int result_mission_id;

    /// <summary>What occurred in the match.</summary>
    public List<int> finish_pattern_ids = [], skill_ids = [];

    /// <summary>A stamp is to be shown.</summary>
    public bool f_stamp;
    public LegendMissionResult previous_mission = new();

    /// <summary>The power that the next opponent shall have, and how far its rows are from that.</summary>
    public int TeamPower = 2600, correctionValue;

    /// <summary>By how much the next opponent's field players and keeper differ from their rows; true for weaker.</summary>
    public bool plus_minus;
    public List<FP_CorrectionParam> FP_Param = [];
    public GK_CorrectionParam GK_Param = new();

    public bool CircleDataSet(Dictionary<int, ResLegendCircleResult>? temp_info) =>
        SetCircles(temp_info, legend_circle_result, ref circle_now, ref legend_level);

    public bool PreCircleDataSet(Dictionary<int, ResLegendCircleResult>? temp_info) =>
        SetCircles(temp_info, previous_legend_circle_result, ref pre_circle_now, ref pre_legend_level);

    public bool MissionDataSet(Dictionary<int, ResLegendMissionResult>? temp_info) =>
        SetStages(temp_info, legend_mission_result, ref stage_now);

    public bool PreMissionDataSet(Dictionary<int, ResLegendMissionResult>? temp_info) =>
        SetStages(temp_info, previous_legend_mission_result, ref pre_stage_now);

    public int GetNowCircleId() => Current(legend_schedule_id, legend_circle_result)?.legend_circle_id ?? 0;

    public int GetCircleNumber() => Current(legend_schedule_id, legend_circle_result)?.circle_number ?? 0;

    public int GetPreCircleId() => Current(previous_legend_schedule_id, previous_legend_circle_result)?.legend_circle_id ?? 0;

    public int GetPreCircleNumber() => Current(previous_legend_schedule_id, previous_legend_circle_result)?.circle_number ?? 0;

    public int GetEntryFlag() => legend_circle_result[1].entry_viewed;

    /// <summary>The circle whose draw comes next, those of the visit before first; 0 when none waits.</summary>
    public int GetSlotCircleId() =>
        previous_legend_circle_result.Values.Concat(legend_schedule_id == 0 ? [] : legend_circle_result.Values)
            .FirstOrDefault(circle => circle.sloat_flag == LegendCircleResult.DrawPending)?.legend_circle_id ?? 0;

    /// <summary>The visit whose end the player would confirm, the one before first; 0 when he has confirmed both.</summary>
    public int GetUnreadEnd() => previous_legend_circle_result.GetValueOrDefault(1) is { result_viewed: 0 } ? previous_legend_schedule_id
        : legend_circle_result.GetValueOrDefault(1) is { result_viewed: 0 } ? legend_schedule_id
        : 0;

    /// <summary>Whether a stage of the running visit was stamped since it stood so. A circle left behind was filled.</summary>
    public bool HasStampSince(LegendMissionResult before) => before.legend_circle_id == GetNowCircleId()
        ? legend_mission_result.GetValueOrDefault(before.mission_number)?.success_cnt > before.success_cnt
        : legend_circle_result.Values.Any(circle => circle.legend_circle_id == before.legend_circle_id);

    /// <summary>Forgets the running schedule and the match.</summary>
    public void Clear()
    {
        legend_schedule_id = circle_now = stage_now = formation_id = rarity_sum = user_score = opponent_score = 0;
        legend_circle_result.Clear();
        legend_mission_result.Clear();
        finish_pattern_ids.Clear();
        skill_ids.Clear();
    }

    /// <summary>Finds out which missions of the current stage the match met.</summary>
    public void CheckMissionSuccess()
    {
        result_mission_id = 0;
        if (LegendMissionsDataManager.GetStageData(GetNowCircleId(), stage_now) is not { } stage) return;
        mission_id = stage.GetTasks();
        SetMissionSuccess();
        if (!mission_id.SequenceEqual(result_id)) return;
        f_stamp = true;
        result_mission_id = stage.id;
    }

    /// <summary>The stage whose card is full with the match that was just checked, or null.</summary>
    public LegendMissionsData? FindFilledStage() =>
        LegendMissionsDataManager.Find(result_mission_id) is { } stage && stage.Admits(formation_id, rarity_sum)
            && legend_mission_result.GetValueOrDefault(stage_now)?.success_cnt + 1 >= stage.GetStampsNeeded()
            ? stage
            : null;

    public void SetMissionSuccess() => result_id = Array.ConvertAll(mission_id, mission => IsMet(mission) ? mission : 0);

    /// <summary>The proof of the missions that goes with the result of the match.</summary>
    public string GetMissionResultHash()
    {
        CheckMissionSuccess();
        var match = JsonWriter.Write(new JsonObject
        {
            ["formation_id"] = formation_id,
            ["rarity_sum"] = rarity_sum,
            ["finish_pattern_ids"] = finish_pattern_ids,
            ["skill_ids"] = skill_ids,
            ["user_score"] = user_score,
            ["opponent_score"] = opponent_score,
        });
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(result_mission_id + match)));
    }

    private bool IsMet(int mission) => mission switch
    {
        // The rules for line-ups saw to formation and rarity before kick-off.
        > 1000 and < 1100 or > 1100 and < 2000 => true,
        > 2000 and < 2100 => finish_pattern_ids.Contains(mission - 2000),
        > 2100 and < 3000 => skill_ids.Contains(mission - 2100),
        3001 => user_score > opponent_score,
        > 3100 and <= 3105 => user_score >= mission - 3100,
        > 3200 and <= 3203 => opponent_score <= mission - 3201,
        > 3300 and <= 3304 => user_score - opponent_score >= mission - 3299,
        _ => false,
    };

    private static LegendCircleResult? Current(int schedule, Dictionary<int, LegendCircleResult> circles) =>
        schedule == 0 ? null : circles.GetValueOrDefault(circles.Count);

    private static bool SetCircles(
        Dictionary<int, ResLegendCircleResult>? source, Dictionary<int, LegendCircleResult> circles, ref int count, ref int level)
    {
        if (source == null) return false;
        count = source.Count;
        foreach (var (number, row) in source)
        {
            circles.Add(number, new LegendCircleResult
            {
                legend_circle_id = row.legend_circle_id!.Value,
                circle_number = row.circle_number!.Value,
                legend_level = row.legend_level!.Value,
                item_id = row.item_id ?? 0,
                entry_viewed = row.entry_viewed!.Value,
                result_viewed = row.result_viewed!.Value,
                sloat_flag = row.slot_flg!.Value,
                goal_diff = row.goal_diff!.Value,
                win = row.win!.Value,
                lose = row.lose!.Value,
                draw = row.draw!.Value,
            });
            level = row.legend_level.Value;
        }
        return true;
    }

    private static bool SetStages(
        Dictionary<int, ResLegendMissionResult>? source, Dictionary<int, LegendMissionResult> stages, ref int count)
    {
        if (source == null) return false;
        count = source.Count;
        foreach (var (number, row) in source)
        {
            stages.Add(number, new LegendMissionResult
            {
                legend_circle_id = row.legend_circle_id!.Value,
                legend_mission_id = row.legend_mission_id!.Value,
                circle_number = row.circle_number!.Value,
                mission_number = row.mission_number!.Value,
                challenge_cnt = row.challenge_cnt!.Value,
                success_cnt = row.success_cnt!.Value,
            });
        }
        return true;
    }
}
