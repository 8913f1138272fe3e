/*
 * Lays out the first panel of the cups and keeps it up to date. PutInto adds the fixed objects to
 * the panel, so it is meant for one call. After that, Show with a situation brings the prizes and
 * the news, and Show with a CupBar the round, the clock and the sentences. Some labels share the
 * same space, and the second Show keeps them from being seen together by emptying those that do
 * not apply.
 */
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>The first panel: the prizes, and beside them the round with the time that is left, or why there is none to play.</summary>
public sealed class CupTopView(CupSeries series)
{
    private const float Inset = Theme.PanelPadding, NewsTop = 252, ButtonGap = 12;

    /// <summary>
    /// Holds the awards window, so that a new one can take the place of the old without laying out
    /// the panel again.
    /// </summary>
    private readonly SceneObject showcase = new("Prizes");
    private readonly CupNewsView news = new(series);
    /// <summary>
    /// The width is 0 until the Fit in PutInto sets it from the size of the panel.
    /// </summary>
    private readonly Label name = TextLine.Left("", TextStyles.Heading, 0), description = TextLine.Left("", TextStyles.Label, 0);
    private readonly Label caption = TextLine.Left("", TextStyles.Label, 200);
    private readonly TextDrawing clock = new() { Style = TextStyles.Rank with { Colour = Theme.Accent }, Pivot = new(0, .5f) };
    private readonly Label sentence = Paragraph(TextStyles.DialogTitle with { Colour = Theme.Accent }, 112, VerticalAlign.Middle);
    private readonly Label note = Paragraph(TextStyles.Message, 80, VerticalAlign.Top);
    private CupAwardsWindow awardsWindow = new(series);
    /// <summary>
    /// Null until the first Show, which therefore keeps the window that PutInto placed.
    /// </summary>
    private int? showcaseCup;

    /// <summary>Several lines below and to the right of their object.</summary>
    public static Label Paragraph(TextStyle style, float height, VerticalAlign align) =>
        new() { Style = style, Text = "", textHeight = height, VerticalAlign = align, Pivot = new(0, 1) };

    public void PutInto(Area panel, RepresentationGameScene scene)
    {
        const float Left = CupAwardsWindow.Side + Theme.PanelGap;
        showcase.Children.Add(Piece.At(0, 0, awardsWindow));
        panel.Put(Edge.Left, CupAwardsWindow.Side / 2, 0, showcase);
        // Takes the width that the prizes leave and is centred in height: in a panel 700 high it
        // starts at 140.
        var side = panel.Inside("Round", size => (Left, (size.Y - CupAwardsWindow.Side) / 2, size.X - Left, CupAwardsWindow.Side))
            .On(new Panel());
        var rule = new Picture { Texture = Shade.White, Tint = Theme.Line };
        // The sentence lies over the name and description, and the note over the clock. This works
        // because a playable bar from CupBar.Of has no note, and any other bar empties the name
        // and the clock.
        side.Put(Edge.TopLeft, Inset, 38, name).Put(Edge.TopLeft, Inset, 66, description)
            .Put(Edge.TopLeft, Inset, 108, caption).Put(Edge.TopLeft, Inset, 174, clock)
            .Put(Edge.TopLeft, Inset, Inset, sentence).Put(Edge.TopLeft, Inset, 152, note)
            .Put(Edge.Top, 0, NewsTop - 8, rule)
            .Fit(size =>
            {
                // A panel narrower than its two insets would otherwise give a negative width.
                var width = MathF.Max(size.X - 2 * Inset, 0);
                name.textWidth = description.textWidth = sentence.textWidth = note.textWidth = width;
                rule.Size = new(width, Theme.LineWidth);
            });
        news.PutInto(side.Inside("News", size => (Inset, NewsTop, size.X - 2 * Inset, 96)), scene.OpenPage);
        (string Icon, string Text, Action Click)[] links =
        [
            .. news.Pages.Select(page => (page.Icon, page.Text, (Action)(() => scene.OpenPage(page.Address())))),
            ("list", "C_CUP_LABEL_OLDRECORD", scene.History.OnClickRecord),
        ];
        foreach (var (i, link) in links.Index())
        {
            var button = new LabelButton
            {
                Icon = link.Icon, textId = link.Text, Size = new(134, Theme.ButtonHeightInRow), Clicked = link.Click,
            };
            // The middle of button i is (i + .5) * 134 + 12 * i + 2 past the inset: 69 for the
            // first, 215 for the second.
            side.Put(Edge.BottomLeft, Inset + (i + .5f) * button.Size.X + i * ButtonGap + 2, Inset + 16, button);
        }
    }

    public void Show(CupSituation situation, DateTime now)
    {
        // A window shows the prizes of one cup. Whoever stays here until the next one gets another.
        if (showcaseCup is { } before && before != situation.ShowcaseCup)
        {
            // StartChange works once for each window, so another cup needs a new window, which
            // begins with the cover again.
            awardsWindow.Object.Destroy();
            showcase.Children.Add(Piece.At(0, 0, awardsWindow = new(series)));
        }
        // Repeated calls for the same cup do nothing here, as the window ignores all but the
        // first. A cup of 0, for none, is remembered like any other, so a cup announced later
        // still gets its own window.
        awardsWindow.StartChange((showcaseCup = situation.ShowcaseCup).Value, 3);
        news.Show(situation, now);
    }

    public void Show(CupBar bar)
    {
        // Without a playable round the name, description, caption and clock all become empty. The
        // hours of the clock are total hours, so 2 days and 3 hours show as 51.
        var round = bar.IsPlayable ? series.Situation.Current : null;
        (name.Text, description.Text) = (round?.ShortName ?? "", round?.Row.description ?? "");
        (caption.Text, clock.Text) = bar.Left is { } left
            ? (TextDataManager.Change("C_TOP_LABEL_CUP_LEFT"),
                TextDataManager.Format("C_STATUSBAR_LABEL_HEAL_COST_VALUE", (int)left.TotalHours, left.Minutes, left.Seconds))
            : ("", "");
        sentence.Text = bar.IsPlayable ? "" : bar.Text;
        note.Text = bar.Note;
    }
}
