using Zel.Network;

namespace Zel.Server;

/// <summary>What field players and keepers wear.</summary>
internal static class Kits
{
    public static (UniformItemSet Field, UniformItemSet Keeper) Read(Body body) =>
        (body.Record<UniformItemSet>(Key.field_uniform_items), body.Record<UniformItemSet>(Key.keeper_uniform_items));

    /// <summary>Whether each piece is made for its place and for this kind of player. A kit has a shirt at least.</summary>
    public static bool Fits(UniformItemSet kit, PlayerAvatarType player) => kit.shirt_item_id > 0 && Pieces(kit).Index()
        .Where(piece => piece.Item != 0)
        .All(piece => ItemDataManager.Get(piece.Item) is { category_id: ItemCategoryId.AVATAR } item
            && item.avatar_part_type == ItemAvatarPartType.SHIRT + piece.Index && item.avatar_player_type == player);

    public static bool AreSame(UniformItemSet one, UniformItemSet other) => Pieces(one).SequenceEqual(Pieces(other));

    /// <summary>The items of a kit; 0 for a missing piece.</summary>
    public static int[] Pieces(UniformItemSet kit) =>
        [kit.shirt_item_id, kit.pants_item_id, kit.socks_item_id, kit.shoes_item_id, kit.gloves_item_id];
}
