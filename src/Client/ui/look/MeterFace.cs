using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>A slanted bar that fills from the left; a bonus continues the fill in its own colour.</summary>
public sealed class MeterFace : Drawing, IMeterFace
{
    private const float TrackAlpha = .14f;

    private float value, bonus;

    /// <summary>The filled share, from 0 to 1.</summary>
    public float Value
    {
        get => value;
        set => Change(ref this.value, value);
    }

    /// <summary>The share that a bonus adds.</summary>
    public float Bonus
    {
        get => bonus;
        set => Change(ref bonus, value);
    }

    public Colour Fill { get; set; } = Theme.Text;

    public Colour BonusFill { get; set; } = Theme.Accent;

    public override float Bleed => Slant.Overhang(Size.Y) + 1;

    public override void Paint(SKCanvas canvas)
    {
        var own = Math.Clamp(value, 0, 1);
        PaintPart(canvas, 0, 1, Theme.Text with { A = TrackAlpha });
        PaintPart(canvas, 0, own, Fill);
        PaintPart(canvas, own, Math.Min(own + Math.Max(bonus, 0), 1), BonusFill);
    }

    private void PaintPart(SKCanvas canvas, float from, float to, Colour colour)
    {
        if (to <= from) return;
        using var paint = Slant.Paint(colour);
        canvas.DrawSlanted(new(from * Size.X, 0, to * Size.X, Size.Y), 0, paint);
    }

    private void Change(ref float share, float next)
    {
        if (share == next) return;
        share = next;
        Repaint();
    }
}
