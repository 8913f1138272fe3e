using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using Zel.Engine;
using TextAlign = Zel.Engine.TextAlign;

namespace Zel.Home;

/// <summary>Knows how the elements of a page look and how much room they want.</summary>
internal sealed class PageRuler(IWindow window)
{
    /// <summary>Between buttons, pictures and the like in a line.</summary>
    public const float AtomGap = 12;

    private readonly Dictionary<IElement, (string Kind, PageStyle Style)> styles = [];
    private readonly Dictionary<string, PageStyle> stylesByKind = [];

    public PageStyle StyleOf(IElement element) => Look(element).Style;

    public bool IsHidden(IElement element) => StyleOf(element).Display == PageStyle.Flow.None;

    /// <summary>Whether an element stands in a line with others as one piece.</summary>
    public bool IsAtom(IElement element) =>
        StyleOf(element) is var style && (style.IsAtom || (element is IHtmlImageElement && style.Display == PageStyle.Flow.Inline));

    /// <summary>Adds the words of an element that runs on in the lines around it.</summary>
    public void Gather(IElement element, PageWords words)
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
                else if (node is IElement child && !IsHidden(child)) Gather(child, words);
            }
        }
    }

    /// <summary>The least width that an element can do with, and the one that it would like.</summary>
    public (float Least, float Most) Measure(IElement element)
    {
        var style = StyleOf(element);
        if (IsHidden(element)) return default;
        var edges = style.Padding.Left + style.Padding.Right;
        var own = element switch
        {
            IHtmlImageElement picture => picture.DisplayWidth,
            IHtmlButtonElement => TextLayout.Width(element.TextContent.Trim(), TextStyles.Button) + edges,
            _ => style.WidthIn(0) ?? 0,
        };
        if (own > 0) return (own, own);
        var (least, most) = MeasureContent(element, style);
        return (least + edges, most + edges);
    }

    /// <summary>Elements of the same name, class and identity below the same ones look alike: the rows of a table, for one.</summary>
    private (string Kind, PageStyle Style) Look(IElement element)
    {
        if (styles.TryGetValue(element, out var known)) return known;
        var above = element.ParentElement is { } parent ? Look(parent).Kind : "";
        var kind = $"{above}/{element.LocalName}.{element.ClassName}#{element.Id}{element.GetAttribute("style")}";
        if (!stylesByKind.TryGetValue(kind, out var style)) stylesByKind[kind] = style = PageStyle.Read(window.GetComputedStyle(element));
        return styles[element] = (kind, style);
    }

    private (float Least, float Most) MeasureContent(IElement element, PageStyle style)
    {
        var isRow = style.Display == PageStyle.Flow.Columns;
        var words = new PageWords(TextAlign.Left);
        List<(float Least, float Most)> atoms = [], sizes = [];
        foreach (var node in element.ChildNodes)
        {
            if (node is IText text) words.Add(text.Data, style.Text);
            if (node is not IElement child) continue;
            if (isRow || IsAtom(child)) atoms.Add(Measure(child));
            else if (StyleOf(child).Display == PageStyle.Flow.Inline) Gather(child, words);
            else sizes.Add(Measure(child));
        }
        sizes.Add(words.Measure());
        if (atoms.Count > 0)
        {
            var gaps = (atoms.Count - 1) * (isRow ? style.Gap.X : AtomGap);
            sizes.Add((atoms.Max(atom => atom.Least), atoms.Sum(atom => atom.Most) + gaps));
        }
        return (sizes.Max(size => size.Least), sizes.Max(size => size.Most));
    }
}
