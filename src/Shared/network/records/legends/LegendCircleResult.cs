namespace Zel;

/// <summary>A club's record in one circle of a legend schedule.</summary>
public class LegendCircleResult
{
    /// <summary>Values of <see cref="sloat_flag"/>.</summary>
    public const int DrawPending = 1, AllFinished = 2;

    public int legend_circle_id, circle_number, legend_level;

    /// <summary>The circle's reward, 0 for none.</summary>
    public int item_id;

    /// <summary>1 once the notices of the schedule's beginning and end were confirmed.</summary>
    public int entry_viewed, result_viewed;

    /// <summary>1 while the skill slot waits to be played, 2 when every circle is finished.</summary>
    public int sloat_flag;
    public int goal_diff, win, lose, draw;
}
