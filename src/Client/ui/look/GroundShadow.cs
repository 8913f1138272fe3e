/*
 * Paints a blurred dark oval; its key is the same for every instance, since nothing but the size
 * changes the picture.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The soft shadow that a figure stands in.</summary>
public sealed class GroundShadow : Drawing
{
    private const float Sigma = 9;

    public GroundShadow() => Size = new(150, 12);

    public override object? Key => typeof(GroundShadow);

    /// <summary>
    /// A Gaussian blur has practically faded out after three sigmas, here 27 units; less room would
    /// cut the shadow off.
    /// </summary>
    public override float Bleed => 3 * Sigma;

    public override void Paint(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Sigma);
        using var paint = Slant.Paint(Theme.Mask with { A = .7f });
        paint.MaskFilter = blur;
        canvas.DrawOval(new SKRect(0, 0, Size.X, Size.Y), paint);
    }
}
