namespace Zel;

/// <summary>A round of missions against a legend club.</summary>
public class LegendCirclesData : DataBasis
{
    public int id;
    public int legend_schedule_id;
    public string description = "";
    public int circle_number;
    public int adjustment_value;

    /// <summary>Legend points that one match costs.</summary>
    public int legend_point_cost;
    public int award_win_supporter_cnt, award_lose_supporter_cnt, award_draw_supporter_cnt;
    public int award_game_point;
    public int award_win_exp, award_lose_exp, award_draw_exp, award_finish_exp;

    /// <summary>The skills on the circle's slot machine.</summary>
    public int skill_id1, skill_id2, skill_id3;
    public int skill_id1_ratio, skill_id2_ratio, skill_id3_ratio;

    public int[] GetSkills() => [skill_id1, skill_id2, skill_id3];
}
