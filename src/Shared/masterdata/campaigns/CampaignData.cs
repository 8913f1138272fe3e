namespace Zel;

/// <summary>A campaign whose codes players may enter.</summary>
public class CampaignData : ScheduledData
{
    public string id = "";
    public string name = "";
    public int type_id;
    public string description = "";
    public string serial = "";

    /// <summary>Not 0: a code may be entered more than once.</summary>
    public int is_multiple_serial;

    /// <summary>What a code gives: this footballer, or <see cref="cnt"/> of an item.</summary>
    public int footballer_id;
    public int item_id;
    public int cnt;

    /// <summary>In capitals, as codes are compared, however the table and the player write them.</summary>
    public string[] Codes => serial.ToUpperInvariant().Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
