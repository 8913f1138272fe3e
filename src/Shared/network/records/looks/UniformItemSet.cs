namespace Zel;

/// <summary>The five pieces of clothing that a kit consists of; 0 for a missing one.</summary>
[JsonSerializable]
public class UniformItemSet
{
    public int shirt_item_id, pants_item_id, socks_item_id, shoes_item_id, gloves_item_id;

    /// <summary>Whose kit it is, as its shirt tells.</summary>
    public PlayerAvatarType GetPlayerType() => ItemDataManager.Get(shirt_item_id).avatar_player_type;

    /// <summary>Lets each piece write itself into the look.</summary>
    public void SetupUniform(UniformAvatarInfomation uniform)
    {
        uniform.player_type = GetPlayerType();
        foreach (var item in Items.Where(item => item > 0)) ItemDataManager.Get(item).SetupUniform(uniform);
    }

    /// <summary>Takes the look of this set's player type.</summary>
    public void SetupUniform(UniformAvatarInfomation[] uniforms) => SetupUniform(uniforms[(int)GetPlayerType()]);

    public bool CheckUse(int item) => item >= 1
        && (item == shirt_item_id || item == pants_item_id || item == socks_item_id || item == shoes_item_id || item == gloves_item_id);

    /// <summary>Whether every piece is there, fits its place and belongs to the same kind of player.</summary>
    public bool IsValid()
    {
        if (Items.Any(id => id < 1 || !ItemDataManager.ContainsId(id))) return false;
        var type = GetPlayerType();
        return Items.Select(ItemDataManager.Get).Index().All(piece => piece.Item is { category_id: ItemCategoryId.AVATAR } item &&
            item.avatar_part_type == ItemAvatarPartType.SHIRT + piece.Index && item.avatar_player_type == type);
    }

    public void CopyFrom(UniformItemSet src) =>
        (shirt_item_id, pants_item_id, socks_item_id, shoes_item_id, gloves_item_id) =
        (src.shirt_item_id, src.pants_item_id, src.socks_item_id, src.shoes_item_id, src.gloves_item_id);

    public UniformItemSet Clone() => (UniformItemSet)MemberwiseClone();

    private int[] Items => [shirt_item_id, pants_item_id, socks_item_id, shoes_item_id, gloves_item_id];
}
