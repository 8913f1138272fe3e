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

    [GeneratedRegex(@"^\[fontSize:([0-9]*)\](.*)", RegexOptions.Singleline)]
    private static partial Regex Size();

    [GeneratedRegex(@"#(?=%\$)|\[(?=fontSize:)|<(?=/?color)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Beginning();
}
