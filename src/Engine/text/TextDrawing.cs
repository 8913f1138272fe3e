using System.Numerics;
using SkiaSharp;

namespace Zel.Engine;

public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}

/// <summary>
/// Shows a text. Without a size it is as large as its text; with a width it wraps, and with a height too it stays inside:
/// it shrinks a little and then ends with "…".
/// </summary>
public sealed class TextDrawing : Drawing
{
    private TextLayout? layout;

    public string Text
    {
        get;
        set => Change(ref field, value);
    } = "";

    public TextStyle Style
    {
        get;
        set => Change(ref field, value);
    } = new();

    /// <summary>Stretches of several styles, shown in place of <see cref="Text"/>.</summary>
    public IReadOnlyList<TextPart>? Parts
    {
        get;
        set => Change(ref field, value);
    }

    public VerticalAlign VerticalAlign
    {
        get;
        set => Change(ref field, value);
    } = VerticalAlign.Middle;

    /// <summary>0 for as many as there is room for.</summary>
    public int MaxLines
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The box; a part that is not set follows from the text.</summary>
    public override Vector2 Size
    {
        get => new(Box.X > 0 ? Box.X : Layout.Size.X, Box.Y > 0 ? Box.Y : Layout.Size.Y);
        set => base.Size = value;
    }

    public TextLayout Layout => layout ??= Parts is [_, ..] parts ? new(parts, Box, MaxLines) : new(Text, Style, Box, MaxLines);

    /// <summary>Where the layout's upper left corner lies in the box, y down.</summary>
    public Vector2 LayoutOffset =>
        new(0, (Size.Y - Layout.Size.Y) * VerticalAlign switch { VerticalAlign.Top => 0, VerticalAlign.Middle => .5f, _ => 1 });

    public override SKRect PaintedArea
    {
        get
        {
            var ink = Layout.Ink;
            ink.Offset(LayoutOffset.X, LayoutOffset.Y);
            return ink;
        }
    }

    public override object? Key => Parts is null ? (Text, Style, MaxLines, VerticalAlign) : null;

    public override bool SnapsToPixels => true;

    private Vector2 Box => base.Size;

    public override void Paint(SKCanvas canvas) => Layout.Paint(canvas, LayoutOffset);

    protected override void OnRepaint() => layout = null;

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Repaint();
    }
}
