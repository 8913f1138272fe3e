using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>A sign from the one set of icons; its tint is its colour.</summary>
public sealed class Icon : Drawing
{
    private const float Pen = 1.8f, PenWhenSmall = 2.4f;
    private const float Small = 22;

    private string symbol = "";

    public Icon()
    {
        Size = new(24);
        Tint = Theme.Text;
    }

    /// <summary>The name of the icon, "home".</summary>
    public string Symbol
    {
        get => symbol;
        set
        {
            if (symbol == value) return;
            symbol = value;
            Repaint();
        }
    }

    public override object? Key => (typeof(Icon), symbol);

    public override void Paint(SKCanvas canvas)
    {
        if (symbol.Length > 0) canvas.DrawIcon(symbol, new(0, 0, Size.X, Size.Y), Colour.White, Size.Y <= Small ? PenWhenSmall : Pen);
    }
}
