/*
 * Paints a vertical gradient between the dark background colour and nothing, and keeps itself
 * stretched along one edge of the window. Size and position are set on creation and again in each
 * frame, so they follow a window that changes its size.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>Darkens a picture towards the upper or lower edge of the window, so that texts there can be read.</summary>
public sealed class EdgeShade : Drawing
{
    private const float Darkness = .72f;

    public EdgeShade() => Size = new(1, 150);

    public bool IsAtTop { get; init; }

    public override object? Key => (typeof(EdgeShade), IsAtTop);

    public override void Paint(SKCanvas canvas)
    {
        // Both ends have the same colour and differ only in alpha, so the fade brings in no other
        // hue.
        var (dark, clear) = (Theme.Background with { A = Darkness }, Theme.Background with { A = 0 });
        using var shader = SKShader.CreateLinearGradient(
            new(0, 0), new(0, Size.Y), IsAtTop ? [dark, clear] : [clear, dark], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(0, 0, Size.X, Size.Y, paint);
    }

    protected override void OnCreate() => Place();

    protected override void OnFrame() => Place();

    private void Place()
    {
        var canvas = Canvas.Size(World.Screen);
        Size = Size with { X = canvas.X };
        // Measured from the middle with y upwards: for a canvas 1080 high, (1080 - 150) / 2 puts
        // the centre at 465 or -465. X is reset to 0; Z is kept.
        Object.LocalPosition = new(0, (canvas.Y - Size.Y) / 2 * (IsAtTop ? 1 : -1), Object.LocalPosition.Z);
    }
}
