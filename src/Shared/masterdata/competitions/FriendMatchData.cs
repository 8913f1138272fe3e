namespace Zel;

/// <summary>Cost and rewards of a match against a friend.</summary>
public class FriendMatchData : DataBasis
{
    public int id;
    public string name = "";
    public string description = "";
    public int match_point_cost;
    public int image_id;
    public int award_win_supporter_cnt, award_lose_supporter_cnt, award_draw_supporter_cnt;
    public int award_game_point;
    public int award_win_exp, award_lose_exp, award_draw_exp;
}
