/*
 * Carries the downloads of a page's browsing context, into which PageSession puts it, over one
 * shared HttpClient. A request becomes a GET whose body is read whole into memory, and one that
 * fails or times out becomes an answer with status 503 instead of an exception.
 */
using System.Net;
using AngleSharp.Io;

namespace Zel.Home;

/// <summary>Fetches pages and what belongs to them.</summary>
internal sealed class PageRequester : BaseRequester
{
    /// <summary>Set by tests.</summary>
    public static HttpClient Http { get; set; } = new() { Timeout = TimeSpan.FromSeconds(15) };

    public override bool SupportsProtocol(string protocol) => protocol is "http" or "https";

    protected override async Task<IResponse?> PerformRequestAsync(Request request, CancellationToken cancel)
    {
        try
        {
            var address = new Uri(request.Address.Href);
            // HttpClient follows redirects by default, and the reply then names the last address
            // asked.
            using var reply = await Http.GetAsync(address, cancel).ConfigureAwait(false);
            // A host that is trusted must not hand the trust on.
            if (reply.RequestMessage?.RequestUri?.Authority != address.Authority) throw new HttpRequestException("it leads elsewhere");
            var content = await reply.Content.ReadAsByteArrayAsync(cancel).ConfigureAwait(false);
            var response = new DefaultResponse
            {
                Address = request.Address, StatusCode = reply.StatusCode, Content = new MemoryStream(content),
            };
            foreach (var (name, values) in reply.Content.Headers) response.Headers[name] = string.Join(", ", values);
            return response;
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            Debug.LogWarning($"{request.Address.Href} can't be fetched e={error.Message}");
            // PageSession.Open takes a status outside 200 to 299 as no page, so 503 makes it give
            // back null.
            return new DefaultResponse { Address = request.Address, StatusCode = HttpStatusCode.ServiceUnavailable, Content = Stream.Null };
        }
    }
}
