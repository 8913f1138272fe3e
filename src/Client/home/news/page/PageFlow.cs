/*
 * Turns the elements of a page into a flat list of pieces with places and sizes, Y counting
 * downwards. LayOut starts with the body; Block handles one element, hands its inside to Children,
 * Columns, Picture or a table, and these come back to Block for what they hold. Each returns the
 * height it used, from which the caller finds the next place. All of them add to one list, whose
 * order is also the order in depth, so grounds are inserted before their content once its height
 * is known.
 */
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using TextAlign = Zel.Engine.TextAlign;

namespace Zel.Home;

/// <summary>
/// Puts the elements of a page in their places: words in lines, blocks below each other, things beside each other, tables. Margins
/// stand only between things, and the larger of two counts.
/// </summary>
internal sealed class PageFlow(PageRuler ruler)
{
    private const float Bullet = 18;

    /// <summary>
    /// Earlier pieces lie behind later ones. Inserting moves the indices after it, so a Part holds
    /// good only until something is inserted before its end.
    /// </summary>
    private readonly List<PagePiece> pieces = [];

    /// <summary>What lies beside others: its pieces and how high they are.</summary>
    public readonly record struct Part(int First, int End, float Height, bool IsMiddle);

    public PageRuler Ruler => ruler;

    /// <summary>
    /// Taken before content is laid out, this is the index at which AddGround can later put its
    /// ground.
    /// </summary>
    public int Count => pieces.Count;

    public static List<PagePiece> LayOut(IDocument page, float width)
    {
        var flow = new PageFlow(new(page.DefaultView!));
        if (page.Body is { } body) flow.Block(body, 0, 0, width);
        return flow.pieces;
    }

    /// <summary>Lays out a part of a row whose height follows from its tallest part.</summary>
    public Part Lay(IElement element, float x, float y, float width)
    {
        var first = pieces.Count;
        var height = Block(element, x, y, width);
        return new(first, pieces.Count, height, ruler.StyleOf(element).IsMiddle);
    }

    /// <summary>Gives the parts of a row one height, and puts those in the middle that want to be there.</summary>
    public void Level(IEnumerable<Part> parts, float height, bool areMiddle)
    {
        foreach (var part in parts)
        {
            // In a row 100 high, a part of 60 misses 40: its ground grows to 100, and its content
            // moves down by 20 if it is to be in the middle.
            var missing = height - part.Height;
            if (missing <= 0 || part.First == part.End) continue;
            // Only a first surface as high as the whole part is its ground; a lower one, such as a
            // line, is not stretched.
            var hasGround = pieces[part.First] is SurfacePiece ground && ground.Height == part.Height;
            if (hasGround) pieces[part.First] = pieces[part.First] with { Height = height };
            if (!areMiddle && !part.IsMiddle) continue;
            for (var i = part.First + (hasGround ? 1 : 0); i < part.End; i++) pieces[i] = pieces[i] with { Y = pieces[i].Y + missing / 2 };
        }
    }

    /// <summary>Puts the ground of an element behind the pieces that it holds.</summary>
    public void AddGround(int first, PageStyle style, float x, float y, float width, float height)
    {
        var line = style.Line;
        // The line goes in first and the fill then at the same index, which leaves the fill behind
        // the line and both behind the content.
        if (line.Width > 0) pieces.Insert(first, new SurfacePiece(x, y + height - line.Width, width, line.Width, line.Colour, 0, false));
        if (style.Fill.A > 0) pieces.Insert(first, new SurfacePiece(x, y, width, height, style.Fill, style.Radius, style.HasBands));
    }

    /// <summary>Lays out an element in a width. Gives back its height.</summary>
    private float Block(IElement element, float x, float y, float width)
    {
        var (style, first) = (ruler.StyleOf(element), pieces.Count);
        // A button has a fixed height and brings its own look, so padding and ground of the style
        // are passed over.
        if (element is IHtmlButtonElement button) return Button(button, x, y, width);
        var (left, top, room) = (x + style.Padding.Left, y + style.Padding.Top, width - style.Padding.Left - style.Padding.Right);
        var content = element switch
        {
            IHtmlImageElement picture => Picture(picture, left, top, room),
            IHtmlTableElement table => new PageTable(this, table).Lay(left, top, room),
            _ when style.Display == PageStyle.Flow.Columns => Columns(element, style, left, top, room),
            _ => Children(element, style, left, top, room),
        };
        // The style's height is a minimum: a content of 40 with paddings of 10 makes 60, but 80 if
        // the style asks for 80.
        var height = MathF.Max(style.Padding.Top + content + style.Padding.Bottom, style.Height);
        AddGround(first, style, x, y, width, height);
        // Added last, so that the area to click lies in front of everything inside the link.
        if (element is IHtmlAnchorElement) pieces.Add(new LinkPiece(x, y, width, height, element));
        return height;
    }

    /// <summary>Lines of words, lines of atoms and blocks, one below the other.</summary>
    private float Children(IElement element, PageStyle style, float x, float y, float width)
    {
        // The lower end of what has been placed, the bottom margin still owed to the next thing,
        // and the count of list items.
        var (end, margin, number) = (y, 0f, 0);
        var (words, atoms) = (new PageWords(style.Text.Align), new List<IElement>());
        foreach (var node in element.ChildNodes)
        {
            // Blank text between two atoms is skipped, or it would end their line. Words and atoms
            // never wait together: each kind ends the other first, which keeps the page's order.
            if (node is IText text && !(atoms.Count > 0 && string.IsNullOrWhiteSpace(text.Data)))
            {
                EndAtoms();
                words.Add(text.Data, style.Text);
            }
            if (node is not IElement child || ruler.IsHidden(child)) continue;
            var look = ruler.StyleOf(child);
            if (ruler.IsAtom(child))
            {
                EndWords();
                atoms.Add(child);
            }
            else if (look.Display == PageStyle.Flow.Inline)
            {
                EndAtoms();
                ruler.Gather(child, words);
            }
            else
            {
                EndWords();
                EndAtoms();
                Begin(look.Margin.Top);
                // Drawn at the item's upper edge, left of the column. Its height is not counted,
                // so the item starts beside it.
                if (child.LocalName == "li") AddBullet(element, look, ++number, x - Bullet, end);
                var room = width - look.Margin.Left - look.Margin.Right;
                // A width of its own counts only up to the room between the margins.
                end += Block(child, x + look.Margin.Left, end, MathF.Min(look.WidthIn(width) ?? room, room));
                margin = look.Margin.Bottom;
            }
        }
        EndWords();
        EndAtoms();
        return end - y;

        void Begin(float above)
        {
            // Nothing is added above the first thing, and a margin after the last is never used.
            // Between a bottom margin of 12 and a top margin of 20 stand 20, not 32.
            if (end > y) end += MathF.Max(margin, above);
            margin = 0;
        }

        void EndWords()
        {
            if (words.IsEmpty) return;
            Begin(0);
            end += words.Lay(pieces, x, end, width);
            // A new collector, since the old one still holds the words just laid out.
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
        const float Gap = PageRuler.AtomGap;
        var (top, line, used) = (y, new List<(IElement Atom, float Width)>(), 0f);
        foreach (var atom in atoms)
        {
            // No atom is wider than the line, so one that fits beside no other gets a line to
            // itself.
            var size = MathF.Min(ruler.Measure(atom).Most, width);
            if (line.Count > 0 && used + Gap + size > width) EndLine();
            used += size + (line.Count > 0 ? Gap : 0);
            line.Add((atom, size));
        }
        EndLine();
        // Each line adds a gap below itself; the one after the last line is taken off again.
        return top - Gap - y;

        void EndLine()
        {
            // What is left over goes before the line: with 300 wide and 200 used, a centred line
            // starts 50 in, a right one 100.
            var left = x + (width - used) * align switch { TextAlign.Left => 0, TextAlign.Centre => .5f, _ => 1 };
            var height = 0f;
            foreach (var (atom, size) in line)
            {
                height = MathF.Max(height, Block(atom, left, top, size));
                left += size + Gap;
            }
            top += height + Gap;
            line.Clear();
            used = 0;
        }
    }

    /// <summary>Puts the children beside each other. Those without a width of their own share what is left.</summary>
    private float Columns(IElement element, PageStyle style, float x, float y, float width)
    {
        var children = element.Children.Where(child => !ruler.IsHidden(child)).ToArray();
        if (children.Length == 0) return 0;
        var room = width - style.Gap.X * (children.Length - 1);
        // Zero stands for no width of its own. Pictures take their measured width instead of a
        // share.
        var widths = Array.ConvertAll(
            children, child => child is IHtmlImageElement ? ruler.Measure(child).Most : ruler.StyleOf(child).WidthIn(room) ?? 0);
        // With 600 of room and widths of 200, 0 and 0, each of the last two gets 200. The least
        // divisor of 1 avoids dividing by zero when all have widths.
        var share = (room - widths.Sum()) / Math.Max(widths.Count(size => size == 0), 1);
        var parts = new List<Part>();
        foreach (var (child, own) in children.Zip(widths))
        {
            var size = own > 0 ? own : share;
            parts.Add(Lay(child, x, y, size));
            x += size + style.Gap.X;
        }
        // Only now is the tallest part known, and levelling must come before Block inserts the
        // ground of the whole row.
        var height = parts.Max(part => part.Height);
        Level(parts, height, style.IsMiddle);
        return height;
    }

    private void AddBullet(IElement list, PageStyle style, int number, float x, float y)
    {
        var words = new PageWords(TextAlign.Left);
        // Ordered lists show the number, all others a dot.
        words.Add(list is IHtmlOrderedListElement ? $"{number}." : "•", style.Text with { Colour = Theme.Muted });
        words.Lay(pieces, x, y, 2 * Bullet);
    }

    private float Picture(IHtmlImageElement picture, float x, float y, float room)
    {
        // Pictures shrink to the room but never grow: 800 by 400 in a room of 400 becomes 400 by
        // 200. The least divisor of 1 covers a width of zero.
        var scale = MathF.Min(room / MathF.Max(picture.DisplayWidth, 1), 1);
        var (width, height) = (picture.DisplayWidth * scale, picture.DisplayHeight * scale);
        // Without an address nothing is shown, yet the height still counts, so the rest of the
        // page keeps its place.
        if (width > 0 && picture.Source is { Length: > 0 } address) pieces.Add(new PicturePiece(x, y, width, height, address));
        return height;
    }

    private float Button(IHtmlButtonElement button, float x, float y, float width)
    {
        // If a button has both classes, "primary" wins.
        var kind = button.ClassList.Contains("primary") ? ButtonKind.Primary
            : button.ClassList.Contains("danger") ? ButtonKind.Danger
            : ButtonKind.Secondary;
        pieces.Add(new ButtonPiece(x, y, width, Theme.ButtonHeight, button.TextContent.Trim(), kind, !button.IsDisabled, button));
        return Theme.ButtonHeight;
    }
}
