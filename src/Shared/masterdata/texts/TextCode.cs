using System.Text.RegularExpressions;

namespace Zel;

/// <summary>The codes for pages, pictures, sizes and colours that texts of the game may hold, and texts of players may not.</summary>
public static partial class TextCode
{
    private const string Invisible = "\u2060";

    public static bool IsIn(string text) => Beginning().IsMatch(text);

    /// <summary>The same text to the eye, but an invisible sign breaks its codes.</summary>
    public static string Neutralise(string text) => Beginning().Replace(text, "$0" + Invisible);

    [GeneratedRegex(@"#(?=%\$)|\[(?=fontSize:)|<(?=/?color)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Beginning();
}
