/*
 * Leads through three lists in one panel: cups of a year, rounds of a cup, ranking of a round.
 * Results are fetched on the first opening, grouped by year and kept until Forget is called;
 * rankings are fetched at each press. Night cups skip the middle list, on the way in and on the
 * way back. Presses go through the scene's Push, which drops them while the screen is locked.
 */
using static Zel.Competitions.RepresentationGameScene;

namespace Zel.Competitions;

/// <summary>The club's past cups by year, the rounds of one, and the ranking in which a round ended.</summary>
public sealed class CupHistory(CupSeries series, RepresentationGameScene scene)
{
    private const int OLD_RECORD_YEAR_NUM = 3;

    /// <summary>
    /// Null means not fetched yet. An empty array is an answer too, of a club without past cups,
    /// and is not asked for again.
    /// </summary>
    private Year[]? years;
    /// <summary>
    /// Kept so that the step back from a ranking can put the cup's name over its rounds again.
    /// </summary>
    private string strCheckRecordCupName = "";

    public CupHistoryView View { get; } = new();

    /// <summary>The newest year and the newest cup first. A cup that the tables no longer hold is left out.</summary>
    /// <param name="results">The oldest first.</param>
    public static Year[] GroupByYear(CupSeries series, IEnumerable<CupResultBase> results) =>
    [
        .. results.Reverse().Select(result => new PastCup(result, series.RoundsOf(result.cup_number))).Where(cup => cup.Rounds.Length > 0)
            .GroupBy(cup => cup.Rounds[0].Start.Year, (year, cups) => new Year(year, [.. cups]))
            .Take(OLD_RECORD_YEAR_NUM).OrderByDescending(year => year.Number),
    ];

    /// <summary>
    /// The scene calls this when the running round has changed, so that the next opening fetches
    /// the results anew.
    /// </summary>
    public void Forget() => years = null;

    public void OnClickRecord() => scene.Push(() =>
    {
        if (years is not null) Open();
        else series.GetUserCupResults(scene.Guard, results =>
        {
            years = GroupByYear(series, results);
            Open();
        });
    });

    public void OnClickRecordCloseButton() => scene.Push(() => scene.BringIn(State.TOP));

    /// <summary>Steps back by one list; true when there is none to go back to.</summary>
    public bool IsReturnFromRecord()
    {
        // Only the list of cups has nothing before it; the scene then returns to the top panel.
        if (View.Shown == View.ListGame) return true;
        // A ranking of the day cups goes back to the rounds, which still hold their rows. Every
        // other case ends at the cups.
        if (View.Shown == View.ListRank && series.IsDay) View.Slide(View.ListGameStatus, strCheckRecordCupName);
        else SlideToCups();
        return false;
    }

    private void Open()
    {
        scene.BringIn(State.RECORD);
        View.ShowYears([.. years!.Select(year => $"{year.Number}")], SetupHistory);
        // Starts with the newest year, and leaves whichever list was open when the panel was last
        // closed.
        SetupHistory(0);
    }

    private void SetupHistory(int tab)
    {
        SlideToCups();
        // Without past cups there is no year at index 0, though Open still asks for it; the list
        // is then shown empty.
        View.ListGame.Show(years!.ElementAtOrDefault(tab)?.Cups ?? [], cup => CupHistoryRows.OfCup(cup, () => OnClickMatchPanel(cup)));
    }

    private void SlideToCups()
    {
        View.Slide(View.ListGame, TextDataManager.Change("C_CUP_LABEL_OLDRECORD"));
        View.ListGame.List.SelectedItem = null;
    }

    private void OnClickMatchPanel(PastCup cup)
    {
        // A night cup has just one round, so its ranking is opened directly.
        if (!series.IsDay)
        {
            ShowGameRankList(cup.Rounds[0]);
            return;
        }
        View.Slide(View.ListGameStatus, strCheckRecordCupName = cup.Rounds[^1].ShortName);
        View.ListGameStatus.Show(
            cup.Rounds, round => CupHistoryRows.OfRound(round, CupStanding.Of(cup.Result, round), () => ShowGameRankList(round)));
    }

    /// <summary>
    /// The list slides in only when the ranking has arrived; until then the previous one stays in
    /// view.
    /// </summary>
    private void ShowGameRankList(CupRound round) => scene.Push(() => series.GetCupRanking(scene.Guard, round, ranking =>
    {
        View.Slide(View.ListRank, round.Name);
        CupRecordPanel.Fill(View.ListRank, round, ranking, scene);
    }));

    public sealed record PastCup(CupResultBase Result, CupRound[] Rounds);

    public sealed record Year(int Number, PastCup[] Cups);
}
