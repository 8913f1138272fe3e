/*
 * Draws an outline in white, so that a tint can colour it, in one of two shapes: slanted for a
 * target with a ButtonFace, a rounded rectangle for others. Surround takes over size and shape,
 * and Paint draws from them.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Home;

/// <summary>A glowing line around what the player shall press; its tint is its colour.</summary>
public sealed class Halo : Drawing
{
    private const float Gap = 5, Pen = 3, Glow = 5;

    private bool isSlanted;

    public override object? Key => (typeof(Halo), isSlanted);

    public override float Bleed => Slant.Overhang(Size.Y) + Gap + 3 * Glow;

    /// <summary>Takes the shape of a button.</summary>
    public void Surround(SceneObject target)
    {
        Size = target.Get<TouchButton>()?.Size ?? new(Theme.HitMinimum);
        // The is binds tighter than ==, so isSlanted is compared with the outcome of the face
        // test.
        if (isSlanted == target.Get<Face>() is ButtonFace) return;
        isSlanted = !isSlanted;
        Repaint();
    }

    public override void Paint(SKCanvas canvas)
    {
        // For 100 by 40 the slanted line runs from -5, -5 to 105, 47, the rounded one from 2, 2 to
        // 98, 38.
        var line = isSlanted ? new(-Gap, -Gap, Size.X + Gap, Size.Y + Gap + 2) : SKRect.Inflate(new(0, 0, Size.X, Size.Y), -2, -2);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Solid, Glow);
        using var paint = Slant.Paint(Colour.White);
        (paint.Style, paint.StrokeWidth, paint.MaskFilter) = (SKPaintStyle.Stroke, Pen, blur);
        if (isSlanted) canvas.DrawSlanted(line, Theme.WindowRadius, paint);
        else canvas.DrawRoundRect(line, Theme.WindowRadius, Theme.WindowRadius, paint);
    }
}
