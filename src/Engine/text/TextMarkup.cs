/*
 * Splits a text at its colour tags into parts that differ only in colour. One pass goes from each
 * "<" to the next, carrying the current style, while a stack keeps the styles to return to, so
 * colours may nest. A colour that is never closed lasts to the end of the text.
 */
namespace Zel.Engine;

/// <summary>Reads colours written into a text: "You won &lt;color=yellow&gt;3&lt;/color&gt; points" or &lt;color=#FFDB1F&gt;.</summary>
public static class TextMarkup
{
    private const string Begin = "<color=", End = "</color>";

    private static readonly Dictionary<string, Colour> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Colour.White,
        ["black"] = Colour.Black,
        ["red"] = Colour.Hex("FF7A86"),
        ["yellow"] = Colour.Hex("FFDB1F"),
        ["lime"] = Colour.Hex("4BDB90"),
    };

    /// <summary>The text in parts; what is no readable colour stays in it as it stands.</summary>
    public static TextPart[] Read(string text, TextStyle style)
    {
        var parts = new List<TextPart>();
        var outer = new Stack<TextStyle>();
        var (start, at) = (0, 0);
        while ((at = text.IndexOf('<', at)) >= 0)
        {
            var rest = text.AsSpan(at);
            // With no colour open, a closing tag fails this test and stays in the text as it
            // stands.
            if (outer.Count > 0 && rest.StartsWith(End, StringComparison.OrdinalIgnoreCase)) Turn(outer.Pop(), End.Length);
            else if (rest.StartsWith(Begin, StringComparison.OrdinalIgnoreCase) && rest.IndexOf('>') is > 0 and var close
                && Find(rest[Begin.Length..close].Trim('"').ToString()) is { } colour)
            {
                outer.Push(style);
                Turn(style with { Colour = colour }, close + 1);
            }
            else at++;
        }
        Add(text.Length);
        return [.. parts];

        void Turn(TextStyle next, int length)
        {
            // The stretch before the tag still belongs to the old style, so it is added before the
            // style changes.
            Add(at);
            style = next;
            start = at += length;
        }

        void Add(int end)
        {
            // Empty stretches are dropped, but a text that yields nothing else still gets one
            // empty part, so the result is never empty.
            if (end > start || (end == text.Length && parts.Count == 0)) parts.Add(new(text[start..end], style));
        }
    }

    private static Colour? Find(string colour) => names.TryGetValue(colour, out var named) ? named : Colour.Read(colour);
}
