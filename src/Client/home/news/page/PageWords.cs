using System.Text;
using AngleSharp.Dom;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Words that run on in lines, in several styles, with the stretches that are links. Blanks between them count once.</summary>
internal sealed class PageWords(TextAlign align)
{
    private readonly List<TextPart> parts = [];
    private readonly List<(int Start, int End, IElement Element)> links = [];
    private int length;
    private bool isAtBlank = true;

    public bool IsEmpty => parts.Count == 0;

    public void Add(string text, TextStyle style)
    {
        var words = new StringBuilder();
        foreach (var letter in text)
        {
            var isBlank = letter is ' ' or '\t' or '\n' or '\r';
            if (!isBlank || !isAtBlank) words.Append(isBlank ? ' ' : letter);
            isAtBlank = isBlank;
        }
        Append(words.ToString(), style);
    }

    public void Break(TextStyle style)
    {
        Append("\n", style);
        isAtBlank = true;
    }

    /// <summary>Makes all that is added meanwhile lead somewhere.</summary>
    public void Link(IElement element, Action add)
    {
        var start = length;
        add();
        if (length > start) links.Add((start, length, element));
    }

    /// <summary>The width of the longest word, and of the longest line when nothing makes it wrap.</summary>
    public (float Least, float Most) Measure()
    {
        if (IsEmpty) return default;
        var least = parts.Max(part => part.Text.Split(' ', '\n').Max(word => TextLayout.Width(word, part.Style)));
        return (least, new TextLayout(parts).Size.X);
    }

    /// <summary>Sets the words in lines and adds them to a page. Gives back their height.</summary>
    public float Lay(List<PagePiece> pieces, float x, float y, float width)
    {
        var layout = new TextLayout(parts, new(width, 0));
        pieces.Add(new TextPiece(x, y, width, layout.Size.Y, parts));
        foreach (var (start, end, element) in links)
        {
            foreach (var line in layout.Lines.Where(line => line.Start < end && line.End > start))
            {
                var left = start <= line.Start ? line.X : layout.Caret(start).X;
                var right = end >= line.End ? line.X + line.Width : layout.Caret(end).X;
                pieces.Add(new LinkPiece(x + left, y + line.Top, right - left, line.Height, element));
            }
        }
        return layout.Size.Y;
    }

    private void Append(string text, TextStyle style)
    {
        if (text.Length == 0) return;
        parts.Add(new(text, style with { Align = align }));
        length += text.Length;
    }
}
