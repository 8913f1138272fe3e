/*
 * Paints the ground of an input with a line that shows its state. Focus turns this line to accent
 * instead of adding the outer line of PaintFocus.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The well that a text is typed into or a value is chosen in.</summary>
public sealed class InputFace : Face
{
    private const float LineWidth = 1.5f, LineAlpha = .2f, HoverLineAlpha = .38f;

    public override void Paint(SKCanvas canvas)
    {
        using var fill = Slant.Paint(IsDisabled ? Theme.Well with { A = .5f } : Theme.Well);
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Theme.ControlRadius, Theme.ControlRadius, fill);
        // Without focus the alpha runs from .2 to .38; half hovered gives .29.
        using var line = Slant.Paint(
            Is(FaceState.Focused) ? Theme.Accent : Theme.Text with { A = LineAlpha + (HoverLineAlpha - LineAlpha) * Hover });
        line.Style = SKPaintStyle.Stroke;
        line.StrokeWidth = LineWidth;
        // Inset and radius both shrink by half the pen, so the line stays parallel to the rounded
        // edge.
        const float Half = LineWidth / 2, Radius = Theme.ControlRadius - Half;
        canvas.DrawRoundRect(Half, Half, Size.X - LineWidth, Size.Y - LineWidth, Radius, Radius, line);
    }
}
