/*
 * Draws a price as one row: the sign of the currency, the figures and, if the usual price is
 * higher, that price with a stroke through it. The two public Show methods only choose the sign
 * and the numbers. The private Show then writes the texts, measures them and places all four
 * objects anew, because each one's place depends on the widths of those before it.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>A price in large figures behind the sign of what pays it; in a sale the old price follows, struck out.</summary>
internal sealed class PriceTag(TextStyle style, float pivot = 0) : Composite
{
    private const float Gap = 10, SignShare = .72f;
    private static readonly TextStyle oldStyle = TextStyles.ValueLarge with { Colour = Theme.Muted };
    private static readonly (string, Colour) invitations = ("user-plus", Theme.InvitationPoints);

    private static readonly Dictionary<int, (string, Colour)> signs = new()
    {
        [0] = ("player-play", Theme.Muted),
        [CurrencyItem.ZelPoints] = ("diamond-filled", Theme.ZelPoints),
        [CurrencyItem.ClubMoney] = ("coin-filled", Theme.ClubMoney),
        [CurrencyItem.FriendPoints] = ("heart-handshake", Theme.FriendPoints),
    };

    private readonly Icon sign = new SceneObject("Sign").Add(new Icon { Size = new(MathF.Round(style.Size * SignShare)) });
    private readonly Label figures = new SceneObject("Price").Add(TextLine.Left("", style, 5 * style.Size));
    private readonly Label old = new SceneObject("Old price").Add(TextLine.Left("", oldStyle, 100));
    private readonly Fill stroke = new SceneObject("Stroke").Add(new Fill { Tint = Theme.DangerText, Pivot = new(0, .5f) });

    /// <param name="item">The currency or ticket that pays; 0 for an advert.</param>
    public void Show(int item, long price) => Show(signs.GetValueOrDefault(item, ("ticket", Theme.Text)), item == 0 ? 0 : price, usual: 0);

    /// <summary>
    /// UsualPrice is for one piece and Total for the whole order, so the former is multiplied by
    /// the count before the two are compared. The cast stands before the product so that it is
    /// reckoned in 64 bits.
    /// </summary>
    public void Show(ShopOrder order) => Show(
        order.Payment switch
        {
            ShopPayment.InvitationPoints => invitations,
            ShopPayment.ClubMoney => signs[CurrencyItem.ClubMoney],
            _ => signs[CurrencyItem.ZelPoints],
        },
        order.Total,
        (long)order.UsualPrice * order.Count);

    protected override IEnumerable<SceneObject> Build() => [sign.Object, figures.Object, old.Object, stroke.Object];

    private static string Write(long number) => number.ToString("N0", CultureInfo.InvariantCulture);

    private void Show((string Symbol, Colour Colour) currency, long price, long usual)
    {
        (sign.Symbol, sign.Tint) = currency;
        (figures.Text, old.Text) =
            (price == 0 ? TextDataManager.Change("C_GACHA_LABEL_FREE") : Write(price), usual > price ? Write(usual) : "");
        var (width, oldWidth) = (sign.Size.X + Gap + TextLayout.Width(figures.Text, style), TextLayout.Width(old.Text, oldStyle));
        // The pivot counts over the whole row, so a sale shifts everything. With a sign of 29,
        // figures of 61 and old figures of 50, width is 100 and the row 160: a pivot of .5 starts
        // it at -80, or at -50 without a sale.
        var left = -pivot * (width + (usual > price ? Gap + oldWidth : 0));
        (stroke.Enabled, stroke.Size) = (usual > price, new(oldWidth + 4, 3));
        Place(left + sign.Size.X / 2, 0, sign.Object);
        Place(left + sign.Size.X + Gap, 0, figures.Object);
        Place(left + width + Gap, 0, old.Object);
        // It starts 2 before the old figures and is 4 wider than they are, so it juts out by 2 at
        // both ends.
        Place(left + width + Gap - 2, 0, stroke.Object, -1);
    }
}
