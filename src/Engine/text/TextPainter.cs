/*
 * Draws a run of glyphs as one blob, with the shadow beneath the letters. The run must hold at
 * least one glyph, since the first one's font serves for all. The returned x lies behind the run,
 * and TextLayout hands it to the next run of the line.
 */
using SkiaSharp;

namespace Zel.Engine;

/// <summary>Paints signs of one font and style.</summary>
internal static class TextPainter
{
    /// <summary>In smaller sizes thick strokes of dense signs would run together.</summary>
    private const float LeastThickenedSize = 24;

    /// <summary>Returns where the next sign belongs.</summary>
    public static float Paint(SKCanvas canvas, ReadOnlySpan<Glyph> glyphs, TextStyle style, float scale, float x, float y)
    {
        var (size, font) = (style.Size * scale, glyphs[0].Font);
        var (ids, places) = (new ushort[glyphs.Length], new SKPoint[glyphs.Length]);
        for (var i = 0; i < ids.Length; i++)
        {
            ids[i] = glyphs[i].Id;
            // Offsets and advances are fractions of the size: at size 20 an advance of .5 moves x
            // by 10.
            places[i] = new(x + glyphs[i].X * size, y + glyphs[i].Y * size);
            x += glyphs[i].Advance * size;
        }
        using var face = new SKFont(font.Typeface, size)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
            Embolden = font.IsThickened && size >= LeastThickenedSize,
        };
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(ids, face, places);
        using var blob = builder.Build();
        using var paint = new SKPaint { IsAntialias = true };
        if (style.Shadow is { } shadow)
        {
            // Blur and offset are not multiplied by the scale, and TextLayout.Ink reckons with
            // them unscaled too.
            using var blur = shadow.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur) : null;
            paint.Color = shadow.Colour * new Colour(1, 1, 1, style.Colour.A);
            paint.MaskFilter = blur;
            canvas.DrawText(blob, shadow.Offset.X, shadow.Offset.Y, paint);
            // The same paint draws the letters next, which would otherwise be blurred as well.
            paint.MaskFilter = null;
        }
        paint.Color = style.Colour;
        canvas.DrawText(blob, 0, 0, paint);
        return x;
    }
}
