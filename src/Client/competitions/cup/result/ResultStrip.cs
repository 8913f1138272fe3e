using Zel.Engine;

namespace Zel.Competitions;

/// <summary>Pieces of text side by side, around the middle of their object.</summary>
public abstract class ResultStrip : Composite
{
    /// <summary>Places pieces from right to left.</summary>
    protected static SceneObject[] Lay(IReadOnlyCollection<TextPart> parts, float gap)
    {
        var right = (parts.Sum(WidthOf) - gap) / 2;
        return [.. parts.Select(part =>
        {
            var middle = right - (WidthOf(part) - gap) / 2;
            right -= WidthOf(part);
            return Piece.At(middle, 0, new TextDrawing { Text = part.Text, Style = part.Style });
        })];

        float WidthOf(TextPart part) => TextLayout.Width(part.Text, part.Style) + gap;
    }
}
