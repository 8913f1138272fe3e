namespace Zel;

/// <summary>What may come out of a slot machine: an item or a package.</summary>
public class ItemGachaRewardData : DataBasis
{
    public int id;
    public int item_gacha_id;
    public int item_id;
    public int item_count;

    /// <summary>Name of a package.</summary>
    public string package_name = "";
    public int weight;
}
