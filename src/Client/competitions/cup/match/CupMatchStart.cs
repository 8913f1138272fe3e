/*
 * Leads from the search for an opponent to the loading of the match. GetOpponentData fetches, and
 * SetupMatch keeps the opponent and brings the page in; a press then runs through
 * OnClickMatchStart, CheckStartMatch and StartCupMatch, each of which may stop the way.
 * StartCupMatch relies on the opponent that SetupMatch stored. Steps that follow a dialog pass
 * through GoOn, which drops them once the scene is no longer alive.
 */
using Zel.Match;
using Zel.Network;
using static Zel.Competitions.RepresentationGameScene;

namespace Zel.Competitions;

/// <summary>The next match of the round: its opponent, and all that is told and asked before the line-up.</summary>
public sealed class CupMatchStart(CupSeries series, RepresentationGameScene scene)
{
    /// <summary>So close to the round's end a match may not be over in time.</summary>
    private static readonly TimeSpan WARNING_GO_MATCH = TimeSpan.FromMinutes(10);

    private OpponentData opponent = null!;

    public CupMatchView View { get; } = new();

    private static DialogManager Dialogs => DialogManager.Instance;

    /// <summary>
    /// Read afresh from the situation at each use, and needs a current round to be there.
    /// </summary>
    private CupRound Round => series.Situation.Current!;
    private int Cost => MatchKind.CostOf(series.MatchType, Round.Row.match_point_cost);

    /// <summary>
    /// The handler returns true for the replies it has answered with a dialog, and false to leave
    /// the others to the guard.
    /// </summary>
    public void GetOpponentData() => scene.Guard.Fetch(done => series.GetOpponentData(Round, done), SetupMatch, handle: reply =>
    {
        if (reply.IsPassedByDefault) Dialogs.CallDefaulSuccesseDialog(TextDataManager.Change("C_CUP_MESSAGE_ERROR_NO_OPPONENT"));
        else if (reply.IsCupNotOpen) GiveUp(TextDataManager.Change("C_CUP_MESSAGE_ERROR_CUP_END"));
        else if (reply.IsNotJoinedCup || reply.IsNotReachedPhase) GiveUp(TextDataManager.Change(series.NotEntered));
        else return false;
        return true;
    });

    public void OnClickMatchStart()
    {
        var (played, least) = (scene.MyPage.Standing.Played, Round.LeastGames);
        var isLast = scene.MyPage.matchState == CupStanding.MATCH_STATE.NEXT_OVER;
        // The second notice is nested in the first, so the two dialogs follow each other and the
        // check comes last. With 3 games played of at least 5, the first one tells 3, 5 and the 2
        // still missing.
        Notify(played < least ? TextDataManager.Format("VK_CUP_MIN_GAME_DIALOG", played, least, least - played) : null,
            () => Notify(isLast ? TextDataManager.Change("C_CUP_NEXT_OVER_MATCH_INFOMATION") : null, () => CheckStartMatch(confirm: true)));
    }

    private void SetupMatch(CupOpponentMessage reply)
    {
        opponent = reply.Opponent!;
        scene.Controls.CostLine.Cost = Cost;
        scene.BringIn(State.MATCH);
        var standing = new CupStanding(0, reply.Rank, reply.WinCount, reply.DrawCount, reply.LoseCount, reply.ScoreDiff);
        View.Show(Round, new(GameStateManager.UserData.Value!, scene.MyPage.Standing, 0), new(opponent.user!, standing, 0));
    }

    /// <param name="notice">Null when there is nothing to tell.</param>
    private void Notify(string? notice, Action then)
    {
        // Without a notice the next step runs at once; otherwise it waits for the dialog, whatever
        // its answer.
        if (notice is null) then();
        else Dialogs.CallDefaulSuccesseDialog(notice, (_, _) => GoOn(then));
    }

    /// <summary>
    /// Once the warning is closed the cup's state is fetched anew, since the round shown no longer
    /// holds.
    /// </summary>
    private void GiveUp(string warning) => Dialogs.CallDefaultFailureDialog(warning, (_, _) => GoOn(scene.GetCupState));

    /// <summary>The session may end while a dialog is open.</summary>
    private void GoOn(Action step)
    {
        if (scene.IsAlive) step();
    }

    /// <summary>
    /// Runs a second time after a Yes, with confirm false: the time is measured again, because the
    /// round may have ended behind the dialog, but the question is not repeated. With 8 minutes
    /// left it asks; a Yes at 7 minutes starts the match, and a Yes after the end gives up.
    /// </summary>
    private void CheckStartMatch(bool confirm)
    {
        var left = ServerTime.Between(ClientState.Current.Now, Round.End);
        if (left <= TimeSpan.Zero) GiveUp(TextDataManager.Format("C_CUP_BARTEXT_CUP_END", Round.ShortName));
        else if (!confirm || left > WARNING_GO_MATCH) StartCupMatch();
        else Dialogs.CallDefaultYesNoDialog(TextDataManager.Change("C_CUP_MESSAGE_CONFIRM_MATCH_START"), (_, answer) =>
        {
            if (answer == (int)SystemDialog.Result.Yes) GoOn(() => CheckStartMatch(confirm: false));
        });
    }

    private void StartCupMatch()
    {
        var row = Round.Row;
        // Nothing of the match is set up when the cost process returns false.
        if (!CostProcess.StartProcess(CostProcess.CostType.Cup, Cost, test: true, null)) return;
        TheGame.Instantiate(new()
        {
            matchType = series.MatchType,
            gameCost = Cost,
            isHomeGame = true,
            stadiumID = series.DrawStadium(Round, scene.World.Random),
            cup_schedule_id = row.id,
            cup_helpers = scene.MyPage.helperList,
            award_win_exp = row.award_win_exp,
            award_draw_exp = row.award_draw_exp,
            award_lose_exp = row.award_lose_exp,
            award_finish_exp = row.award_finish_exp,
        });
        // The opposing team and its emblem are in place before the next scene is loaded.
        OpposingTeamManager.InstantiateOpposingTeam(opponent);
        GameResult.opponentEmblemID = opponent.user!.emblem_id;
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    }
}
