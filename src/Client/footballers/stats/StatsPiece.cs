using Zel.Engine;

namespace Zel.Footballers;

/// <summary>What both tabs of the club's record are made of.</summary>
internal static class StatsPiece
{
    private const float CaptionWidth = 180;

    public static Label Value(TextStyle style, float width) => TextLine.Left("", style, width);

    /// <summary>A value under the words that say what it is, to the right of a point of an area.</summary>
    /// <param name="y">Of the words, from the top.</param>
    public static Area PutFact(this Area area, float x, float y, string caption, Label value) => area
        .Put(Edge.TopLeft, x, y, TextLine.Left(TextDataManager.Change(caption), TextStyles.Label, MathF.Min(CaptionWidth, value.textWidth)))
        .Put(Edge.TopLeft, x, y + 14 + value.textHeight / 2, value);
}
