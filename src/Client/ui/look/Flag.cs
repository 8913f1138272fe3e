using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The flag of a nationality, 3:2 with soft corners.</summary>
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

    public override object? Key => (typeof(Flag), nationality?.icon_id);

    public static Texture? TextureOf(NationalityData nationality) =>
        Pictures.Find(nationality.Icon) ?? World.Current.Resources.Texture("Flags/" + nationality.icon_id);

    public override void Paint(SKCanvas canvas)
    {
        if (nationality is null || TextureOf(nationality) is not { } texture) return;
        var place = new SKRect(0, 0, Size.X, Size.Y);
        using var shape = new SKRoundRect(place, Radius);
        using var image = SKImage.FromBitmap(texture.Pixels);
        canvas.ClipRoundRect(shape, antialias: true);
        var part = SKRect.Create(image.Width, image.Height).AspectFit(place.Size);
        canvas.DrawImage(image, part, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
