/*
 * Builds the two halves of the league tab and returns their views, which the caller fills through
 * SetupView. PutTotals places the win rate, a bar made of two meters and the counts in three
 * columns. PutHistory places the list of matches beside them.
 */
using Zel.Engine;
using static Zel.Footballers.StatsPiece;

namespace Zel.Footballers;

/// <summary>The win rate over the bar of all results at the left, the last matches at the right.</summary>
internal static class LeagueRecordLayout
{
    /// <summary>
    /// The list starts 28 after the totals. Each of the three columns is 100 wide.
    /// </summary>
    private const float Width = 300, ListLeft = 328, BarY = 176, BarHeight = 14, CountsY = 208, SumsY = 300, Third = Width / 3;

    public static ST_RecordView PutTotals(Area tab)
    {
        var view = new ST_RecordView
        {
            valueWinAverage = Value(TextStyles.Rank with { Colour = Theme.Accent }, Width),
            WinsAndDraws = new() { Size = new(Width, BarHeight), Fill = Theme.Success, BonusFill = Theme.Muted },
            AllMatches = new() { Size = new(Width, BarHeight), Fill = Theme.Danger },
            valueWinCount = Count(Theme.Success),
            valueDrawCount = Count(Theme.Muted),
            valueLoseCount = Count(Theme.DangerText),
            valueMachCount = Count(Theme.Text),
            valueRankingPoint = Value(TextStyles.ValueLarge, 2 * Third),
        };
        // Order matters for the bar: AllMatches goes in first and WinsAndDraws at the same place
        // after it, so the losses show only where the upper meter ends.
        tab.PutFact(0, 20, "C_STAT_LABEL_WIN_RATE", view.valueWinAverage)
            .Put(Edge.TopLeft, Width / 2, BarY, Piece.At(0, 0, view.AllMatches))
            .Put(Edge.TopLeft, Width / 2, BarY, view.WinsAndDraws)
            .PutFact(0, CountsY, "C_STAT_LABEL_WINS", view.valueWinCount)
            .PutFact(Third, CountsY, "C_STAT_LABEL_DRAWS", view.valueDrawCount)
            .PutFact(2 * Third, CountsY, "C_STAT_LABEL_LOSSES", view.valueLoseCount)
            .PutFact(0, SumsY, "C_STAT_LABEL_MATCHES", view.valueMachCount)
            .PutFact(Third, SumsY, "C_STAT_LABEL_RANKING_POINTS", view.valueRankingPoint);
        return view;

        // Eight units less than a column, so neighbouring counts do not touch.
        static Label Count(Colour colour) => Value(TextStyles.ValueLarge with { Colour = colour }, Third - 8);
    }

    public static ST_RecordHistoryView PutHistory(Area tab)
    {
        var view = new ST_RecordHistoryView { historyList = new() { Empty = new("ball-football", "C_STAT_LABEL_NO_MATCHES") } };
        // Unlike the totals, this view is a component and has to be added to an object.
        tab.Fill(view.historyList, left: ListLeft).Root.Add(view);
        return view;
    }
}
