/*
 * Carries out what the player decides on the confirmation page. Ok and Cancel choose by situation
 * whether to lead to another page or to ask a question and then send a message. Proposals and
 * acceptances pass through Confirm and MindSkills, withdrawals through AskToCancel. Success ends
 * in a dialog that returns to the friends' page, and so do the refusals that ShowWarningDialog
 * knows. Apart from a new proposal, what is sent to change a trade needs a live one in the scene's
 * state.
 */
using Zel.Network;
using static Zel.Social.TradeScene;

namespace Zel.Social;

/// <summary>What the two buttons of the confirmation lead to: the questions, the request, and the server's verdict.</summary>
/// <param name="goods">What goes with the request.</param>
internal sealed class TradeDecision(TradeScene scene, TradeData goods)
{
    private const string Stopped = "C_TRADE_TO_STOP_POPUP_MESSAGE", Answered = "C_TRADE_REPLY_POPUP_MESSAGE";

    /// <summary>Refusals that end the player's business here; their texts name the partner.</summary>
    private static readonly Dictionary<StatusCode, string> warnings = new()
    {
        [StatusCode.NOT_ENOUGH_GAME_POINT] = "C_TRADE_NOT_CLUBMONEY_POPUP_MESSAGE",
        [StatusCode.TRADE_IS_ALREADY_OPEN] = "C_TRADE_REQUEST_FAILED_POPUP_MASSAGE",
        [StatusCode.TRADE_IS_ANOTHER_PROPOSE] = "C_TRADE_REQUEST_INTTRVENTION_POPUP_MASSAGE",
        [StatusCode.TRADE_IS_CANCELED_FROM_USER] = "C_TRADE_FROM_STOP_POPUP_MESSAGE",
        [StatusCode.TRADE_IS_ALREADY_COMPLETED] = "C_TRADE_FROM_REPLY_SUCCESS_POPUP_MESSAGE",
        [StatusCode.TRADE_IS_CANCELED_DEAD] = "C_TRADE_FROM_REPLY_FAILED_POPUP_MESSAGE",
        [StatusCode.TRADE_BLACKLIST_USER_FROM] = "C_BLACK_LIST_TRADE_USER_FROM",
        [StatusCode.TRADE_BLACKLIST_USER_TO] = "C_BLACK_LIST_TRADE_USER_TO",
    };

    private static readonly Refusals ofProposals = new() { Prefix = "ERROR_MSG_" };

    /// <summary>
    /// Situation and partner are taken once, so the buttons keep to the stage for which this object
    /// was made. After a change of stage a new object is needed.
    /// </summary>
    private readonly CONFIRM_TYPE situation = scene.currentConfirmType;
    private readonly UserData partner = scene.target_UserData;

    /// <summary>
    /// Read afresh at each use, unlike the situation, and valid just while State.Trade is not null.
    /// </summary>
    private int trade_id => scene.State.Trade!.id;

    private IEnumerable<long> Ids => goods.FootBallerDatas.Select(man => man.id);

    public void Ok()
    {
        // Two cases stand apart: REPLY sends nothing and opens the choice of footballers, and
        // REQUEST_CHECK goes through TakeBack, which first asks the server whether the friend has
        // answered.
        switch (situation)
        {
            case CONFIRM_TYPE.REQUEST: Confirm("C_TRADE_REQUEST_CONFIRM_MESSAGE", SendRequestTrade); break;
            case CONFIRM_TYPE.REQUEST_CHECK: AskToCancel(TakeBack); break;
            case CONFIRM_TYPE.REPLY: scene.PlayerSelectList(); break;
            case CONFIRM_TYPE.REPLY_STANBY: Confirm("C_TRADE_REPLY_CONFIRM_MESSAGE", () => SendAcceptTrade(Answered)); break;
            case CONFIRM_TYPE.REPLY_CHECK: AskToCancel(() => SendCancelTrade(Stopped)); break;
            case CONFIRM_TYPE.DECI: Confirm("C_TRADE_CONFIRM_MESSAGE", () => SendAcceptTrade("C_TRADE_COMPLETE_MESSAGE")); break;
        }
    }

    public void Cancel()
    {
        // In these three stages it is the player's turn, so the second button means refusing the
        // trade. In the others it just leads back and leaves the trade as it stands.
        if (situation is CONFIRM_TYPE.REPLY or CONFIRM_TYPE.REPLY_STANBY or CONFIRM_TYPE.DECI) AskToCancel(() => SendCancelTrade(Stopped));
        else scene.gotoTradeFriend();
    }

    private void Confirm(string question, Action send) => TextDialogs.Ask(() => MindSkills(send), question);

    /// <summary>Skills from balls don't travel. The question is whether to go back for them, so it is No that sends.</summary>
    private void MindSkills(Action send)
    {
        // The last word sends nothing more, but men who were offered long ago may have learned something since.
        var given = situation == CONFIRM_TYPE.DECI ? scene.State.Mine : goods;
        // Renewed comes first so that the check sees the men's present skills. A slot number of 0
        // means nothing to warn of; the others become lines of the form name(skill).
        string[] skilled = [.. given.Renewed().FootBallerDatas.Where(man => man.skill_slot_number > 0)
            .Select(man => $"{man.GetNameInSafeWay()}({man.GetSkillName(man.skill_slot_number)})")];
        if (skilled.Length == 0) send();
        else
        {
            var notice = string.Join('\n', skilled.Prepend(TextDataManager.Change("C_TRADE_FOOTBALLER_HAVE_SKILL_CONFIRM_MESSAGE")));
            DialogManager.Instance.CallDefaultYesNoDialog(notice, (_, result) =>
            {
                if (result == (int)SystemDialog.Result.No) send();
            }).HasNoWayOut = true;
        }
    }

    private void SendRequestTrade() => scene.Guard.Send(
        done => new MessageProposeTrade(done, partner.id, Ids, goods.ItemDatas), _ => Succeed("C_TRADE_REQUEST_SUCCESS_MESSAGE"),
        ofProposals, handle: ShowWarningDialog);

    private void SendAcceptTrade(string success) => scene.Guard.Send(
        done => new MessageAcceptTrade(done, trade_id, Ids, goods.ItemDatas),
        reply =>
        {
            // The user data from the reply is adopted before the dialog opens, because closing
            // that leads on to another page.
            GameStateManager.AdoptUser(reply.MyData);
            Succeed(success);
        },
        handle: ShowWarningDialog);

    private static void AskToCancel(Action yes) => TextDialogs.Ask(yes, "C_TRADE_CANCEL_CONFIRM_MESSAGE").SetDangerous();

    /// <summary>The friend may have answered since the page was loaded, and nobody calls off an answer that he hasn't seen.</summary>
    private void TakeBack() => scene.Guard.Fetch(
        done => new MessageGetTrade(done, 0),
        reply =>
        {
            // Advance 1 is still unanswered and is cancelled; at 2 the answer is shown instead.
            // Without a live trade the pattern fails too, so the cancel message is sent and the
            // server's status decides what the player reads.
            if (reply.GetTradesDataAlive() is { advance: > 1 }) scene.ShowAnswer();
            else SendCancelTrade("C_TRADE_REQUEST_CANCEL_MESSAGE");
        },
        failed: Recover);

    private void SendCancelTrade(string success) => scene.Guard.Send(
        done => new MessageCancelTrade(done, trade_id), _ => ShowDialogMessage(success), handle: ShowWarningDialog);

    private void Succeed(string message)
    {
        // Takes what went with this request off the local stock. Cancelling sends no goods and so
        // calls ShowDialogMessage directly.
        foreach (var item in goods.ItemDatas) GameStateManager.DecItemStack(item.item_id, item.item_count);
        ShowDialogMessage(message);
    }

    private void ShowDialogMessage(string key) =>
        DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Format(key, partner.club_name), (_, _) => scene.gotoTradeFriend());

    private bool ShowWarningDialog(Message reply)
    {
        // False reports that the status has no text here and no dialog was opened; true means that
        // the refusal has been dealt with.
        if (!warnings.TryGetValue(reply.StatusCode, out var key)) return false;
        // The same status reads differently when the proposer's final approval fails. A receiver's
        // acceptance in REPLY_STANBY, or a cancellation, keeps the text from the table.
        if (reply is MessageAcceptTrade { StatusCode: StatusCode.TRADE_IS_CANCELED_FROM_USER } && situation == CONFIRM_TYPE.DECI)
            key = "C_TRADE_FROM_APPROVAL_FAILED_POPUP_MESSAGE";
        DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Format(key, partner.club_name), (_, _) => scene.gotoTradeFriend());
        return true;
    }

    /// <summary>Without an answer nobody here knows where the trade stands.</summary>
    private void Recover(Message failure)
    {
        // Other kinds of error are left alone here, and the player stays on the page.
        if (failure.ErrorType == ErrorType.Connect) scene.gotoTradeFriend();
    }
}
