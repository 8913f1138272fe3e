namespace Zel;

public class LeagueData : DataBasis
{
    public int id;
    public string name = "";
    public string description = "";
    public int match_point_cost;

    /// <summary>Points that lead to the next league.</summary>
    public int promotion_score;
    public int image_id;

    /// <summary>Matches of a season.</summary>
    public int user_match_cnt;
    public int award_win_supporter_cnt, award_lose_supporter_cnt, award_draw_supporter_cnt;
    public int award_win_exp, award_lose_exp, award_draw_exp, award_finish_exp;
    public int award_game_point;

    /// <summary>The award set that reaching the league gives.</summary>
    public int award_id;
}
