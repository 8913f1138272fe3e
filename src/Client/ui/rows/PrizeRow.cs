using Zel.Engine;

namespace Zel;

/// <summary>What was won, in the list of a dialog or a popup: with its picture and its name.</summary>
internal static class PrizeRow
{
    public const float Height = 52;

    private const float Side = 40, ItemWidth = 330, NameWidth = 180;

    /// <summary>An item's name and how many there are of it, as the game says it everywhere.</summary>
    public static string NameOf(ItemData item, long count) => $"{item.name} {CountOf(item, count)}";

    public static string CountOf(ItemData item, long count) => TextDataManager.Format(
        item.category_id == ItemCategoryId.FRIEND_POINT ? "C_FRIEND_LABEL_POINTS_VALUE" : "C_COMMON_LABEL_COUNT", count);

    public static SceneObject Item(ItemData item, long count) =>
        Create(row => row.Put(Edge.Left, Theme.RowPadding, 0, new ItemPicture(item, count) { Side = Side, NameWidth = ItemWidth }));

    /// <summary>Two of them share a row.</summary>
    public static IEnumerable<SceneObject> Footballers(IEnumerable<CommonFootballerData> men) => men.Chunk(2).Select(pair => Create(row =>
    {
        row.Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(pair[0]) { NameWidth = NameWidth });
        if (pair.Length > 1) row.Put(Edge.Middle, Theme.RowPadding / 2, 0, new FootballerRowHead(pair[1]) { NameWidth = NameWidth });
    }));

    private static SceneObject Create(Action<Area> fill) => ListRow.Create(fill, height: Height, isTouchable: false);
}
