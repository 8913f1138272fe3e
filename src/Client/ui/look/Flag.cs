/*
 * Draws a nationality's flag as large as fits without distortion, clipped to rounded corners
 * around the fitted picture and not around the whole area. Without a nationality or a texture it
 * paints nothing.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The whole flag of a nationality in its own proportions, with soft corners; where room is left, it stays at its pivot.</summary>
public sealed class Flag : Drawing
{
    private const float Radius = 2;

    private NationalityData? nationality;

    public Flag() => Size = new(30, 20);

    public NationalityData? Nationality
    {
        get => nationality;
        set
        {
            nationality = value;
            Repaint();
        }
    }

    /// <summary>
    /// The pivot belongs in the key because Paint places the flag by it.
    /// </summary>
    public override object? Key => (typeof(Flag), nationality?.icon_id, Pivot.X);

    /// <summary>
    /// Asks Pictures first and falls back to the flag in the resources, named by icon_id.
    /// </summary>
    public static Texture? TextureOf(NationalityData nationality) =>
        Pictures.Find(nationality.Icon) ?? World.Current.Resources.Texture("Flags/" + nationality.icon_id);

    public override void Paint(SKCanvas canvas)
    {
        if (nationality is null || TextureOf(nationality) is not { } texture) return;
        using var image = SKImage.FromBitmap(texture.Pixels);
        var place = SKRect.Create(Size.X, Size.Y).AspectFit(new(image.Width, image.Height));
        // AspectFit centres. A square picture in 30 x 20 becomes 20 wide with 10 to spare: pivot 0
        // moves it by -5 to the left edge, pivot 1 by 5 to the right.
        place.Offset((Pivot.X - .5f) * (Size.X - place.Width), 0);
        using var shape = new SKRoundRect(place, Radius);
        canvas.ClipRoundRect(shape, antialias: true);
        canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
