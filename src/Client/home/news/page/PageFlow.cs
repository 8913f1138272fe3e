using AngleSharp.Css.Dom;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using Zel.Engine;
using TextAlign = Zel.Engine.TextAlign;

namespace Zel;

/// <summary>
/// Puts the elements of a page in their places: words in lines, blocks below each other, things beside each other, tables. Margins
/// stand only between things, and the larger of two counts.
/// </summary>
internal sealed class PageFlow(IWindow window)
{
    private const float AtomGap = 12, Bullet = 18;

    private readonly Dictionary<IElement, PageStyle> styles = [];
    private readonly List<PagePiece> pieces = [];

    public static List<PagePiece> LayOut(IDocument page, float width)
    {
        var flow = new PageFlow(page.DefaultView!);
        if (page.Body is { } body) flow.Block(body, 0, 0, width);
        return flow.pieces;
    }

    private PageStyle StyleOf(IElement element)
    {
        if (!styles.TryGetValue(element, out var style)) styles[element] = style = PageStyle.Read(window.GetComputedStyle(element));
        return style;
    }

    /// <summary>Lays out an element in a width. Gives back its height.</summary>
    private float Block(IElement element, float x, float y, float width)
    {
        var (style, first) = (StyleOf(element), pieces.Count);
        var (padding, room) = (style.Padding, width - style.Padding.Left - style.Padding.Right);
        var (left, top) = (x + padding.Left, y + padding.Top);
        var content = element switch
        {
            IHtmlImageElement picture => Picture(picture, left, top, room),
            IHtmlButtonElement button => Button(button, x, y, width),
            _ when style.Display == PageStyle.Flow.Table => new PageTable(this, element, style).Lay(left, top, room),
            _ when style.Display == PageStyle.Flow.Columns => Columns(element, style, left, top, room),
            _ => Flow(element, style, left, top, room),
        };
        var height = MathF.Max(padding.Top + content + padding.Bottom, style.Height);
        if (element is not IHtmlButtonElement) AddSurface(first, style, x, y, width, height);
        if (element is IHtmlAnchorElement && style.Display != PageStyle.Flow.Inline) pieces.Add(new LinkPiece(x, y, width, height, element));
        return height;
    }

    /// <summary>Lays out a part of a row whose height follows from its tallest part.</summary>
    public Part Lay(IElement element, float x, float y, float width)
    {
        var first = pieces.Count;
        return new(first, Block(element, x, y, width), StyleOf(element).IsMiddle) { End = pieces.Count };
    }

    /// <summary>Gives the parts of a row one height, and puts those in the middle that want to be there.</summary>
    public void Level(IEnumerable<Part> parts, float height, bool isMiddle)
    {
        foreach (var part in parts)
        {
            var missing = height - part.Height;
            if (missing <= 0) continue;
            var isSurface = pieces.ElementAtOrDefault(part.First) is SurfacePiece surface && surface.Height == part.Height;
            if (isSurface) pieces[part.First] = pieces[part.First] with { Height = height };
            if (!isMiddle && !part.IsMiddle) continue;
            for (var i = part.First + (isSurface ? 1 : 0); i < part.End; i++) pieces[i] = pieces[i] with { Y = pieces[i].Y + missing / 2 };
        }
    }

    /// <summary>Puts the ground of an element behind what it holds.</summary>
    public int AddSurface(int first, PageStyle style, float x, float y, float width, float height)
    {
        var (line, count) = (style.Line, pieces.Count);
        if (line.Width > 0) pieces.Insert(first, new SurfacePiece(x, y + height - line.Width, width, line.Width, line.Colour, 0, false));
        if (style.Fill.A > 0) pieces.Insert(first, new SurfacePiece(x, y, width, height, style.Fill, style.Radius, style.HasBands));
        return pieces.Count - count;
    }

    public int Count => pieces.Count;

    /// <summary>The least width that an element can do with, and the one that it would like.</summary>
    public (float Least, float Most) Measure(IElement element)
    {
        var style = StyleOf(element);
        if (style.Display == PageStyle.Flow.None) return default;
        var edges = style.Padding.Left + style.Padding.Right;
        if (style.WidthIn(0) is > 0 and var set) return (set, set);
        if (element is IHtmlImageElement picture) return (picture.DisplayWidth, picture.DisplayWidth);
        if (element is IHtmlButtonElement)
        {
            var label = TextLayout.Width(element.TextContent.Trim(), TextStyles.Button) + edges;
            return (label, label);
        }
        var sizes = new List<(float Least, float Most)>();
        var (words, atoms) = (new PageWords(TextAlign.Left), new List<(float Least, float Most)>());
        foreach (var node in element.ChildNodes)
        {
            if (node is IText text) words.Add(text.Data, style.Text);
            if (node is not IElement child) continue;
            var look = StyleOf(child);
            if (style.Display == PageStyle.Flow.Columns || IsAtom(child, look)) atoms.Add(Measure(child));
            else if (look.Display == PageStyle.Flow.Inline) Gather(child, words);
            else sizes.Add(Measure(child));
        }
        sizes.Add(words.Measure());
        if (atoms.Count > 0)
        {
            var gaps = (atoms.Count - 1) * (style.Display == PageStyle.Flow.Columns ? style.Gap.X : AtomGap);
            sizes.Add((atoms.Max(atom => atom.Least), atoms.Sum(atom => atom.Most) + gaps));
        }
        return (sizes.Max(size => size.Least) + edges, sizes.Max(size => size.Most) + edges);
    }

    public PageStyle Style(IElement element) => StyleOf(element);

    private static bool IsAtom(IElement element, PageStyle style) =>
        style.IsAtom || (element is IHtmlImageElement && style.Display == PageStyle.Flow.Inline);

    private float Flow(IElement element, PageStyle style, float x, float y, float width)
    {
        var (end, margin, number) = (y, 0f, 0);
        var words = new PageWords(style.Text.Align);
        var atoms = new List<IElement>();
        foreach (var node in element.ChildNodes)
        {
            if (node is IText text)
            {
                if (atoms.Count > 0 && string.IsNullOrWhiteSpace(text.Data)) continue;
                EndAtoms();
                words.Add(text.Data, style.Text);
                continue;
            }
            if (node is not IElement child) continue;
            var look = StyleOf(child);
            if (look.Display == PageStyle.Flow.None) continue;
            if (IsAtom(child, look))
            {
                EndWords();
                atoms.Add(child);
            }
            else if (look.Display == PageStyle.Flow.Inline)
            {
                EndAtoms();
                Gather(child, words);
            }
            else
            {
                EndWords();
                EndAtoms();
                Begin(look.Margin.Top);
                if (child.LocalName == "li") AddBullet(element, look, ++number, x - Bullet, end);
                var room = width - look.Margin.Left - look.Margin.Right;
                end += Block(child, x + look.Margin.Left, end, MathF.Min(look.WidthIn(width) ?? room, room));
                margin = look.Margin.Bottom;
            }
        }
        EndWords();
        EndAtoms();
        return end - y;

        void Begin(float above)
        {
            if (end > y) end += MathF.Max(margin, above);
            margin = 0;
        }

        void EndWords()
        {
            if (words.IsEmpty) return;
            Begin(0);
            end += words.Lay(pieces, x, end, width);
            words = new(style.Text.Align);
        }

        void EndAtoms()
        {
            if (atoms.Count == 0) return;
            Begin(0);
            end += Atoms(atoms, style.Text.Align, x, end, width);
            atoms.Clear();
        }
    }

    /// <summary>Puts buttons, pictures and the like beside each other, in as many lines as it takes.</summary>
    private float Atoms(List<IElement> atoms, TextAlign align, float x, float y, float width)
    {
        var (top, line, used) = (y, new List<(IElement Atom, float Width)>(), 0f);
        foreach (var atom in atoms)
        {
            var size = MathF.Min(Measure(atom).Most, width);
            if (line.Count > 0 && used + AtomGap + size > width) EndLine();
            used += size + (line.Count > 0 ? AtomGap : 0);
            line.Add((atom, size));
        }
        EndLine();
        return top - AtomGap - y;

        void EndLine()
        {
            var left = x + (width - used) * align switch { TextAlign.Left => 0, TextAlign.Centre => .5f, _ => 1 };
            var height = 0f;
            foreach (var (atom, size) in line)
            {
                height = MathF.Max(height, Block(atom, left, top, size));
                left += size + AtomGap;
            }
            top += height + AtomGap;
            line.Clear();
            used = 0;
        }
    }

    /// <summary>Puts the children beside each other. Those without a width of their own share what is left.</summary>
    private float Columns(IElement element, PageStyle style, float x, float y, float width)
    {
        var children = element.Children.Where(child => StyleOf(child).Display != PageStyle.Flow.None).ToArray();
        if (children.Length == 0) return 0;
        var room = width - style.Gap.X * (children.Length - 1);
        var widths = Array.ConvertAll(children, child => StyleOf(child).WidthIn(room) ?? (child is IHtmlImageElement ? Measure(child).Most : 0));
        var share = (room - widths.Sum()) / Math.Max(widths.Count(size => size == 0), 1);
        var parts = new List<Part>();
        foreach (var (child, size) in children.Zip(widths))
        {
            var own = size > 0 ? size : share;
            parts.Add(Lay(child, x, y, own));
            x += own + style.Gap.X;
        }
        var height = parts.Max(part => part.Height);
        Level(parts, height, style.IsMiddle);
        return height;
    }

    private void Gather(IElement element, PageWords words)
    {
        var style = StyleOf(element);
        if (element is IHtmlBreakRowElement) words.Break(style.Text);
        else if (element is IHtmlAnchorElement) words.Link(element, AddChildren);
        else AddChildren();

        void AddChildren()
        {
            foreach (var node in element.ChildNodes)
            {
                if (node is IText text) words.Add(text.Data, style.Text);
                else if (node is IElement child && StyleOf(child).Display != PageStyle.Flow.None) Gather(child, words);
            }
        }
    }

    private void AddBullet(IElement list, PageStyle style, int number, float x, float y)
    {
        var text = list is IHtmlOrderedListElement ? $"{number}." : "•";
        var words = new PageWords(TextAlign.Left);
        words.Add(text, style.Text with { Colour = Theme.Muted });
        words.Lay(pieces, x, y, 2 * Bullet);
    }

    private float Picture(IHtmlImageElement picture, float x, float y, float room)
    {
        var scale = MathF.Min(room / MathF.Max(picture.DisplayWidth, 1), 1);
        var (width, height) = (picture.DisplayWidth * scale, picture.DisplayHeight * scale);
        if (picture.GetAttribute("src") is { Length: > 0 } && width > 0)
            pieces.Add(new PicturePiece(x, y, width, height, picture.Source ?? ""));
        return height;
    }

    private float Button(IHtmlButtonElement button, float x, float y, float room)
    {
        var kind = button.ClassList.Contains("primary") ? ButtonKind.Primary : button.ClassList.Contains("danger") ? ButtonKind.Danger : ButtonKind.Secondary;
        pieces.Add(new ButtonPiece(x, y, room, Theme.ButtonHeight, button.TextContent.Trim(), kind, !button.IsDisabled, button));
        return Theme.ButtonHeight;
    }

    /// <summary>What lies beside others: its pieces and how high they are.</summary>
    public readonly record struct Part(int First, float Height, bool IsMiddle)
    {
        public int End { get; init; }
    }
}
