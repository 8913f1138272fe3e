/*
 * Builds the window for unattended matches and shows an AutoMatchSettings in it. The constructor
 * creates the controls, ties their clicks to the view and hands them to WindowLayout; the view
 * reaches the tabs, the id field and the sliders through the properties. Show copies the settings
 * into the controls and texts and doesn't write back, so it has to be called again after a change
 * to keep the panel true.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The controls of the panel for unattended matches.</summary>
internal sealed class AutomaticPlayLayout
{
    /// <summary>
    /// Positions count from the window's centre, so Left is the edge where the content begins.
    /// </summary>
    private const float Width = 760, Height = 500, Inside = Width - 2 * WindowLayout.Margin, Left = -Inside / 2, SliderWidth = 520;

    private readonly Label opponent = TextLine.Left("", TextStyles.Body, Inside), matches = TextLine.Left("", TextStyles.Body, Inside);
    private readonly LabelButton go = new() { Size = new(200, Theme.ButtonHeightInDialog) };
    private readonly Dictionary<AutoMatchSettings.Switch, CheckBox> switches;

    public AutomaticPlayLayout(OP_AutomaticPlayView view)
    {
        // Made before the layout below, which reads the width of the tabs to set them flush with
        // the right edge. Choosing a tab calls Remind and ignores which one it was.
        Modes = new() { Texts = ["League", "Friendly"], Chosen = _ => view.Remind() };
        // There's a box for each member of the enum, so a new switch gets its own box and label.
        // They stand 200 apart: the third box is at Left + 420, its label at Left + 448.
        switches = Enum.GetValues<AutoMatchSettings.Switch>().ToDictionary(
            flag => flag, flag => new CheckBox { Size = new(Theme.HitMinimum), Clicked = () => view.Toggle(flag) });
        WindowLayout.Create(view, Width, Height, "C_OPTION_TITLE_AUTOMATIC_PLAY", "",
            [LabelButton.InDialog("C_COMMON_BUTTON_CLOSE", 130, view.Cancel), Button("Remind", view.Remind), Button("Save", view.Save), go],
            [
                Piece.At(Inside / 2 - Modes.Size.X / 2, 202, -1, Modes),
                Piece.At(Left, 140, -1, opponent),
                Piece.At(Left + SliderWidth / 2, 100, -1, UserId),
                Track(100, LevelRange),
                .. switches.SelectMany((box, i) => (SceneObject[])
                [
                    Piece.At(Left + 20 + i * 200, 30, -1, new CheckBoxFace(), box.Value),
                    Piece.At(Left + 48 + i * 200, 30, -1, TextLine.Left($"{box.Key}", TextStyles.Body, 140)),
                ]),
                Piece.At(Left, -36, -1, matches),
                Track(-76, Count),
                Piece.At(226, -76, -1, Button("-1", () => view.AddMatches(-1), 60, Theme.InputHeight)),
                Piece.At(302, -76, -1, Button("+1", () => view.AddMatches(1), 60, Theme.InputHeight)),
            ]);
    }

    public TabBar Modes { get; }
    public TextField UserId { get; } = new() { Size = new(SliderWidth, Theme.InputHeight), MaxLength = 12 };
    /// <summary>
    /// The step past the highest range means no limit: 51 on the slider is saved as 400, and 400 is
    /// read back as 51.
    /// </summary>
    public Slider LevelRange { get; } = CreateSlider(AutoMatchSettings.HighestLevelRange + 1);
    public Slider Count { get; } = CreateSlider(AutoMatchSettings.MostMatches);

    public void Show(AutoMatchSettings settings)
    {
        // The id field and the range slider share one place, so exactly one of them is active, by
        // the kind of match.
        var (isFriendly, range) = (settings.IsFriendly, settings.LevelRange);
        (UserId.Object.ActiveSelf, LevelRange.Object.ActiveSelf) = (isFriendly, !isFriendly);
        (UserId.Text, LevelRange.Value, Count.Value) = (settings.UserId, range, settings.Count);
        opponent.Text = isFriendly ? "FM UserID (num)"
            : $"Level range: {(range > AutoMatchSettings.HighestLevelRange ? "No limit" : range)}";
        matches.Text = $"Matches: {settings.Count}";
        // Each box is set, ticked or not, so none keeps its state from earlier settings. Flags of
        // 5 tick ScenePlay and BenchWorkAI.
        foreach (var (flag, box) in switches) box.IsSelected = settings.Flags.HasFlag(flag);
        // A stored series that is unchanged offers to continue; otherwise a count above 0 offers a
        // new start, and a count of 0 leaves the button without words.
        go.Text = settings.isContinue ? (isFriendly ? "continue FM" : "continue LM")
            : settings.Count > 0 ? (isFriendly ? "go FriendlyMatch" : "go LeagueMatch")
            : "";
    }

    private static Slider CreateSlider(int max) =>
        new() { Max = max, Size = new(SliderWidth, Theme.InputHeight), Padding = Theme.RowPadding };

    private static SceneObject Track(float y, Slider slider)
    {
        // Slider and face sit on one object with the meter as its child, so switching off the
        // slider's object hides the whole track. The meter is shorter by the slider's padding at
        // both ends.
        var track = Piece.At(Left + SliderWidth / 2, y, -1, slider, new InputFace { Size = slider.Size });
        track.Children.Add(Piece.At(0, 0, -1, new MeterFace { Size = new(SliderWidth - 2 * slider.Padding, Theme.MeterHeightOfLevel) }));
        return track;
    }

    private static LabelButton Button(string text, Action click, float width = 130, float height = Theme.ButtonHeightInDialog) =>
        new() { Text = text, Size = new(width, height), Clicked = click };
}
