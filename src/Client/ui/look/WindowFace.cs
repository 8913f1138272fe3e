using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>A panel that floats above a masked screen.</summary>
public sealed class WindowFace : Panel
{
    private static readonly (float Y, float Sigma, float Alpha)[] shadows = [(24, 30, .55f), (4, 7, .4f)];

    public WindowFace() => (Fill, Radius) = (Theme.Window, Theme.WindowRadius);

    public override float Bleed => 100;

    public override void Paint(SKCanvas canvas)
    {
        foreach (var (y, sigma, alpha) in shadows)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
            using var paint = Slant.Paint(Colour.Black with { A = alpha });
            paint.MaskFilter = blur;
            canvas.DrawRoundRect(0, y, Size.X, Size.Y, Radius, Radius, paint);
        }
        base.Paint(canvas);
    }
}
