using Zel.Network;

namespace Zel.Footballers;

/// <summary>One footballer's way into the centre, or out of it.</summary>
/// <param name="moved">Hears that he has arrived.</param>
internal sealed class CenterMove(OwnedFootballerData footballer, RequestGuard guard, SquadRoll roll, Action moved)
{
    private const string NoPass = "FOOTBALLER_CANT_MOVE_FROM_CENTER_SINCE_NOT_ENOUGH_ITEM";

    private static readonly Refusals refusals = new()
    {
        [StatusCode.STILL_IN_TEAM_CANT_MOVE_TO_CENTER] = "FOOTBALLER_CANT_MOVE_TO_CENTER_SINCE_STILL_IN_TEAM",
        [StatusCode.STILL_IN_TRADE_CANT_MOVE_TO_CENTER] = "FOOTBALLER_CANT_MOVE_TO_CENTER_SINCE_STILL_UNDER_TRADE",
        [StatusCode.FOOTBALLER_CENTER_ALREADY_FULL] = "FOOTBALLER_CANT_MOVE_TO_CENTER_SINCE_CENTER_IS_FULL",
        [StatusCode.ITEM_COUNT_NOT_ENOUGH] = NoPass,
        [StatusCode.TOO_MANY_USER_FOOTBALLERS] = "FOOTBALLER_CANT_MOVE_FROM_CENTER_SINCE_FULL",
        [StatusCode.HAS_SAME_FOOTBALLER] = "C_PLAYERLIST_MESSAGE_HAS_SAME",
    };

    private readonly bool enoughItemToBreakCD = FootballerCenter.Pass is var (item, count) && GameStateManager.HaveItemStack(item) >= count;

    /// <summary>The seconds until he may leave the centre, as far as this device can tell.</summary>
    public static long WaitOf(OwnedFootballerData footballer) => string.IsNullOrEmpty(footballer.updated_at)
        ? 0
        : FootballerCenter.WaitAfter(ServerTime.Between(ServerTime.ToDevice(footballer.updated_at), ClientState.Current.Now));

    /// <summary>Asks whether somebody shall go there, and says that he can't leave at once.</summary>
    /// <param name="question">The key of a text that names him.</param>
    public static void AskIn(string question, string name, Action yes)
    {
        var (text, wait) = (TextDataManager.Format(question, name), TimeSpan.FromSeconds(FootballerCenter.WaitAfter(TimeSpan.Zero)));
        if (wait > TimeSpan.Zero) text += "\n" + TextDataManager.Format("FOOTBALLER_CENTER_WAIT", wait.TotalHours);
        DialogManager.Instance.CallDefaultYesNoDialog(text, (_, result) =>
        {
            if (result == (int)SystemDialog.Result.Yes) yes();
        });
    }

    public void StartIn() => AskIn("PROMPT_TO_MOVE_TO_CENTER", footballer.GetName(), () => Send(
        toCenter: true, usePass: false, _ => TextDialogs.Tell("FOOTBALLER_MOVE_TO_CENTER_SUCCESS", footballer.GetName())));

    public void StartOut() => TextDialogs.Ask(
        () =>
        {
            if (WaitOf(footballer) > 0) OfferPass();
            else BringBack(usePass: false);
        },
        "PROMPT_TO_MOVE_FROM_CENTER", footballer.GetName());

    private void OfferPass()
    {
        if (enoughItemToBreakCD)
            TextDialogs.Ask(() => BringBack(usePass: true), "PROMPT_TO_USE_ITEM_FOR_MOVE_FROM_CENTER", footballer.GetName());
        else TextDialogs.Warn(NoPass);
    }

    /// <summary>He needs an entry among the gifts to be listed with the squad.</summary>
    private void BringBack(bool usePass) => Send(toCenter: false, usePass, isPassSpent => roll.FetchGifts(
        () => TextDialogs.Tell(
            isPassSpent ? "FOOTBALLER_MOVE_FROM_CENTER_SUCCESS_WITH_ITEM" : "FOOTBALLER_MOVE_FROM_CENTER_SUCCESS", footballer.GetName()),
        roll.Recover));

    /// <param name="arrived">Takes whether it cost a pass.</param>
    private void Send(bool toCenter, bool usePass, Action<bool> arrived) => guard.Send(
        done => new MessageMoveFootballerFromToCenter(done, (int)footballer.id, toCenter, usePass),
        move =>
        {
            var isPassSpent = move is { UseItemId: > 0, UseItemCnt: > 0 };
            if (isPassSpent) GameStateManager.DecItemStack(move.UseItemId, move.UseItemCnt);
            if (move.TeamData is { } team) GameStateManager.TeamData.UpdateData(team);
            GameStateManager.OwnedFootballerData.UpdateData(move.OwnedFootballers);
            roll.footBallerListInCenter = move.FootballerInCenter!.Values;
            moved();
            arrived(isPassSpent);
        },
        refusals, failed: roll.Recover, handle: AnswerWait);

    /// <summary>The server's clock decides whether the wait is over.</summary>
    private bool AnswerWait(Message refusal)
    {
        var isWaiting = refusal.StatusCode == StatusCode.EXISTING_CD_CANT_MOVE_FROM_CENTER;
        if (isWaiting) OfferPass();
        return isWaiting;
    }
}
