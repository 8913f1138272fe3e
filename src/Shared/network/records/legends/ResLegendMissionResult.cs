namespace Zel.Network;

/// <summary>A stage's record as it travels.</summary>
[JsonSerializable]
public class ResLegendMissionResult
{
    public int? legend_circle_id, legend_mission_id, circle_number, mission_number, challenge_cnt, success_cnt;
}
