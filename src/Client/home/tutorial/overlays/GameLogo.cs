/*
 * Paints three slanted letters from one outline, in one of two modes that share size and position,
 * so that two instances laid on each other match. The flash mode stops after a white, widened
 * silhouette with its glow. The other mode lays a glow in the mask's colour and then shifted
 * copies of the outline over it.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Home;

/// <summary>The game's name as it stands on the title: leaning chalk letters with yellow sides.</summary>
internal sealed class GameLogo : Drawing
{
    private const string Letters = "ZEL";
    private const int Depth = 18;
    private const float Glow = 22;

    public GameLogo() => Size = new(480, 270);

    /// <summary>Only the light that it gives off.</summary>
    public bool IsFlash { get; init; }

    public override object? Key => (typeof(GameLogo), IsFlash);

    public override float Bleed => 4 * Glow;

    public override void Paint(SKCanvas canvas)
    {
        var type = Fonts.Get(TextStyles.Hero.Font);
        using var font = new SKFont(type.Typeface, Size.Y / type.CapHeight, skewX: -2 * Slant.Overhang(1));
        using var letters = font.GetTextPath(Letters, new SKPoint(0, Size.Y));
        // The sides reach 18 to the right, so the letters' middle goes to (480 - 18) / 2 = 231,
        // and letters and sides together are centred.
        canvas.Translate((Size.X - Depth) / 2 - letters.TightBounds.MidX, 0);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Solid, Glow);
        using var paint = Slant.Paint(IsFlash ? Colour.White : Theme.Mask);
        (paint.Style, paint.StrokeWidth, paint.MaskFilter) = (SKPaintStyle.StrokeAndFill, IsFlash ? Depth : 0, blur);
        canvas.DrawPath(letters, paint);
        if (IsFlash) return;

        paint.MaskFilter = null;
        // Runs from back to front, so that the face covers the sides: depth 18 lies at (18, 9) in
        // the edge colour, depth 9 at (9, 4.5) in an even mix, and depth 0 comes last, unshifted,
        // in the text colour.
        for (var depth = Depth; depth >= 0; depth--)
        {
            paint.Color = depth == 0 ? Theme.Text : Colour.Mix(Theme.Accent, Theme.AccentEdge, (float)depth / Depth);
            canvas.Save();
            canvas.Translate(depth, depth / 2f);
            canvas.DrawPath(letters, paint);
            canvas.Restore();
        }
    }
}
