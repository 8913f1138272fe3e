using SkiaSharp;
using Zel.Engine;
using static Zel.Legend.LegendArt;

namespace Zel.Legend;

/// <summary>Violet bands that are brightest above a legend, and a pool of light at his feet.</summary>
internal sealed class Floodlight : Drawing
{
    private const int BandsASide = 6;

    /// <summary>Where he stands, as a share of the width.</summary>
    public float Middle { get; init; } = .5f;

    public float BandWidth { get; init; } = 96;

    /// <summary>How far above the lower edge his feet are.</summary>
    public float Floor { get; init; } = 60;

    public float Radius { get; init; }

    public override object? Key => (typeof(Floodlight), Middle, BandWidth, Floor, Radius);

    public override void Paint(SKCanvas canvas)
    {
        using var shape = new SKRoundRect(new(0, 0, Size.X, Size.Y), Radius);
        canvas.ClipRoundRect(shape, antialias: true);
        canvas.DrawColor(Night, SKBlendMode.SrcOver);
        var x = Size.X * Middle;
        // Each lies on the wider ones, so the light adds up towards the middle.
        for (var band = BandsASide; band >= 0; band--)
        {
            var half = (band + .5f) * BandWidth;
            var light = band == 0 ? Violet with { A = .5f } : Deep with { A = .4f / band };
            using var paint = Downwards(-Size.Y / 2, Size.Y / 2, light, light with { A = light.A * .45f }, light with { A = 0 });
            canvas.DrawSlanted(new(x - half, 0, x + half, Size.Y), 0, paint);
        }
        canvas.Translate(x, Size.Y - Floor);
        canvas.Scale(1, .22f);
        var pool = 3.4f * BandWidth;
        canvas.Disc(0, 0, pool, Outwards(default, pool, Violet with { A = .55f }, Deep with { A = .25f }, Deep with { A = 0 }));
    }
}
