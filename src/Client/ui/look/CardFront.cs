/*
 * Paints the layer over a card's figure in two steps: a dark foot that fades in from above,
 * clipped to the card's rounded shape, then an outline coloured by Rarity.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>What lies before the figure on a card: the dark foot for his name, and the outline in the colour of his rarity.</summary>
public sealed class CardFront : Drawing
{
    /// <summary>
    /// The foot is clear at 150 and full at 180; the clamped shader keeps it full down to 250.
    /// </summary>
    private const float FadeTop = 150, FadeBottom = 180;
    private static readonly Colour foot = Colour.Hex("0A1B1E");

    public CardFront() => Size = new(176, 250);

    public int Rarity { get; init; } = 1;

    public override object? Key => (typeof(CardFront), Rarity);

    public override void Paint(SKCanvas canvas)
    {
        // A stroke lies half on each side of its path, so path and radius shrink by half the line
        // to keep it inside the card.
        const float Line = Theme.LineWidth, Inset = Line / 2, Radius = Theme.PanelRadius - Inset;
        using var shape = new SKRoundRect(new(0, 0, Size.X, Size.Y), Theme.PanelRadius);
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        SKColor[] colours = [foot with { A = 0 }, foot];
        using (var fade = SKShader.CreateLinearGradient(new(0, FadeTop), new(0, FadeBottom), colours, SKShaderTileMode.Clamp))
        using (var dark = new SKPaint { Shader = fade, IsDither = true })
            canvas.DrawRect(0, FadeTop, Size.X, Size.Y - FadeTop, dark);
        // Lifts the clip, so that it doesn't trim the outline.
        canvas.Restore();
        using var outline = Slant.Paint(Theme.Rarity(Rarity));
        outline.Style = SKPaintStyle.Stroke;
        outline.StrokeWidth = Line;
        canvas.DrawRoundRect(Inset, Inset, Size.X - Line, Size.Y - Line, Radius, Radius, outline);
    }
}
