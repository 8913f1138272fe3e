/*
 * Lists the given entries under a first row that stands for no choice, and hands the picked id to
 * the callback. A click on a row only stores its id in myResult; the confirm button reports it and
 * closes.
 */
using Zel.Engine;

namespace Zel;

/// <summary>Lets the player choose one of some items or footballers, or none.</summary>
public sealed class ItemSelectionPopup : Popup
{
    public const long None = -1;

    private const float RowHeight = 60, RowsInView = 4.5f;

    private readonly PopupFrame frame;
    private long myResult = None;
    private Action<long>? myResultCallback;

    public ItemSelectionPopup() => frame = new(this, OnClickConfirm, Leave);

    /// <param name="Head">Makes what its row shows.</param>
    public sealed record Entry(long Id, Func<Component> Head)
    {
        public static Entry Of(ItemData item, int held) => new(item.id, () => new ItemPicture(item, held) { NameWidth = 360 });

        public static Entry Of(OwnedFootballerData man) =>
            new(man.id, () => new FootballerRowHead(man) { HasFacts = true, NameWidth = 220 });
    }

    public SceneObject Root => frame.Root;

    public ListPane Entries { get; } = new();

    /// <param name="chosen">The choice as long as nothing is clicked.</param>
    public void Open(string title, IEnumerable<Entry> entries, long chosen, Action<long> callback)
    {
        (myResult, myResultCallback) = (chosen, callback);
        var nothing = TextDataManager.Change("C_ITEM_COMBINE_SELECT_CANCEL");
        Entry[] rows = [new(None, () => TextLine.Left(nothing, TextStyles.RowName, 360)), .. entries];
        // Two entries and the row for none make three rows, so the height is 3 × (60 + gap) − gap.
        // From five rows on it stays at 4.5 rows and the rest is scrolled to. The size must be set
        // before the frame reserves room by it.
        Entries.Size = new(PopupFrame.ContentWidth, MathF.Min(rows.Length, RowsInView) * (RowHeight + Theme.RowGap) - Theme.RowGap);
        frame.CancelButton.textId = "C_COMMON_BUTTON_CANCEL";
        frame.Show(title, "");
        frame.Add(WindowLayout.ListInWell(0, 0, Entries), Entries.Size.Y);
        Entries.Show(rows, entry => ListRow.Create(
            row => SelectionMark.PutInto(row).Put(Edge.Left, Theme.RowPadding, 0, entry.Head()), () => myResult = entry.Id,
            height: RowHeight));
        Entries.List.SetSelectedItem(Array.FindIndex(rows, entry => entry.Id == chosen));
        Entries.List.SetPositionToSelectedItem(smooth: false);
    }

    public void OnClickConfirm() => CloseAfter(() => myResultCallback?.Invoke(myResult));

    /// <summary>
    /// Cancel and Escape come here: the callback is not called at all, which differs from
    /// confirming the first row, which reports None.
    /// </summary>
    protected override void Leave() => CloseAfter(null);
}
