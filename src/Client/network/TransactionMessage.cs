namespace Zel.Network;

/// <summary>
/// A step of a match or training. One that the server has booked before counts as done, so that it can be sent again when the
/// reply was lost; the completion callback must answer true then, as for any other refusal.
/// </summary>
public abstract class TransactionMessage(
    Command command, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog = null)
    : RestMessage(command, callback, callbackErrorDialog)
{
    /// <summary>The server knows nothing of the transaction.</summary>
    public bool IsInvalidTransaction => StatusCode == StatusCode.TRANSACTION_NOT_FOUND;

    protected override bool IsAsGoodAsSuccess(StatusCode status) => status == StatusCode.TRANSACTION_ALREADY_COMMITTED;
}
