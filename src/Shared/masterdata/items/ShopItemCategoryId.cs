namespace Zel;

/// <summary>The tabs of the shop.</summary>
public enum ShopItemCategoryId
{
    ITEM = 1,
    GACHA = 2,
    AVATAR_SET = 3,
    EMBLEM = 6,
}
