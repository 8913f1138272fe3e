using SkiaSharp;

namespace Zel.Engine;

/// <summary>A plain rectangle; its tint is its colour.</summary>
public sealed class Fill : Drawing
{
    public override object? Key => typeof(Fill);

    // Not the whole canvas, which is a pixel larger all round: a thin line would become twice as thick.
    public override void Paint(SKCanvas canvas)
    {
        using var white = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(0, 0, Size.X, Size.Y, white);
    }
}
