/*
 * Carries one cup result in flat form, with the same set of fields repeated for four phases.
 * CupResultInfo.Convert gathers them into arrays and reads a missing value as 0 or false, so null
 * and 0 look alike afterwards.
 */
namespace Zel.Network;

/// <summary>A cup result as it travels, the phases side by side.</summary>
[JsonSerializable]
public class ResCupResultInfo
{
    public int? cup_number, user_id, region_id, block_id, area_id, hometown_id;

    /// <summary>
    /// Convert casts phase_1_passed to CupResultBase.PASSED, so 2 stands for WIN.
    /// </summary>
    public int? phase_1_level, phase_1_group, phase_1_point, phase_1_ranking, phase_1_passed, phase_1_win, phase_1_lose, phase_1_draw;
    public bool? phase_1_result_viewed;
    public int? phase_1_goal_diff;

    public int? phase_2_level, phase_2_group, phase_2_point, phase_2_ranking, phase_2_passed, phase_2_win, phase_2_lose, phase_2_draw;
    public bool? phase_2_result_viewed;
    public int? phase_2_goal_diff;

    public int? phase_3_level, phase_3_group, phase_3_point, phase_3_ranking, phase_3_passed, phase_3_win, phase_3_lose, phase_3_draw;
    public bool? phase_3_result_viewed;
    public int? phase_3_goal_diff;

    public int? phase_4_level, phase_4_group, phase_4_point, phase_4_ranking, phase_4_passed, phase_4_win, phase_4_lose, phase_4_draw;
    public bool? phase_4_result_viewed;
    public int? phase_4_goal_diff;
}
