namespace Zel;

/// <summary>An item within a package.</summary>
public class ItemGachaRewardPackageData : DataBasis
{
    public int id;

    /// <summary>The reward that is the package.</summary>
    public int item_gacha_reward_id;
    public int item_id;
    public int item_count;
}
