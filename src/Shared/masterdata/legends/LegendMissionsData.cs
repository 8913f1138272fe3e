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

    /// <summary>The stamps that fill its card.</summary>
    public int achivement_number;

    /// <summary>Added to the legend's power.</summary>
    public int adjustment_value;
    public int item_id;
    public int cnt;
    public int nickname_id1_ratio, nickname_id2_ratio, nickname_id3_ratio, nickname_id4_ratio;

    /// <summary>Always four; 0 asks for nothing.</summary>
    public int[] GetTasks() => [mission_type_id1, mission_type_id2, mission_type_id3, mission_type_id4];

    /// <summary>A card has five places.</summary>
    public int GetStampsNeeded() => Math.Clamp(achivement_number, 1, 5);

    /// <summary>Whether a side meets the tasks that ask for a formation or for few stars.</summary>
    public bool Admits(int formation, int stars) => GetTasks().All(task => task switch
    {
        > 1000 and < 1100 => formation == task - 1000,
        > 1100 and < 2000 => stars <= task - 1100,
        _ => true,
    });
}
