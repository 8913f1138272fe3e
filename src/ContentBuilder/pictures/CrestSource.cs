namespace Zel.ContentBuilder;

/// <summary>A vector drawing that becomes a picture.</summary>
internal sealed record CrestSource(string Path, string Name) : DrawnSource(Path, Name)
{
    private const int Size = 256;

    public override byte[] Make()
    {
        using var canvas = new Canvas(Size);
        canvas.DrawSymbol(Path, 0, 0, 1);
        return canvas.ToFile();
    }
}
