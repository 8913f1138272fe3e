/*
 * Builds the list in which the player enters how many of each tradable item he gives.
 * SetupItemList fills the pane, and CreateRow files a row's text field under the item id as it
 * makes the row. GetTradeItemDatas later reads the counts from those same fields, so it yields
 * nothing before rows have been made.
 */
using Zel.Engine;

namespace Zel.Social;

/// <summary>All items that can be traded, each with a field for how many go.</summary>
internal sealed class TradeItemChoice
{
    private const float FieldWidth = 88, FactWidth = 130, NameWidth = 340;

    private readonly Dictionary<int, TradeItemListTextField> fields = [];

    public ListPane itemList { get; } = new();

    public void SetupItemList()
    {
        // Comes before Show because CreateRow adds to this dictionary; fields left from an earlier
        // list would otherwise be read as offers.
        fields.Clear();
        itemList.Show(TradeItemContentDataManager.AllData, CreateRow);
    }

    /// <summary>The fields mend what is typed into them, so whatever they hold may be offered.</summary>
    public List<TradeItemData> GetTradeItemDatas() => [.. fields
        .Select(field => new TradeItemData { item_id = field.Key, item_count = field.Value.FinishedInputText() })
        .Where(item => item.item_count > 0)];

    private SceneObject CreateRow(TradeItemContentData data)
    {
        var held = GameStateManager.HaveItemStack(data.item_id);
        // The smaller number rules: 3 held with a limit of 10 allows 3. With none held the field
        // is filed but not shown, and its 0 is filtered out.
        var field = fields[data.item_id] = new(Math.Min(held, data.limit_item_count)) { Size = new(FieldWidth, Theme.HitMinimum) };
        return ListRow.Create(isAvailable: held > 0, isTouchable: false, fill: row =>
        {
            row.Put(Edge.Left, Theme.RowPadding, 0, new ItemPicture(data.itemData) { NameWidth = NameWidth });
            PutFact(row, 2, "C_TRADE_LABEL_ITEM_OWNED_COUNT", held);
            PutFact(row, 1, "C_TRADE_LABEL_ITEM_LIMIT", data.limit_item_count);
            if (held > 0) row.Put(Edge.Right, Theme.RowPadding + FieldWidth / 2, 0, field);
        });
    }

    /// <summary>
    /// Places count from the right, beyond the field: place 1 lies 88 + 130 = 218 units inside the
    /// padding, place 2 lies 348.
    /// </summary>
    private static void PutFact(Area row, int place, string text, int count) => row.Put(
        Edge.Right, Theme.RowPadding + FieldWidth + place * FactWidth, 0,
        TextLine.Left(TextDataManager.Format(text, count), TextStyles.Label, FactWidth - Theme.RowGap));
}
