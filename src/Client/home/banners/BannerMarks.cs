/*
 * Draws a row of short lines, one of them bright; Show takes the numbers and asks for a repaint,
 * Paint only reads them.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Home;

/// <summary>A short line for each banner; the bright one is on show.</summary>
public sealed class BannerMarks : Drawing
{
    private const float Line = 18, Thick = 4, Pitch = 24, Rest = .35f;

    private int count, current;

    /// <summary>
    /// Holds both numbers that Paint depends on, so a different look has a different key.
    /// </summary>
    public override object? Key => (typeof(BannerMarks), count, current);

    public override float Bleed => 2;

    public void Show(int count, int current)
    {
        if ((this.count, this.current) == (count, current)) return;
        (this.count, this.current) = (count, current);
        // The last line has no gap after it: 3 lines take 3 * 24 - 6 = 66, and none would give -6,
        // hence the least of 0.
        Size = new(Math.Max(count * Pitch - (Pitch - Line), 0), Thick);
        Repaint();
    }

    public override void Paint(SKCanvas canvas)
    {
        if (count < 2) return;
        for (var i = 0; i < count; i++)
        {
            using var paint = Slant.Paint(Colour.White with { A = i == current ? 1 : Rest });
            canvas.DrawSlanted(SKRect.Create(i * Pitch, 0, Line, Thick), 0, paint);
        }
    }
}
