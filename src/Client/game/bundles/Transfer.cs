namespace Zel;

/// <summary>A file on its way into memory. Whoever waits for it looks at it once a frame.</summary>
internal sealed class Transfer : IDisposable
{
    private const int Piece = 1 << 16;

    private readonly CancellationTokenSource cancel = new();
    private long received, total;

    public Transfer(HttpClient http, string address) => Body = Task.Run(() => Fetch(http, address));

    /// <summary>Fails when the file can't be had.</summary>
    public Task<byte[]> Body { get; }

    public long Received => Interlocked.Read(ref received);

    /// <summary>From 0 to 1; stays 0 when the server doesn't say how much there is.</summary>
    public float Progress => Interlocked.Read(ref total) is > 0 and var all ? (float)Received / all : 0;

    public void Dispose() => cancel.Cancel();

    private async Task<byte[]> Fetch(HttpClient http, string address)
    {
        using var response = await http.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, cancel.Token).ConfigureAwait(false);
        response.EnsureSuccessStatusCode();
        Interlocked.Exchange(ref total, response.Content.Headers.ContentLength ?? 0);
        using var source = await response.Content.ReadAsStreamAsync(cancel.Token).ConfigureAwait(false);
        using var body = new MemoryStream((int)total);
        var piece = new byte[Piece];
        while (await source.ReadAsync(piece, cancel.Token).ConfigureAwait(false) is > 0 and var length)
        {
            body.Write(piece, 0, length);
            Interlocked.Add(ref received, length);
        }
        return body.ToArray();
    }
}
