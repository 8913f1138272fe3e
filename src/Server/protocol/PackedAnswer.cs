using System.IO.Compression;

namespace Zel.Server;

/// <summary>
/// A long answer, compressed. What it has of its own is the time in seconds, so whoever asks within the same one gets the same.
/// </summary>
internal sealed class PackedAnswer
{
    private static PackedAnswer? last;

    private readonly byte[] own, common;

    /// <param name="own">its own fields, as an object that ends in a comma</param>
    /// <param name="common">an object whose fields follow them</param>
    private PackedAnswer(byte[] own, byte[] common)
    {
        (this.own, this.common) = (own, common);
        using var file = new MemoryStream();
        using (var packer = new GZipStream(file, CompressionLevel.Optimal))
        {
            packer.Write(own);
            packer.Write(common.AsSpan(1));
        }
        Content = file.ToArray();
    }

    public byte[] Content { get; }

    public static PackedAnswer Of(byte[] own, byte[] common) =>
        last is { } answer && answer.common == common && own.AsSpan().SequenceEqual(answer.own) ? answer : last = new(own, common);

    public static bool IsWanted(HttpRequest request) =>
        request.GetTypedHeaders().AcceptEncoding.Any(form => form.Value == "gzip" && form.Quality != 0);
}
