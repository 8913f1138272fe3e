/*
 * Shows one banner's picture, cut to a rounded shape, with a light for hovering and a focus ring
 * on top. SetData decodes the picture and keeps it until the next one comes or the panel is
 * destroyed; Paint falls back to a plain ground when there is none.
 */
using SkiaSharp;

namespace Zel.Home;

/// <summary>One banner. On a narrow canvas the right end of its picture is left out.</summary>
public sealed class TP_BannerPanel : Face
{
    public const float Width = 560, Height = 104;

    private const float HoverWhite = .08f;

    private SKImage? picture;

    /// <summary>One of its kind: the picture is nobody else's.</summary>
    public override object? Key => null;

    public override float Bleed => 6;

    public void SetData(BannerData banner)
    {
        // The panel owns the decoded image, so the old one is released before its reference is
        // lost.
        picture?.Dispose();
        picture = Decode(banner.image);
        Repaint();
    }

    public override void Paint(SKCanvas canvas)
    {
        using var shape = new SKRoundRect(new(0, 0, Size.X, Size.Y), Theme.PanelRadius);
        if (picture != null)
        {
            canvas.Save();
            canvas.ClipRoundRect(shape, antialias: true);
            // Scaled to the panel's height, in proportion: a picture of 1120 by 208 becomes 560 by
            // 104, and a panel 400 wide cuts off the last 160.
            var place = new SKRect(0, 0, picture.Width * Size.Y / picture.Height, Size.Y);
            canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.Restore();
        }
        else
        {
            using var ground = Slant.Paint(Theme.Well);
            canvas.DrawRoundRect(shape, ground);
        }
        using var light = Slant.Paint(Theme.Text with { A = HoverWhite * Hover });
        canvas.DrawRoundRect(shape, light);
        // Within the edge: the carousel shows nothing beside its panels.
        PaintFocus(canvas, Theme.PanelRadius, isSlanted: false, gap: -2);
    }

    protected override void OnDestroy() => picture?.Dispose();

    private static SKImage? Decode(string? image)
    {
        if (string.IsNullOrWhiteSpace(image)) return null;
        // Base64 makes at most 3 bytes of 4 characters, so the length of the text is always room
        // enough.
        var bytes = new byte[image.Length];
        // Text that is not Base64 and bytes that are no known image both end as null, without an
        // exception.
        return Convert.TryFromBase64String(image, bytes, out var length) ? SKImage.FromEncodedData(bytes.AsSpan(0, length)) : null;
    }
}
