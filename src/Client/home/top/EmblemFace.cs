/*
 * Paints a rounded patch reaching 8 units beyond the object on each side, invisible while Hover is
 * 0, then the focus mark. Bleed allows 16.
 */
using SkiaSharp;

namespace Zel.Home;

/// <summary>Shows that the emblem can be pressed.</summary>
public sealed class EmblemFace : Face
{
    private const float Margin = 8;

    public override float Bleed => Margin + 8;

    public override void Paint(SKCanvas canvas)
    {
        using var fill = Slant.Paint(Theme.Text with { A = .12f * Hover });
        canvas.DrawRoundRect(-Margin, -Margin, Size.X + 2 * Margin, Size.Y + 2 * Margin, Theme.PanelRadius, Theme.PanelRadius, fill);
        PaintFocus(canvas, Theme.PanelRadius, isSlanted: false);
    }
}
