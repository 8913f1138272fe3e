/*
 * Builds the levels of the two self training games. Each level method makes its game component
 * with camera, interface and ball, then hands it to Create together with the extra parts of its
 * display and pitch. The game keeps references to the parts it must change while it runs, such as
 * the clock's digits or the confetti, and Create puts those same objects into the scene.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Footballers.MinigameHud;
using static Zel.Piece;

namespace Zel.Footballers;

internal static class MinigameLayout
{
    private const float DigitWidth = 25, PointWidth = 12;

    [Level(MinigameMain.Level)]
    private static IEnumerable<SceneObject> Lifting()
    {
        var game = new MinigameMain
        {
            Camera = CreateCamera(),
            Hud = new() { ScoreCaption = TextDataManager.Format("C_MINIGAME_LABEL_KICKS_OF", MinigameTerms.ClearPoint) },
            Ball = new() { HasShadow = true },
            Line = new(),
            Progress = new(),
            Confetti = At(0, 480, MinigameRules.BallZ, new Particles(160)
            {
                Colours = [Theme.Accent, Theme.Text, Theme.Success, Theme.Info],
                Duration = 2,
                Life = 2.6f,
                Room = new(800, 30, 60),
                Scatter = 140,
                Weight = 300,
                Size = 26,
            }),
        };
        // Stays off until the game's ShowFinish turns it on for a pass.
        game.Confetti.ActiveSelf = false;
        var meter = new MeterFace { Size = new(PlateWidth, Theme.MeterHeightOfLevel), Fill = Theme.Accent };
        // The meter hangs under the score's caption: CaptionY is -114, so it sits at -134 from the
        // upper corner.
        return Create(
            game,
            Corner(-1, 1, At(PlateX - Theme.PanelGap, CaptionY - 20, meter, game.Progress)),
            At(0, 0, new MinigameStadium { Constant = "TRAINING_JUGGLE_STADIUM", StepsBack = 29 }),
            At(0, LiftingRules.KickHeight, MinigameRules.BallZ, game.Line),
            game.Confetti);
    }

    [Level(ShootingMinigameMain.Level)]
    private static IEnumerable<SceneObject> Shooting()
    {
        var game = new ShootingMinigameMain
        {
            Camera = CreateCamera(),
            Hud = new() { ScoreCaption = TextDataManager.Change("C_MINIGAME_LABEL_SCORE") },
            Ball = new(),
            Marker = new(),
            Net = new(),
            TimeDigits = [Digit(""), Digit(""), Digit(""), Digit("")],
        };
        // Two pairs of digits stand around the point. The whole-number division i / 2 moves the
        // first pair 6 to the left and the second 6 to the right, so from the plate's middle they
        // lie at -43.5, -18.5, 18.5 and 43.5.
        var clock = Corner(1, 1,
        [
            At(-PlateX, PlateY, 1, new Plate { Size = new(PlateWidth, PlateHeight), Tint = Theme.WellOn3D }),
            At(-PlateX, PlateY, Digit(".", PointWidth)),
            .. game.TimeDigits.Select((digit, i) => At((i - 1.5f) * DigitWidth + (i / 2 - .5f) * PointWidth - PlateX, PlateY, digit)),
            At(-PlateX, CaptionY, Caption(TextDataManager.Change("C_MINIGAME_LABEL_TIME"))),
        ]);
        return Create(
            game,
            clock,
            At(0, 0, new MinigameStadium { Constant = "TRAINING_SHOOTING_STADIUM", HasLargeGoal = true }),
            GoalShade(),
            At(0, 0, game.Marker),
            At(0, 0, game.Net));
    }

    /// <summary>Behind the net, and seen as large as the goal's mouth: before the crowd, ball and target would be lost.</summary>
    private static SceneObject GoalShade()
    {
        // Things twice as far away must be twice as large to look the same, so width and top grow
        // by the ratio of the distances. This holds because the camera stands at the pitch's
        // origin.
        const float Z = 7300, Perspective = Z / MinigameStadium.GoalLine, Top = ShootingRules.GoalTop * Perspective;
        var size = new Vector2(2 * ShootingRules.GoalX * Perspective, Top - ShootingRules.GoalFoot);
        // Placed by its middle: half the height below Top puts the lower edge at GoalFoot, which
        // isn't scaled.
        return At(0, Top - size.Y / 2, Z, new Picture { Texture = Shade.White, Size = size, Tint = Theme.Mask });
    }

    private static Label Digit(string text, float width = DigitWidth) => TextLine.Centre(text, TextStyles.BoardValue, width);

    private static Camera CreateCamera() =>
        new() { CullingMask = GameLayers.Match, Background = Theme.Background, FieldOfView = 60, Near = 100, Far = 400_000 };

    /// <param name="display">What the game adds to the interface.</param>
    /// <param name="things">What it has on the pitch besides the ball.</param>
    private static SceneObject[] Create(Minigame game, SceneObject display, params SceneObject[] things)
    {
        // The layer is set after the children are in, as it reaches only objects already in the
        // tree. Interface and display stay outside the pitch and so keep their own layers.
        var pitch = new SceneObject("Pitch") { Children = { At(0, 0, game.Camera), At(0, 0, game.Ball), things } };
        pitch.SetLayerRecursively(GameLayers.Stadium);
        return [pitch, InterfaceCamera.Create(), new("Game") { Components = { game }, Children = { At(0, 0, game.Hud), display } }];
    }
}
