using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The ground behind a footballer's figure: bands in the colour of his rarity that go dark at his feet.</summary>
public sealed class RarityFace : Drawing
{
    private static readonly Colour night = Colour.Hex("0B1A1D");

    private int rarity = 1;

    private RarityFace()
    {
    }

    public int Rarity
    {
        get => rarity;
        set
        {
            rarity = value;
            Repaint();
        }
    }

    public override object? Key => (typeof(RarityFace), rarity, IsCard, IsAlone);

    private bool IsCard { get; init; }

    /// <summary>Nothing joins it at the right.</summary>
    private bool IsAlone { get; init; }

    /// <summary>The ground of a card, 176 x 250; <see cref="CardFront"/> belongs before the figure on it.</summary>
    public static RarityFace Card(int rarity) => new() { IsCard = true, Size = new(176, 250), Rarity = rarity };

    /// <summary>The left part of a footballer's window.</summary>
    public static RarityFace Profile(int rarity) => new() { Size = new(420, 504), Rarity = rarity };

    /// <summary>The same standing free on a page.</summary>
    public static RarityFace Stand(int rarity) => new() { IsAlone = true, Size = new(420, 504), Rarity = rarity };

    public override void Paint(SKCanvas canvas)
    {
        var colour = Theme.Rarity(rarity);
        var (light, dark, bandWidth) = IsCard ? (.62f, .48f, 44) : (.44f, .34f, 58);
        using var shape = new SKRoundRect();
        float left = IsCard ? Theme.PanelRadius : Theme.WindowRadius, right = IsCard || IsAlone ? left : 0;
        shape.SetRectRadii(new(0, 0, Size.X, Size.Y), [new(left, left), new(right, right), new(right, right), new(left, left)]);
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        using (var ground = Slant.Paint(Colour.Mix(night, colour, light))) canvas.DrawPaint(ground);
        using (var band = Slant.Paint(Colour.Mix(night, colour, dark))) canvas.DrawBands(Size, band, bandWidth);
        if (!IsCard) PaintNight(canvas);
        canvas.Restore();
    }

    private void PaintNight(SKCanvas canvas)
    {
        var (from, foot) = (Size.Y * .55f, Colour.Hex("13222A"));
        using var fade = SKShader.CreateLinearGradient(new(0, from), new(0, Size.Y), [foot with { A = 0 }, foot], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade, IsDither = true };
        canvas.DrawRect(0, from, Size.X, Size.Y - from, paint);
    }
}
