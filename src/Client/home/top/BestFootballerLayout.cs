/*
 * Assembles the best footballer's figure, ground shadow and caption, and hands the changeable
 * parts to a BestFootballer component, whose UpdateView fills them. Create leaves the texts empty
 * and the whole unplaced; Fit then sets place and size for the room at hand. Fit finds the pieces
 * by the names given in Create, so the two must agree.
 */
using Zel.Engine;
using Zel.PlayerAvatar;
using static Zel.Home.TopPiece;

namespace Zel.Home;

/// <summary>He stands behind the club's texts and banners, on the grass of the page's lower edge.</summary>
internal static class BestFootballerLayout
{
    private const float UnitsPerMetre = 204, FeetY = 456, FigureZ = 300, FromRight = 100, CaptionY = -340, CaptionWidth = 200;
    private const float SmallShare = .82f;

    public static SceneObject Create()
    {
        var figure = new AvatarController { IsCloseUp = true };
        var name = TextLine.Name("", TextStyles.ButtonInRow, 108);
        var power = new TextDrawing { Style = TextStyles.StatusValue, Pivot = new(1, .5f) };
        var position = new PositionPlate { Size = new(34, 22), IsOn3D = true };
        var caption = new SceneObject("Caption")
        {
            LocalPosition = new(0, CaptionY, 0),
            Children =
            {
                At(0, 0, new Plate
                {
                    Size = new(CaptionWidth, 28), IsSlanted = false, Radius = Theme.ControlRadius, Tint = Theme.WellOn3D,
                }),
                At(20 - CaptionWidth / 2, 0, position), At(44 - CaptionWidth / 2, 0, name), At(CaptionWidth / 2 - 8, 0, power),
            },
        };
        return new("Best footballer")
        {
            Components = { new BestFootballer { Figure = figure, FullName = name, Power = power, Position = position, Caption = caption } },
            Children =
            {
                new SceneObject("Shadow") { LocalPosition = new(0, -FeetY, FigureZ + 100), Components = { new GroundShadow() } },
                new SceneObject("Figure")
                {
                    LocalPosition = new(0, -FeetY, FigureZ),
                    LocalScale = new(UnitsPerMetre),
                    LocalAngles = new(0, 180, 0),
                    Components = { figure },
                },
                caption,
            },
        };
    }

    /// <summary>
    /// Can be called again whenever the room changes: each value is computed from the constants, so
    /// repeated calls don't add up.
    /// </summary>
    public static void Fit(SceneObject best, float room)
    {
        var scale = room < RoomForAll ? SmallShare : 1;
        // His distance from the right edge shrinks with him: 100, or 82 when it is narrow.
        best.LocalPosition = new(room - FromRight * scale, 0, 0);
        // Only the scales of the children change, not their places: scaling the whole would lift
        // the feet from -456 to about -374.
        best.Child("Figure")!.LocalScale = new(UnitsPerMetre * scale);
        best.Child("Caption")!.LocalScale = new(scale);
    }
}
