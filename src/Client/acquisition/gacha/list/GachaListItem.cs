/*
 * Builds the card that stands for one draw or machine in a list, with its icon, name, price tag
 * and texts laid over a clickable face. Create places them by height, and most of the texts go
 * through Words, which gives them one centred form.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>The tall card of a draw or a machine.</summary>
internal static class GachaListItem
{
    private const float PictureSide = 132, Padding = 12, PlateHeight = 42;

    public static SceneObject Create(string name, GachaCard card, Vector2 size, Action click)
    {
        // Heights count from the card's centre. For a card 400 high, top is 200, so top - 190 puts
        // the name at 10, while 28 - top puts the remaining count at -172, 28 above the lower
        // edge.
        var (top, width, price) = (size.Y / 2, size.X - 2 * Padding, new PriceTag(TextStyles.BoardValue, pivot: .5f));
        var small = TextStyles.Label with { Size = 14, LineHeight = 1.15f };
        // The plate below this text is enabled by the same condition. Change both together, or the
        // colour meant for the accent would stand without its plate.
        var onPlate = small with { Colour = card.IsBargain ? Theme.OnAccent : Theme.Text, Bold = card.IsBargain };
        price.Show(card.Item, card.Cost);
        return new(name)
        {
            Components = { new RowFace { Size = size }, new ListItem { Size = size, Clicked = click } },
            Children =
            {
                At(0, top - 22 - PictureSide / 2, -1, Picture(card.Icon, PictureSide)),
                Words(top - 190, card.Name, TextStyles.SkillName with { LineHeight = 1.1f }, width),
                At(0, top - 256, -1, price),
                At(0, top - 316, -.5f, new Plate { Size = new(width - 4, PlateHeight), Enabled = card.IsBargain }),
                Words(top - 316, card.Price.Replace(", ", ",\n", StringComparison.Ordinal), onPlate, width - 24),
                Words(top - 359, card.SecondPrice, small, width),
                Words(28 - top, card.Remain, card.IsOutOfReach ? small with { Colour = Theme.DangerText } : small, width),
            },
        };
    }

    public static NamedPicture Picture(string icon, float side) => new() { Size = side, Picture = new(icon, AssetBundleData.Type.GACHA) };

    private static SceneObject Words(float y, string text, TextStyle style, float width)
    {
        var label = Paragraph.Centre(style, lines: 2, width);
        label.Text = text;
        return At(0, y, -1, label);
    }
}
