/*
 * Finds out whether this client can use the server, and sums the answer up in ResultCode.
 * ServerCheckMessage first sets an error from the status code, and a subclass's Read then replaces
 * it once a reply has been understood. One subclass compares client versions and the other fetches
 * the address of the server in charge.
 */
namespace Zel.Network;

/// <summary>Asks whether the server is there for this client at all.</summary>
public abstract class ServerCheckMessage(Command command, Message.Callback? callback) : RestMessage(command, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorVersion = 2,
        ErrorMaintenance = 3,
        ErrorServer = 4,
        ErrorNetwork = 5,
        Kind = 6,
    }

    public Result ResultCode { get; protected set; }

    protected override bool CallbackNetworkContent(bool success, JsonObject? data, StatusCode statusCode)
    {
        // Has to come before the base call, since Read would otherwise have its result
        // overwritten. An ordinary success also falls to ErrorServer here and stays so unless Read
        // sets something else. A missing answer is tested first and wins over the other cases.
        ResultCode = statusCode switch
        {
            _ when statusCode.IsNoAnswer() => Result.ErrorNetwork,
            StatusCode.MAINTAINANCE => Result.ErrorMaintenance,
            _ => Result.ErrorServer,
        };
        // ResultCode is compared after the base call has run. A well-read reply with the wrong
        // version therefore still returns false.
        return base.CallbackNetworkContent(success, data, statusCode) && ResultCode == Result.Success;
    }
}

/// <summary>Asks whether this client is new enough.</summary>
public class MessageGetApplicationStatus(Message.Callback? callback) : ServerCheckMessage(Command.GetApplicationStatus, callback)
{
    public int NewClientVersion { get; private set; }

    /// <summary>Where the newer client is to be had.</summary>
    public string? UpdateLocation { get; private set; }

    /// <summary>
    /// A configured address takes precedence; null or an empty one falls back to the usual address.
    /// </summary>
    protected override string Url =>
        Settings.Instance.Current.GET_APPLICATION_STATUS_URL is { Length: > 0 } own ? own : base.Url;

    protected override void Read(Payload reply)
    {
        NewClientVersion = reply.Get<int>(Key.newest_client_version);
        UpdateLocation = reply.Text(Key.client_update_location);
        // The test is for equality, so with a client version of 5 a reply of 5 is Success, and 4
        // or 6 is ErrorVersion.
        ResultCode = NewClientVersion == Settings.CLIENT_VERSION ? Result.Success : Result.ErrorVersion;
    }
}

/// <summary>Asks which server is in charge of this client.</summary>
public class MessageGetURLRedirect(int clientVersion, Message.Callback? callback) : ServerCheckMessage(Command.GetURLRedirect, callback)
{
    public int ClientVersion { get; } = clientVersion;
    public string? URL { get; private set; }

    protected override void Read(Payload reply)
    {
        URL = reply.Text(Key.url);
        ResultCode = Result.Success;
    }
}
