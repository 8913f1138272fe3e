namespace Zel.Engine;

/// <summary>A text as signs of fonts, one after the other, before it is set in lines. Widths are at full size.</summary>
internal sealed class StyledText
{
    public readonly record struct Sign(Glyph Glyph, int Char, TextStyle Style)
    {
        public float Advance => Glyph.Advance * Style.Size;
    }

    private readonly IReadOnlyList<TextPart> parts;

    public StyledText(IReadOnlyList<TextPart> parts)
    {
        this.parts = parts;
        Text = parts.Count == 1 ? parts[0].Text : string.Concat(parts.Select(p => p.Text));
        var offset = 0;
        foreach (var (part, style) in parts)
        {
            for (var start = 0; ;)
            {
                var end = part.IndexOf('\n', start);
                foreach (var glyph in style.Face.Shape(part.AsSpan(start, (end < 0 ? part.Length : end) - start)))
                    Signs.Add(new(glyph, glyph.Char + start + offset, style));
                if (end < 0) break;
                Paragraphs.Add((end + offset, Signs.Count));
                start = end + 1;
            }
            offset += part.Length;
        }
        Paragraphs.Add((Text.Length, Signs.Count));
    }

    public string Text { get; }

    public List<Sign> Signs { get; } = [];

    /// <summary>Where each paragraph ends.</summary>
    public List<(int Char, int Sign)> Paragraphs { get; } = [];

    public IEnumerable<TextStyle> Styles => parts.Select(p => p.Style);

    /// <summary>Whether a sign begins something that can stand alone, not an accent or the second half of a letter.</summary>
    public bool Begins(int sign) => sign == 0 || sign == Signs.Count || Signs[sign].Char != Signs[sign - 1].Char;

    public bool IsBlank(int sign) => LineBreaks.IsBlank(Text[Signs[sign].Char]);

    /// <summary>The width of some signs without the blanks at their end.</summary>
    public float Width(int first, int end)
    {
        while (end > first && IsBlank(end - 1)) end--;
        var width = 0f;
        for (var i = first; i < end; i++) width += Signs[i].Advance;
        return width;
    }

    public TextStyle StyleAt(int index)
    {
        foreach (var (part, style) in parts)
        {
            if (index < part.Length) return style;
            index -= part.Length;
        }
        return parts[^1].Style;
    }

    /// <summary>The largest style among some signs; that of a character when there are none.</summary>
    public TextStyle Largest(int first, int end, int index)
    {
        if (first == end) return StyleAt(index);
        var largest = Signs[first].Style;
        for (var i = first + 1; i < end; i++)
            if (Signs[i].Style.Size > largest.Size)
                largest = Signs[i].Style;
        return largest;
    }
}
