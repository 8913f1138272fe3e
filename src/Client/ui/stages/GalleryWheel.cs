/*
 * Feeds a list without ends with the texts in Words, one label for each, and starts it at the
 * first word.
 */
using Zel.Engine;

namespace Zel;

/// <summary>A few words on a list without ends.</summary>
public sealed class GalleryWheel : ListGeneratorEx
{
    /// <summary>
    /// The distance between rows less the gap, so that neighbours don't touch.
    /// </summary>
    private const float RowHeight = UIScrollListEx.RowDistance - Theme.RowGap;

    public GalleryWheel() =>
        RowTemplate = () => new("Row") { Components = { new LabelListItem { Size = new(0, RowHeight), Style = TextStyles.Body } } };

    public IReadOnlyList<string> Words { get; init; } = [];

    protected override int GetListCount() => Words.Count;

    protected override void SetListItem(ListItem item) => ((LabelListItem)item).Text = Words[item.Index];

    protected override void OnStart()
    {
        // Goes first, because the next line already uses list and counts on it being set.
        base.OnStart();
        list!.GoToItem(0);
    }
}
