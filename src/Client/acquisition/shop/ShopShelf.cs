/*
 * Lets the player pick an offer of the current tab and, where allowed, a count. Fill takes a tab's
 * offers and builds a card for each; offers, marks and rows share one index, which is also the
 * strip's SelectIndex. Order is worked out from the strip and the number selector whenever it is
 * read. OnLateFrame compares the selection with what was last shown and calls Show only after a
 * change, and Refresh clears that memory to force a new drawing.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>
/// The offers of a tab in a strip; below it the one in the middle, its price, and how many of it, or that the club has it.
/// </summary>
internal sealed class ShopShelf : Component
{
    private const float StripHeight = 212, CardSide = 176, PictureSide = 140, BuyWidth = 200, CountWidth = 96, RightColumn = 340;
    private const float ButtonsY = 44;

    private readonly CoverFlowList strip =
        new() { m_fItemWidth = 162, m_nDispLevel = 2, m_fSmallRate = .76f, RowTemplate = () => new("Offer") };
    private readonly NumSelector m_NumSelect = new()
    {
        m_strList = [.. Enumerable.Range(1, ShopOrder.MostAtOnce).Select(count => count.ToString(CultureInfo.InvariantCulture))],
    };

    private readonly Label m_labelName = TextLine.Left("", TextStyles.DialogTitle, 0);
    private readonly Label m_labelDescription1 = Paragraph.Left(TextStyles.BodyLarge, lines: 3);
    private readonly Label holding = TextLine.Left("", TextStyles.Label, 300), currency = TextLine.Right("", TextStyles.Label, RightColumn);
    private readonly PriceTag price = new(TextStyles.Score, pivot: 1);
    private readonly SceneObject quantity = new("Quantity");
    private readonly LabelButton m_objBuyButton;
    private ShopItemData[] offers = [];
    private SceneObject[] marks = [];
    /// <summary>
    /// What the texts were last drawn for; null makes the next late frame draw them again.
    /// </summary>
    private (int Index, int Count, long Minute)? shown;

    public ShopShelf(Action buy) => m_objBuyButton = LabelButton.InDialog("C_SHOP_BUTTON_BUY", BuyWidth, buy, ButtonKind.Primary);

    /// <summary>What the player has chosen; null on an empty shelf.</summary>
    public ShopOrder? Order
    {
        get
        {
            // An index outside the array gives null here instead of an exception, which also
            // covers the empty shelf.
            if (offers.ElementAtOrDefault(strip.SelectIndex) is not { } offer) return null;
            // Asks an order of one first whether its count may be chosen; if not, a number left in
            // the selector from another offer is ignored.
            var one = new ShopOrder(offer, 1, ClientState.Current.Now);
            // The selector counts from 0, so index 4 means 5 pieces; a negative index is raised to
            // 0 and means 1.
            return one.IsCountChosen ? one with { Count = Math.Max(m_NumSelect.Index, 0) + 1 } : one;
        }
    }

    private static string Owned => TextDataManager.Change("C_SHOP_LABEL_OWNED");

    public void Build(Area panel)
    {
        // Place is a function, so the arrows read the current index and number of offers, even
        // after Fill has swapped the array.
        var (ground, arrows) =
            (new Panel { Fill = Theme.Well }, new StripArrows(strip.Step) { Place = () => (strip.SelectIndex, offers.Length) });
        var (counts, view) = (DropDownLayout.Create(m_NumSelect, CountWidth), new ClipArea());
        // Below it is the menu bar, so its list opens upwards.
        counts.Child("List")!.LocalPosition *= new System.Numerics.Vector3(1, -1, 30);
        quantity.Children.Add(
            [counts, At(-CountWidth / 2 - 12, 0, TextLine.Right(TextDataManager.Change("C_SHOP_LABEL_QUANTITY"), TextStyles.Label, 100))]);
        strip.m_objArea = At(0, 0, ground);
        panel.Root.Add(this);
        panel.Put(Edge.Top, 0, StripHeight / 2, strip.m_objArea).Put(Edge.Top, 0, StripHeight / 2, At(0, 0, -1, strip, view))
            .Put(Edge.TopLeft, 40, StripHeight / 2, At(0, 0, -10, arrows.Left, arrows))
            .Put(Edge.TopRight, 40, StripHeight / 2, At(0, 0, -10, arrows.Right))
            .Put(Edge.TopRight, 40, -30, arrows.Count)
            .Put(Edge.TopLeft, 0, StripHeight + 38, m_labelName).Put(Edge.TopLeft, 0, StripHeight + 64, m_labelDescription1)
            .Put(Edge.BottomLeft, 0, ButtonsY, holding)
            .Put(Edge.TopRight, 0, StripHeight + 62, price).Put(Edge.TopRight, 0, StripHeight + 118, currency)
            .Put(Edge.BottomRight, BuyWidth + CountWidth / 2 + 28, ButtonsY, quantity)
            .Put(Edge.BottomRight, BuyWidth / 2 + 6, ButtonsY, m_objBuyButton, new EnterKey())
            .Fit(size =>
            {
                (ground.Size, view.Size) = (new(size.X, StripHeight), new(size.X - 2 * StripArrows.Side - 40, StripHeight));
                // Leaves the right column free for the price and currency, which stand at the same
                // height.
                m_labelName.textWidth = m_labelDescription1.textWidth = size.X - RightColumn - Theme.PanelPadding;
            });
    }

    public void Fill(ShopItemData[] tab)
    {
        offers = tab;
        strip.SetItem(typeof(CoverFlowListItem), [.. offers.Select(offer => new Dictionary<string, object?> { ["Id"] = offer.id })]);
        strip.Reset();
        // Made before the rows, in the order of the offers, because Refresh later pairs the two
        // arrays by position.
        marks = [.. offers.Select(_ => Mark(Owned, Theme.Success))];
        // Destroyed rows can still be among the children and must be skipped before counting: with
        // three of them in front, the first new row would otherwise get offers[3].
        foreach (var (i, row) in strip.Object.Children.Where(row => !row.IsDestroyed).Index())
        {
            row.Add(new Panel { Size = new(CardSide), Fill = Theme.Raised });
            row.Children.Add([ShopPicture.Create(offers[i], PictureSide), marks[i]]);
            // Matches only an offer with exactly one entry and a quantity above 1; a set of
            // several pieces gets no count.
            if (offers[i].content is [{ quantity: > 1 and var count }]) row.Children.Add(PackMark(count));
        }
        strip.SelectIndex = 0;
        // Needed even though the index is set to 0: if the last tab also stood at 0 with the same
        // count in the same minute, OnLateFrame would see no change and keep the old texts.
        Refresh();
    }

    /// <summary>Brings the first offer of a kind into the middle; false when there is none.</summary>
    public bool Select(Predicate<ShopItemData> isMeant)
    {
        // FindIndex gives -1 when nothing matches, and the selection then stays where it was.
        var index = Array.FindIndex(offers, isMeant);
        if (index >= 0) strip.SelectIndex = index;
        return index >= 0;
    }

    /// <summary>Shows anew what the club has.</summary>
    public void Refresh()
    {
        // Only ownership is asked for here, so the order gets a count of 1 and no real time.
        foreach (var (offer, mark) in offers.Zip(marks)) mark.ActiveSelf = new ShopOrder(offer, 1, default).IsOwned(ShopScene.Held);
        shown = null;
    }

    protected override void OnLateFrame()
    {
        // Sales begin and end on the minute.
        var now = (strip.SelectIndex, m_NumSelect.Index, ClientState.Current.Now.Ticks / TimeSpan.TicksPerMinute);
        // A null memory never equals the tuple, so it leads to a drawing. The cheap comparison
        // comes first, which spares building an order in frames without a change. On an empty
        // shelf nothing is remembered, and the next frame tries again.
        if (shown == now || Order is not { } order) return;
        shown = now;
        Show(order);
    }

    /// <summary>A pack has the picture of what is in it.</summary>
    private static SceneObject PackMark(int count) => Mark(TextDataManager.Format("C_COMMON_LABEL_COUNT", count), Theme.Text);

    /// <summary>
    /// The mark sits 66 below the card's centre (22 - 88); being 28 high, it ends 8 above the lower
    /// edge.
    /// </summary>
    private static SceneObject Mark(string text, Colour colour) => new("Mark")
    {
        LocalPosition = new(0, 22 - CardSide / 2, -2),
        Components = { new Plate { Size = new(92, 28), Tint = colour } },
        Children = { At(0, 0, -1, TextLine.Centre(text, TextStyles.RowName with { Colour = Theme.OnAccent }, 80)) },
    };

    /// <summary>Apart from <see cref="OnLateFrame"/>, where its search would make garbage in every frame.</summary>
    private void Show(ShopOrder order)
    {
        var isOwned = order.IsOwned(ShopScene.Held);
        (m_labelName.Text, m_labelDescription1.Text) = (order.Offer.name, order.Offer.description);
        (price.Object.ActiveSelf, currency.Text) = (!isOwned, isOwned ? "" : ShopWords.PriceOf(order));
        // Every piece has to be worn; a set with one piece taken off counts as owned only.
        var isWorn = isOwned && order.Offer.content.All(piece => ClubItems.IsWorn(piece.itemData!, GameStateManager.UserData.Value!));
        // The first case that fits wins: worn, then owned, then the number held for an ITEM offer,
        // otherwise nothing.
        holding.Text = isWorn ? TextDataManager.Change("C_ITEM_LABEL_WORN_NOW") : isOwned ? Owned
            : order.Offer.category_id == ShopItemCategoryId.ITEM ? ShopWords.Holding(order) : "";
        // Only the word changes. The button runs the same action in both cases, so whoever passed
        // it in has to tell opening from buying.
        m_objBuyButton.textId = isOwned ? "C_ITEM_BUTTON_OPEN" : "C_SHOP_BUTTON_BUY";
        quantity.ActiveSelf = order.IsCountChosen;
        price.Show(order);
    }
}
