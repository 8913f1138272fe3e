/*
 * Lays a tinted white picture over the whole canvas and moves its alpha a little each frame, up
 * while IsDark is set and down otherwise. Turning IsDark midway continues from the alpha reached.
 */
using Zel.Engine;

namespace Zel;

/// <summary>Darkens everything behind it, gently.</summary>
public sealed class Shade : Component
{
    /// <summary>For a plain surface of any size; its tint is its colour.</summary>
    internal static readonly Texture White = Texture.From("white", OnePixel());

    private readonly Picture picture = new() { Texture = White, Size = Canvas.Everywhere, Tint = Theme.Mask with { A = 0 } };

    public bool IsDark { get; set; } = true;

    protected override void OnCreate() => Object.Add(picture);

    protected override void OnFrame()
    {
        // Scaled so that the full way takes Theme.MaskTime, whatever the frame rate.
        var step = World.Delta / Theme.MaskTime * Theme.Mask.A;
        var alpha = Math.Clamp(picture.Tint.A + (IsDark ? step : -step), 0, Theme.Mask.A);
        picture.Tint = Theme.Mask with { A = alpha };
        picture.Enabled = alpha > 0;
    }

    private static SkiaSharp.SKBitmap OnePixel()
    {
        var pixel = new SkiaSharp.SKBitmap(1, 1, SkiaSharp.SKColorType.Rgba8888, SkiaSharp.SKAlphaType.Premul);
        pixel.Erase(SkiaSharp.SKColors.White);
        return pixel;
    }
}
