using System.Security.Cryptography;
using System.Text;

namespace Zel.Network;

/// <summary>The standard dialog for a failed request, and where its button leads.</summary>
public static class ErrorDialogs
{
    private static readonly Dictionary<StatusCode, string> TextOfStatus = new()
    {
        [StatusCode.ServerTimeOverGapError] = "C_NETWORK_MESSGE_FRAME_TIME_ERROR",
        [StatusCode.REQUEST_TIMEOUT] = "C_NETWORK_MESSGE_ERROR_REQUEST_TIMEOUT",
        [StatusCode.DISK_FULL] = "C_NETWORK_MESSGE_ERROR_DISK_FULL",
        [StatusCode.NEVER_ARRIVED] = "C_NETWORK_MESSGE_ERROR_NEVER_ARRIVED",
    };

    public static ErrorType Classify(StatusCode status) => status switch
    {
        _ when status.IsNoAnswer() => ErrorType.Connect,
        // Nothing was done, and the same request can succeed the next time.
        StatusCode.DISK_FULL or StatusCode.NEVER_ARRIVED => ErrorType.Connect,
        StatusCode.SESSION_ERROR => ErrorType.Session,
        StatusCode.MAINTAINANCE => ErrorType.Maintainance,
        _ => ErrorType.Etc,
    };

    /// <param name="rawCode">The server's result code as it came.</param>
    public static void Show(Message message, int rawCode)
    {
        var host = NetworkManager.Host;
        // Whatever else still waits has lost its session too.
        if (message.ErrorType == ErrorType.Session) NetworkManager.Instance.ForceFree();
        host.ShowError(TextFor(message, rawCode), () =>
        {
            var isHandled = message.CallCallbackErrorDialog();
            if (message.ErrorType != ErrorType.Connect && !isHandled) host.GotoLogin();
        });
    }

    /// <summary>Why a request failed, for a dialog that offers to try again.</summary>
    public static string Explain(Message message) => TextFor(message, (int)message.StatusCode);

    /// <summary>The message for an error that only support can place: code, club and a mark of the session.</summary>
    public static string Describe(int code, string text = "C_NETWORK_MESSGE_ERROR_ETC") => TextDataManager.Format(
        text,
        code,
        ClientState.Current.User?.id as object ?? "-",
        MarkOfSession(NetworkManager.Instance.SessionId));

    private static string TextFor(Message message, int rawCode) => message.ErrorType switch
    {
        ErrorType.Connect or ErrorType.Etc when TextOfStatus.TryGetValue(message.StatusCode, out var text) => TextDataManager.Change(text),
        ErrorType.Connect => TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"),
        ErrorType.Maintainance => TextDataManager.Change("C_NETWORK_MESSGE_ERROR_MAINTENANCE"),
        ErrorType.Session => TextDataManager.Change("C_NETWORK_MESSGE_ERROR_SESSION"),
        ErrorType.Etc => Describe(rawCode),
        _ => throw new InvalidOperationException($"wrong error-type={message.ErrorType} in {message.GetType().Name}"),
    };

    /// <summary>Enough to find the session in the server's log; the id itself would let anyone play on as this club.</summary>
    private static string MarkOfSession(string session) =>
        session.Length == 0 ? "-" : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(session)))[..8];
}
