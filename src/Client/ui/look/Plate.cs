using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>A small plain ground behind a sign, a score or a name; its tint is its colour.</summary>
public sealed class Plate : Drawing
{
    public Plate() => Tint = Theme.Accent;

    public bool IsSlanted { get; set; } = true;

    public float Radius { get; set; } = Theme.PlateRadius;

    public override object? Key => (typeof(Plate), IsSlanted, Radius);

    public override float Bleed => IsSlanted ? Slant.Overhang(Size.Y) + 1 : 0;

    public override void Paint(SKCanvas canvas)
    {
        using var white = Slant.Paint(Colour.White);
        var plate = new SKRect(0, 0, Size.X, Size.Y);
        if (IsSlanted) canvas.DrawSlanted(plate, Radius, white);
        else canvas.DrawRoundRect(plate, Radius, Radius, white);
    }
}
