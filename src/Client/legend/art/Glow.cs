using SkiaSharp;
using Zel.Engine;

namespace Zel.Legend;

/// <summary>A soft light; its tint is its colour.</summary>
internal sealed class Glow : Drawing
{
    /// <summary>With a lamp in its middle.</summary>
    public bool HasBulb { get; init; }

    public override object? Key => (typeof(Glow), HasBulb);

    public override void Paint(SKCanvas canvas)
    {
        var white = Colour.White;
        canvas.Scale(Size.X / 2, Size.Y / 2);
        canvas.Disc(1, 1, 1, LegendArt.Outwards(new(1, 1), 1, white, white with { A = .3f }, white with { A = 0 }));
        if (HasBulb) canvas.Disc(1, 1, .36f, Slant.Paint(white));
    }
}
