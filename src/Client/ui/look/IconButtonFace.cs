/*
 * Paints the ground of an icon button from three colours per kind, blended by the stepped Hover
 * and Press values of Face, and gives the icon its matching colour. Kind is part of the key
 * because it changes the picture.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

public enum IconButtonKind
{
    Alone,
    /// <summary>Shows its ground only under the pointer.</summary>
    InRow,
    /// <summary>Something waits to be spent.</summary>
    Accent,
}

/// <summary>The straight ground of a button that has only an icon.</summary>
public sealed class IconButtonFace : Face
{
    /// <summary>
    /// The resting colour in a row is the hover colour with alpha 0, so hovering only fades it in.
    /// </summary>
    private static readonly Dictionary<IconButtonKind, (Colour Still, Colour Hover, Colour Press)> looks = new()
    {
        [IconButtonKind.Alone] = (Theme.Raised, Theme.Control, Theme.Well),
        [IconButtonKind.InRow] = (Theme.Control with { A = 0 }, Theme.Control, Theme.Well),
        [IconButtonKind.Accent] = (Theme.Accent, Colour.Mix(Theme.Accent, Colour.White, .25f), Theme.AccentEdge),
    };

    public IconButtonKind Kind { get; set; }

    public override Colour LabelColour =>
        IsDisabled ? Theme.Faint with { A = .5f }
        : Kind == IconButtonKind.Accent ? Theme.OnAccent
        : Kind == IconButtonKind.Alone ? Theme.Text
        : Theme.Muted;

    public override object? Key => (base.Key, Kind);

    public override float Bleed => 6;

    public override void Paint(SKCanvas canvas)
    {
        // A disabled accent button borrows the plain look, so it no longer calls for attention.
        var (still, hover, press) = looks[IsDisabled && Kind == IconButtonKind.Accent ? IconButtonKind.Alone : Kind];
        // Hover is mixed first and press on top; fully pressed goes only 40 percent of the way to
        // the press colour.
        var colour = Colour.Mix(Colour.Mix(still, hover, Hover), press, Press * .4f);
        using var fill = Slant.Paint(IsDisabled ? still with { A = still.A / 2 } : colour);
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Theme.ControlRadius, Theme.ControlRadius, fill);
        // In a row the line runs one unit inside the edge.
        PaintFocus(canvas, Theme.ControlRadius, isSlanted: false, gap: Kind == IconButtonKind.InRow ? -1 : 4);
    }
}
