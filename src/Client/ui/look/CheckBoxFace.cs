/*
 * Paints a check box in layers: a rounded ground, then an outline or a tick, then the keyboard
 * line from Face. Disabled wins over selected for the ground, so a disabled box is never on
 * accent, yet a selected one still gets its tick, in the faint colour. The outline is left out
 * when the box is ticked or disabled.
 */
using SkiaSharp;

namespace Zel;

/// <summary>A small well; with a tick on accent when it is selected.</summary>
public sealed class CheckBoxFace : Face
{
    public const float Side = 28;

    private const float LineWidth = 1.5f, LineAlpha = .3f;

    public CheckBoxFace() => Size = new(Side);

    public override float Bleed => 6;

    public override void Paint(SKCanvas canvas)
    {
        var isTicked = IsSelected && !IsDisabled;
        using var fill = Slant.Paint(isTicked ? Theme.Accent : IsDisabled ? Theme.Raised : Theme.Well);
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Theme.ControlRadius, Theme.ControlRadius, fill);
        using var pen = Slant.Paint(Theme.Text with { A = LineAlpha + Hover * LineAlpha });
        pen.Style = SKPaintStyle.Stroke;
        pen.StrokeWidth = LineWidth;
        // Moved in by half the pen, because a stroke lies centred on its path; its outer edge then
        // meets the edge of the ground.
        if (!isTicked && !IsDisabled)
            canvas.DrawRoundRect(
                LineWidth / 2, LineWidth / 2, Size.X - LineWidth, Size.Y - LineWidth, Theme.ControlRadius, Theme.ControlRadius, pen);
        if (IsSelected)
        {
            pen.Color = IsDisabled ? Theme.Faint : Theme.OnAccent;
            pen.StrokeWidth = 3;
            pen.StrokeCap = SKStrokeCap.Round;
            pen.StrokeJoin = SKStrokeJoin.Round;
            using var tick = SKPath.ParseSvgPathData("M7 14.5 L12 19.5 L21 9");
            // The tick is given in a grid of 28 units, so at 56 it doubles, pen included. The
            // inverse scale below must follow, or the focus line would be scaled too.
            canvas.Scale(Size.X / Side);
            canvas.DrawPath(tick, pen);
            canvas.Scale(Side / Size.X);
        }
        PaintFocus(canvas, Theme.ControlRadius, isSlanted: false);
    }
}
