/*
 * Builds the pictures for campaigns and loading screen, one after another, in a studio. The studio
 * calls Show with a number, which picks a ground and a team at the same place in two arrays. Show
 * adds the picture, then dresses, places and poses a footballer for each pose of the team. Ground
 * paints the backdrop and darkens it towards the edges.
 */
using SkiaSharp;
using Zel.Engine;
using Zel.Footballers;
using Zel.PlayerAvatar;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>
/// Where the pictures of the campaigns and of the loading screen are taken: each poses for a second. What stands here as a level
/// lies in the game's content as files.
/// </summary>
internal static class CampaignPictures
{
    /// <summary>
    /// The feet lie 478 units below the middle, and a figure of 1.8 m is 594 units tall, so its
    /// head reaches about 116 above the middle.
    /// </summary>
    private const float Width = 1138, UnitsPerMetre = 330, FeetY = -478, FigureZ = -300;
    private const int Smile = 1;

    /// <summary>From left to right; a keeper has his own.</summary>
    private static readonly int[] shirtNumbers = [7, 10, 9];

    /// <summary>
    /// The place in this array is the picture's number and must match the entry in grounds. A team
    /// can have three poses at most, because there are three shirt numbers and Show stops at the
    /// shortest list.
    /// </summary>
    private static readonly Pose[][] teams =
    [
        [new(AnimationId.F_JumpB, .35f, -215, 12, 6), new(AnimationId.F_Fullspeed, .3f, 190, 50, 6)],
        [new(AnimationId.C_Select, 0, -200, 15, 8), new(AnimationId.F_Joy, .5f, 195, -20, 8)],
        [
            new(AnimationId.C_TrophyOnehand, .5f, -240, 14, 3), new(AnimationId.C_TrophyHurrayA, .5f, 40, -8, 3),
            new(AnimationId.F_Applause, .4f, 300, -25, 3),
        ],
        [new(AnimationId.F_StandB, 0, -270, 22, 1), new(AnimationId.C_Select, 0, 0, 0, 12), new(AnimationId.F_StandB, 0, 270, -22, 18)],
        [new(AnimationId.F_StandB, .2f, -220, 25, 14), new(AnimationId.G_Ready, .2f, 200, -20, 14)],
        [new(AnimationId.F_Joy, .5f, -150, 35, 4), new(AnimationId.F_Joy, .6f, 170, -35, 10)],

        // While the team gets dressed.
        [
            new(AnimationId.F_Applause, .3f, -290, 24, 6), new(AnimationId.C_Select, 0, -20, 0, 6),
            new(AnimationId.G_Ready, .2f, 260, -22, 6),
        ],
        [new(AnimationId.F_Fullspeed, .3f, -200, 40, 2), new(AnimationId.F_Fullspeed, .75f, 150, 40, 2)],
        [new(AnimationId.G_Applause, .3f, -200, 20, 10), new(AnimationId.F_StandB, .2f, 170, -18, 10)],

        // Under the panels of the beginner missions.
        [
            new(AnimationId.F_Applause, .3f, -262, 18, 1, Smiles: true), new(AnimationId.C_TrophyHurrayA, .5f, 10, 0, 1, Smiles: true),
            new(AnimationId.F_Applause, .55f, 266, -20, 1, Smiles: true),
        ],
    ];

    /// <summary>
    /// Needs an entry for every team: a missing one would throw when that picture's turn comes.
    /// </summary>
    private static readonly (string Colour, string Sign)[] grounds =
    [
        ("E8731A", "barbell"), ("1E7B45", "flask"), ("C8202F", "trophy"), ("5A6B78", "ticket"), ("3A2A78", "moon-stars"),
        ("C2407E", "heart-handshake"), ("1F5A46", "soccer-field"), ("1B4A5E", "ball-football"), ("24434A", "shirt-sport"),
        ("2FB36B", "trophy"),
    ];

    /// <param name="Moment">Of the movement, from 0 to 1.</param>
    /// <param name="Turn">In degrees from looking at the viewer.</param>
    /// <param name="Kit">A row of the kits.</param>
    /// <param name="Smiles">Whatever his own face.</param>
    private sealed record Pose(AnimationId Movement, float Moment, float X, float Turn, int Kit, bool Smiles = false);

    [Level("Campaign pictures", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        // The pictures are made later, from Show, and find footballers and kits only if the tables
        // are loaded by then.
        ShippedTables.Load();
        return [InterfaceCamera.Create(), new("Studio") { Components = { new Studio(teams.Length, Show) } }];
    }

    private static void Show(SceneObject studio, int number)
    {
        var picture = World.Current.Add(Picture(number), studio);
        // Takes every seventh footballer from a start that moves by 31 per picture: number 0 gets
        // places 43, 50 and 57, number 1 gets 74, 81 and 88. The faces thus depend on the table's
        // order.
        var people = PcFootballerDataManager.AllData.Skip(43 + number * 31).Where((_, i) => i % 7 == 0);
        // Zip pairs pose, person and shirt by place and ends with the shortest of them; if the
        // table ran out of people, figures would be left out without an error.
        foreach (var (pose, person, shirtNumber) in teams[number].Zip(people, shirtNumbers)) Add(picture, pose, person, shirtNumber);
    }

    private static SceneObject Picture(int number)
    {
        var (colour, sign) = grounds[number];
        // The ground at depth 400 lies behind the sign at 399, and the figures at -300 stand
        // before both.
        return new(sign)
        {
            Children =
            {
                At(0, 0, 400, new Ground { Colour = Colour.Hex(colour) }),
                At(0, 70, 399, new Icon { Symbol = sign, Size = new(560), Tint = Colour.White with { A = .2f } }),
            },
        };
    }

    private static void Add(SceneObject picture, Pose pose, PcFootballerData person, int shirtNumber)
    {
        var kits = UniformSetDataManager.Get(pose.Kit);
        // The first letter of the movement's name decides the kit: G_Ready gives the keeper's,
        // without a number, while F_Joy and C_Select give the field kit with one. Renaming a
        // movement can therefore change the clothes.
        var look = pose.Movement.ToString()[0] == 'G'
            ? FootballerLook.Of(person.person, kits.keeper_uniform)
            : FootballerLook.Of(person.person, kits.field_uniform, shirtNumber);
        // Set before the avatar is made from this look.
        if (pose.Smiles) look.facePartTexture[(int)FacePart.Mouth] = Smile;
        var figure = AvatarController.Create2(look);
        // The parent comes first, so that the place, scale and angles below count from the
        // picture.
        figure.Object.SetParent(picture);
        figure.Object.LocalPosition = new(pose.X, FeetY, FigureZ);
        figure.Object.LocalScale = new(UnitsPerMetre);
        figure.Object.LocalAngles = new(0, 180 + pose.Turn, 0);
        Studio.Pose(figure, pose.Movement, pose.Moment);
    }

    private sealed class Ground : Drawing
    {
        /// <summary>
        /// At 1338 units the ground is 200 wider than the picture, 100 to spare on each side when
        /// centred.
        /// </summary>
        public Ground() => Size = new(Width + 200, Canvas.Height);

        public Colour Colour { get; init; }

        public override void Paint(SKCanvas canvas)
        {
            var night = Theme.Background;
            using (var ground = Slant.Paint(Colour.Mix(night, Colour, .78f))) canvas.DrawRect(0, 0, Size.X, Size.Y, ground);
            using (var band = Slant.Paint(Colour.Mix(night, Colour, .64f))) canvas.DrawBands(Size, band, 118);
            // Clear in the centre and darkest from a radius of .62 times the width, about 830
            // units. The side edges, 669 away at the centre's height, reach some four fifths of
            // that, an opacity near .5. Clamp keeps the outermost value beyond the radius.
            using var fade = SKShader.CreateRadialGradient(
                new(Size.X / 2, Size.Y * .42f), Size.X * .62f, [night with { A = 0 }, night with { A = .62f }], SKShaderTileMode.Clamp);
            // Dithering keeps the soft gradient from showing steps.
            using var dark = new SKPaint { Shader = fade, IsDither = true };
            canvas.DrawRect(0, 0, Size.X, Size.Y, dark);
        }
    }
}
