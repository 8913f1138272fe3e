namespace Zel;

/// <summary>One phase of a cup.</summary>
public class CupScheduleData : CupScheduleBase
{
    /// <summary>The cup that the phase belongs to.</summary>
    public int cup_number;

    /// <summary>The number shown in the cup's name.</summary>
    public int disp_cup_number;
    public int phase_number;

    /// <summary>The schedule that follows.</summary>
    public int next_cup_schedule_id;

    /// <summary>First and last of the cups that run side by side for different club levels.</summary>
    public int parallel_min, parallel_max;

    /// <summary>The rank that reaches the next phase.</summary>
    public int next_phase_ranking;
    public int rental_incentive_point, rental_scored_incentive_point;
    public int min_games;
    public int no_friend;

    /// <summary>The club levels that may play; a maximum of 0 is none.</summary>
    public int max_level, min_level;

    /// <summary>1 when the cup is played with a line-up registered beforehand.</summary>
    public int registration;

    /// <summary>The rules for line-ups.</summary>
    public int max_rarities, deck_cost;
    public int max_duplicated_footballer, max_friends, max_reserves, min_barcode;
    public int nationality, nationality_foreigner;
    public int award_footballer1, award_footballer2;
    public int rare7_legend_num, rare6_legend_num, rare5_legend_num;

    /// <summary>1 for a cup shown by its first phase and played anywhere, 2 for one whose news only new clubs see.</summary>
    public int japan_cup_flag;

    protected override int DisplayNumber => disp_cup_number;

    public string GetString_StartAt(bool in_isDrawYear, bool in_isDrawWeek) =>
        ScheduleText.Show(start_at, in_isDrawYear, in_isDrawWeek ? ScheduleText.Weekday(start_at) : "");

    public string GetString_EndAt(bool in_isDrawYear, bool in_isDrawWeek) =>
        ScheduleText.Show(end_at, in_isDrawYear, in_isDrawWeek ? ScheduleText.Weekday(end_at) : "");
}
