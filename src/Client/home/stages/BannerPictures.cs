/*
 * Builds a stage with one picture for each banner: coloured ground, large pale sign, title, text
 * and a posed footballer. Build loads the tables, then turns each row of the banners array into a
 * scene object through Create. The footballer takes his pose only when the scene starts. Ground
 * paints the slanted bands behind it all.
 */
using SkiaSharp;
using Zel.Engine;
using Zel.Footballers;
using Zel.PlayerAvatar;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>
/// Where the pictures of the banners are taken, one below the other. What stands here as a level lies in the game's content as files.
/// </summary>
internal static class BannerPictures
{
    /// <summary>
    /// The scale turns metres into units: a figure of 1.8 m is 198 units tall, more than the step
    /// of 116 between pictures. That is why FeetY lies far below the middle and each picture has a
    /// clip area.
    /// </summary>
    private const float Pitch = 116, UnitsPerMetre = 110, FigureZ = 100, FigureX = 108, TitleSize = 31;

    /// <summary>
    /// The order here is the order on the stage, from top to bottom. Kit and person point into the
    /// game's tables, so a table in another order gives other pictures.
    /// </summary>
    private static readonly Banner[] banners =
    [
        new("C8202F", "trophy", "Varrow Cup", "Monday to Thursday: from your town\nto the final of the whole country",
            AnimationId.C_TrophyHurrayA, .5f, 9, 411, 10, -184),
        new("3A2A78", "moon-stars", "Night cup", "Floodlights on, every Friday:\nsee when it kicks off",
            AnimationId.F_Applause, .4f, 14, 95, 7, -186),
        new("B8500C", "confetti", "Weekend cup", "Two days, one trophy,\nand different rules every weekend",
            AnimationId.F_Joy, .5f, 2, 233, 9, -190),
        new("1E7B45", "ball-football", "New faces", "Somewhere out there is your next captain.\nSend out the scouts!",
            AnimationId.C_Select, 0, 4, 318, 4, -168),
        new("1F5FBF", "heart-handshake", "Bring a friend", "Share your invitation code: there are\npresents for both clubs",
            AnimationId.F_Joy, .5f, 6, 507, 11, -190),
    ];

    /// <param name="Moment">Of the movement, from 0 to 1.</param>
    /// <param name="Kit">A row of the kits.</param>
    /// <param name="Person">A place in the list of footballers.</param>
    private sealed record Banner(
        string Colour, string Sign, string Title, string Text, AnimationId Movement, float Moment, int Kit, int Person, int ShirtNumber,
        float FeetY);

    [Level("Banner pictures", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        // Must come before Create, which looks up footballers and kits.
        ShippedTables.Load();
        var middle = banners.Length / 2;
        // With five banners the middle is 2, so the heights run 232, 116, 0, -116, -232 and the
        // column is centred on the camera.
        return [InterfaceCamera.Create(), .. banners.Select((banner, place) => Create(banner, (middle - place) * Pitch))];
    }

    private static SceneObject Create(Banner banner, float y)
    {
        // Person is a position in the array and not an id; one past the end throws.
        var person = PcFootballerDataManager.AllDataToArray()[banner.Person].person;
        var kit = UniformSetDataManager.Get(banner.Kit).field_uniform;
        var figure = new AvatarController { Infomation = FootballerLook.Of(person, kit, banner.ShirtNumber) };
        // Places count from the picture's middle, so the left edge is minus half the width, and
        // the padding moves the text in from there.
        const float Left = -TP_BannerPanel.Width / 2 + Theme.PanelPadding;
        // Greater depths lie further back: ground at 300, sign just before it at 299, footballer
        // at 100. An angle of 180 would face the viewer, so 188 turns him slightly aside.
        return new(banner.Title)
        {
            LocalPosition = new(0, y, 0),
            Components = { new ClipArea { Size = new(TP_BannerPanel.Width, TP_BannerPanel.Height) } },
            Children =
            {
                At(0, 0, 300, new Ground { Colour = Colour.Hex(banner.Colour) }),
                At(222, 0, 299, new Icon { Symbol = banner.Sign, Size = new(150), Tint = Colour.White with { A = .16f } }),
                GalleryPage.Text(Left, 21, banner.Title, TextStyles.Title with { Size = TitleSize }),
                At(Left, -21, new TextDrawing { Text = banner.Text, Style = TextStyles.Body, Pivot = new(0, .5f) }),
                new SceneObject("Footballer")
                {
                    LocalPosition = new(FigureX, banner.FeetY, FigureZ), LocalScale = new(UnitsPerMetre), LocalAngles = new(0, 188, 0),
                    Components = { figure, new AtStart(() => Studio.Pose(figure, banner.Movement, banner.Moment)) },
                },
            },
        };
    }

    private sealed class Ground : Drawing
    {
        public Ground() => Size = new(TP_BannerPanel.Width, TP_BannerPanel.Height);

        public Colour Colour { get; init; }

        public override void Paint(SKCanvas canvas)
        {
            // The plain ground has to be painted first, as it covers the whole area; the bands go
            // over it. Both paints are released once used.
            using (var ground = Slant.Paint(Colour)) canvas.DrawRect(0, 0, Size.X, Size.Y, ground);
            using var band = Slant.Paint(Colour.Mix(Colour, Theme.Background, .14f));
            canvas.DrawBands(Size, band, 44);
        }
    }
}
