/*
 * Fills the confirmation page for one stage of a trade. Show derives from the situation which side
 * is the player's own, gives both TradeSideViews their goods, and then sets fee, sentence and
 * buttons from the matching Words. It sets these anew at each call, so the same panel can go from
 * one situation to the next. The main button has to carry an EnterKey and a ButtonFace beforehand,
 * because Show fetches both without creating them.
 */
using Zel.Engine;
using static Zel.Social.TradeScene;

namespace Zel.Social;

/// <summary>Both sides of a trade, the proposer's at the left, with the player's fee between them and his choices below.</summary>
internal sealed class TradeConfirmPanel
{
    private const string CallOff = "C_TRADE_CANCEL", GoAhead = "C_TRADE_OK_BUTTON";

    private static readonly Words waiting = new("VK_TRADE_CANCEL_MESSAGE", "VK_TRADE_CANCEL", "VK_TRADE_CANCEL_BUTTON", IsWaiting: true);
    private static readonly Words answering = new("C_TRADE_REPLY_MESSAGE", GoAhead, CallOff);

    /// <summary>
    /// Show looks its situation up here without a fallback, so a situation that has no entry, such
    /// as NON, makes it throw.
    /// </summary>
    private static readonly Dictionary<CONFIRM_TYPE, Words> words = new()
    {
        [CONFIRM_TYPE.REQUEST] = new("C_TRADE_REQUEST_MESSAGE", "C_TRADE_OK", CallOff),
        [CONFIRM_TYPE.REQUEST_CHECK] = waiting,
        [CONFIRM_TYPE.REPLY] = answering,
        [CONFIRM_TYPE.REPLY_STANBY] = answering,
        [CONFIRM_TYPE.REPLY_CHECK] = waiting,
        [CONFIRM_TYPE.DECI] = new("C_TRADE_RECEPTION_MESSAGE", GoAhead, CallOff),
    };

    public required TradeSideView Proposer { get; init; }
    public required TradeSideView Receiver { get; init; }
    public required CountingNumber Fee { get; init; }
    public required Label descriptionLabel1 { get; init; }
    public required Label BottomLabel { get; init; }
    public required LabelButton confirmOkButton { get; init; }
    public required LabelButton confirmCancelButton { get; init; }
    public required LabelButton ExitButton { get; init; }

    /// <param name="slides">The panel has just come in.</param>
    public void Show(CONFIRM_TYPE situation, TradeData mine, TradeData theirs, UserData partner, bool slides)
    {
        var isProposer = situation is CONFIRM_TYPE.REQUEST or CONFIRM_TYPE.REQUEST_CHECK or CONFIRM_TYPE.DECI;
        var (own, other) = isProposer ? (Proposer, Receiver) : (Receiver, Proposer);
        // Relies on the order of CONFIRM_TYPE: from REPLY_STANBY on, both sides count as decided.
        // Before that the proposer's side alone does, and the receiver's list says that an answer
        // is awaited.
        var isAnswered = situation >= CONFIRM_TYPE.REPLY_STANBY;
        own.Show(GameStateManager.UserData.Value!, mine, theirs, isDecided: isProposer || isAnswered, slides);
        other.Show(partner, theirs, mine, isDecided: !isProposer || isAnswered, slides);

        Fee.Value = PresentRules.TradeFee(mine.FootBallerDatas, theirs.FootBallerDatas);
        // Looks at the receiver's footballers, who are theirs for a proposer and mine for a
        // receiver. Until there are some, the label presents the fee as an assumption.
        var isFeeKnown = (isProposer ? theirs : mine).FootBallerDatas.Count > 0;
        descriptionLabel1.textId = isFeeKnown ? "C_TRADE_NECESSARY_CLUBMONEY" : "C_TRADE_ASSUMPTION_CLUBMONEY";
        (BottomLabel.textId, confirmOkButton.textId, confirmCancelButton.textId, var isWaiting) = words[situation];
        // While waiting, the main button withdraws what was sent, so Enter must not trigger it,
        // and Escape moves to the second button because the exit arrow is hidden.
        ExitButton.Object.ActiveSelf = confirmOkButton.Object.Get<EnterKey>()!.Enabled = !isWaiting;
        confirmCancelButton.Object.GetOrAdd<EscapeKey>().Enabled = isWaiting;
        confirmOkButton.Object.Get<ButtonFace>()!.Kind = isWaiting ? ButtonKind.Danger : ButtonKind.Primary;
        // A new request needs at least one thing to offer, whereas an answer may be empty. The
        // sentence for the empty case must be set after the one from the table, which it replaces.
        confirmOkButton.controlIsEnabled = situation != CONFIRM_TYPE.REQUEST || mine.TotalCount > 0;
        if (!confirmOkButton.controlIsEnabled) BottomLabel.textId = "C_TRADE_MESSAGE_EMPTY";
    }

    /// <param name="IsWaiting">The main button takes back what was sent, and the second one leads back in place of the arrow.</param>
    private sealed record Words(string Sentence, string Ok, string Cancel, bool IsWaiting = false);
}
