using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>
/// As many stars as a rarity has, in its colour. They appear one by one, except in lists, where one looks for other things.
/// </summary>
public sealed class Stars : Drawing
{
    private const int Most = 7;

    private int rarity;
    private float shown = Most;
    private Tween? entry;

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

    public override object? Key => (typeof(Stars), rarity, MathF.Min(shown, rarity));

    public override void Paint(SKCanvas canvas)
    {
        var star = IconSet.Get("star-filled");
        using var paint = Slant.Paint(Colour.White);
        canvas.Scale(Side / star.Grid);
        for (var i = 0; i < rarity && i < shown; i++)
        {
            var size = EaseType.OutBack.At(MathF.Min(shown - i, 1));
            canvas.Save();
            canvas.Scale(size, size, star.Grid / 2, star.Grid / 2);
            canvas.DrawPath(star.Fills[0], paint);
            canvas.Restore();
            canvas.Translate(Step * star.Grid, 0);
        }
    }

    protected override void OnStart()
    {
        if (Object.GetInParents<ItemList>() is not null) return;
        entry = Object.Count(0, Most, Most * Theme.StarTime, Show);
        Show(0);
    }

    private void Show(float count)
    {
        if (World.Input.IsPressed)
        {
            entry?.Stop();
            count = Most;
        }
        if (shown < rarity || count < rarity) Repaint();
        shown = count;
    }

    private void Arrange()
    {
        Size = rarity > 0 ? new Vector2(Side * (1 + Step * (rarity - 1)), Side) : Vector2.Zero;
        Repaint();
    }
}
