using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Zel.Engine;

/// <summary>
/// A text set in lines. In a box it wraps to the box's width; what is still too much is shrunk to 85 % at most and then ends
/// with "…". Capitals stand in the middle of their line, whatever the font.
/// </summary>
public sealed class TextLayout
{
    private readonly StyledText text;
    private readonly List<TextLine> lines;

    /// <param name="box">the width to wrap to and the height to stay in; 0 for no limit</param>
    /// <param name="maxLines">0 for as many as the box holds</param>
    public TextLayout(string text, TextStyle style, Vector2 box = default, int maxLines = 0) : this([new(text, style)], box, maxLines)
    {
    }

    public TextLayout(IReadOnlyList<TextPart> parts, Vector2 box = default, int maxLines = 0)
    {
        text = new(parts);
        var setter = new LineSetter(text, box, maxLines);
        lines = setter.Set();
        Scale = setter.Scale;
        Size = new(lines.Max(l => l.Width), lines[^1].Bottom);
    }

    /// <summary>The style's own size, or the smaller one at which the text goes into one line of that width.</summary>
    public static float SizeToFit(string text, TextStyle style, float width) =>
        Width(text, style) is var whole && whole > width ? MathF.Max(1, MathF.Floor(style.Size * width / whole)) : style.Size;

    public IReadOnlyList<TextLine> Lines => lines;

    /// <summary>The width of the longest line and the height of all.</summary>
    public Vector2 Size { get; }

    /// <summary>Below 1 when the text was shrunk to fit.</summary>
    public float Scale { get; }

    public bool IsShortened => lines[^1].IsShortened;

    /// <summary>The first character that no font draws, null when all can be drawn.</summary>
    public int? FirstMissingSign => text.Signs.FindIndex(sign => sign.Glyph.Id == 0) is >= 0 and var index ? text.Signs[index].Char : null;

    /// <summary>The width of a text in one line.</summary>
    public static float Width(string text, TextStyle style)
    {
        var width = 0f;
        foreach (ref readonly var glyph in style.Face.Shape(text).AsSpan()) width += glyph.Advance;
        return width * style.Size;
    }

    /// <summary>Where the text may leave colour, seen from its upper left corner, y down.</summary>
    public SKRect Ink
    {
        get
        {
            var ink = SKRect.Empty;
            foreach (var line in lines)
            {
                if (line.Width == 0) continue;
                // Wide enough for slanted letters, Thai signs above each other and the longest tails.
                var size = text.Largest(line.FirstSign, line.EndSign, line.Start).Size * Scale;
                var area = new SKRect(
                    line.X - size * .1f, line.Baseline - size * 1.2f, line.X + line.Width + size * .1f, line.Baseline + size * .45f);
                ink = ink.IsEmpty ? area : SKRect.Union(ink, area);
            }
            return text.Styles.Select(s => s.Shadow).OfType<TextShadow>().Distinct().Aggregate(ink, (all, shadow) =>
            {
                var soft = SKRect.Inflate(ink, shadow.Blur * 3, shadow.Blur * 3);
                soft.Offset(shadow.Offset.X, shadow.Offset.Y);
                return SKRect.Union(all, soft);
            });
        }
    }

    /// <summary>The upper end of a caret before a character; it is as high as the character's line.</summary>
    public Vector2 Caret(int index)
    {
        var line = lines[Math.Max(lines.FindLastIndex(l => l.Start <= index), 0)];
        var x = line.X;
        for (var i = line.FirstSign; i < line.EndSign && text.Signs[i].Char < index; i++)
        {
            var (start, end) = (text.Signs[i].Char, ClusterEnd(i, line));
            // Letters that are joined to one sign share its width.
            x += text.Signs[i].Advance * Scale * (index >= end ? 1 : (float)(index - start) / (end - start));
        }
        return new(x, line.Top);
    }

    /// <summary>The character before which the caret belongs when a point is clicked.</summary>
    public int IndexAt(Vector2 point)
    {
        var number = lines.FindIndex(l => point.Y < l.Bottom);
        var line = lines[number < 0 ? ^1 : number];
        var (best, nearest) = (line.Start, MathF.Abs(point.X - line.X));
        for (var at = line.Start; at < line.End;)
        {
            at += StringInfo.GetNextTextElementLength(text.Text.AsSpan(at));
            // The place behind a wrapped line is the beginning of the next one.
            if (at == line.End && line != lines[^1] && text.Text[at] != '\n') break;
            var distance = MathF.Abs(point.X - Caret(at).X);
            if (distance < nearest) (best, nearest) = (at, distance);
        }
        return best;
    }

    /// <summary>Paints the text with its upper left corner at a point.</summary>
    public void Paint(SKCanvas canvas, Vector2 at = default)
    {
        foreach (var line in lines)
        {
            var (x, y) = (at.X + line.X, at.Y + line.Baseline);
            var signs = text.Signs;
            for (var i = line.FirstSign; i < line.EndSign;)
            {
                var (start, style, font) = (i, signs[i].Style, signs[i].Glyph.Font);
                while (i < line.EndSign && signs[i].Style == style && signs[i].Glyph.Font == font) i++;
                x = TextPainter.Paint(canvas, [.. signs[start..i].Select(s => s.Glyph)], style, Scale, x, y);
            }
            if (!line.IsShortened) continue;
            var last = line.EndSign > line.FirstSign ? signs[line.EndSign - 1].Style : text.StyleAt(line.Start);
            TextPainter.Paint(canvas, last.Face.Shape(LineSetter.Ellipsis), last, Scale, x, y);
        }
    }

    private int ClusterEnd(int sign, in TextLine line)
    {
        var start = text.Signs[sign].Char;
        while (++sign < line.EndSign)
            if (text.Signs[sign].Char != start)
                return text.Signs[sign].Char;
        return line.End;
    }
}
