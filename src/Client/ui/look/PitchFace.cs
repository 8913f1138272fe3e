/*
 * Paints a pitch in two passes: grass and stripes clipped to a rounded shape, then the chalk lines
 * on a field set inside it. All measures are shares of the size, so it can be drawn at any scale.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>A small pitch from above, with stripes and chalk; the goals stand left and right.</summary>
public sealed class PitchFace : Drawing
{
    private const int Stripes = 12;
    private const float BorderShare = .06f, ChalkAlpha = .75f;

    private static readonly Colour light = Colour.Hex("35995A"), dark = Colour.Hex("2B8550"), chalk = Colour.Hex("F2F6F0");

    public override object? Key => typeof(PitchFace);

    public override void Paint(SKCanvas canvas)
    {
        using var shape = new SKRoundRect(new(0, 0, Size.X, Size.Y), Size.Y * .07f);
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        using (var grass = Slant.Paint(light)) canvas.DrawPaint(grass);
        // Only the odd twelfths are painted, 1 to 11; the light ground shows through as the six
        // others.
        using (var stripe = Slant.Paint(dark))
            for (var i = 1; i < Stripes; i += 2)
                canvas.DrawRect(i * Size.X / Stripes, 0, Size.X / Stripes, Size.Y, stripe);
        canvas.Restore();
        // Both insets are taken from the height, so the border is equally wide on all sides.
        PaintChalk(canvas, SKRect.Inflate(shape.Rect, -Size.Y * BorderShare, -Size.Y * BorderShare));
    }

    private void PaintChalk(SKCanvas canvas, SKRect field)
    {
        using var pen = Slant.Paint(chalk with { A = ChalkAlpha });
        (pen.Style, pen.StrokeWidth) = (SKPaintStyle.Stroke, Math.Clamp(Size.Y / 120, 1, Theme.LineWidth));
        canvas.DrawRect(field, pen);
        canvas.DrawLine(field.MidX, field.Top, field.MidX, field.Bottom, pen);
        canvas.DrawCircle(field.MidX, field.MidY, field.Height * .15f, pen);
        foreach (var (depth, breadth) in (ReadOnlySpan<(float, float)>)[(.16f, .6f), (.055f, .27f)])
        {
            var box = SKRect.Create(field.Left, field.MidY - field.Height * breadth / 2, field.Width * depth, field.Height * breadth);
            canvas.DrawRect(box, pen);
            // Mirrors the box to the right goal. Left and Right must both be set, since setting
            // one edge of an SKRect leaves the other where it is.
            canvas.DrawRect(box with { Left = field.Right - box.Width, Right = field.Right }, pen);
        }
    }
}
