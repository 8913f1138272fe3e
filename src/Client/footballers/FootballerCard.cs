using System.Globalization;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>A footballer as a card to be proud of: his figure from the knees up on the colour of his rarity.</summary>
public static class FootballerCard
{
    public const float Width = 176, Height = 250;

    // His knees lie on the lower edge, and all of him between the ground and the texts.
    private const float FigureHeight = 281, FeetY = -192, FrontZ = -200;

    /// <summary>A card around its middle. It reaches 200 units to the viewer.</summary>
    /// <param name="kit">what he wears; without one there is no figure</param>
    /// <param name="trained">his power, where it is no longer the one that he was born with</param>
    public static SceneObject Create(CommonFootballerData footballer, UniformAvatarInfomation? kit, int? trained = null)
    {
        var name = new Label { Style = TextStyles.Choice, Text = footballer.name, textWidth = Width - 24, Pivot = new(0, .5f) };
        var power = (trained ?? footballer.GetPower()).ToString(CultureInfo.InvariantCulture);
        var position = footballer.position_id.ToString();
        var card = new SceneObject("Card")
        {
            Children =
            {
                At(0, 0, 0, RarityFace.Card(footballer.rarity_id)),
                At(0, 0, FrontZ, new CardFront { Rarity = footballer.rarity_id }),
                At(12, 32, FrontZ - 1, new TextDrawing { Text = power, Style = TextStyles.CardPower, Pivot = new(0, .5f) }),
                At(12, 60, FrontZ - 1, new PositionPlate { Position = position, Size = new(32, 22), Pivot = new(0, .5f) }),
                At(Width - 12, 24, FrontZ - 1, new Flag { Nationality = footballer.nationalityData, Pivot = new(1, .5f) }),
                At(12, 208, FrontZ - 1, name),
                At(12, 230, FrontZ - 1, new Stars { Rarity = footballer.rarity_id, Side = 16, Pivot = new(0, .5f) }),
            },
        };
        var figure = new FootballerPreview { Height = FigureHeight, HasShadow = false };
        if (kit is not null)
            card.Children.Add(new SceneObject("Window")
            {
                Components = { new ClipArea { Size = new(Width - 4, Height - 4) } },
                Children = { Piece.At(0, FeetY, figure.Show(FootballerLook.Of(footballer, kit))) },
            });
        return card;

        static SceneObject At(float x, float y, float z, Component piece) => new(piece.GetType().Name)
        {
            LocalPosition = piece is RarityFace or CardFront ? new(0, 0, z) : new(x - Width / 2, Height / 2 - y, z),
            Components = { piece },
        };
    }
}
