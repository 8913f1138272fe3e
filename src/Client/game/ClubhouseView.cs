using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>What a club looks out on: its stadium, full of people in its colour.</summary>
internal static class ClubhouseView
{
    private const string Dye = "_dye";

    /// <param name="idnt">The picture's number in the table of club levels; null comes back for one that is missing.</param>
    public static Texture? Create(int idnt, Colour colour)
    {
        var name = ClubLevelData.GetBackground(idnt);
        var (picture, dye) = (Pictures.Load(name), Pictures.Find(new(name.Name + Dye)));
        return picture == null || dye == null ? picture : Texture.From(name.Name, picture.Pixels.Info, () => Paint(picture, dye, colour));
    }

    private static SKBitmap Paint(Texture picture, Texture dye, Colour colour)
    {
        var view = picture.Pixels.Copy();
        using var canvas = new SKCanvas(view);
        // The lighter the dye, the nearer to the colour.
        using var colours = SKColorFilter.CreateColorMatrix(
        [
            colour.R - 1, 0, 0, 0, 1,
            0, colour.G - 1, 0, 0, 1,
            0, 0, colour.B - 1, 0, 1,
            0, 0, 0, 1, 0,
        ]);
        using var paint = new SKPaint { ColorFilter = colours, BlendMode = SKBlendMode.Multiply };
        using var image = SKImage.FromBitmap(dye.Pixels);
        canvas.DrawImage(image, new SKRect(0, 0, view.Width, view.Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
        picture.Release();
        dye.Release();
        return view;
    }
}
