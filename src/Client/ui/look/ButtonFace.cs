/*
 * Paints a key as two slanted shapes: a darker edge that stays in place and a plate that sinks
 * over it as Press grows. The kind picks the colours, while the hover, press and disabled states
 * come from Face.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

public enum ButtonKind
{
    /// <summary>
    /// First, and so the kind of a face that sets none.
    /// </summary>
    Secondary,
    /// <summary>The one main action of a view.</summary>
    Primary,
    /// <summary>Something that can't be taken back.</summary>
    Danger,
}

/// <summary>A slanted key that stands on its edge and goes down when it is pressed.</summary>
public sealed class ButtonFace : Face
{
    private const float EdgeHeight = 3, PressedEdgeHeight = 1;
    private const float HoverWhite = .1f;

    private static readonly Dictionary<ButtonKind, (Colour Fill, Colour Edge, Colour Label)> looks = new()
    {
        [ButtonKind.Primary] = (Theme.Accent, Theme.AccentEdge, Theme.OnAccent),
        [ButtonKind.Secondary] = (Theme.Control, Theme.ControlEdge, Theme.Text),
        [ButtonKind.Danger] = (Theme.Danger, Theme.DangerEdge, Colour.White),
    };

    private ButtonKind kind;

    public ButtonKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            Repaint();
        }
    }

    public override Colour LabelColour => IsDisabled ? Theme.Faint : looks[kind].Label;

    /// <summary>
    /// At Press 1 the plate goes down by 2, which leaves 1 of the edge's 3 units in sight.
    /// </summary>
    public override float Sink => (EdgeHeight - PressedEdgeHeight) * Press;

    /// <summary>
    /// Paint's colours depend on the kind, so it has to be part of the key.
    /// </summary>
    public override object? Key => (base.Key, kind);

    /// <summary>
    /// The edge reaches 3 units below Size and the slant goes past the sides, so painting needs
    /// room outside.
    /// </summary>
    public override float Bleed => Slant.Overhang(Size.Y) + 8;

    public override void Paint(SKCanvas canvas)
    {
        var (fill, edge, _) = looks[kind];
        var plate = new SKRect(0, Sink, Size.X, Size.Y + Sink);
        // A disabled key has no edge and lies flat.
        if (!IsDisabled)
        {
            using var below = Slant.Paint(edge);
            canvas.DrawSlanted(plate with { Bottom = Size.Y + EdgeHeight, Top = EdgeHeight }, Theme.ControlRadius, below);
        }
        using var above = Slant.Paint(IsDisabled ? Theme.Raised : Colour.Mix(fill, Colour.White, HoverWhite * Hover));
        canvas.DrawSlanted(plate, Theme.ControlRadius, above);
        PaintFocus(canvas, Theme.ControlRadius, isSlanted: true);
    }
}
