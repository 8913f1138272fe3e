using Zel.Engine;

namespace Zel;

/// <summary>What was won, in the list of a dialog or a popup: with its picture and its name.</summary>
internal static class PrizeRow
{
    public const float Height = 52;

    private const float Side = 40, ItemWidth = 330, NameWidth = 180, NoteWidth = 212;

    public static SceneObject Item(ItemData item, long count) =>
        Create(row => row.Put(Edge.Left, Theme.RowPadding, 0, new ItemPicture(item, count) { Side = Side, NameWidth = ItemWidth }));

    /// <param name="note">What became of him.</param>
    public static SceneObject Footballer(CommonFootballerData man, string note) => Create(row => row
        .Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(man) { NameWidth = NameWidth })
        .Put(Edge.Right, Theme.RowPadding, 0, TextLine.Right(note, TextStyles.Label, NoteWidth)));

    /// <summary>Two of them share a row.</summary>
    public static IEnumerable<SceneObject> Footballers(IEnumerable<CommonFootballerData> men) => men.Chunk(2).Select(pair => Create(row =>
    {
        row.Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(pair[0]) { NameWidth = NameWidth });
        if (pair.Length > 1) row.Put(Edge.Middle, Theme.RowPadding / 2, 0, new FootballerRowHead(pair[1]) { NameWidth = NameWidth });
    }));

    private static SceneObject Create(Action<Area> fill) => ListRow.Create(fill, height: Height, isTouchable: false);
}
