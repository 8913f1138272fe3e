/*
 * Builds the objects of the training level: a page with the list of trainings at its side,
 * formation and progress in its body and the buttons in its foot. Build makes the TrainingScene
 * first, because the list, the labels and the click handlers belong to it; the rest gives them
 * their places. PutFormation and PutProgress each leave a Fit callback with the body, which works
 * out what depends on its width. The page is created last, when its areas are filled.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Footballers;

internal static class TrainingLayout
{
    /// <summary>
    /// PutButton reckons with this width only to find the place; it gives the button no size, so
    /// the two must agree.
    /// </summary>
    public const float ButtonWidth = 256;

    /// <summary>
    /// StateLine is measured down from the panel's top, GainLine up from its bottom.
    /// </summary>
    private const float Padding = 20, PanelHeight = 136, StateLine = 34, GainLine = 36, TextGap = 20;

    public static readonly Vector2 PitchSize = new(352, 216);

    [Level("Training")]
    private static IEnumerable<SceneObject> Build()
    {
        var page = new PageFrame
        {
            Title = "C_MENUBAR_LABEL_TRAINING", SideWidth = TrainingTabs.SideWidth, Tabs = TrainingTabs.Create(GameScene.Training),
            HasFoot = true,
        };
        var scene = new TrainingScene();
        var detail = scene.Detail;
        page.Side.Fill(scene.teamListMenu.Pane, right: Theme.PanelGap);
        PutFormation(page.Body, detail);
        PutProgress(page.Body, detail);
        page.Foot.Put(Edge.Left, 0, 0, detail.Reward);
        PutButton(page.Foot, "StartTrainingButton", detail.teamButtonStartTraining, scene.OnButtonClickTeamStartTraining);
        PutButton(page.Foot, "StartGameButton", detail.teamButtonStartGame, scene.OnButtonClickTeamStartGame);
        return [InterfaceCamera.Create(), .. GameResultScreen.Before(page.Create(scene))];
    }

    private static void PutFormation(Area body, TrainingDetail detail)
    {
        var secret = TextLine.Centre(TextDataManager.Change("C_TRAINING_TEAM_LABEL_SECRET"), TextStyles.Score, PitchSize.X);
        // The opacity sits on the pitch's own object, beside the words and not above them, so it
        // isn't set on the words.
        var dimmed = new Opacity { Value = Theme.UnavailableAlpha };
        detail.teamSecretFormation.Children.Add(At(0, 0, new PitchFace { Size = PitchSize }, dimmed));
        detail.teamSecretFormation.Children.Add(At(0, 0, -1, secret));

        var left = PitchSize.X + TextGap;
        body.Put(Edge.TopLeft, PitchSize.X / 2, PitchSize.Y / 2, detail.Pitch)
            .Put(Edge.TopLeft, PitchSize.X / 2, PitchSize.Y / 2, detail.teamSecretFormation)
            .Put(Edge.TopLeft, left, 10, detail.Rank)
            .Put(Edge.TopLeft, left, 44, detail.teamLabelFormation)
            .Put(Edge.TopLeft, left, 74, detail.teamLabelSystemValue)
            .Fit(size =>
            {
                // A body narrower than 372 gives 0 instead of a negative width. At 600 the texts
                // get 228 and the small size 30; from 632 on they get the large 36.
                var width = MathF.Max(size.X - left, 0);
                (detail.teamLabelFormation.textWidth, detail.teamLabelFormation.textSize) = (width, width < 260 ? 30 : 36);
                (detail.teamLabelSystemValue.textWidth, detail.teamLabelSystemValue.textHeight) = (width, PitchSize.Y - 74);
            });
    }

    private static void PutProgress(Area body, TrainingDetail detail)
    {
        var (ground, meter) = (new Panel(), new MeterFace { Fill = Theme.Accent });
        var (panel, progress) = (new Area("Panel"), new Area(detail.Progress));
        panel.Root.Add(ground);
        progress.Put(Edge.Left, 0, 6, detail.Goal)
            .Put(Edge.Right, 0, 10, detail.Supporters)
            .Put(Edge.Middle, 0, -18, meter, detail.teamMeterProgress);
        PutState(detail.Mastered, "check", Theme.Success, TextLine.Left(
            TextDataManager.Change("C_TRAINING_TEAM_LABEL_MASTERED"), TextStyles.Heading with { Colour = Theme.Success }, 300));
        PutState(detail.Locked, "lock", Theme.Muted, detail.teamLabelLocked);
        panel.Put(Edge.Top, 0, StateLine, detail.Progress);

        TrainingGain[] gains = [detail.Experience, detail.Money, detail.NewSupporters];
        foreach (var gain in gains) panel.Root.Children.Add(At(0, 0, gain));
        body.Put(Edge.Bottom, 0, PanelHeight / 2, panel.Root).Fit(size =>
        {
            var inside = MathF.Max(size.X - 2 * Padding, 0);
            (ground.Size, panel.Size) = (new(size.X, PanelHeight), new(size.X, PanelHeight));
            (progress.Size, meter.Size) = (new(inside, 0), new(inside, Theme.MeterHeightOfLevel));
            // The gains stand at the left edges of equal thirds: with 600 inside, at -300, -100
            // and 100 from the middle. Without the cast, integer division would put all three at
            // -300.
            foreach (var (i, gain) in gains.Index())
                gain.Object.LocalPosition = new(inside * (i / (float)gains.Length - .5f), GainLine - PanelHeight / 2, -1);
        });

        // Both states start at the same point, on the line of the progress, so two shown at once
        // would overlap. The icon, 26 wide and centred at 13, ends 10 before the words.
        void PutState(SceneObject state, string sign, Colour colour, Label words)
        {
            state.Children.Add(At(13, 0, -1, new Icon { Symbol = sign, Size = new(26), Tint = colour }));
            state.Children.Add(At(36, 0, -1, words));
            panel.Put(Edge.TopLeft, Padding, StateLine, state);
        }
    }

    private static void PutButton(Area foot, string name, LabelButton button, Action click)
    {
        button.Clicked = click;
        // Half the width brings the button's centre in from the edge, and the overhang makes room
        // for its slant. Both buttons get this same place.
        var x = ButtonWidth / 2 + Slant.Overhang(Theme.ButtonHeightInDialog);
        foot.Put(Edge.Right, x, 0, new SceneObject(name) { Components = { button, new EnterKey() } });
    }
}
