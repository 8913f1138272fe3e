/*
 * Sizes the whole logo from its height: the plate is 1.7 times as wide and the letters .8 as high,
 * so Create(104) gives a plate 176.8 wide with letters of 83.2.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The game's name on a plate of chalk.</summary>
internal static class Logo
{
    private const float Shape = 1.7f, Letters = .8f;

    public static SceneObject Create(float height) => new("Logo")
    {
        LocalPosition = new(0, 0, -1),
        Children =
        {
            Piece.At(0, 0, new Plate { Size = new(height * Shape, height), Tint = Theme.Chalk, Radius = Theme.PanelRadius }),
            Piece.At(0, 0, -1, TextLine.Centre(
                "ZEL", TextStyles.Hero with { Size = height * Letters, Colour = Theme.OnAccent }, height * Shape)),
        },
    };
}
