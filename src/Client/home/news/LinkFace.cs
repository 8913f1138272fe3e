using SkiaSharp;

namespace Zel.Home;

/// <summary>The line below the words of a link. It lights up under the pointer.</summary>
internal sealed class LinkFace : Face
{
    private const float Width = 1.5f, Rest = .4f;

    public override float Bleed => 6;

    public override void Paint(SKCanvas canvas)
    {
        using var line = Slant.Paint(Theme.Text with { A = Rest + (1 - Rest) * Hover });
        canvas.DrawRect(0, Size.Y - Width, Size.X, Width, line);
        PaintFocus(canvas, Theme.PlateRadius, isSlanted: false);
    }
}
