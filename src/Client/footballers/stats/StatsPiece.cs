using System.Numerics;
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

    /// <summary>An area within another one, which follows it.</summary>
    /// <param name="place">From the outer size: left, top, width and height.</param>
    public static Area Inside(this Area outer, string name, Func<Vector2, (float, float, float, float)> place)
    {
        var inner = new Area(name);
        outer.Root.Children.Add(inner.Root);
        outer.Fit(size =>
        {
            var (left, top, width, height) = place(size);
            inner.Root.LocalPosition = new(left + (width - size.X) / 2, (size.Y - height) / 2 - top, -1);
            inner.Size = new(MathF.Max(width, 0), MathF.Max(height, 0));
        });
        return inner;
    }

    /// <summary>Gives an area a ground.</summary>
    public static Area On(this Area area, Panel ground)
    {
        area.Root.Add(ground);
        return area.Fit(size => ground.Size = size);
    }
}
