namespace Zel;

/// <summary>A club's result in one night cup.</summary>
public class NightCupResultInfo : CupResultBase
{
    public int level, group_number, win_point, ranking;
    public PASSED passed = PASSED.LOSE;
    public int win_cnt, lose_cnt, draw_cnt;
    public bool result_viewed;
    public int score_diff;

    public override void Clear()
    {
        base.Clear();
        level = group_number = win_point = ranking = win_cnt = lose_cnt = draw_cnt = 0;
        passed = PASSED.LOSE;
        result_viewed = false;
    }

    public static NightCupResultInfo From(Network.ResNightCupResultInfo? info)
    {
        var result = new NightCupResultInfo();
        result.Convert(info);
        return result;
    }

    /// <summary>Takes a reply's result over; without one the record is cleared and the answer is false.</summary>
    public bool Convert(Network.ResNightCupResultInfo? info)
    {
        if (info == null)
        {
            Clear();
            return false;
        }
        (cup_number, user_id) = (info.night_cup_schedule_id ?? 0, info.user_id ?? 0);
        (level, group_number) = (info.level ?? 0, info.group_no ?? 0);
        (win_point, ranking) = (info.point ?? 0, info.ranking ?? 0);
        passed = (PASSED)(info.passed ?? 0);
        (win_cnt, lose_cnt, draw_cnt) = (info.win ?? 0, info.lose ?? 0, info.draw ?? 0);
        result_viewed = info.result_viewed ?? false;
        score_diff = info.goal_diff ?? 0;
        return true;
    }

    /// <summary>The club's group in that night cup, else 0; there is only one phase.</summary>
    public int GetGroupNumber(int cup_number, int phase_number) => cup_number == this.cup_number ? group_number : 0;
}
