/*
 * Lays out the body of a tab of items and holds the entries that stand on its strip. Fill replaces
 * the entries and chooses one, Selected reads the entry at the strip's index, and Describe writes
 * the words for it. Fill doesn't write those words, so the tab that owns the shelf calls Describe
 * after it and whenever the choice or count changes. A tap on the strip and the open button lead
 * to the same action.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>How a tab of items looks: the strip of pictures, what the middle one is, and the button that opens it.</summary>
internal sealed class ItemShelf
{
    private const float StripY = 104, NameY = 226, DescriptionY = 270, CountY = 322, WordsWidth = 760, OpenWidth = 196;

    private readonly Area layout = new("Layout");
    private readonly SceneObject nothing = new("Nothing") { ActiveSelf = false };
    private readonly Label mItemName = TextLine.Centre("", TextStyles.DialogTitle, WordsWidth);
    private readonly Label mItemCount = TextLine.Centre("", TextStyles.BoardValue with { Size = 40 }, 200);
    private readonly Label mItemDesc = new()
    {
        Style = TextStyles.BodyLarge with { Colour = Theme.Muted },
        drawAlign = Label.Align.Center,
        textWidth = WordsWidth,
        textHeight = 48,
    };

    /// <summary>
    /// In the same order as the pictures on the strip, since the strip's index is used to look up
    /// the entry here.
    /// </summary>
    private ItemData[] items = [];

    public ItemShelf(Area tab, EmptyState empty, Action open)
    {
        // Unseen, with an alpha of 0. It serves the strip as its area, and its width is fitted
        // below to leave room for an arrow at either end.
        var touched = new Picture { Texture = Shade.White, Tint = Theme.Well with { A = 0 } };
        Flow = new()
        {
            RowTemplate = () => new("Item") { Components = { new ItemOnShelf() } },
            m_fItemWidth = 176,
            m_fSmallRate = .62f,
            m_nDispLevel = 2,
            m_bExceptUpdatePos = true,
            m_objArea = At(0, 0, touched),
            Tapped = () =>
            {
                Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
                open();
            },
        };
        var arrows = new StripArrows(Flow.Step) { Place = () => (Flow.SelectIndex, Flow.Length) };
        arrows.Count.Style = TextStyles.Label;
        var button = LabelButton.InDialog("C_ITEM_BUTTON_OPEN", OpenWidth, open, ButtonKind.Primary);
        // The lower bound of 0 keeps the width from turning negative in an area narrower than the
        // two arrows.
        layout.Fit(size => touched.Size = new(MathF.Max(size.X - 2 * StripArrows.Side, 0), ItemOnShelf.Side))
            .Put(Edge.Top, 0, StripY, Flow.m_objArea).Put(Edge.Top, 0, StripY, Flow, arrows)
            .Put(Edge.TopLeft, StripArrows.Side / 2, StripY, arrows.Left).Put(Edge.TopRight, StripArrows.Side / 2, StripY, arrows.Right)
            .Put(Edge.TopRight, StripArrows.Side / 2, StripY + StripArrows.Side - 6, arrows.Count)
            .Put(Edge.Top, 0, NameY, mItemName).Put(Edge.Top, 0, DescriptionY, mItemDesc).Put(Edge.Top, 0, CountY, mItemCount)
            .Put(Edge.BottomRight, OpenWidth / 2 + Slant.Overhang(button.Size.Y), ItemSheet.FootLine, button, new EnterKey());
        arrows.Count.textWidth = 80;
        nothing.Add(empty);
        // The layout and the notice of emptiness share the tab; Fill shows one and hides the
        // other.
        tab.Fit(size => layout.Size = size).Put(Edge.Middle, 0, 0, layout.Root).Put(Edge.Middle, 0, Theme.PanelPadding, nothing);
    }

    public CoverFlowList Flow { get; }

    /// <summary>
    /// Null when the index lies outside the entries, as it does whenever the shelf is empty.
    /// </summary>
    public ItemData? Selected => items.ElementAtOrDefault(Flow.SelectIndex);

    public void Fill(ItemData[] entries, int selectIndex)
    {
        items = entries;
        (layout.Root.ActiveSelf, nothing.ActiveSelf) = (items.Length > 0, items.Length == 0);
        Flow.Reset();
        // The key is the name of ItemOnShelf.Id, through which a picture gets its item's number
        // and looks the item up.
        Flow.SetItem(
            typeof(ItemOnShelf), [.. items.Select(item => new Dictionary<string, object?> { [nameof(ItemOnShelf.Id)] = item.id })]);
        // Keeps the choice within the new entries: index 4 among three items becomes 2. With no
        // items it becomes -1, and Selected is null.
        Flow.SelectIndex = Math.Min(selectIndex, items.Length - 1);
    }

    public void Describe(ItemData? item, int count) => (mItemName.Text, mItemDesc.Text, mItemCount.Text) =
        item is null ? ("", "", "") : (item.name, item.description, TextDataManager.Format("C_COMMON_LABEL_COUNT", count));
}
