/*
 * Paints one place of a stamp card as unused, waiting or stamped. Setting Shown asks for a
 * repaint, and Paint then draws around the middle of the square.
 */
using SkiaSharp;
using Zel.Engine;
using static Zel.Legend.LegendArt;

namespace Zel.Legend;

/// <summary>A place on a stamp card.</summary>
internal sealed class StampFace : Drawing
{
    public enum Look
    {
        Unused,
        Waiting,
        Stamped,
    }

    public StampFace() => Size = new(84);

    public Look Shown
    {
        get;
        set
        {
            field = value;
            Repaint();
        }
    }

    /// <summary>
    /// Paint varies only with Shown, so equal looks can have equal keys; anything new that changes
    /// the picture has to join the key.
    /// </summary>
    public override object? Key => (typeof(StampFace), Shown);

    public override void Paint(SKCanvas canvas)
    {
        const int Scallops = 18;
        canvas.Translate(Size.X / 2, Size.Y / 2);
        if (Shown != Look.Stamped)
        {
            canvas.Disc(0, 0, 37, Slant.Paint(Shown == Look.Waiting ? Dusk(.22f) : Theme.Surface));
            if (Shown == Look.Unused) return;
            // The circumference, about 232.5, is split into 18 parts of about 12.9: a dash of 8
            // and a gap of 4.9, so the ring closes evenly.
            using var dashes = SKPathEffect.CreateDash([8, MathF.Tau * 37 / Scallops - 8], 0);
            var pen = Pen(Violet, Theme.LineWidth);
            pen.PathEffect = dashes;
            canvas.Disc(0, 0, 37, pen);
            canvas.DrawIcon("ball-football", new(-18, -18, 18, 18), Violet with { A = .4f }, 1.8f);
            return;
        }
        // Each turn is 20 degrees, so after 18 the canvas is upright again for what follows. The
        // scallops reach 41.5 from the middle, just within the half size of 42.
        for (var i = 0; i < Scallops; i++, canvas.RotateDegrees(360f / Scallops)) canvas.Disc(0, 35, 6.5f, Slant.Paint(Violet));
        canvas.Disc(0, 0, 37, Slant.Paint(Violet));
        canvas.Disc(0, 0, 31, Pen(Night, Theme.LineWidth));
        canvas.RotateDegrees(-12);
        canvas.DrawIcon("crown-filled", new(-21, -22, 21, 20), Night, 1.8f);
    }
}
