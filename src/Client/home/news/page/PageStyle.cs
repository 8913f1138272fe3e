/*
 * Turns the computed CSS of an element into numbers, colours and flags that layout can use. Read
 * fetches the properties by name, and Length, Number and Paint parse their text; what they can't
 * read becomes 0 or null, and a default takes its place where one is given. PageRuler keeps one
 * instance for all elements of the same kind, so a style must not depend on a single element's
 * content or place.
 */
using System.Globalization;
using AngleSharp.Css.Dom;
using Zel.Engine;
using TextAlign = Zel.Engine.TextAlign;

namespace Zel.Home;

/// <summary>How an element of a page looks: as much of its style sheet as the game can show. Lengths are canvas units.</summary>
internal sealed record PageStyle
{
    private const float UsualSize = 16, UsualLineHeight = 1.25f;
    /// <summary>
    /// Numeric font weights from here on are shown bold.
    /// </summary>
    private const int Bold = 600;

    public enum Flow
    {
        None,
        Inline,
        Block,
        /// <summary>
        /// PageRuler measures the children side by side: their widths add up, with Gap.X between
        /// them.
        /// </summary>
        Columns,
    }

    public readonly record struct Edges(float Top, float Right, float Bottom, float Left);

    /// <summary>How the element's own content lies.</summary>
    public Flow Display { get; private init; }

    /// <summary>It stands in a line with others.</summary>
    public bool IsAtom { get; private init; }
    public required TextStyle Text { get; init; }
    public Colour Fill { get; private init; }
    public float Radius { get; private init; }

    /// <summary>The surface has mown bands.</summary>
    public bool HasBands { get; private init; }

    /// <summary>A line along the lower edge.</summary>
    public (float Width, Colour Colour) Line { get; private init; }
    public Edges Margin { get; private init; }
    public Edges Padding { get; private init; }

    /// <summary>Between things beside each other, and between rows.</summary>
    public (float X, float Y) Gap { get; private init; }

    /// <summary>0 for the height that the content takes.</summary>
    public float Height { get; private init; }
    public bool IsMiddle { get; private init; }

    /// <summary>
    /// Stays text because a percentage means nothing until WidthIn gets the room: "50%" in 400
    /// gives 200, "120px" gives 120 and "auto" gives null. PageRuler.Measure passes 0, so there a
    /// percentage counts as no width of its own.
    /// </summary>
    private string Width { get; init; } = "";

    /// <summary>The width that the element asks for, null when it takes what it gets.</summary>
    public float? WidthIn(float room) =>
        Width.EndsWith('%') ? room * Number(Width[..^1]) / 100 : Width.EndsWith("px", StringComparison.Ordinal) ? Length(Width) : null;

    public static PageStyle Read(ICssStyleDeclaration css)
    {
        string Get(string name) => css.GetPropertyValue(name);
        float Size(string name) => Length(Get(name));
        Edges Around(string name) => new(Size($"{name}-top"), Size($"{name}-right"), Size($"{name}-bottom"), Size($"{name}-left"));
        // Holds one length or two, the horizontal one first. The last is thus the gap between rows
        // in both cases, and Split gives at least one piece even for empty text.
        var spacing = Get("border-spacing").Split(' ');
        return new()
        {
            Display = Get("display") switch
            {
                "none" => Flow.None,
                "flex" or "inline-flex" => Flow.Columns,
                "" or "inline" => Flow.Inline,
                _ => Flow.Block,
            },
            IsAtom = Get("display") is "inline-block" or "inline-flex",
            Text = ReadText(Get),
            Fill = Paint(Get("background-color")) ?? Colour.Clear,
            Radius = Size("border-top-left-radius"),
            HasBands = Get("--bands").Trim() == "1",
            Line = Get("border-bottom-style") == "solid"
                ? (Size("border-bottom-width"), Paint(Get("border-bottom-color")) ?? Colour.Clear)
                : default,
            Margin = Around("margin"),
            Padding = Around("padding"),
            Gap = Get("display") == "table" ? (0, Length(spacing[^1])) : (Size("column-gap"), Size("row-gap")),
            Height = Size("height"),
            Width = Get("width"),
            IsMiddle = Get("vertical-align") == "middle" || Get("align-items") == "center",
        };
    }

    private static TextStyle ReadText(Func<string, string> get)
    {
        // The size is above 0 from here on, which the division for the line height relies on.
        var size = Length(get("font-size")) is > 0 and var known ? known : UsualSize;
        var (height, weight) = (get("line-height"), get("font-weight"));
        var family = get("font-family").Split(',')[0].Trim(' ', '"', '\'');
        // LineHeight is a multiple of the font size: "24px" at size 16 gives 1.5, a bare "1.5" is
        // taken as it is, and "normal" parses to 0 and so gets the usual 1.25.
        return new()
        {
            Font = Fonts.Names.Contains(family) ? family : "Kanit",
            Size = size,
            Bold = weight == "bold" || Number(weight) >= Bold,
            Colour = Paint(get("color")) ?? Theme.Text,
            LineHeight = Length(height) is > 0 and var length ? length / size
                : Number(height) is > 0 and var share ? share
                : UsualLineHeight,
            Align = get("text-align") switch { "center" => TextAlign.Centre, "right" or "end" => TextAlign.Right, _ => TextAlign.Left },
        };
    }

    /// <summary>
    /// Text in another unit, or a word such as "auto", counts as 0.
    /// </summary>
    private static float Length(string text) => text.EndsWith("px", StringComparison.Ordinal) ? Number(text[..^2]) : 0;

    /// <summary>
    /// The invariant culture keeps the point in "1.5" a decimal point whatever the player's
    /// language is.
    /// </summary>
    private static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Reads "rgba(255, 219, 31, 1)".</summary>
    private static Colour? Paint(string text)
    {
        // Splitting at the brackets leaves the list in the middle, which must have four parts.
        // Anything else gives null, and the caller picks the colour.
        if (text.Split('(', ')') is not [_, var inside, ..] || inside.Split(',') is not [var r, var g, var b, var a]) return null;
        // Red, green and blue come as 0 to 255 and alpha as 0 to 1, so the example gives about 1,
        // 0.86, 0.12 and 1.
        return new(Number(r) / 255, Number(g) / 255, Number(b) / 255, Number(a));
    }
}
