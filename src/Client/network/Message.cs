using System.Globalization;
using System.Text;

namespace Zel.Network;

/// <summary>
/// One request to the game server and its answer. A feature makes it with its callbacks, sends it, and reads the results from it
/// in the completion callback.
/// </summary>
public abstract class Message
{
    private readonly NetworkManager manager = NetworkManager.Instance;
    private readonly Callback? callbackMessage;
    private CallbackErrorDialog? callbackErrorDialog;
    private (string Url, byte[]? Body)? sent;
    private DateTimeOffset sentAt;

    protected Message(Command command, Callback? callbackMessage, CallbackErrorDialog? callbackErrorDialog)
    {
        Command = command;
        this.callbackMessage = callbackMessage;
        this.callbackErrorDialog = callbackErrorDialog;
    }

    /// <summary>Takes the finished request; false leaves a failure to the standard dialogs.</summary>
    public delegate bool Callback(Message message);

    /// <summary>Called when the player closes an error dialog; false leaves it to the game where he goes.</summary>
    public delegate bool CallbackErrorDialog(Message message, ErrorType errorType, StatusCode statusCode);

    public Command Command { get; }

    public bool IsDone { get; private set; }

    /// <summary>Whether the exchange and the reading of the reply both succeeded.</summary>
    public bool IsSuccess { get; protected set; }

    /// <summary>The server has answered, and said no.</summary>
    public bool IsRefused { get; private set; }

    public StatusCode StatusCode { get; private set; } = StatusCode.Non;

    /// <summary>The server's wall clock when it answered.</summary>
    public DateTime ServerTime { get; private set; }

    /// <summary>How far the server's wall clock is ahead of UTC.</summary>
    public TimeSpan GMTOffset { get; private set; }

    /// <summary>Chooses the standard dialog; a completion callback may change it.</summary>
    public ErrorType ErrorType { get; set; }

    /// <summary>The reply as it came, null when none did.</summary>
    public string? ReceivedHtml { get; private set; }

    /// <summary>It has left, and no answer came: the server may have done it, or not.</summary>
    public bool IsUnanswered => IsDone && sent is not null && StatusCode.IsNoAnswer();

    /// <summary>It only asks for the answer that didn't come.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>For what a screen asks by itself, again and again: the player plays on, and sees no busy mark.</summary>
    public bool IsQuiet { get; init; }

    public CallbackErrorDialog? OnErrorDialog
    {
        get => callbackErrorDialog;
        set => callbackErrorDialog = value;
    }

    /// <summary>Begins the exchange. False when the request has nothing to ask for: then nothing leaves and no callback follows.</summary>
    public bool Send()
    {
        ClearState();
        (sent, IsAsking) = (null, false);
        string url;
        byte[]? body = null;
        try
        {
            if (!SendContent(out url, out var data)) return false;
            if (data != null) body = Encoding.UTF8.GetBytes(JsonSerialize(data));
        }
        catch (Exception e)
        {
            Debug.LogError($"{GetType().Name} can't be written e={e.Message}");
            CallbackNetwork(this, false, null);
            return true;
        }
        var stamp = (manager.World.UtcNow - DateTimeOffset.UnixEpoch).TotalSeconds.ToString(CultureInfo.InvariantCulture);
        Exchange($"{url}{(url.Contains('?') ? '&' : '?')}msg_time_stamp={stamp}", body);
        return true;
    }

    /// <summary>
    /// Asks the server what it has answered to the request. One that never arrived is refused as such, and not done should it come late.
    /// </summary>
    public void AskForAnswer()
    {
        ClearState();
        IsAsking = true;
        Exchange(sent!.Value.Url, sent.Value.Body);
    }

    public void ClearState()
    {
        IsDone = IsSuccess = IsRefused = false;
        ServerTime = default;
        ErrorType = ErrorType.Non;
        StatusCode = StatusCode.Non;
    }

    public bool CallCallbackErrorDialog() => callbackErrorDialog?.Invoke(this, ErrorType, StatusCode) ?? false;

    /// <summary>Says where the request goes and what it carries; without data it is a GET. False sends nothing.</summary>
    protected abstract bool SendContent(out string url, out JsonObject? data);

    protected virtual string JsonSerialize(JsonObject json) => JsonWriter.Write(json);

    /// <summary>Reads the request's own part of the reply. Called on failures too; false makes the request a failure.</summary>
    protected abstract bool CallbackNetworkContent(bool success, JsonObject? data, StatusCode statusCode);

    protected static string GetUrlWithBaseParam(Command command) => AddressOf(command.GetUrl());

    /// <summary>The address of a path of the game server, with what every query begins with.</summary>
    internal static string AddressOf(string path) => string.Create(
        CultureInfo.InvariantCulture,
        $"{NetworkDefine.URL_API_BASE}{path}?client_type={(int)Settings.CLIENT_TYPE}&client_version={Settings.CLIENT_VERSION}");

    private void Exchange(string url, byte[]? body)
    {
        (sent, sentAt) = ((url, body), manager.World.UtcNow);
        manager.Send(this, CallbackNetwork, url, body, "application/json");
    }

    /// <summary>Always answers true: the transport has nothing to add to the dialogs shown here.</summary>
    private bool CallbackNetwork(object idnt, bool success, string? html)
    {
        ReceivedHtml = success ? html ?? "" : null;
        var envelope = Envelope.Read(ReceivedHtml, manager, sentAt);
        (ServerTime, StatusCode) = (envelope.ServerTime, envelope.StatusCode);
        GMTOffset = envelope.GMTOffset ?? GMTOffset;
        IsSuccess = StatusCode == StatusCode.Success;
        IsDone = true;
        if (!TryRead(envelope.Data)) IsSuccess = false;

        IsRefused = !IsSuccess && envelope.RawCode != 0;
        var isFlawless = IsSuccess && StatusCode == StatusCode.Success;
        ErrorType = isFlawless ? ErrorType.Non : ErrorDialogs.Classify(StatusCode);
        if (callbackMessage?.Invoke(this) ?? isFlawless) return true;
        if (isFlawless) ErrorType = ErrorType.Etc;
        ErrorDialogs.Show(this, envelope.RawCode);
        return true;
    }

    private bool TryRead(JsonObject? data)
    {
        try
        {
            return CallbackNetworkContent(IsSuccess, data, StatusCode);
        }
        catch (Exception e)
        {
            Debug.LogWarning($"{GetType().Name} can't read the reply e={e.Message}");
            return false;
        }
    }
}
