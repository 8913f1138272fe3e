namespace Zel;

/// <summary>Where a club stands in the night cups: the running, the last and the next one.</summary>
public class NightCupInfo
{
    public int current_night_cup_schedule_id, previous_night_cup_schedule_id, next_night_cup_schedule_id;
    public NightCupResultInfo current_night_cup_result = new();
    public NightCupResultInfo previous_night_cup_result = new();
    public int league_ranking_in_hometown;
    public int league_ranking;

    public void Clear()
    {
        current_night_cup_schedule_id = previous_night_cup_schedule_id = next_night_cup_schedule_id = 0;
        league_ranking_in_hometown = league_ranking = 0;
        current_night_cup_result.Clear();
        previous_night_cup_result.Clear();
    }
}
