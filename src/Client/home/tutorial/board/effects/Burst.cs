using SkiaSharp;
using Zel.Engine;

namespace Zel.Home;

/// <summary>A jagged shape: with many points the flash of a hit, with few a fragment. Its tint is its colour.</summary>
internal sealed class Burst : Drawing
{
    public Burst() => Size = new(240);

    public int Points { get; init; } = 12;

    /// <summary>How far out the notches between its points lie, from 0 to 1.</summary>
    public float Notch { get; init; } = .5f;

    public override object? Key => (typeof(Burst), Points, Notch);

    public override void Paint(SKCanvas canvas)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly([.. Enumerable.Range(0, 2 * Points).Select(Corner)]);
        using var shape = outline.Detach();
        using var white = Slant.Paint(Colour.White);
        canvas.DrawPath(shape, white);
    }

    private SKPoint Corner(int number)
    {
        var (sin, cos) = MathF.SinCos(number * MathF.PI / Points);
        var reach = number % 2 == 0 ? 1 : Notch;
        return new(Size.X * (1 + reach * cos) / 2, Size.Y * (1 + reach * sin) / 2);
    }
}
