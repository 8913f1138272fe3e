/*
 * Carries one request from NetworkManager.Send to its callback: ToCall builds what is sent, then
 * Take leaves either error or html for Finish.
 */
using System.Globalization;

namespace Zel.Network;

/// <summary>One exchange on its way.</summary>
internal sealed class ReqWork(object idnt, NetworkManager.Callback? callback, string url, byte[]? param, string contentType)
{
    public readonly object idnt = idnt;
    public readonly NetworkManager.Callback? callback = callback;
    public readonly string url = url;
    public readonly byte[]? param = param;
    public readonly string contentType = contentType;

    /// <summary>Why the exchange failed, null when it did not.</summary>
    public string? error;
    public string? html;

    /// <summary>
    /// Whole-number division drops part seconds: 15000 + 15000 gives 30 seconds, and so does 15000
    /// + 15999.
    /// </summary>
    public HttpCall ToCall() => new(
        UrlText.Escape(url),
        param,
        contentType,
        TimeSpan.FromSeconds((NetworkDefine.TIMEOUT_READ_WRITE + NetworkDefine.TIMEOUT_OPEN_STREAM) / 1000));

    /// <summary>Only status 200 is an answer.</summary>
    public void Take(Task<HttpReply> answer)
    {
        // A task still running has no exception, so it ends as a time-out; Result is read only
        // once it cannot block.
        if (!answer.IsCompletedSuccessfully) error = answer.Exception?.InnerException?.Message ?? "time-out";
        else if (answer.Result.Status != 200) error = answer.Result.Status.ToString(CultureInfo.InvariantCulture);
        else html = answer.Result.Text;
    }
}
