/*
 * Describes an item, how many of it a club may hold and, for clothing, how it is worn. The holding
 * limit is chosen by category and read from the game constants. A piece of clothing can be put on
 * in two ways: SetUniformItem records the item's id in a set, while SetupUniform copies its shape
 * and colour ids into a look. Both go through AvatarPart, which throws for an item that is not a
 * wearable piece before anything is written.
 */
namespace Zel;

public class ItemData : DataBasis, IPictured
{
    public int id;
    public string name = "";
    public ItemCategoryId category_id;
    public string description = "";
    public string image_id = "";
    public int can_gift;
    public int can_sell;

    /// <summary>Club money for one sold item.</summary>
    public int sell_price;

    /// <summary>For clothing: which piece of whose kit, and its look.</summary>
    public ItemAvatarPartType avatar_part_type;
    /// <summary>
    /// Also the index into the arrays given to SetUniformItem and SetupUniform, so those need an
    /// entry at its numeric value.
    /// </summary>
    public PlayerAvatarType avatar_player_type;
    public int avatar_shirt_id, avatar_shirt_color_id;
    public int avatar_pants_id, avatar_pants_color_id;
    public int avatar_socks_id, avatar_socks_color_id;
    public int avatar_shoes_id, avatar_shoes_color_id;
    public int avatar_gloves_id, avatar_gloves_color_id;

    /// <summary>The number design that comes with a shirt.</summary>
    public int avatar_number_id;
    public int assetbundle_id, texture_assetbundle_id;

    /// <summary>For a colour: its HTML text.</summary>
    public string texture_name = "";

    public PictureName Icon => new(image_id, AssetBundleData.Type.ITEM);

    /// <summary>The most that a club may hold of it.</summary>
    public long HoldingLimit => category_id switch
    {
        ItemCategoryId.GACHA_LOW or ItemCategoryId.GACHA_MID or ItemCategoryId.GACHA_HIG => int.MaxValue,
        ItemCategoryId.FRIEND_POINT => Limit("MAX_FRIEND_POINT"),
        ItemCategoryId.ZEL_POINT => Limit("MAX_ZEL_POINT"),
        ItemCategoryId.CLUB_MONEY => Limit("MAX_GAME_POINT"),
        ItemCategoryId.RT_COIN => Limit("REALTIME_MATCH_BET_POSSESSION_LIMIT_CNT"),
        ItemCategoryId.SPECIAL_REWARD_TICKET =>
            Math.Min(Limit("REALTIME_MATCH_BET_POSSESSION_LIMIT_CNT"), Limit("REALTIME_MATCH_REWARD_POSSESSION_LIMIT_CNT")),
        _ => GameConstantDataManager.GetConstantData($"MAX_ITEM_STACK_FOR_{id}")?.longValue ?? Limit("MAX_ITEM_STACK"),
    };

    /// <summary>
    /// Picks the set of the player type this piece is made for; the other sets stay as they are.
    /// </summary>
    public void SetUniformItem(UniformItemSet[] itemsets) => SetUniformItem(itemsets[(int)avatar_player_type]);

    /// <summary>Puts the piece into a set, in place of what was there.</summary>
    public void SetUniformItem(UniformItemSet itemset)
    {
        // No default is needed: AvatarPart only returns SHIRT to GLOVE, and each of these has a
        // case.
        switch (AvatarPart)
        {
            case ItemAvatarPartType.SHIRT: itemset.shirt_item_id = id; break;
            case ItemAvatarPartType.TROUSERS: itemset.pants_item_id = id; break;
            case ItemAvatarPartType.SOCKS: itemset.socks_item_id = id; break;
            case ItemAvatarPartType.SHOES: itemset.shoes_item_id = id; break;
            case ItemAvatarPartType.GLOVE: itemset.gloves_item_id = id; break;
        }
    }

    public void SetupUniform(UniformAvatarInfomation[] uniforms) => SetupUniform(uniforms[(int)avatar_player_type]);

    /// <summary>Puts the piece on a look.</summary>
    public void SetupUniform(UniformAvatarInfomation uniform)
    {
        // Each case writes only its own piece, so several items can be applied in turn to build up
        // a whole look.
        switch (AvatarPart)
        {
            case ItemAvatarPartType.SHIRT:
                (uniform.shirt_id, uniform.shirt_color_id) = (avatar_shirt_id, avatar_shirt_color_id);
                // The number design follows the shirt: a new shirt replaces it, while other pieces
                // leave it alone.
                uniform.number_id = avatar_number_id;
                break;
            case ItemAvatarPartType.TROUSERS:
                (uniform.pants_id, uniform.pants_color_id) = (avatar_pants_id, avatar_pants_color_id);
                break;
            case ItemAvatarPartType.SOCKS:
                (uniform.socks_id, uniform.socks_color_id) = (avatar_socks_id, avatar_socks_color_id);
                break;
            case ItemAvatarPartType.SHOES:
                (uniform.shoes_id, uniform.shoes_color_id) = (avatar_shoes_id, avatar_shoes_color_id);
                break;
            case ItemAvatarPartType.GLOVE:
                (uniform.gloves_id, uniform.gloves_color_id) = (avatar_gloves_id, avatar_gloves_color_id);
                break;
        }
    }

    /// <summary>
    /// Used for constants that must exist; HoldingLimit looks up the optional limit of a single
    /// item with GetConstantData instead, so that it can fall back to MAX_ITEM_STACK.
    /// </summary>
    private static long Limit(string name) => GameConstantDataManager.Get(name).longValue;

    private ItemAvatarPartType AvatarPart
    {
        get
        {
            // The avatar fields count only for this category, so another item is refused even if
            // its part type is filled in.
            if (category_id != ItemCategoryId.AVATAR) throw new InvalidOperationException("not avatar id=" + id);
            // NONE (0) and KIND (6) are values of the enum but not wearable pieces: only 1 to 5
            // pass.
            return avatar_part_type is >= ItemAvatarPartType.SHIRT and <= ItemAvatarPartType.GLOVE
                ? avatar_part_type
                : throw new InvalidOperationException($"wrong avatar_part_type={avatar_part_type} id={id}");
        }
    }
}
