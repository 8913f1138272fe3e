using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>A surface that holds things: straight, calm, with faint mown bands.</summary>
public class Panel : Drawing
{
    private const float BandAlpha = .022f;
    /// <summary>On a low strip one would see boxes instead of bands.</summary>
    private const float LeastBandHeight = 100;

    public Colour Fill { get; set; } = Theme.Panel;

    public float Radius { get; set; } = Theme.PanelRadius;

    public bool HasBands { get; set; } = true;

    public override object? Key => (GetType(), Fill, Radius, HasBands);

    public override void Paint(SKCanvas canvas)
    {
        var shape = new SKRoundRect(new(0, 0, Size.X, Size.Y), Radius);
        using var fill = Slant.Paint(Fill);
        canvas.DrawRoundRect(shape, fill);
        if (!HasBands || Size.Y < LeastBandHeight) return;
        using var band = Slant.Paint(Theme.Text with { A = BandAlpha });
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        canvas.DrawBands(Size, band);
        canvas.Restore();
    }
}
