using Zel.Engine;

namespace Zel;

/// <summary>Labels of one line that begin, stand or end on their object and take no more than a width.</summary>
public static class TextLine
{
    public static Label Left(string text, TextStyle style, float width) => Make(text, style, width, Label.Align.Left, 0);

    /// <summary>Begins on its object. A long name is written smaller, not cut off.</summary>
    public static Label Name(string text, TextStyle style, float width)
    {
        var label = Left(text, style, width);
        label.IsNeverCut = true;
        return label;
    }

    public static Label Centre(string text, TextStyle style, float width) => Make(text, style, width, Label.Align.Center, .5f);

    public static Label Right(string text, TextStyle style, float width) => Make(text, style, width, Label.Align.Right, 1);

    private static Label Make(string text, TextStyle style, float width, Label.Align align, float pivot) => new()
    {
        Style = style,
        Text = text,
        drawAlign = align,
        textWidth = width,
        textHeight = style.Size * style.LineHeight,
        Pivot = new(pivot, .5f),
    };
}
