using Zel.Engine;

namespace Zel.Match;

/// <summary>One line of text that begins, ends or has its middle at its object.</summary>
internal static class MatchText
{
    public static Label Left(TextStyle style, float width) => new Label().Set(style, width, Label.Align.Left);

    public static Label Centred(TextStyle style, float width) => new Label().Set(style, width, Label.Align.Center);

    public static Label Right(TextStyle style, float width) => new Label().Set(style, width, Label.Align.Right);

    /// <summary>Big words need a shadow to stand out against the crowd.</summary>
    public static TextStyle On3D(this TextStyle style) => style with { Shadow = new(new(0, 2), 4, Theme.Background) };

    public static Label Set(this Label label, TextStyle style, float width, Label.Align align)
    {
        (label.Style, label.textWidth, label.textHeight, label.drawAlign) = (style, width, style.Size * 1.5f, align);
        label.Pivot = new((int)align / 2f, .5f);
        return label;
    }
}
