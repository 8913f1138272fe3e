/*
 * Holds the palette of the legends' pictures, with helpers that place scene pieces and others that
 * paint. Downwards and Outwards make gradient paints through Shaded, and Disc and Box draw with a
 * paint and dispose it. A paint that goes to any other call stays with its caller, who has to
 * dispose it.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Legend;

/// <summary>The colours and strokes that the legends' pictures share.</summary>
internal static class LegendArt
{
    public static readonly Colour Violet = Theme.LegendStamina, Deep = Colour.Hex("6A3FE0"), Night = Colour.Hex("120E26");
    public static readonly Colour Gold = Theme.Rarity(7), Brass = Colour.Hex("C79A45");

    /// <summary>From night at 0 to deep violet at 1.</summary>
    public static Colour Dusk(float share) => Colour.Mix(Night, Deep, share);

    /// <summary>
    /// Starts inactive, so whoever builds it must keep a reference and set ActiveSelf when it is to
    /// appear.
    /// </summary>
    public static SceneObject Hidden(string name, float x, float y, float z, params SceneObject[] pieces) =>
        new(name) { ActiveSelf = false, LocalPosition = new(x, y, z), Children = { pieces } };

    /// <summary>
    /// The white texture takes on the tint, so one texture serves for any colour.
    /// </summary>
    public static Picture Sheet(Colour colour, Vector2 size) => new() { Texture = Shade.White, Tint = colour, Size = size };

    /// <summary>
    /// Depth keeps the scale 1, so the distances between layered children do not change.
    /// </summary>
    public static void Scale(this SceneObject piece, float scale) => piece.LocalScale = new(scale, scale, 1);

    public static void MoveY(this SceneObject piece, float y) => piece.LocalPosition = piece.LocalPosition with { Y = y };

    /// <summary>
    /// The clamp lets callers pass a value that runs out of range: 1.2 becomes 1 and -.1 becomes 0.
    /// </summary>
    public static void Fade(this FlatRenderer piece, float alpha) => piece.Tint = piece.Tint with { A = Math.Clamp(alpha, 0, 1) };

    /// <summary>Runs through its colours from one height down to another.</summary>
    public static SKPaint Downwards(float top, float bottom, params SKColor[] colours) =>
        Shaded(SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colours, SKShaderTileMode.Clamp));

    /// <summary>
    /// The colours are spread evenly: of three, the first is at the middle, the second at half the
    /// radius and the third at the radius. Beyond it the last one goes on, so a light that should
    /// fade out must end with alpha 0.
    /// </summary>
    public static SKPaint Outwards(SKPoint middle, float radius, params SKColor[] colours) =>
        Shaded(SKShader.CreateRadialGradient(middle, radius, colours, SKShaderTileMode.Clamp));

    public static SKPaint Pen(Colour colour, float width) =>
        new() { Color = colour, IsAntialias = true, IsStroke = true, StrokeWidth = width };

    /// <summary>Draws with a paint that is made for this alone.</summary>
    public static void Disc(this SKCanvas canvas, float x, float y, float radius, SKPaint paint)
    {
        // The paint is gone after this one circle, so a loop has to make a new one for each call,
        // as the gate does for its studs.
        using (paint) canvas.DrawCircle(x, y, radius, paint);
    }

    /// <inheritdoc cref="Disc"/>
    public static void Box(this SKCanvas canvas, SKRect box, float radius, SKPaint paint)
    {
        using (paint) canvas.DrawRoundRect(box, radius, radius, paint);
    }

    private static SKPaint Shaded(SKShader shader)
    {
        // The shader can be disposed here because the paint keeps its own reference to the native
        // object.
        using (shader) return new() { Shader = shader, IsAntialias = true, IsDither = true };
    }
}
