namespace Zel.Network;

/// <summary>A circle's record as it travels.</summary>
[JsonSerializable]
public class ResLegendCircleResult
{
    public int? legend_circle_id, circle_number, legend_level, item_id;
    public int? entry_viewed, result_viewed, slot_flg;
    public int? goal_diff, win, lose, draw;
}
