using SkiaSharp;

namespace Zel.ContentBuilder;

/// <summary>A picture at half its size, for what is mostly seen from afar.</summary>
internal sealed record HalfSource(string Path, string Name) : Source(Path, Name)
{
    public override byte[] Make()
    {
        using var whole = SKBitmap.Decode(Path) ?? throw new InvalidDataException($"{Path} is no picture");
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest);
        using var half = whole.Resize(new SKSizeI(whole.Width / 2, whole.Height / 2), smooth);
        return half.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
