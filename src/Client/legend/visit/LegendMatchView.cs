/*
 * Draws the last page before a legend match: a strip with the stage and its tasks on top, the two
 * clubs below, and the cost in the foot of the page. PutInto places everything once; Show then
 * only fills it in and may be called again for a fresh record. SetVisible has to switch two
 * objects, because the cost line hangs in the foot and not under the view.
 */
using Zel.Competitions;
using Zel.Engine;

namespace Zel.Legend;

/// <summary>Both clubs before a match, what it is played for, and what it costs.</summary>
public sealed class LegendMatchView
{
    private const float Inset = Theme.PanelPadding, TasksLeft = 240, TaskWidth = 310;

    private readonly Area view = new("Match view");
    private readonly Fixture fixture = new();
    private readonly MatchCostLine costLine = new() { IsLegend = true };
    private readonly Label stage = TextLine.Left("", TextStyles.Title, 200);
    private readonly Label difficulty = TextLine.Left("", TextStyles.RowName with { Colour = LegendArt.Violet }, 200);
    private readonly TaskLine[] tasks = [new(TaskWidth), new(TaskWidth), new(TaskWidth), new(TaskWidth)];

    public void SetVisible(bool isVisible) => view.Root.ActiveSelf = costLine.Object.ActiveSelf = isVisible;

    public void Show(LegendVisit visit, int level)
    {
        var (schedule, record) = (visit.Schedule, visit.Record);
        fixture.Own.Show(Entrant.Of(GameStateManager.UserData.Value!, (record.win, record.draw, record.lose)), isAtHome: true);
        var leader = TextDataManager.Format("C_LEGEND_LABEL_LED_BY", schedule.GetLeaderName() ?? "");
        // The legend's record is the club's own, mirrored: 3 wins, 1 draw and 2 defeats for the
        // club read as 2, 1 and 3 here.
        var legend = new Entrant(schedule.name, schedule.emblem_id, level, leader, (record.lose, record.draw, record.win))
        {
            Facts = $"{LegendTextDataManager.Change("C_LEGEND_LABEL_LEVEL")} {level}",
        };
        fixture.Opponent.Show(legend, isAtHome: false);
        // The same CostOf is used by StartMatch, so the cost shown is the cost asked.
        costLine.Cost = LegendOpponent.CostOf(visit);
        StampCard.Describe(visit.GetCard(visit.Stages.Count), stage, difficulty, tasks);
    }

    public void PutInto(PageFrame page)
    {
        var (area, panel) = (new Area("Stage"), new Panel());
        area.Put(Edge.Middle, 0, 0, Piece.At(0, 0, panel)).Put(Edge.Left, Inset, 22, stage).Put(Edge.Left, Inset, -22, difficulty);
        // Two columns, filled row by row: task 3 has column 1 and row 1, so it stands at 240 + 310
        // + Inset and at height 24 - 48 = -24.
        foreach (var (i, task) in tasks.Index()) area.Put(Edge.Left, TasksLeft + i % 2 * (TaskWidth + Inset), 24 - i / 2 * 48, task);
        // The strip takes the height that the fixture and one gap leave, and moves up by half of
        // what they take. The height stops at 0 on a small page.
        view.Put(Edge.Middle, 0, (Fixture.Height + Theme.PanelGap) / 2, area.Root)
            .Fit(size => panel.Size = area.Size = size with { Y = MathF.Max(size.Y - Fixture.Height - Theme.PanelGap, 0) });
        fixture.PutInto(view);
        page.Body.Put(Edge.Middle, 0, 0, view.Root).Fit(size => view.Size = size);
        page.Foot.Put(Edge.Left, 0, 0, costLine);
    }
}
