using SkiaSharp;
using Svg.Skia;

namespace Zel.ContentBuilder;

/// <summary>A square picture in the making, drawn in units from 0 to 1.</summary>
internal sealed class Canvas : IDisposable
{
    public const string Extension = ".webp";
    private const int Quality = 90;

    private readonly SKBitmap pixels;

    public Canvas(int size)
    {
        pixels = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        Skia = new SKCanvas(pixels);
        Skia.Scale(size);
    }

    public SKCanvas Skia { get; }

    /// <summary>Draws a vector file into a square; a tint replaces its colours and keeps their opacity.</summary>
    public void DrawSymbol(string path, float x, float y, float size, SKColor? tint = null)
    {
        using var file = new SKSvg();
        var picture = file.Load(path) ?? throw new InvalidDataException($"{path} can't be drawn");
        using var filter = tint is { } colour ? SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn) : null;
        using var paint = new SKPaint { ColorFilter = filter };
        Skia.Save();
        Skia.Translate(x, y);
        Skia.Scale(size / Math.Max(picture.CullRect.Width, picture.CullRect.Height));
        Skia.DrawPicture(picture, paint);
        Skia.Restore();
    }

    public byte[] ToFile()
    {
        Skia.Flush();
        return ToFile(pixels);
    }

    public static byte[] ToFile(SKBitmap picture) => picture.Encode(SKEncodedImageFormat.Webp, Quality).ToArray();

    public void Dispose()
    {
        Skia.Dispose();
        pixels.Dispose();
    }
}
