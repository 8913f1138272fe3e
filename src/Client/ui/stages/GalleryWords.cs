/*
 * Feeds a list with the texts in Words; its rows come from DropDownLayout.CreateRow and must be
 * LabelListItem, or the cast throws.
 */
using Zel.Engine;

namespace Zel;

/// <summary>A list of a few words.</summary>
public sealed class GalleryWords : ListGenerator
{
    public GalleryWords() => RowTemplate = DropDownLayout.CreateRow;

    public IReadOnlyList<string> Words { get; init; } = [];

    protected override int GetListCount() => Words.Count;

    protected override void SetListItem(ListItem item) => ((LabelListItem)item).Text = Words[item.Index];
}
