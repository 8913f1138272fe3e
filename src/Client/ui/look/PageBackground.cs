/*
 * Fills the window with one of two grounds: a radial gradient with leaning bands, or a blurred
 * picture under a dark gradient. Backdrop decides which, and changing it repaints. The size is
 * taken from the screen on creation and in each frame, and both painters work from that size
 * alone.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>What lies behind a whole screen: dark grass with mown bands, or a picture at night. It always fills the window.</summary>
public sealed class PageBackground : Drawing
{
    private const float BandAlpha = .022f, Blur = 4;

    /// <summary>A picture to show blurred and darkened, null for none.</summary>
    public Texture? Backdrop
    {
        get;
        set
        {
            field = value;
            Repaint();
        }
    }

    /// <summary>Darker grass, so that the rows of a list stand out.</summary>
    public bool IsForLists { get; init; }

    public override object? Key => (typeof(PageBackground), Backdrop, IsForLists);

    /// <summary>
    /// Only the grass counts as opaque; whatever relies on this must expect the answer to change
    /// with Backdrop.
    /// </summary>
    public override bool IsOpaque => Backdrop is null;

    public override void Paint(SKCanvas canvas)
    {
        var all = new SKRect(0, 0, Size.X, Size.Y);
        if (Backdrop is not null) PaintBackdrop(canvas, all, Backdrop.Pixels);
        else PaintGrass(canvas, all);
    }

    protected override void OnCreate() => FillWindow();

    protected override void OnFrame() => FillWindow();

    private void FillWindow() => Size = Canvas.Size(World.Screen);

    private void PaintGrass(SKCanvas canvas, SKRect all)
    {
        SKColor[] grass = IsForLists ? [Theme.Surface, Theme.Well, Theme.Background] : [Theme.Panel, Theme.Surface, Theme.Well];
        // The radius is half the diagonal, so the last colour is reached exactly in the corners:
        // about 1101 for 1920 x 1080.
        using var light = SKShader.CreateRadialGradient(
            new(all.MidX, all.MidY), new Vector2(all.MidX, all.MidY).Length(), grass, [0, .55f, 1], SKShaderTileMode.Clamp);
        using var ground = new SKPaint { Shader = light, IsDither = true };
        canvas.DrawRect(all, ground);
        using var band = Slant.Paint(Theme.Text with { A = BandAlpha });
        canvas.DrawBands(Size, band);
    }

    private static void PaintBackdrop(SKCanvas canvas, SKRect all, SKBitmap picture)
    {
        // Larger than the window, so that the soft edges stay outside.
        const float Soft = 3 * Blur;
        // The larger ratio wins, so the picture covers both directions and the excess is cut off.
        // For 1920 x 1080 and a picture of 1000 x 1000, 1944 / 1000 beats 1104 / 1000; it is drawn
        // 1944 x 1944, centred, from -432 at the top.
        var scale = Math.Max((all.Width + 2 * Soft) / picture.Width, (all.Height + 2 * Soft) / picture.Height);
        var place = SKRect.Create(
            all.MidX - picture.Width * scale / 2, all.MidY - picture.Height * scale / 2, picture.Width * scale, picture.Height * scale);
        using (var soften = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { ImageFilter = soften })
        using (var image = SKImage.FromBitmap(picture))
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
        // Darkest at the top, lightest half way down and darker again at the bottom; it must be
        // drawn after the picture to dim it.
        SKColor[] darkness = [Theme.Background with { A = .8f }, Theme.Background with { A = .45f }, Theme.Background with { A = .7f }];
        using var night = SKShader.CreateLinearGradient(new(0, 0), new(0, all.Height), darkness, [0, .5f, 1], SKShaderTileMode.Clamp);
        using var dark = new SKPaint { Shader = night, IsDither = true };
        canvas.DrawRect(all, dark);
    }
}
