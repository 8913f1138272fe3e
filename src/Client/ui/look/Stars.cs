using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>As many stars as a rarity has, in its colour.</summary>
public sealed class Stars : Drawing
{
    private int rarity;

    public int Rarity
    {
        get => rarity;
        set
        {
            rarity = value;
            Tint = Theme.Rarity(value) with { A = Tint.A };
            Arrange();
        }
    }

    /// <summary>The side of one star.</summary>
    public float Side
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    } = 16;

    /// <summary>From one star to the next, as a share of its side.</summary>
    public float Step { get; init; } = 1.4f;

    public override object? Key => (typeof(Stars), rarity);

    public override void Paint(SKCanvas canvas)
    {
        var star = IconSet.Get("star-filled");
        using var paint = Slant.Paint(Colour.White);
        canvas.Scale(Side / star.Grid);
        for (var i = 0; i < rarity; i++)
        {
            canvas.DrawPath(star.Fills[0], paint);
            canvas.Translate(Step * star.Grid, 0);
        }
    }

    private void Arrange()
    {
        Size = rarity > 0 ? new Vector2(Side * (1 + Step * (rarity - 1)), Side) : Vector2.Zero;
        Repaint();
    }
}
