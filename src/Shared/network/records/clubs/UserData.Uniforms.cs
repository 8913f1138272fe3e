/*
 * Keeps the pieces of the field players' and the keeper's kits and the looks worked out from them
 * in step. Setters write the pieces first and then call UpdateWorkUniform, which sets both looks
 * up again. Getters hand out clones, so a caller's change reaches the club only through a setter.
 */
namespace Zel;

/// <summary>What the club wears.</summary>
public partial class UserData
{
    public bool CheckUniformUseItem(int item) => field_uniform_items.CheckUse(item) || keeper_uniform_items.CheckUse(item);

    /// <summary>A copy of one kit's pieces.</summary>
    public UniformItemSet GetUniformItemSet(PlayerAvatarType type) => ItemsOf(type).Clone();

    public void SetUniformItemSet(PlayerAvatarType type, UniformItemSet itemset)
    {
        ItemsOf(type).CopyFrom(itemset);
        UpdateWorkUniform();
    }

    /// <summary>Copies of the field players' and the keeper's pieces.</summary>
    public UniformItemSet[] GetUniformItemSets() => [field_uniform_items.Clone(), keeper_uniform_items.Clone()];

    /// <summary>
    /// Needs both entries in the order that GetUniformItemSets gives: field players at 0, keeper at
    /// 1.
    /// </summary>
    public void SetUniformItemSets(UniformItemSet[] itemsets)
    {
        field_uniform_items.CopyFrom(itemsets[0]);
        keeper_uniform_items.CopyFrom(itemsets[1]);
        UpdateWorkUniform();
    }

    /// <summary>Puts one piece on.</summary>
    public void SetUniformItem(int item)
    {
        // The item's data gets copies of both kits to change; the club's own pieces stay as they
        // were until both are written back.
        var itemsets = GetUniformItemSets();
        ItemDataManager.Get(item).SetUniformItem(itemsets);
        SetUniformItemSets(itemsets);
    }

    /// <summary>A copy of one kit's look.</summary>
    public UniformAvatarInfomation GetUniform(PlayerAvatarType type) => (type switch
    {
        PlayerAvatarType.FieldPlayer => field_uniform,
        PlayerAvatarType.GoalKeeper => keeper_uniform,
        _ => throw WrongType(type),
    }).Clone();

    public UniformAvatarInfomation[] GetUniforms() => [field_uniform.Clone(), keeper_uniform.Clone()];

    /// <summary>
    /// Returns the club's own set, not a copy, which is why SetUniformItemSet can write through it.
    /// </summary>
    private UniformItemSet ItemsOf(PlayerAvatarType type) => type switch
    {
        PlayerAvatarType.FieldPlayer => field_uniform_items,
        PlayerAvatarType.GoalKeeper => keeper_uniform_items,
        _ => throw WrongType(type),
    };

    private static ArgumentException WrongType(PlayerAvatarType type) => new("wrong type=" + type);
}
