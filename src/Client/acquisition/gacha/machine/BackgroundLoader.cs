/*
 * Paints a machine's picture as a faint, staggered pattern. The picture is loaded once on
 * creation, while the size follows the screen on every frame.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>A machine's own pattern, tiled over the whole window.</summary>
internal sealed class BackgroundLoader(string resourceName) : Drawing
{
    private const float Tiling = 5, Faintness = .13f, Gap = 8;

    private Texture? tile;

    public override object? Key => (typeof(BackgroundLoader), resourceName);

    public override void Paint(SKCanvas canvas)
    {
        if (tile is null) return;
        using var image = SKImage.FromBitmap(tile.Pixels);
        using var paint = Slant.Paint(Colour.White with { A = Faintness });
        var side = Canvas.Height / Tiling;
        // Odd rows start half a tile further left. With a canvas height of 1000 a tile takes 200,
        // so row 1 begins at -100 and its pictures are 192 wide.
        for (var row = 0; row < Tiling; row++)
            for (var x = -(row % 2) * side / 2; x < Size.X; x += side)
                canvas.DrawImage(
                    image, SKRect.Create(x, row * side, side - Gap, side - Gap), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    protected override void OnCreate() => tile = Pictures.Load(new(resourceName, AssetBundleData.Type.GACHA));

    protected override void OnFrame() => Size = Canvas.Size(World.Screen);
}
