/*
 * Tests HttpTransport over a real socket on the loopback address, with the test itself playing the
 * server. Each test starts a request without awaiting it, accepts the connection, reads the
 * request and writes a raw answer, and only then awaits the reply. Awaiting the reply first would
 * block, since nobody else would answer.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Zel.Network;

namespace Zel.Tests;

public sealed class HttpTransportTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, so Server can be read only after the constructor
    /// has started the listener.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public HttpTransportTests() => listener.Start();

    private string Server => $"http://{listener.LocalEndpoint}/";

    public void Dispose() => listener.Dispose();

    [Fact]
    public async Task What_was_signed_goes_over_the_wire_letter_by_letter()
    {
        // The target holds what address handling likes to rewrite: lower-case escapes, dot
        // segments, quotes. The signature covers these very letters, so a changed one would no
        // longer match it.
        var target = UrlText.Escape("/api/v1/x?a=%2D%7c|é&b=../%2e.&c=[1],~'\"<").TrimEnd();
        var call = new HttpCall(Server + target[1..], "é"u8.ToArray(), "application/json", TimeSpan.FromSeconds(20))
        {
            Headers = new Dictionary<string, string> { ["X-ZEL-SessionId"] = "s" },
        };
        var reply = new HttpTransport().Send(call);
        // The length is 3 bytes: é takes two in UTF-8 and the exclamation mark one.
        var request = await Serve("HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\n\u00e9!");
        Assert.StartsWith($"POST {target} HTTP/1.1\r\n", request, StringComparison.Ordinal);
        Assert.Contains("X-ZEL-SessionId: s\r\n", request, StringComparison.Ordinal);
        Assert.Contains("Content-Type: application/json\r\n", request, StringComparison.Ordinal);
        Assert.Equal(new HttpReply(200, "é!"), await reply);
    }

    [Fact]
    public async Task A_redirect_is_an_answer_and_no_way_to_take_the_session_elsewhere()
    {
        var reply = new HttpTransport().Send(new HttpCall(Server, null, "", TimeSpan.FromSeconds(20)));
        Assert.StartsWith("GET / ", await Serve("HTTP/1.1 302 Found\r\nLocation: http://elsewhere.test/\r\nContent-Length: 0\r\n\r\n"),
            StringComparison.Ordinal);
        Assert.Equal(302, (await reply).Status);
    }

    /// <summary>
    /// Silence is tried before the first byte and in the middle of a body, where 9 bytes are
    /// promised and 4 come.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhalf")]
    public async Task A_silent_server_is_given_up(string beginning)
    {
        var reply = new HttpTransport().Send(new HttpCall(Server, null, "", TimeSpan.FromSeconds(1)));
        // The connection stays open to the end of the test, so it is the time limit that ends the
        // request and not a closed line.
        using var client = await listener.AcceptTcpClientAsync();
        await Serve(client, beginning);
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => reply);
        Assert.True(reply.IsCanceled);
    }

    [Fact]
    public async Task An_answer_may_take_longer_than_the_line_may_be_silent()
    {
        var reply = new HttpTransport().Send(new HttpCall(Server, null, "", TimeSpan.FromSeconds(2)));
        using var client = await listener.AcceptTcpClientAsync();
        await Serve(client, "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n");
        foreach (var letter in "slow"u8.ToArray())
        {
            // Four pauses of 600 ms make 2.4 seconds, more than the limit of 2, yet each alone is
            // shorter. The limit thus applies to silence, not to the whole answer.
            await Task.Delay(600);
            client.GetStream().WriteByte(letter);
        }
        Assert.Equal(new HttpReply(200, "slow"), await reply);
    }

    [Fact]
    public async Task A_request_whose_answer_is_lost_does_not_go_out_again_by_itself()
    {
        // One transport serves both requests, so the second goes over the connection the first
        // left open.
        var (transport, call) = (new HttpTransport(), new HttpCall(Server, null, "", TimeSpan.FromSeconds(20)));
        var reply = transport.Send(call);
        using (var client = await listener.AcceptTcpClientAsync())
        {
            await Serve(client, "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n");
            await reply;
            reply = transport.Send(call);
            // The request is read but gets no answer, and leaving the block closes the connection
            // under it.
            await Serve(client, "");
        }
        await Assert.ThrowsAsync<HttpRequestException>(() => reply);
        // A repeated request would need a new connection, which would be waiting at the listener.
        Assert.False(listener.Pending());
    }

    /// <summary>Answers one request and tells how it looked.</summary>
    private async Task<string> Serve(string answer)
    {
        using var client = await listener.AcceptTcpClientAsync();
        return await Serve(client, answer);
    }

    private static async Task<string> Serve(TcpClient client, string answer)
    {
        var buffer = new byte[10000];
        var request = "";
        // Reads up to the blank line that ends the headers. A body may not have arrived by then,
        // so callers check only the request line and headers.
        while (!request.Contains("\r\n\r\n", StringComparison.Ordinal))
            request += Encoding.UTF8.GetString(buffer, 0, await client.GetStream().ReadAsync(buffer));
        await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer));
        return request;
    }
}
