using System.Numerics;

namespace Zel.Engine;

/// <summary>Breaks a text into the lines of a box.</summary>
internal sealed class LineSetter(StyledText text, Vector2 box, int maxLines)
{
    public const string Ellipsis = "…";
    private const float Smallest = .85f;

    private readonly List<TextLine> lines = [];

    public float Scale { get; private set; } = 1;

    /// <summary>Sets the text at full size, or smaller when that helps; at the smallest size the rest is cut off.</summary>
    public List<TextLine> Set()
    {
        while (!TryFill()) Scale = MathF.Max(Scale - .03f, Smallest);
        Align();
        return lines;
    }

    private bool IsSmallest => Scale <= Smallest;

    private float Widest => box.X > 0 ? (box.X + .01f) / Scale : float.MaxValue;

    private bool TryFill()
    {
        lines.Clear();
        var (start, first) = (0, 0);
        foreach (var (end, endSign) in text.Paragraphs)
        {
            for (int cut; ; (start, first) = (text.Signs[cut].Char, cut))
            {
                cut = Cut(first, endSign);
                if (!HasRoom(first, cut, start) || text.Width(first, cut) > Widest)
                {
                    if (!IsSmallest) return false;
                    if (HasRoom(first, cut, start)) AddLine(start, end, first, cut);
                    // A line that was broken at a blank takes in what it can of the next word.
                    else if (lines[^1].End == start) lines[^1] = lines[^1] with { End = end, EndSign = endSign };
                    Shorten();
                    return true;
                }
                AddLine(start, cut == endSign ? end : text.Signs[cut].Char, first, cut);
                if (cut == endSign) break;
            }
            (start, first) = (end + 1, endSign);
        }
        return true;
    }

    /// <summary>Where the line that begins with a sign has to end.</summary>
    private int Cut(int first, int end)
    {
        var (width, allowed) = (0f, first);
        for (var i = first; i < end; i++)
        {
            var place = text.Signs[i].Char;
            // A poor place is better than none.
            if (i > first && text.Begins(i) && LineBreaks.Allows(text.Text, place)
                && (allowed == first || !LineBreaks.IsPoor(text.Text, place))) allowed = i;
            width += text.Signs[i].Advance;
            if (width <= Widest || text.IsBlank(i)) continue;
            if (allowed > first) return allowed;
            // A word that no line can hold is cut, but only when a smaller size doesn't help either.
            if (IsSmallest && maxLines != 1 && CutWord(first, i) is > 0 and var cut) return cut;
        }
        return end;
    }

    private int CutWord(int first, int cut)
    {
        while (cut > first && !(text.Begins(cut) && !LineBreaks.IsBad(text.Text, text.Signs[cut].Char))) cut--;
        return cut > first ? cut : 0;
    }

    /// <summary>Another line fits when its capitals do.</summary>
    private bool HasRoom(int first, int cut, int start)
    {
        if (lines.Count == 0) return true;
        if (maxLines > 0 && lines.Count >= maxLines) return false;
        return box.Y <= 0 || lines[^1].Bottom + text.Largest(first, cut, start).Size * Scale * .9f <= box.Y + .01f;
    }

    private void AddLine(int start, int end, int first, int cut)
    {
        var style = text.Largest(first, cut, start);
        var top = lines.Count == 0 ? 0 : lines[^1].Bottom;
        var height = style.Size * style.LineHeight * Scale;
        var baseline = top + (height + style.Face.CapHeight * style.Size * Scale) / 2;
        lines.Add(new(start, end, 0, top, text.Width(first, cut) * Scale, height, baseline, false) { FirstSign = first, EndSign = cut });
    }

    /// <summary>Takes letters off the last line until "…" fits behind it.</summary>
    private void Shorten()
    {
        var line = lines[^1];
        var cut = line.EndSign;
        var dots = TextLayout.Width(Ellipsis, text.Largest(line.FirstSign, cut, line.Start));
        while (cut > line.FirstSign && (!text.Begins(cut) || text.IsBlank(cut - 1) || text.Width(line.FirstSign, cut) + dots > Widest))
            cut--;
        lines[^1] = line with
        {
            End = cut < text.Signs.Count ? Math.Min(text.Signs[cut].Char, line.End) : line.End,
            EndSign = cut,
            Width = (text.Width(line.FirstSign, cut) + dots) * Scale,
            IsShortened = true,
        };
    }

    private void Align()
    {
        var width = box.X > 0 ? box.X : lines.Max(l => l.Width);
        for (var i = 0; i < lines.Count; i++)
        {
            var share = text.StyleAt(lines[i].Start).Align switch { TextAlign.Left => 0, TextAlign.Centre => .5f, _ => 1 };
            lines[i] = lines[i] with { X = (width - lines[i].Width) * share };
        }
    }
}
