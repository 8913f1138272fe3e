using System.Net;
using System.Net.Http.Headers;

namespace Zel.Network;

/// <summary>The real thing.</summary>
public sealed class HttpTransport : IHttp
{
    private const int Piece = 1 << 13;

    // A redirect would carry the session to whatever address it names.
    private readonly HttpClient client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    // Even to begin takes its time, which the frame has not.
    public Task<HttpReply> Send(HttpCall call) => Task.Run(() => Exchange(call));

    private async Task<HttpReply> Exchange(HttpCall call)
    {
        using var silence = new CancellationTokenSource(call.Timeout);
        using var request = new HttpRequestMessage(call.Body == null ? HttpMethod.Get : HttpMethod.Post, ToUri(call.Url));
        // Without any content the system would send it again by itself when its answer is lost, and the server refuses a repeat.
        request.Content = new ByteArrayContent(call.Body ?? []);
        if (call.Body != null) request.Content.Headers.ContentType = new MediaTypeHeaderValue(call.ContentType);
        foreach (var (name, value) in call.Headers) request.Headers.Add(name, value);
        using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, silence.Token).ConfigureAwait(false);
        using var source = await response.Content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
        using var body = new MemoryStream();
        var piece = new byte[Piece];
        int length;
        do
        {
            // A slow line may need minutes for the tables: only one that has fallen silent is given up.
            silence.CancelAfter(call.Timeout);
            length = await source.ReadAsync(piece, silence.Token).ConfigureAwait(false);
            body.Write(piece, 0, length);
        }
        while (length > 0);
        body.Position = 0;
        return new HttpReply((int)response.StatusCode, new StreamReader(body).ReadToEnd());
    }

    /// <summary>Without this option some escapes would be undone, and the hash would no longer fit what goes out.</summary>
    private static Uri ToUri(string url) => new(url, new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true });
}
