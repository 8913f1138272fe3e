using System.Globalization;
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>How many new things wait: a number on red, or a plain dot when the number does not matter.</summary>
public sealed class BadgeFace : Drawing
{
    private const float Dot = 10;
    private static readonly float[] widths = [24, 32, 40];

    private int? count;

    public BadgeFace() => Size = new(Dot);

    /// <summary>Null for the dot. What is more than three digits reads "999".</summary>
    public int? Count
    {
        get => count;
        set
        {
            count = value is { } number ? Math.Clamp(number, 0, 999) : null;
            Size = count is null ? new(Dot) : new(widths[Label.Length - 1], Theme.BadgeHeight);
            Repaint();
        }
    }

    public override object? Key => (typeof(BadgeFace), count);

    public override bool SnapsToPixels => true;

    private string Label => count?.ToString(CultureInfo.InvariantCulture) ?? "";

    public override void Paint(SKCanvas canvas)
    {
        using var red = Slant.Paint(Theme.Danger);
        var radius = count is null ? Dot / 2 : Theme.ControlRadius;
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, radius, radius, red);
        if (count is not null) canvas.DrawCentred(Label, TextStyles.Badge with { Colour = Colour.White }, Size / 2);
    }
}
