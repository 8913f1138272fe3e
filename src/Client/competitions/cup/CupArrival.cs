using Zel.Engine;
using Zel.Match;
using Zel.Network;

namespace Zel.Competitions;

/// <summary>
/// What comes before the cup's page: the state is fetched, and every result that the player has not seen is shown, a first place with
/// its trophy.
/// </summary>
/// <param name="arrived">Called when nothing is left to show.</param>
public sealed class CupArrival(CupSeries series, RequestGuard guard, Message.CallbackErrorDialog failed, Action arrived)
{
    /// <summary>The trophy is a level of its own, which leads back to a new screen.</summary>
    private static UnseenResult? celebrated;

    public void Begin()
    {
        var waiting = GameResult.isVictory ? celebrated : null;
        (celebrated, GameResult.isVictory) = (null, false);
        if (waiting is null) GetCupState();
        else Tell(waiting);
    }

    public void GetCupState() => series.GetCupState(guard, failed, () =>
    {
        var situation = series.Situation;
        GetSettled(situation.nowCupResult, current => GetSettled(situation.previousCupResult, previous =>
        {
            if ((UnseenResult.InPrevious(situation.previousCupResult, previous) ?? SearchCurrent(situation, current)) is { } result)
                ShowCupResult(result);
            else arrived();
        }));
    });

    private void GetSettled(CupResultBase result, Action<CupRound[]> done)
    {
        if (result.cup_number == 0) done([]);
        else series.GetCalculatedFlags(guard, result.cup_number, failed,
            flags => done([.. series.RoundsOf(result.cup_number).Where(round => flags[round.Phase - 1])]));
    }

    private UnseenResult? SearchCurrent(CupSituation situation, CupRound[] settled)
    {
        // The result of a match tells the social network of the first round only.
        if (series.IsDay && situation.nowCupResult.cup_number != 0)
            Preferences.Current.SetInt("FacebookFeedCupMatchPhase", settled is [{ Phase: 1 }, ..] ? 0 : 1);
        return UnseenResult.InCurrent(situation.nowCupResult, settled, situation.Current, ClientState.Current.Now);
    }

    /// <summary>The mark changes something, but can be set again. So nobody has to wait here for its answer.</summary>
    private void ShowCupResult(UnseenResult result) => guard.Fetch(done => series.SaveCupResultViewed(result.Round, done, failed), _ =>
    {
        if (result.Rank != 1)
        {
            Tell(result);
            return;
        }
        celebrated = result;
        VictoryCeremony.Start(series.MatchType);
    });

    private void Tell(UnseenResult result) => CupResultDialog.StartCupResult(series, result, GetCupState);
}
