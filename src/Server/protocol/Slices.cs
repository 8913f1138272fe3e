namespace Zel.Server;

/// <summary>Sends what is long and the same for many, so that of each answer under way only a slice is held.</summary>
internal static class Slices
{
    private const int Length = 32 * 1024;

    public static async Task Send(this HttpResponse response, ReadOnlyMemory<byte> content)
    {
        for (; !content.IsEmpty; content = content[Math.Min(Length, content.Length)..])
        {
            await response.Body.WriteAsync(content[..Math.Min(Length, content.Length)]).ConfigureAwait(false);
            Line.Of(response.HttpContext).Note();
        }
    }
}
