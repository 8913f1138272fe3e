using System.Diagnostics;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http.Features;

namespace Zel.Server;

/// <summary>A connection, which takes up a place in a <see cref="Crowd"/>. One that begins with silence is closed.</summary>
internal sealed class Line
{
    /// <summary>Within this time a request has to be whole. A game on an overloaded computer may be slow to ask.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly ConnectionContext connection;
    private bool hasAsked;

    public Line(ConnectionContext connection)
    {
        this.connection = connection;
        connection.Features.Set(this);
        connection.Features.Get<IConnectionHeartbeatFeature>()?.OnHeartbeat(_ => CloseIfSilent(), this);
    }

    /// <summary>When something last came or went on it, be it a request or a slice of an answer. Single bytes don't count.</summary>
    public long QuietSince { get; private set; } = Stopwatch.GetTimestamp();

    public LineState State { get; set; }

    public static Line Of(HttpContext context) => context.Features.GetRequiredFeature<Line>();

    public void Note() => (hasAsked, QuietSince) = (true, Stopwatch.GetTimestamp());

    public void Close() => connection.Abort();

    private void CloseIfSilent()
    {
        if (!hasAsked && Stopwatch.GetElapsedTime(QuietSince) > Patience) Close();
    }
}
