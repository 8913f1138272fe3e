/*
 * Builds the object tree of the status bar and wires it to a GameStatusBar component. Amounts and
 * gauges are made first, because the component requires their parts at its creation; the buttons
 * come after it, because they call its methods. Later changes come from GameStatusBar.UpdateView,
 * which writes into these same pieces and shifts the plus sign. The two groups hang on opposite
 * corners, so X counts from the left edge for the amounts and from the right edge for the gauges.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

internal static class GameStatusBarLayout
{
    // In front of whatever a screen holds, behind its windows.
    private const float Z = -300;
    /// <summary>
    /// The buttons over the gauges are 180 wide (GaugeWidth + 12), so a pitch of 192 keeps 12
    /// between neighbours. The gauges start at -236, -428 and -620 from the right corner; the
    /// nearest ends at -68, which leaves room for the settings icon at -32.
    /// </summary>
    private const float Middle = -Theme.StatusBarHeight / 2, GaugeWidth = 168, GaugePitch = GaugeWidth + 24, MeterWidth = 100;
    private const float UpperLine = -18, LowerLine = -37;

    // The titles' letters are smaller than the numbers, and stand on the same line.
    private const float TitleLine = UpperLine - 2.5f;

    /// <summary>What either bar lies on: the page shines through a little.</summary>
    public static Picture Ground(float height) =>
        new() { Texture = Shade.White, Size = new(Canvas.Everywhere.X, height), Tint = Theme.Background with { A = .8f } };

    [Template("Game/GameStatusBar")]
    private static SceneObject Build()
    {
        var (coins, points) = (Amount(Utility.getAmount), Amount(Grouped));
        var add = new SceneObject("Add");
        var (training, match, legend) = (Gauge(Theme.TrainingStamina), Gauge(Theme.MatchStamina), Gauge(Theme.LegendStamina));
        var bar = new GameStatusBar
        {
            gamePointValue = coins.Get<CountingNumber>()!,
            moneyValue = points.Get<CountingNumber>()!,
            MoneyAdd = add,
            Training = training.Get<StaminaGauge>()!,
            Match = match.Get<StaminaGauge>()!,
            Legend = legend.Get<StaminaGauge>()!,
        };
        // These two can't be given when add is created: the bar requires add, and the button
        // requires the bar. They carry Middle themselves because UpdateView places add with a Y of
        // 0.
        add.Children.Add(Button(0, Theme.HitMinimum, bar.OnButtonClickMoneyAdd));
        add.Children.Add(At(0, Middle, new Icon { Symbol = "square-rounded-plus-filled", Tint = Theme.Muted }));
        return new("Status bar")
        {
            LocalPosition = new(0, 0, Z),
            Components = { bar },
            Children =
            {
                Corner(0, 1, At(0, Middle, Ground(Theme.StatusBarHeight))),
                Corner(-1, 1,
                    Button(74, 92, bar.OnButtonClickDescriptionGamePoint),
                    At(36, Middle, Currency("coin-filled", Theme.ClubMoney)),
                    Place(56, Middle, coins),
                    Button(162, 72, bar.OnButtonClickDescriptionGamePoint),
                    At(144, Middle, Currency("diamond-filled", Theme.ZelPoints)),
                    Place(162, Middle, points),
                    add),
                Corner(1, 1,
                    Stamina(2, "C_STATUSBAR_LABEL_TRAINING", training, bar.OnButtonClickDescriptionTraining),
                    Stamina(1, "C_STATUSBAR_LABEL_MATCH", match, bar.OnButtonClickDescriptionMatch),
                    Stamina(0, "C_STATUSBAR_LABEL_LEGEND", legend, bar.OnButtonClickDescriptionLegend),
                    Button(-32, Theme.HitMinimum, bar.OnButtonClickChangeDivision),
                    At(-32, Middle, new Icon { Symbol = "settings", Tint = Theme.Muted })),
            },
        };
    }

    private static string Grouped(long number) => number.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>
    /// Text and counter share one object, because UpdateView measures the TextDrawing it finds
    /// beside the counter. The pivot at the left edge makes X plus width the number's end: points
    /// at 162 that are 70 wide end at 232, so the plus sign moves to 250.
    /// </summary>
    private static SceneObject Amount(Func<long, string> write) => new("Amount")
    {
        Components = { new TextDrawing { Style = TextStyles.ValueSmall, Pivot = new(0, .5f) }, new CountingNumber { Write = write } },
    };

    private static Icon Currency(string symbol, Colour colour) => new() { Symbol = symbol, Tint = colour };

    private static SceneObject Gauge(Colour colour)
    {
        // Has no style here, as StaminaGauge.Show gives each part of the text its own.
        var value = new TextDrawing { Pivot = new(1, .5f) };
        // White, because Show picks the colour through Tint: faint below one second, muted
        // otherwise.
        var heal = new TextDrawing { Style = TextStyles.Time with { Colour = Colour.White }, Pivot = new(1, .5f) };
        var meter = new Meter();
        return new("Gauge")
        {
            Components = { new StaminaGauge { Value = value, Heal = heal, Meter = meter } },
            Children =
            {
                At(GaugeWidth, UpperLine, value),
                At(GaugeWidth, LowerLine, heal),
                At(MeterWidth / 2, LowerLine, new MeterFace { Size = new(MeterWidth, Theme.MeterHeight), Fill = colour }, meter),
            },
        };
    }

    /// <param name="place">Counted from the right.</param>
    private static SceneObject Stamina(int place, string title, SceneObject gauge, Action explain) => new("Stamina")
    {
        LocalPosition = new(-68 - GaugeWidth - place * GaugePitch, 0, 0),
        Children =
        {
            Button(GaugeWidth / 2, GaugeWidth + 12, explain),
            gauge,
            At(0, TitleLine, new Label { Style = TextStyles.Label, textId = title, textWidth = 100, textHeight = 20, Pivot = new(0, .5f) }),
        },
    };

    /// <summary>
    /// Clicks are not filtered here; the bar's handlers ignore them while it is switched off or a
    /// popup is open.
    /// </summary>
    private static SceneObject Button(float x, float width, Action click) => At(x, Middle,
        new IconButtonFace { Kind = IconButtonKind.InRow }, new LabelButton { Size = new(width, Theme.HitMinimum + 4), Clicked = click });
}
