/*
 * Takes a match from the cost check to its first half in a chain of server messages. Start tests
 * the cost, asks for a transaction if the kind needs one, and then sends the start message; only
 * its success charges the stamina and plays the half. Both callbacks hand failures to Fail, which
 * ends in a refusal or in a choice between another try and leaving. The steps share their state
 * through the game: transaction_id, gameCost and the team screen.
 */
using Zel.Network;

namespace Zel.Match;

/// <summary>Opens a match with the server and pays for it. Whatever goes wrong leaves the player free to try again.</summary>
internal sealed class KickOff(TheGame game)
{
    /// <summary>Playing the same opponent again in a live room costs nothing.</summary>
    private bool IsFree => game.matchType == TheGame.MatchType.RealtimeMatch && GameStateManager.IsRealtimeMatchRematch;

    public void Start()
    {
        if (MatchKind.Get(game.matchType) is not { } kind) return;
        // Only a test: nothing is charged until the server has accepted the start. A free rematch
        // skips it.
        if (!IsFree && !CostProcess.StartProcess(kind.Cost, game.gameCost, test: true, null)) game.GiveUpStart();
        else if (kind.Begin == null) SendStart(kind);
        else kind.Begin(message => GetTransactionCallback(kind, (MatchBeginMessage)message)).Send();
    }

    private bool GetTransactionCallback(MatchKind kind, MatchBeginMessage message)
    {
        if (!message.IsSuccess) return Fail(kind, message);
        // Has to be stored before SendStart, because kind.Start copies it into the message it
        // builds.
        game.transaction_id = message.TransactionId;
        // With combined requests the first half is decided before the start message goes out;
        // kind.Start then picks the combined message where the kind has one.
        if (game.IsEnableOptimizeMatchAPI()) game.Decide1stHalf();
        SendStart(kind);
        return true;
    }

    private void SendStart(MatchKind kind) => kind.Start(game, message => StartTheGameCallback(kind, message)).Send();

    private bool StartTheGameCallback(MatchKind kind, Message message)
    {
        if (!message.IsSuccess) return Fail(kind, message);
        // The live match has no Begin, so its transaction arrives only with this reply; the other
        // kinds have stored theirs already.
        if (message is MessageStartRealtimeMatch { Response: { } reply }) game.transaction_id = reply.transaction_id;
        // The real charge, for the same cost that Start tested. If it fails now, the match is on
        // at the server but unpaid, so it throws instead of playing.
        if (!IsFree && !CostProcess.StartProcess(kind.Cost, game.gameCost, test: false, null))
            throw new InvalidOperationException("wrong cost in game");
        // What one that was broken off had cost has gone into this one.
        game.gameCost += MatchKind.CreditOf(kind.Id);
        // Must follow CreditOf, which reads the same list and would find 0 afterwards. If a usual
        // cost of 10 met a credit of 4, CostOf asked for 6, and gameCost is back at 10 here.
        GameStateManager.BrokenMatches.RemoveAll(match => match.kind == kind.Id);
        game.Play1stHalf();
        return true;
    }

    /// <summary>
    /// Gives the start up before any dialog opens, so that a retry begins afresh. The result
    /// becomes the callback's answer to the message: true once a dialog was shown here.
    /// </summary>
    private bool Fail(MatchKind kind, Message message)
    {
        game.GiveUpStart(message);
        // No other try helps whoever was signed out or finds the server closed: the standard dialogs lead him to the title.
        if (message.ErrorType is ErrorType.Session or ErrorType.Maintainance) return false;
        if (GetRefusal(message) is { } refusal) Refuse(message, refusal);
        else ShowRetryDialog(kind, message);
        return true;
    }

    /// <summary>The text for a competition that is over, null for any other failure.</summary>
    private static string? GetRefusal(Message message) => message switch
    {
        MessageStartCupMatch { IsNotOpen: true } => "C_CUP_MESSAGE_ERROR_START_FIRST_HALF_NOT_OPEN",
        MessageStartNightCupMatch { IsNotOpen: true } => "C_NIGHT_CUP_MESSAGE_ERROR_START_FIRST_HALF_NOT_OPEN",
        MessageStartLegendMatch { IsNotOpen: true } => "C_LEGEND_MESSAGE_ERROR_START_FIRST_HALF_NOT_OPEN",
        MessageStartRealtimeMatch { ResultCode: MessageStartRealtimeMatch.Result.ErrorTournamentNotFound } =>
            "C_REALTIME_MATCH_TOURNAMENT_BROKEN_MESSAGE",
        MessageStartRealtimeMatch { ResultCode: MessageStartRealtimeMatch.Result.ErrorCupNotOpen } =>
            Live.RtmPanelMatch.IsTimeOver ? "C_REALTIME_MATCH_WARNING_TIME_OVER" : "C_LIVE_PAIR_DECIDED",
        _ => null,
    };

    private void Refuse(Message message, string text)
    {
        // Forgets the room, whose id the next live start would otherwise send again.
        if (message is MessageStartRealtimeMatch { ResultCode: MessageStartRealtimeMatch.Result.ErrorTournamentNotFound })
            GameStateManager.RealtimeMatchRoomSessionId = null;
        DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change(text), (_, _) =>
        {
            if (message is MessageStartLegendMatch)
            {
                // The start message takes its schedule from this record, so the one that is over
                // is cleared before the way back.
                var record = GameStateManager.LegendInfo.Value!;
                record.legend_schedule_id = 0;
                GameStateManager.LegendInfo.UpdateData(record);
            }
            game.TeamScreen?.Return();
        });
    }

    private void ShowRetryDialog(MatchKind kind, Message failed)
    {
        var dialog = DialogManager.Instance.CallDefaultYesNoDialog(
            ErrorDialogs.Explain(failed),
            (_, answer) =>
            {
                // A retry goes through the game again instead of resending the failed message, so
                // cost and transaction are settled anew.
                if (answer == (int)SystemDialog.Result.Yes) game.StartingGame();
                else ConfirmLeaving(kind, failed);
            });
        dialog.SetButtonLabel(SystemDialog.Result.Yes, TextDataManager.Change("C_COMMON_BUTTON_RETRY"));
        dialog.SetButtonLabel(SystemDialog.Result.No, TextDataManager.Change("C_COMMON_BUTTON_CLOSE"));
    }

    /// <summary>
    /// Declining leads back to ShowRetryDialog with the same failure, so the two dialogs alternate
    /// until the player retries or leaves.
    /// </summary>
    private void ConfirmLeaving(MatchKind kind, Message failed) =>
        DialogManager.Instance.CallDefaultYesNoDialog(TextDataManager.Change(kind.Leave), (_, answer) =>
        {
            if (answer == (int)SystemDialog.Result.Yes) game.TeamScreen?.Return();
            else ShowRetryDialog(kind, failed);
        });
}
