using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The ground of a row in a list.</summary>
public sealed class RowFace : Face
{
    public override float Bleed => 1;

    public override void Paint(SKCanvas canvas)
    {
        using var fill = Slant.Paint(Colour.Mix(Theme.Panel, Theme.Raised, IsSelected ? 1 : Hover));
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Theme.RowRadius, Theme.RowRadius, fill);
        // Inside, where neither the next row nor the list's edge hides it.
        PaintFocus(canvas, Theme.RowRadius, isSlanted: false, gap: -1);
    }
}
