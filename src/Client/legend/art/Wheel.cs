/*
 * Paints the ring in units where the teeth reach 100 from the middle, with later discs covering
 * the inner parts of earlier ones, so the order of drawing gives the shape.
 */
using SkiaSharp;
using Zel.Engine;
using static Zel.Legend.LegendArt;

namespace Zel.Legend;

/// <summary>A toothed ring of the gate's lock.</summary>
internal sealed class Wheel : Drawing
{
    private const float Radius = 100;

    public int Teeth { get; init; } = 24;

    public override object? Key => (typeof(Wheel), Teeth);

    public override void Paint(SKCanvas canvas)
    {
        canvas.Translate(Size.X / 2, Size.Y / 2);
        canvas.Scale(Size.X / 2 / (Radius + 1));
        // Half a tooth's width: 6.25 for 24 teeth, so each takes 12.5 of its 26.2 units of rim.
        var tooth = 150f / Teeth;
        Around(Teeth, () => canvas.Box(new(-tooth, -Radius, tooth, -80), 3, Slant.Paint(Brass)));
        canvas.Disc(0, 0, 89, Outwards(default, 89, Brass, Brass, Brass, Gold, Brass));
        canvas.Disc(0, 0, 80, Slant.Paint(Night));
        canvas.Disc(0, 0, 50, Outwards(default, 50, Dusk(.7f), Dusk(.35f)));
        canvas.Disc(0, 0, 50, Pen(Gold, 2.5f));
        using var arc = Pen(Violet, 13);
        Around(3, () => canvas.DrawArc(new(-66, -66, 66, 66), -135, 90, false, arc));
        Around(3, () => canvas.Disc(0, 66, 5, Slant.Paint(Gold)));

        void Around(int times, Action draw)
        {
            // The turns add up to 360 degrees, so the next pattern starts from the same angle.
            for (var i = 0; i < times; i++, canvas.RotateDegrees(360f / times)) draw();
        }
    }
}
