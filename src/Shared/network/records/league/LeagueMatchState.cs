namespace Zel;

/// <summary>A club's record in one league.</summary>
[JsonSerializable]
public class LeagueMatchState
{
    public int league_id;
    public int win_cnt, lose_cnt, draw_cnt;

    public LeagueMatchState()
    {
    }

    public LeagueMatchState(int league_id) => this.league_id = league_id;
}
