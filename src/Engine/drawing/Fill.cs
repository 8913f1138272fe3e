using SkiaSharp;

namespace Zel.Engine;

/// <summary>A plain rectangle; its tint is its colour.</summary>
public sealed class Fill : Drawing
{
    public override object? Key => typeof(Fill);

    public override void Paint(SKCanvas canvas) => canvas.DrawColor(SKColors.White);
}
