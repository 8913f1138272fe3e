/*
 * Builds the object tree for the level-up celebration in the club's own colours and hands the
 * moving pieces to an ImageScreenForLevelUp, which later shows, hides and moves them. The root and
 * the roots of the cuts start inactive, so nothing appears before SetStart. Pieces that must grow
 * with a wide window are kept apart from the words, which must not.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using static Zel.Footballers.ImageScreenForLevelUp;
using static Zel.Piece;

namespace Zel.Footballers;

internal static class ImageScreenForLevelUpLayout
{
    /// <summary>Before bars and windows, behind the dialogs.</summary>
    private const float Z = -620;

    /// <summary>
    /// One star for each entry, the left three first, as ImageScreenForLevelUp expects. It has room
    /// for six speeds, so a longer list needs a larger array there.
    /// </summary>
    private static readonly float[] starSides = [40, 28, 20, 40, 28, 20];

    [Template(ImageScreenForLevelUp.Template)]
    private static SceneObject Build()
    {
        // Without a current user a new UserData stands in, so that the look-ups below have a
        // record to read.
        var club = ClientState.Current.User ?? new();
        var colours = LevelUpArt.ColoursOf(KitColours.Of(club.field_uniform.shirt_color_id));
        // Kept in a variable because it has two roles: a child of the second cut's root, and the
        // piece that the cut moves by itself.
        var keeper = At(0, 0, -2, new LevelUpArt.Keeper(KitColours.Of(club.keeper_uniform.shirt_color_id).First));
        // Held apart from the club's emblem and name, since only the rays are scaled with the
        // window.
        var rays = At(0, 0, new LevelUpArt.Rays(colours));
        // The flight has two equal pictures side by side. The second starts at SCREEN_W - 1, so
        // they overlap by one unit and no gap shows at the seam while the root scrolls.
        var screen = new ImageScreenForLevelUp
        {
            imageBall = At(0, 0, -3, new LevelUpArt.Ball()),
            imageMask = new Picture { Texture = Shade.White, Size = Canvas.Everywhere, Tint = Theme.Rarity(7), Enabled = false },
            imageTouch = Hidden("Prompt",
                At(0, -250, -3, TextLine.Centre(TextDataManager.Change("CAMPAIGN_TOUCH"), TextStyles.Commentary, 400))),
            cut1_root = Hidden("Flight", At(0, 0, new LevelUpArt.Rush(colours)), At(SCREEN_W - 1, 0, new LevelUpArt.Rush(colours))),
            cut2_root = Hidden("Save", At(0, 0, new LevelUpArt.Goalmouth(colours)), keeper, At(0, 0, -4, new LevelUpArt.Net())),
            cut2_imageGK = keeper,
            cut3_imageBackT = Hidden("Party", [rays, .. Club(club)]),
            cut3_imageLevelUpT = Hidden("Title",
                At(0, 0, -2, new Plate { Size = new(560, 184), Radius = Theme.WindowRadius, Tint = Theme.Rarity(7) }),
                At(0, 0, -3, TextLine.Centre(
                    TextDataManager.Change("C_LEVELUP_LABEL_TITLE"), TextStyles.Hero with { Colour = Theme.OnAccent }, 520))),
            aoStars = [.. starSides.Select(side =>
                Hidden("Star", At(0, 0, -4, new Icon { Symbol = "star-filled", Size = new(side), Tint = Theme.Accent })))],
        };
        // Covers the whole canvas and lies at -10, in front of the mask at -8. Clicks arrive
        // during the cuts too; OnClickImage decides whether they count.
        var button = new TouchButton { Size = Canvas.Everywhere, Clicked = screen.OnClickImage };
        // A common parent for what grows, so that its scale does not clash with the places and
        // scales that the cuts write to its children. A window 1366 wide gives 1366 / 1138, about
        // 1.2; a narrow one stays at 1.
        var scenery = new SceneObject("Scenery") { Children = { screen.cut1_root, screen.cut2_root, screen.imageBall } };

        // The pictures grow with a window that is wider than they are; the words stay where they are.
        var fit = new CanvasFit(width => scenery.LocalScale = rays.LocalScale = new(new Vector2(MathF.Max(width / SCREEN_W, 1)), 1));
        return new("Level up")
        {
            ActiveSelf = false,
            LocalPosition = new(0, 0, Z),
            Components = { screen, fit },
            Children =
            {
                scenery, screen.cut3_imageBackT, screen.cut3_imageLevelUpT, screen.aoStars, screen.imageTouch, At(0, 0, screen.imageMask),
                At(0, 0, -10, button, new EnterKey(), new EscapeKey()),
            },
        };
    }

    private static IEnumerable<SceneObject> Club(UserData club) =>
    [
        At(0, 186, -1, new NamedPicture { Sign = "shield", Picture = EmblemOf(club), Size = 128 }),
        At(0, -138, -1, TextLine.Centre(club.club_name, TextStyles.SubjectNameInWindow, 520), new Abridged()),
    ];

    private static PictureName EmblemOf(UserData club) => EmblemDataManager.Find(club.emblem_id)?.Icon ?? new("");

    private static SceneObject Hidden(string name, params SceneObject[] pieces) => new(name) { ActiveSelf = false, Children = { pieces } };
}
