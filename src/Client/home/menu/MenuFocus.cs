using SkiaSharp;

namespace Zel.Home;

/// <summary>The line around the sign of the item that the keyboard would press.</summary>
public sealed class MenuFocus : Face
{
    private const float Gap = 3;

    public override float Bleed => Slant.Overhang(Size.Y) + 2 * Gap;

    public override void Paint(SKCanvas canvas) => PaintFocus(canvas, Theme.ControlRadius, isSlanted: true, Gap);
}
