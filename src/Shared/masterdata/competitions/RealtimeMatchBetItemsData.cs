namespace Zel;

/// <summary>One stake of a live match and what it can bring.</summary>
public class RealtimeMatchBetItemsData : DataBasis
{
    public int id;

    /// <summary>The regulation that offers the stake.</summary>
    public int regulation_type;
    public int bet_row;
    public int bet_item_cnt;
    public int match_point_cost;
    public int award_win_exp, award_lose_exp, award_draw_exp;
    public int award_win_supporter_cnt, award_lose_supporter_cnt, award_draw_supporter_cnt;
    public int award_game_point;

    /// <summary>Coins for the tournament's champion, and for everybody else.</summary>
    public int award_coin_champion, award_coin_participant;
}
