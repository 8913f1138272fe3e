using System.Globalization;

namespace Zel;

/// <summary>What a phase of a cup and a night cup have in common.</summary>
public abstract class CupScheduleBase : ScheduledData
{
    private const string NumberMark = "$disp_cup_number";

    public int id;
    public int match_point_cost;

    /// <summary>May hold $disp_cup_number, $hometown_name, $area_name and $block_name.</summary>
    public string name = "";
    public string description = "";
    public string icon = "";
    public int group_user_count;
    public int award_win_supporter_cnt, award_lose_supporter_cnt, award_draw_supporter_cnt;
    public int award_game_point;
    public int award_win_exp, award_lose_exp, award_draw_exp, award_finish_exp;

    /// <summary>Most matches of the phase.</summary>
    public int max_games;

    /// <summary>Most legends in a line-up.</summary>
    public int max_legend;

    protected abstract int DisplayNumber { get; }

    /// <summary>The name as the signed-in club reads it.</summary>
    public string GetCupName(bool _hide_number)
    {
        if (ClientState.Current.User is not { } club) return name;
        var town = HometownDataManager.Get(club.hometown_id);
        return FillName(_hide_number, town.name, town.areaData.name, town.blockData.name);
    }

    /// <summary>The name of the cup's prizes.</summary>
    public string GetAwardName(bool _hide_number)
    {
        var order = GameConstantDataManager.GetConstantData("CUP_LABEL_AWARD_REWARD_ORDER")?.stringValue ?? "{0} {1}";
        return string.Format(order, FillName(_hide_number, "", "", ""), TextDataManager.Change("C_CUP_LABEL_AWARD_REWARD"));
    }

    public string GetString_StartAt() => ScheduleText.Show(start_at);

    public string GetString_EndAt() => ScheduleText.Show(end_at);

    public string GetString_StartAt2() => ScheduleText.Show(start_at, "C_NIGHT_CUP_VALUE_DATE");

    public string GetString_EndAt2() => ScheduleText.Show(end_at, "C_NIGHT_CUP_VALUE_DATE");

    private string FillName(bool hideNumber, string town, string area, string block)
    {
        var numbered = hideNumber
            ? name.Replace(string.Format(TextDataManager.Change("C_CUP_LABEL_CUP_NUMBER"), NumberMark), "")
            : name.Replace(NumberMark, DisplayNumber.ToString(CultureInfo.InvariantCulture));
        return numbered.Replace("$hometown_name", town).Replace("$area_name", area).Replace("$block_name", block);
    }
}
