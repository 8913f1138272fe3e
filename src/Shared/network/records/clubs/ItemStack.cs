namespace Zel;

/// <summary>How many of one item a club holds.</summary>
[JsonSerializable]
public class ItemStack
{
    public int item_id;
    public int cnt;

    public ItemStack()
    {
    }

    public ItemStack(int item_id, int cnt = 1)
    {
        this.item_id = item_id;
        this.cnt = cnt;
    }
}
