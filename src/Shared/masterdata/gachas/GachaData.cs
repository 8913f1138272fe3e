namespace Zel;

/// <summary>A footballer who may come out of a draw.</summary>
public class GachaData : DataBasis
{
    public int id;
    public int gacha_group_id;
    public int pc_footballer_id;

    /// <summary>Weight in the draw, normally and in a campaign.</summary>
    public int weight, weight_campaign;
}
