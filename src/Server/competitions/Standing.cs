/*
 * Holds a club's season record, with league points that follow from its wins and draws.
 */
namespace Zel.Server;

/// <summary>Where a club stands in its league.</summary>
internal sealed class Standing
{
    public int id;
    public int is_computer;
    public int league_id;
    public int league_point;
    public int power;
    public int win_cnt, lose_cnt, draw_cnt;

    public void Note(double margin)
    {
        if (margin > 0) win_cnt++;
        else if (margin < 0) lose_cnt++;
        else draw_cnt++;
        // Reckoned anew from the counts instead of added up, so any other change to league_point
        // is lost at the next match.
        league_point = (League.PointsPerWin * win_cnt) + draw_cnt;
    }

    /// <summary>Begins a season anew.</summary>
    public void Enter(int league) => (league_id, league_point, win_cnt, lose_cnt, draw_cnt) = (league, 0, 0, 0, 0);
}
