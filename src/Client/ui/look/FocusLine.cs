using SkiaSharp;

namespace Zel;

/// <summary>Only the line around what the keyboard would press, for what has no face of its own.</summary>
public sealed class FocusLine : Face
{
    private const float Gap = 3;

    public bool IsSlanted { get; init; }

    public override object? Key => (base.Key, IsSlanted);

    public override float Bleed => (IsSlanted ? Slant.Overhang(Size.Y) : 0) + 2 * Gap;

    public override void Paint(SKCanvas canvas) => PaintFocus(canvas, Theme.ControlRadius, IsSlanted, Gap);
}
