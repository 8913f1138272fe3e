using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>Labels of several lines.</summary>
internal static class Paragraph
{
    /// <summary>From its object to the right and down.</summary>
    public static Label Left(TextStyle style, int lines, float width = 0) =>
        new() { Style = style, textWidth = width, textHeight = lines * style.Size * style.LineHeight + 1, Pivot = new(0, 1) };

    /// <summary>Around its object.</summary>
    public static Label Centre(TextStyle style, int lines, float width = 0)
    {
        var label = Left(style, lines, width);
        (label.Pivot, label.drawAlign, label.VerticalAlign) = (new(.5f), Label.Align.Center, VerticalAlign.Middle);
        return label;
    }
}
