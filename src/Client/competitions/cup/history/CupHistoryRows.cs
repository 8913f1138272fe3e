/*
 * Builds the rows for CupHistory's lists of cups and of rounds, working out places and records
 * from the stored result through CupStanding. A cup's row can be touched as a whole, while a
 * round's row leaves that to a ranking button, which some rounds lack. Both use the same helpers
 * for their two lines of words and for the place.
 */
using Zel.Engine;
using Zel.Home;

namespace Zel.Competitions;

/// <summary>The rows of past cups and of their rounds.</summary>
internal static class CupHistoryRows
{
    /// <summary>
    /// PlaceRight keeps the place clear of the ranking button: the button's width, the padding on
    /// either side of it, and 8 more.
    /// </summary>
    private const float TextLeft = 64, NameWidth = 400, Line = 12, ButtonWidth = 120, PlaceRight = ButtonWidth + 2 * Theme.RowPadding + 8;

    /// <summary>With the last round that the club reached, and its place there.</summary>
    public static SceneObject OfCup(CupHistory.PastCup cup, Action open) => ListRow.Create(
        row =>
        {
            // Needs at least one round, which GroupByYear ensures by dropping cups without any.
            var period = CupOutlook.Describe(cup.Rounds[0].Start, cup.Rounds[^1].End);
            // Falls back to the first round for a club that entered none, so that the row still
            // has a standing to show.
            var reached = cup.Rounds.LastOrDefault(round => CupStanding.Of(cup.Result, round).IsEntered) ?? cup.Rounds[0];
            var place = CupStanding.Of(cup.Result, reached).Place;
            // First place in an earlier round does not win the cup; only first place in the final
            // earns the filled trophy.
            var isWon = reached.IsFinal && place == 1;
            var sign = new Icon { Symbol = isWon ? "trophy-filled" : "trophy", Size = new(30), Tint = isWon ? Theme.Accent : Theme.Muted };
            PutWords(row.Put(Edge.Left, TextLeft / 2, 0, sign), TextLeft, cup.Rounds[^1].Name, period)
                .Put(Edge.Right, 56, 0, Place(place))
                .Put(Edge.Right, 28, 0, new Icon { Symbol = "chevron-right", Tint = Theme.Muted });
            // With a single round its name would tell nothing about how far the club came.
            if (cup.Rounds.Length > 1)
                row.Put(Edge.Right, 180, 0, TextLine.Right(CupResultNameImage.NameOf(reached), TextStyles.Label, 200));
        },
        open);

    /// <summary>The final's ranking is there for those who did not reach it, too.</summary>
    public static SceneObject OfRound(CupRound round, CupStanding standing, Action showRanking) => ListRow.Create(
        row =>
        {
            var record = TextDataManager.Format("C_CUP_VALUE_RECORD5", standing.Won, standing.Lost, standing.Drawn) + " · "
                + TextDataManager.Format("C_CUP_VALUE_RECORD6", standing.Points, standing.GoalDifference);
            // A club that was not in the round has no record, so the round's description stands
            // there instead.
            PutWords(row, Theme.RowPadding, round.ShortName, standing.IsEntered ? record : round.Row.description)
                .Put(Edge.Right, PlaceRight, 0, Place(standing.Place));
            // No button after a walkover, nor for a round that the club did not enter, unless it
            // is the final. Missing phase 1 leaves the row without one; missing the final does
            // not.
            if (standing.IsWalkover || (!standing.IsEntered && round.Phase != CupRound.Final)) return;
            row.Put(Edge.Right, Theme.RowPadding + ButtonWidth / 2, 0, new LabelButton
            {
                textId = "C_CUP_BUTTON_RANKING", Size = new(ButtonWidth, Theme.ButtonHeightInRow), Clicked = showRanking,
            });
        },
        isTouchable: false);

    /// <summary>
    /// Returns the row, so that callers can go on chaining. Name and note lie 12 to either side of
    /// the middle.
    /// </summary>
    private static Area PutWords(Area row, float left, string name, string note) => row
        .Put(Edge.Left, left, Line, TextLine.Left(name, TextStyles.RowName, NameWidth))
        .Put(Edge.Left, left, -Line, TextLine.Left(note, TextStyles.Label, NameWidth));

    /// <summary>
    /// A place of zero or less is no rank, so what CupStanding tells for it is set in the small
    /// style.
    /// </summary>
    private static Label Place(int place) =>
        TextLine.Right(CupStanding.Tell(place), place > 0 ? TextStyles.ValueLarge : TextStyles.Label, 110);
}
