namespace Zel;

/// <summary>A recipe: things that are combined into a new one.</summary>
public class ItemCombineData : ScheduledData
{
    public int id;
    public string name = "";

    /// <summary>Order in the list of recipes.</summary>
    public int priority;

    /// <summary>What is used up, as JSON with ' in place of " and ; in place of a comma.</summary>
    public string consume_items = "";

    /// <summary>Club money that is used up.</summary>
    public int consume_points;
    public ItemCombineDataManager.TARGET_TYPE target_type;
    public int target_id;
    public int target_cnt;

    /// <summary>How often a club may combine, below 1 for no limit.</summary>
    public int limit_cnt;
}
