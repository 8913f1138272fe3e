using SkiaSharp;
using Svg.Skia;

namespace Zel.ContentBuilder;

/// <summary>A square picture in the making, drawn in units from 0 to 1.</summary>
internal sealed class Canvas : IDisposable
{
    public const string Extension = ".webp";
    private const int Quality = 90;

    /// <summary>Makes up for the light that a dye takes.</summary>
    private const float DyeLight = 1.25f;

    private readonly SKBitmap pixels;

    public Canvas(int size)
    {
        pixels = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        Skia = new SKCanvas(pixels);
        Skia.Scale(size);
    }

    public SKCanvas Skia { get; }

    /// <summary>Draws a vector file into a square; a tint replaces its colours and keeps their opacity.</summary>
    /// <param name="isDye">the tint also keeps how light or dark they are</param>
    public void DrawSymbol(string path, float x, float y, float size, SKColor? tint = null, bool isDye = false)
    {
        using var file = new SKSvg();
        var picture = file.Load(path) ?? throw new InvalidDataException($"{path} can't be drawn");
        using var filter = tint is not { } colour ? null : isDye ? Dye(colour) : SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn);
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

    private static SKColorFilter Dye(SKColor colour)
    {
        return SKColorFilter.CreateColorMatrix([.. Shade(colour.Red), .. Shade(colour.Green), .. Shade(colour.Blue), 0, 0, 0, 1, 0]);

        // By the brightness of the colour that was there.
        static float[] Shade(byte part)
        {
            var light = DyeLight * part / byte.MaxValue;
            return [.2126f * light, .7152f * light, .0722f * light, 0, 0];
        }
    }
}
