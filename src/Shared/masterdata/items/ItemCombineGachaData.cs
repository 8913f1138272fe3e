namespace Zel;

/// <summary>A possible result of a recipe that draws from a group.</summary>
public class ItemCombineGachaData : DataBasis
{
    public int id;
    public int group_id;
    public ItemCombineGachaDataManager.TARGET_TYPE target_type;
    public int target_id;
    public int target_cnt;
    public int weight;
}
