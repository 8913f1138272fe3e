/*
 * Shows the round's name and description above two halves, one for each club. PutInto lays the
 * labels out and Show fills them. Side 0 is the player's club and side 1 the opponent, and this
 * index is shared by ranks, goals and the plates of the fixture.
 */
namespace Zel.Competitions;

/// <summary>The round's name over the two clubs, and below each how it stands.</summary>
public sealed class CupMatchView
{
    private const float Inset = Theme.PanelPadding, HeadHeight = 112, StripHeight = 60, StripGap = Theme.RowGap;

    private readonly Fixture fixture = new();
    /// <summary>
    /// Made with no width, because the panel's size is known only when PutInto fits the text to it.
    /// </summary>
    private readonly Label name = TextLine.Left("", TextStyles.SubjectNameInWindow, 0);
    private readonly Label description = TextLine.Left("", TextStyles.Label, 0);
    private readonly Label[] ranks = [Rank(), Rank()], goals = [Goals(), Goals()];

    public void PutInto(Area panel)
    {
        panel.Inside("Round", size => (0, 0, size.X, HeadHeight)).On(new Panel())
            .Put(Edge.Left, Inset, 14, name).Put(Edge.Left, Inset, -28, description)
            .Fit(size => name.textWidth = description.textWidth = MathF.Max(size.X - 2 * Inset, 0));
        fixture.PutInto(panel.Inside("Clubs", size => (0, HeadHeight + Theme.PanelGap, size.X, Fixture.Height)));
        foreach (var side in (int[])[0, 1])
        {
            const float Top = HeadHeight + Theme.PanelGap + Fixture.Height + StripGap;
            // Two equal halves with the gap between them: at a width of 400 and a gap of 20 each
            // is 190 wide, and the second begins at 210.
            panel.Inside("Standing", size => (side * (size.X + Theme.PanelGap) / 2, Top, (size.X - Theme.PanelGap) / 2, StripHeight))
                .On(new Panel()).Put(Edge.Left, Inset, 0, ranks[side]).Put(Edge.Right, Inset, 0, goals[side]);
        }
    }

    public void Show(CupRound round, CupPlace own, CupPlace opponent)
    {
        (name.Text, description.Text) = (round.Name, round.Row.description);
        // The order of this array decides the side, so the own club has to come first.
        foreach (var (side, (club, standing, _)) in new[] { own, opponent }.Index())
        {
            var plate = side == 0 ? fixture.Own : fixture.Opponent;
            // Stays null for a club without a wild card, which leaves the plate without facts.
            var facts = round.IsWildCard(club) ? TextDataManager.Format("C_CUP_LABEL_WILD_CARD", club.level) : null;
            plate.Show(Entrant.Of(club, (standing.Won, standing.Drawn, standing.Lost)) with { Facts = facts }, isAtHome: side == 0);
            ranks[side].SetText("C_CUP_VALUE_RECORD3", CupStanding.Tell(standing.Rank), standing.Points, standing.Played);
            goals[side].SetText("C_CUP_VALUE_GOAL_DIFFERENCE", standing.GoalDifference);
        }
    }

    private static Label Rank() => TextLine.Left("", TextStyles.SkillName, 310);

    private static Label Goals() => TextLine.Right("", TextStyles.BodyLarge with { Colour = Theme.Muted }, 84);
}
