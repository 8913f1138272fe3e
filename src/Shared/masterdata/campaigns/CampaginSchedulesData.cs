namespace Zel;

/// <summary>Switches a bonus or a notice on for a while.</summary>
public class CampaginSchedulesData : ScheduledData
{
    public int id;

    /// <summary>The value of one of the constants CAMPAIGN_TYPE_...</summary>
    public int campaign_type;
    public string description = "";

    /// <summary>What the campaign applies to, or by how much it multiplies.</summary>
    public int target_id;

    /// <summary>Shown in place of the dates.</summary>
    public string text = "";
}
