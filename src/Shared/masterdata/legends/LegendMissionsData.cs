namespace Zel;

/// <summary>A stage of a circle: up to four tasks in one match.</summary>
public class LegendMissionsData : DataBasis
{
    public int id;
    public int legend_circle_id;
    public string description = "";

    /// <summary>Number of the stage within the circle.</summary>
    public int mission_number;
    public int mission_type_id1, mission_type_id2, mission_type_id3, mission_type_id4;

    /// <summary>How many of the tasks must be achieved.</summary>
    public int achivement_number;

    /// <summary>Added to the legend's power.</summary>
    public int adjustment_value;
    public int item_id;
    public int cnt;
    public int nickname_id1_ratio, nickname_id2_ratio, nickname_id3_ratio, nickname_id4_ratio;
}
