/*
 * Builds the rows for exchange offers and for past exchanges. Offer and Past each hand ListRow a
 * fill action that puts pieces at set distances from the row's edges, and both use Price for the
 * cost and the currency's picture. Offer takes its art from Picture, which tries an item, a
 * bundled image and a footballer's figure before it settles for a plain icon. No state is kept
 * between calls: a row depends on its arguments and the data tables.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>The rows of offers and of past exchanges.</summary>
internal static class ExchangeRows
{
    private const string EXCHANGE_FOOTBALLER_ASSET_BUNDLE_FILE_NAME = "exchange_footballer";
    /// <summary>
    /// With Side 56 the picture's middle lies at 8 + 28 = 36 and its right edge at 64, so words
    /// that begin at 78 stay clear of it.
    /// </summary>
    private const float Side = 56, PictureX = 8 + Side / 2, WordsLeft = Side + 22, NameWidth = 280, Line = 12;
    private const float PriceX = 48, PriceWidth = 52, CoinSide = 32, FactsX = 164, FigureHeight = 150;

    public static SceneObject Offer(ExPanel panel, ExchangeSchedulesData offer, int taken, Action select)
    {
        var (isSoldOut, limit) = (offer.IsSoldOut(taken), offer.prize_exchangeable_cnt);
        // Sold out wins over the count. With a limit of 5 and 2 taken the caption gets 3; with a
        // limit of 0 there is no caption.
        var left = isSoldOut ? TextDataManager.Change("C_EXCHANGE_LABEL_SOLD_OUT")
            : limit > 0 ? TextDataManager.Format(panel.KeyOf("FRAME_LIMITED_CAPTION_2"), limit - taken)
            : "";
        // An offer that is always open to everybody has no end to warn of.
        var isTimed = offer.period_limit_visible != 0 && (limit > 0 || offer is not { permanent_flag: 1, notice_text: "" });
        return ListRow.Create(isAvailable: !isSoldOut, click: select, fill: row =>
        {
            var noteLeft = WordsLeft;
            if (isTimed)
            {
                row.Put(Edge.Left, WordsLeft + 9, -Line, new Icon { Symbol = "clock", Size = new(18), Tint = Theme.Warning });
                noteLeft += 24;
            }

            // The name moves up by 12 only when a clock or a notice takes the line below;
            // otherwise it stays in the middle of the row.
            row.Put(Edge.Left, PictureX, 0, Picture(offer))
                .Put(Edge.Left, WordsLeft, isTimed || offer.notice_text.Length > 0 ? Line : 0,
                    TextLine.Left(offer.prize_name, TextStyles.RowName, NameWidth))
                .Put(Edge.Left, noteLeft, -Line, TextLine.Left(offer.notice_text, TextStyles.Label, NameWidth))
                .Put(Edge.Right, FactsX, 0, TextLine.Right(left, TextStyles.Body, 100))
                .Put(Edge.Right, 22, 0, new Icon { Symbol = "chevron-right", Tint = Theme.Muted });
            Price(row, panel.Currency, offer.required_item_qty, PriceX);
        });
    }

    public static SceneObject Past(ExchangeHistory past) => ListRow.Create(isTouchable: false, fill: row =>
    {
        if (past.prize_type == PrizeType.Item)
        {
            // An item that the table no longer knows loses its picture, but the name recorded in
            // the history still shows.
            if (ItemDataManager.Find(past.prize_id) is { } item) row.Put(Edge.Left, PictureX, 0, new ItemArt(item, Side));
            row.Put(Edge.Left, WordsLeft, 0, TextLine.Left(past.prize_name, TextStyles.RowName, NameWidth));
        }
        else
        {
            var (person, head) = (PcFootballerDataManager.Find(past.prize_id), new FootballerRowHead { NameWidth = NameWidth });
            head.Show(past.prize_name, person?.position_id, person?.rarity_id ?? 0);
            row.Put(Edge.Left, Theme.RowPadding, 0, head);
        }

        // The part before the space goes above and the next one below; Zip drops anything after
        // the second.
        foreach (var (part, y) in past.created_at.Split(' ').Zip([Line, -Line]))
            row.Put(Edge.Right, FactsX, y, TextLine.Right(part, TextStyles.Label, 100));
        if (ItemDataManager.Find(past.required_item_id) is { } currency) Price(row, currency, past.required_item_qty, Theme.PanelPadding);
    });

    private static void Price(Area row, ItemData currency, int count, float x) => row
        .Put(Edge.Right, x, 0, TextLine.Right(count.ToString("N0", CultureInfo.InvariantCulture), TextStyles.ValueLarge, PriceWidth))
        .Put(Edge.Right, x + PriceWidth + CoinSide / 2, 0, new ItemArt(currency, CoinSide));

    /// <summary>A guest without a picture of his own comes in person, seen from the chest up.</summary>
    private static SceneObject Picture(ExchangeSchedulesData offer)
    {
        if ((PrizeType)offer.prize_type == PrizeType.Item) return At(0, 0, -1, new ItemArt(ItemDataManager.Get(offer.prize_id), Side));
        // The height is fixed and the width follows the picture's proportions: 200 by 100 becomes
        // 112 by 56.
        if (Pictures.Find(EXCHANGE_FOOTBALLER_ASSET_BUNDLE_FILE_NAME, offer.prize_image_id) is { } picture)
            return At(0, 0, -1, new Picture { Texture = picture, Size = new(Side * picture.Width / picture.Height, Side) });
        if (PcFootballerDataManager.Find(offer.prize_id) is not { } guest) return At(0, 0, -1, new Icon { Symbol = "user" });

        var ground = new Plate { IsSlanted = false, Tint = Colour.Mix(Theme.Well, Theme.Rarity(guest.rarity_id), .6f), Size = new(Side) };
        var portrait = At(0, 0, -1, ground, new ClipArea { Size = new(Side) });
        // The offset is 28 - 150 = -122, so a figure 150 high reaches up to the top edge of the
        // clip, and what hangs below the 56-unit square is cut off.
        portrait.Children.Add(
            At(0, Side / 2 - FigureHeight, new FootballerPreview { Height = FigureHeight, HasShadow = false }.Show(guest)));
        return portrait;
    }
}
