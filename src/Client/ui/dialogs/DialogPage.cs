using Zel.Engine;
using static Zel.SystemDialog;

namespace Zel;

/// <summary>One page of a dialog's message.</summary>
/// <param name="Text">the text without codes</param>
/// <param name="Image">the picture that it asks for</param>
/// <param name="Headline">a short first sentence, shown large; empty when the text does not begin with one</param>
/// <param name="Body">the rest of the text</param>
internal sealed record DialogPage(string Text, string? Image, string Headline, string Body)
{
    /// <summary>Words before a full stop that are shorter may be abbreviations, as in "St. Ives".</summary>
    private const int ShortestLastWord = 4;

    /// <summary>The style of the body, in the size that the page asks for.</summary>
    public required TextStyle Style { get; init; }

    /// <summary>Reads the codes of a page; a picture code that is not complete is a mistake of the text.</summary>
    public static DialogPage Read(string page)
    {
        string? image = null;
        (page, var size) = TextCode.ReadSize(page);
        var start = page.IndexOf(CODE_IMAGE_START, StringComparison.Ordinal);
        var end = page.IndexOf(CODE_IMAGE_END, StringComparison.Ordinal);
        if (start >= 0 || end >= 0)
        {
            if (start < 0 || end < start)
                throw new FormatException($"wrong TAG start={CODE_IMAGE_START} end={CODE_IMAGE_END} message=[{page}]");
            image = page[(start + CODE_IMAGE_START.Length)..end];
            page = page[..start] + page[(end + CODE_IMAGE_END.Length)..];
        }
        var (headline, body) = Split(page.Trim());
        return new(page, image, headline, body) { Style = size == 0 ? TextStyles.Message : TextStyles.Message with { Size = size } };
    }

    private static (string Headline, string Body) Split(string text)
    {
        var end = text.IndexOfAny(['.', '!', '?', '\n']);
        if (end < 1) return ("", text);
        var (mark, rest) = (text[end], text[(end + 1)..]);
        if (rest.Length > 0 && mark != '\n' && !char.IsWhiteSpace(rest[0])) return ("", text);
        if (mark == '.' && (end < ShortestLastWord || !text[(end - ShortestLastWord)..end].All(char.IsLetter))) return ("", text);
        var headline = mark is '!' or '?' ? text[..(end + 1)] : text[..end];
        var fits = TextLayout.Width(headline, TextStyles.DialogTitle) <= SystemDialogView.ColumnWidth;
        return fits ? (headline, rest.TrimStart()) : ("", text);
    }
}
