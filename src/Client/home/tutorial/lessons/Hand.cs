/*
 * Draws a fixed picture of a glove with creases and a cuff from constant outlines, each filled
 * shape before its lines.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Home;

/// <summary>A white glove that points down.</summary>
internal sealed class Hand : Drawing
{
    private const float Pen = 2.5f;

    private static readonly SKPath glove = SKPath.ParseSvgPathData(
        "M17 9 C15 14 9 17 6 23 L2.5 31 C0.5 36 7 39 9.5 34.5 L14 28 V58 C14 65.5 25 65.5 25 58 V42 C25 47.5 34 47.5 34 41 "
        + "C34.5 45.5 42.5 45.5 42.5 38.5 C43.5 42.5 50.5 42 50.5 35 V24 C50.5 17 46 14 44 9 Z");

    private static readonly SKPath creases = SKPath.ParseSvgPathData("M25 42 V34 M34 41 V33 M42.5 38.5 V31.5");
    private static readonly SKRoundRect cuff = new(new(14, 0, 47, 10), 3);

    /// <summary>
    /// .375 * 52 = 19.5 is the middle of the pointing finger, which runs from 14 to 25: the finger
    /// stands over the target, not the middle of the glove.
    /// </summary>
    public Hand() => (Size, Pivot) = (new(52, 64), new(.375f, .5f));

    public override object? Key => typeof(Hand);

    /// <summary>
    /// Room for the shadow, which reaches 2 down and about three times its blur of 2.5, together
    /// 9.5.
    /// </summary>
    public override float Bleed => 10;

    public override void Paint(SKCanvas canvas)
    {
        using var shadow = SKImageFilter.CreateDropShadow(0, 2, 2.5f, 2.5f, Theme.Mask);
        using var fill = Slant.Paint(Theme.Text);
        using var line = Slant.Paint(Theme.Background);
        (line.Style, line.StrokeWidth, line.StrokeCap, line.StrokeJoin) = (SKPaintStyle.Stroke, Pen, SKStrokeCap.Round, SKStrokeJoin.Round);
        fill.ImageFilter = shadow;
        canvas.DrawPath(glove, fill);
        canvas.DrawPath(glove, line);
        canvas.DrawPath(creases, line);
        (fill.Color, fill.ImageFilter) = (Theme.Accent, null);
        // Comes after the glove and without a shadow, and hides the glove's upper edge at 9 under
        // its own lower one at 10.
        canvas.DrawRoundRect(cuff, fill);
        canvas.DrawRoundRect(cuff, line);
    }
}
