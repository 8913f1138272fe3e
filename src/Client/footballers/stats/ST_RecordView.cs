/*
 * Adds up the results of the leagues and writes them into labels and a two-part bar. SetupView
 * sums wins, draws and losses, and derives matches, ranking points and the win rate from these
 * sums. The labels and meters are made and placed by LeagueRecordLayout.
 */
using System.Globalization;

namespace Zel.Footballers;

/// <summary>The club's results in all leagues that it has played in, added up.</summary>
public sealed class ST_RecordView
{
    public const int RANKING_POINT_WIN = 3, RANKING_POINT_DRAW = 1;

    public required Label valueWinCount { get; init; }
    public required Label valueLoseCount { get; init; }
    public required Label valueDrawCount { get; init; }
    public required Label valueMachCount { get; init; }
    public required Label valueWinAverage { get; init; }
    public required Label valueRankingPoint { get; init; }

    /// <summary>It lies over <see cref="AllMatches"/>, of which the losses remain to be seen.</summary>
    public required MeterFace WinsAndDraws { get; init; }
    public required MeterFace AllMatches { get; init; }

    /// <summary>
    /// Losses bring nothing: 5 wins and 2 draws give 17.
    /// </summary>
    public static int GetRankingPoint(int win, int draw) => win * RANKING_POINT_WIN + draw * RANKING_POINT_DRAW;

    /// <summary>Cut behind the second decimal, never rounded up.</summary>
    public static string DescribeRate(int wins, int matches)
    {
        // For 2 wins in 3 matches the rate is 66.66…, the hundredths are cut to 66 and the text is
        // "66.66%". 1 of 2 gives "50%", and no matches give "0%".
        var rate = matches == 0 ? 0 : (float)wins / matches * 100;
        var hundredths = (int)((rate - (int)rate) * 100);
        return ((int)rate + hundredths / 100m).ToString("0.##", CultureInfo.InvariantCulture) + "%";
    }

    public void SetupView(IReadOnlyCollection<LeagueMatchState>? states)
    {
        // Without data the view keeps what it shows; an empty collection writes zeros.
        if (states is null) return;
        var (wins, draws, losses) = (states.Sum(one => one.win_cnt), states.Sum(one => one.draw_cnt), states.Sum(one => one.lose_cnt));
        var matches = wins + draws + losses;
        (valueWinCount.Text, valueDrawCount.Text, valueLoseCount.Text) = (Write(wins), Write(draws), Write(losses));
        (valueMachCount.Text, valueRankingPoint.Text) = (Write(matches), Write(GetRankingPoint(wins, draws)));
        valueWinAverage.Text = DescribeRate(wins, matches);
        // With 5 wins, 3 draws and 2 losses the upper meter gets .5 and .3, leaving .2 of the
        // lower one visible. Without matches the division is skipped and the meters stay as they
        // are.
        if (matches > 0) (WinsAndDraws.Value, WinsAndDraws.Bonus, AllMatches.Value) = ((float)wins / matches, (float)draws / matches, 1);
    }

    private static string Write(int number) => number.ToString("N0", CultureInfo.InvariantCulture);
}
