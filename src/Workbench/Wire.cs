using System.Diagnostics;
using Zel.Network;

namespace Zel.Workbench;

/// <summary>The line to the real server. It can break under way: then the server has the request, and the game no reply.</summary>
public sealed class Wire(IHttp line) : IHttp
{
    /// <summary>On a busy machine a server that is just starting takes longer than the game would wait.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    private readonly List<Task> underWay = [];

    /// <summary>The paths of all requests so far.</summary>
    public List<string> Calls { get; } = [];

    /// <summary>When the last reply came.</summary>
    public long AnsweredAt { get; private set; }

    /// <summary>Breaks the line in the middle of the request that comes after so many others.</summary>
    public int? BreakAfter { get; set; }

    /// <summary>Breaks it in the middle of every request with this path.</summary>
    public string? BreakAt { get; set; }

    /// <summary>In place of what is lost comes the page of a network that wants its user to sign in.</summary>
    public bool HasLoginPage { get; set; }

    /// <summary>Called on the line's own thread when it breaks: the server has done the request by then.</summary>
    public Action? Broke { get; set; }

    /// <summary>No request even reaches the server.</summary>
    public bool IsDead { get; set; }

    /// <summary>Hears the path of each request before it leaves.</summary>
    public Action<string>? Leaving { get; set; }

    /// <summary>Changes what comes back, as another club or server would answer.</summary>
    public Func<string, string> Edit { get; set; } = reply => reply;

    public Task<HttpReply> Send(HttpCall call)
    {
        var exchange = Exchange(call);
        lock (underWay) underWay.Add(exchange);
        return exchange;
    }

    /// <summary>Returns when every request has its reply, or has failed.</summary>
    public void WaitForReplies()
    {
        lock (underWay)
        {
            foreach (var exchange in underWay) Task.WaitAny(exchange);
            underWay.Clear();
        }
    }

    private async Task<HttpReply> Exchange(HttpCall call)
    {
        Calls.Add(new Uri(call.Url).AbsolutePath.Split('/')[^1]);
        Leaving?.Invoke(Calls[^1]);
        if (IsDead) return Lose("there is no line");
        var isCut = BreakAfter <= 0 || Calls[^1] == BreakAt;
        BreakAfter--;
        var reply = await line.Send(call with { Timeout = patience }).ConfigureAwait(false);
        AnsweredAt = Stopwatch.GetTimestamp();
        if (!isCut) return reply with { Text = Edit(reply.Text) };
        Broke?.Invoke();
        return Lose("the line broke");
    }

    private HttpReply Lose(string why) => HasLoginPage ? new(200, "<html>Your room number?</html>") : throw new IOException(why);
}
