namespace Zel;

/// <summary>The five items that make a kit, 0 for none.</summary>
[JsonSerializable]
public class UniformItemSet
{
    public int shirt_item_id, pants_item_id, socks_item_id, shoes_item_id, gloves_item_id;

    public UniformItemSet Clone() => (UniformItemSet)MemberwiseClone();

    /// <summary>Whose kit it is: the shirt tells.</summary>
    public PlayerAvatarType GetPlayerType() => ItemDataManager.Get(shirt_item_id).avatar_player_type;

    /// <summary>Puts the pieces on a look.</summary>
    public void SetupUniform(UniformAvatarInfomation uniform)
    {
        uniform.player_type = GetPlayerType();
        foreach (var item in Items.Where(item => item > 0)) ItemDataManager.Get(item).SetupUniform(uniform);
    }

    public void SetupUniform(UniformAvatarInfomation[] uniforms) => SetupUniform(uniforms[(int)GetPlayerType()]);

    /// <summary>Whether an item is one of the pieces.</summary>
    public bool CheckUse(int item) => item > 0 && Items.Contains(item);

    /// <summary>Whether every piece is there, in its place and of the same kit.</summary>
    public bool IsValid()
    {
        if (Items.Any(id => id < 1 || !ItemDataManager.ContainsId(id))) return false;
        var type = GetPlayerType();
        return Items.Select(ItemDataManager.Get).Index().All(piece => piece.Item is { category_id: ItemCategoryId.AVATAR } item &&
            item.avatar_part_type == ItemAvatarPartType.SHIRT + piece.Index && item.avatar_player_type == type);
    }

    private int[] Items => [shirt_item_id, pants_item_id, socks_item_id, shoes_item_id, gloves_item_id];
}
