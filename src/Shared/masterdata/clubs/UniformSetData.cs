/*
 * Turns the ten item ids of a row into two outfits, one for field players and one for the keeper.
 * AfterSetup hands five ids at a time to Dress, which returns an item set and the avatar
 * description made from it.
 */
namespace Zel;

/// <summary>A ready-made pair of kits.</summary>
public class UniformSetData : DataBasis
{
    public int id;
    public int field_shirt_item_id, field_pants_item_id, field_socks_item_id, field_shoes_item_id, field_gloves_item_id;
    public int keeper_shirt_item_id, keeper_pants_item_id, keeper_socks_item_id, keeper_shoes_item_id, keeper_gloves_item_id;

    /// <summary>What a computer-run club chooses for the numbers, where black can't be read.</summary>
    public string num_color = "";

    /// <summary>
    /// Blank until AfterSetup puts new objects in all four fields, so a reference taken earlier
    /// does not follow.
    /// </summary>
    [NonSerialized] public UniformItemSet field_uniform_items = new();
    [NonSerialized] public UniformItemSet keeper_uniform_items = new();
    [NonSerialized] public UniformAvatarInfomation field_uniform = new();
    [NonSerialized] public UniformAvatarInfomation keeper_uniform = new();

    public override void AfterSetup()
    {
        (field_uniform_items, field_uniform) = Dress(
            field_shirt_item_id, field_pants_item_id, field_socks_item_id, field_shoes_item_id, field_gloves_item_id);
        (keeper_uniform_items, keeper_uniform) = Dress(
            keeper_shirt_item_id, keeper_pants_item_id, keeper_socks_item_id, keeper_shoes_item_id, keeper_gloves_item_id);
    }

    /// <summary>
    /// All five parameters are ints, so swapped arguments would compile and put an item in the
    /// wrong slot. Callers keep the order shirt, pants, socks, shoes, gloves.
    /// </summary>
    private static (UniformItemSet, UniformAvatarInfomation) Dress(int shirt, int pants, int socks, int shoes, int gloves)
    {
        var items = new UniformItemSet
        {
            shirt_item_id = shirt, pants_item_id = pants, socks_item_id = socks, shoes_item_id = shoes, gloves_item_id = gloves,
        };
        var uniform = new UniformAvatarInfomation();
        // Works on the uniform passed in, so the item ids must be set before this call.
        items.SetupUniform(uniform);
        return (items, uniform);
    }
}
