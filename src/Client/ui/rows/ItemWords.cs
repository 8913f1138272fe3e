namespace Zel;

/// <summary>How the game writes an item and its number everywhere: "Training drink x2", but "Friend points 150pt".</summary>
internal static class ItemWords
{
    public static string NameOf(ItemData item, long count) => $"{item.name} {CountOf(item, count)}";

    public static string CountOf(ItemData item, long count) => TextDataManager.Format(
        item.category_id == ItemCategoryId.FRIEND_POINT ? "C_FRIEND_LABEL_POINTS_VALUE" : "C_COMMON_LABEL_COUNT", count);
}
