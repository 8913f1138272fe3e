/*
 * Draws the panel with the club's points, a meter towards promotion and the next league. PutInto
 * builds the pieces and ties their widths to the area; Show fills them from a Season and starts
 * the count.
 */
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>The club's points, and how far they are on the way to the next league.</summary>
public sealed class PromotionPanel
{
    public const float Height = 116;

    /// <summary>
    /// The meter runs from MeterLeft to Inset short of the right edge, so its centre lies
    /// (MeterLeft - Inset) / 2 right of the panel's middle.
    /// </summary>
    private const float Inset = Theme.PanelPadding, MeterLeft = 250;

    private readonly CountingNumber points = new() { Write = value => $"{value}" };
    private readonly Label target = TextLine.Left("", TextStyles.Label, 110), wins = TextLine.Left("", TextStyles.Heading, 280);
    private readonly Label next = TextLine.Right("", TextStyles.BodyLarge, 320), description = TextLine.Left("", TextStyles.Label, 0);
    private readonly MeterFace meter = new();

    /// <summary>Along the upper edge of an area.</summary>
    public void PutInto(Area body)
    {
        var (area, panel) = (new Area("Promotion"), new Panel());
        var number = new TextDrawing { Style = TextStyles.Score with { Colour = Theme.Accent }, Pivot = new(1, .5f) };
        area.Put(Edge.Middle, 0, 0, Piece.At(0, 0, panel))
            .Put(Edge.Left, 120, 0, number, points)
            .Put(Edge.Left, 132, 10, TextLine.Left(TextDataManager.Change("C_LEAGUE_LABEL_POINTS"), TextStyles.RowName, 110))
            .Put(Edge.Left, 132, -14, target)
            .Put(Edge.Left, MeterLeft, 27, wins)
            .Put(Edge.Right, Inset, 26, next)
            .Put(Edge.Middle, (MeterLeft - Inset) / 2, -4, meter)
            .Put(Edge.Left, MeterLeft, -30, description);
        body.Put(Edge.Top, 0, Height / 2, area.Root).Fit(size =>
        {
            panel.Size = area.Size = new(size.X, Height);
            // Description and meter share one width, held at 1 or more so that a narrow area can't
            // make it zero or negative.
            meter.Size = new(description.textWidth = MathF.Max(size.X - MeterLeft - Inset, 1), 8);
        });
    }

    /// <param name="before">The points that the number runs up from.</param>
    public void Show(Season season, int before)
    {
        // The order matters: the first value is the start, the second the goal of the run.
        points.Value = before;
        points.Value = season.gamePoints;
        description.Text = season.League.description;
        meter.Enabled = season.NextLeague is not null;
        // In the top league there is nothing to measure, so the method ends before the target, the
        // next league's name and the meter's count.
        if (season.NextLeague is not { } league)
        {
            wins.SetText("C_LEAGUE_LABEL_TOP");
            return;
        }
        var needed = season.League.promotion_score;
        target.SetText("C_LEAGUE_LABEL_POINTS_NEEDED", needed);
        wins.SetText(season.neededWins == 1 ? "C_LEAGUE_LABEL_ONE_WIN_TO_GO" : "C_LEAGUE_LABEL_WINS_TO_GO", season.neededWins);
        next.SetText("C_LEAGUE_LABEL_NEXT_LEAGUE", league.name);
        // With 20 points needed, going from 7 to 10 moves the meter from .35 to .5.
        meter.Object.Count(before, season.gamePoints, Theme.CountUpTime, shown => meter.Value = shown / needed, EaseType.OutCubic);
    }
}
