/*
 * Turns a cup reply, which has a separate nullable field for each phase, into arrays where phase n
 * sits at index n - 1. From starts with a cleared record and lets Convert fill it; Convert puts
 * new arrays in place of the old ones, or falls back to Clear when there is no reply.
 */
namespace Zel;

/// <summary>A club's result in one cup; the arrays hold one value a phase.</summary>
public class CupResultInfo : CupResultBase
{
    public int[] level = [], group_number = [], win_point = [], ranking = [];
    public PASSED[] passed = [];
    public int[] win_cnt = [], lose_cnt = [], draw_cnt = [];
    public bool[] result_viewed = [];
    /// <summary>
    /// Gets its four zeros here, because Clear, which sizes the other arrays, leaves this one
    /// alone.
    /// </summary>
    public int[] score_diff = new int[(int)PHASE_INDEX.NUM];

    public CupResultInfo() => Clear();

    /// <summary>
    /// Zero-based places in the arrays: phase 1 is index 0 and phase 4 is index 3, while NUM is
    /// their length.
    /// </summary>
    public enum PHASE_INDEX
    {
        INDEX_HOMETOWN = 0,
        INDEX_AREA = 1,
        INDEX_BLOCK = 2,
        INDEX_FINAL = 3,
        NUM = 4,
    }

    /// <summary>
    /// The constructor relies on this to give the arrays their four places; being sealed, it runs
    /// unchanged for a subclass too.
    /// </summary>
    public sealed override void Clear()
    {
        base.Clear();
        (level, group_number, win_point, ranking) = (new int[4], new int[4], new int[4], new int[4]);
        (win_cnt, lose_cnt, draw_cnt) = (new int[4], new int[4], new int[4]);
        passed = [PASSED.LOSE, PASSED.LOSE, PASSED.LOSE, PASSED.LOSE];
        result_viewed = new bool[4];
    }

    public static CupResultInfo From(Network.ResCupResultInfo? info)
    {
        var result = new CupResultInfo();
        result.Convert(info);
        return result;
    }

    /// <summary>Takes a reply's result over; without one the record is cleared and the answer is false.</summary>
    public bool Convert(Network.ResCupResultInfo? info)
    {
        if (info == null)
        {
            Clear();
            return false;
        }
        (cup_number, user_id) = (info.cup_number ?? 0, info.user_id ?? 0);
        (region_id, block_id) = (info.region_id ?? 0, info.block_id ?? 0);
        (area_id, hometown_id) = (info.area_id ?? 0, info.hometown_id ?? 0);
        // The order of the arguments decides the index: a phase_3_level of 7 ends up in level[2].
        level = Plain(info.phase_1_level, info.phase_2_level, info.phase_3_level, info.phase_4_level);
        group_number = Plain(info.phase_1_group, info.phase_2_group, info.phase_3_group, info.phase_4_group);
        win_point = Plain(info.phase_1_point, info.phase_2_point, info.phase_3_point, info.phase_4_point);
        ranking = Plain(info.phase_1_ranking, info.phase_2_ranking, info.phase_3_ranking, info.phase_4_ranking);
        // A phase without a value becomes 0, which is none of the named results, whereas Clear
        // sets LOSE.
        passed = Array.ConvertAll(
            Plain(info.phase_1_passed, info.phase_2_passed, info.phase_3_passed, info.phase_4_passed), value => (PASSED)value);
        win_cnt = Plain(info.phase_1_win, info.phase_2_win, info.phase_3_win, info.phase_4_win);
        lose_cnt = Plain(info.phase_1_lose, info.phase_2_lose, info.phase_3_lose, info.phase_4_lose);
        draw_cnt = Plain(info.phase_1_draw, info.phase_2_draw, info.phase_3_draw, info.phase_4_draw);
        result_viewed = Plain(
            info.phase_1_result_viewed, info.phase_2_result_viewed, info.phase_3_result_viewed, info.phase_4_result_viewed);
        score_diff = Plain(info.phase_1_goal_diff, info.phase_2_goal_diff, info.phase_3_goal_diff, info.phase_4_goal_diff);
        return true;
    }

    /// <summary>The group that the club played in during phase 1 to 4 of that cup, else 0.</summary>
    public int GetGroupNumber(int cup_number, int phase_number) =>
        cup_number == this.cup_number && phase_number is >= 1 and <= 4 ? group_number[phase_number - 1] : 0;

    /// <summary>
    /// Missing values become 0 or false, so 2, null, 1, null gives 2, 0, 1, 0 and the array keeps
    /// its four places.
    /// </summary>
    private static T[] Plain<T>(params T?[] values) where T : struct => Array.ConvertAll(values, value => value.GetValueOrDefault());
}
