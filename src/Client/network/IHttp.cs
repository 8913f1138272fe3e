namespace Zel.Network;

/// <summary>One exchange over HTTP. Its task fails when no answer came.</summary>
public interface IHttp
{
    Task<HttpReply> Send(HttpCall call);
}

/// <param name="Url">Escaped already; it goes over the wire as it is.</param>
/// <param name="Body">Null for a GET.</param>
/// <param name="Timeout">How long the line may be silent.</param>
public sealed record HttpCall(string Url, byte[]? Body, string ContentType, TimeSpan Timeout)
{
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
}

public sealed record HttpReply(int Status, string Text);
