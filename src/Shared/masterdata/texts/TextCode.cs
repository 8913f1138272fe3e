using System.Globalization;
using System.Text.RegularExpressions;

namespace Zel;

/// <summary>The codes for pages, pictures, sizes and colours that texts of the game may hold, and texts of players may not.</summary>
public static partial class TextCode
{
    private const string Invisible = "\u2060";

    public static bool IsIn(string text) => Beginning().IsMatch(text);

    /// <summary>The same text to the eye, but an invisible sign breaks its codes.</summary>
    public static string Neutralise(string text) => Beginning().Replace(text, "$0" + Invisible);

    /// <summary>Takes a size like "[fontSize:24]" off the beginning of a text; the size is 0 when there is none.</summary>
    public static (string Text, int Size) ReadSize(string text) => Size().Match(text) is not { Success: true } match ? (text, 0) :
        (match.Groups[2].Value, int.TryParse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out var size) ? size : 0);

    /// <summary>
    /// Takes the words of the answers out of a question like "Leave the room?#%$a#Leave|Stay". Where there is only one, the other is left
    /// to whoever asks; without any, both are null.
    /// </summary>
    public static (string Text, string? Yes, string? No) ReadAnswers(string text)
    {
        if (Answers().Match(text) is not { Success: true } match) return (text, null, null);
        var no = match.Groups[2];
        return (text.Remove(match.Index, match.Length), match.Groups[1].Value, no.Success ? no.Value : null);
    }

    [GeneratedRegex(@"^\[fontSize:([0-9]*)\](.*)", RegexOptions.Singleline)]
    private static partial Regex Size();

    [GeneratedRegex(@"#%\$a#([^|\n]+)(?:\|([^\n]+))?")]
    private static partial Regex Answers();

    [GeneratedRegex(@"#(?=%\$)|\[(?=fontSize:)|<(?=/?color)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Beginning();
}
