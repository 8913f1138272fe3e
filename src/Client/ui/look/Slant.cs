using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The lean of everything that lives: what can be pressed, is chosen or fills up stands 12 degrees from upright.</summary>
public static class Slant
{
    private const float Skew = -.2126f;
    private const float BandWidth = 76;

    /// <summary>How far the corners of a leaning plate stand out at each side of its upright rectangle.</summary>
    public static float Overhang(float height) => -Skew * height / 2;

    /// <summary>Draws a leaning plate whose middle line is as wide as the rectangle.</summary>
    public static void DrawSlanted(this SKCanvas canvas, SKRect plate, float radius, SKPaint paint)
    {
        canvas.Save();
        canvas.Translate(plate.MidX, plate.MidY);
        canvas.Skew(Skew, 0);
        canvas.DrawRoundRect(-plate.Width / 2, -plate.Height / 2, plate.Width, plate.Height, radius, radius, paint);
        canvas.Restore();
    }

    /// <summary>Fills every second of the leaning strips that run over a surface, like cut grass.</summary>
    public static void DrawBands(this SKCanvas canvas, Vector2 size, SKPaint paint, float width = BandWidth)
    {
        canvas.Save();
        canvas.Skew(Skew, 0);
        var end = size.X - Skew * size.Y;
        for (var x = width; x < end; x += 2 * width) canvas.DrawRect(x, 0, width, size.Y, paint);
        canvas.Restore();
    }

    public static SKPaint Paint(Colour colour) => new() { Color = colour, IsAntialias = true };
}
