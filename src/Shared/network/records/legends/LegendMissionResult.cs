namespace Zel;

/// <summary>A club's record in one stage of a circle.</summary>
public class LegendMissionResult
{
    public int legend_circle_id, legend_mission_id, circle_number;

    /// <summary>Number of the stage.</summary>
    public int mission_number;
    public int challenge_cnt, success_cnt;
}
