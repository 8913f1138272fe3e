namespace Zel.Network;

/// <summary>
/// A request that is no more than its address, the keys it sends and the keys it reads. A key that the reply lacks raises in
/// <see cref="Read"/> and so makes the request a failure; what was read before stays.
/// </summary>
public abstract class RestMessage(Command command, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog = null)
    : Message(command, callback, callbackErrorDialog)
{
    protected virtual string Url => GetUrlWithBaseParam(Command) + Query;

    /// <summary>Pieces of the address, each from <see cref="UrlText.Piece"/>.</summary>
    protected virtual string Query => "";

    /// <summary>Null for a GET.</summary>
    protected virtual JsonObject? Body => null;

    /// <summary>False when there is nothing to ask for.</summary>
    protected virtual bool IsSendable => true;

    /// <summary>A refusal that is as good as a success, such as that of a result saved before.</summary>
    protected virtual bool IsAsGoodAsSuccess(StatusCode status) => false;

    /// <summary>Which answers have content; a refusal may bring some too.</summary>
    protected virtual bool HasContent(StatusCode status) => status == StatusCode.Success || IsAsGoodAsSuccess(status);

    protected virtual void Read(Payload reply)
    {
    }

    protected sealed override bool SendContent(out string url, out JsonObject? data)
    {
        (url, data) = ("", null);
        if (!IsSendable) return false;
        (url, data) = (Url, Body);
        return true;
    }

    protected override bool CallbackNetworkContent(bool success, JsonObject? data, StatusCode statusCode)
    {
        if (!HasContent(statusCode)) return false;
        if (IsAsGoodAsSuccess(statusCode)) IsSuccess = success = true;
        Read(new Payload(data));
        return success;
    }
}
