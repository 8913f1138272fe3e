namespace Zel.Network;

/// <summary>A night-cup result as it travels.</summary>
[JsonSerializable]
public class ResNightCupResultInfo
{
    public int? night_cup_schedule_id, user_id;
    public int? level, group_no, point, ranking, passed, win, lose, draw;
    public bool? result_viewed;
    public int? goal_diff;
}
