using System.Buffers;
using System.Globalization;
using System.Text;

namespace Zel.Network;

/// <summary>Writes addresses.</summary>
public static class UrlText
{
    private static readonly SearchValues<char> Allowed =
        SearchValues.Create("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_.~!*'();:@&=+$,/?[]");

    /// <summary>Escapes what no address may hold and leaves what is escaped already.</summary>
    public static string Escape(string url)
    {
        if (!url.AsSpan().ContainsAnyExcept(Allowed)) return url;
        var result = new StringBuilder();
        var bytes = Encoding.UTF8.GetBytes(url);
        for (var i = 0; i < bytes.Length; i++)
        {
            var isEscape = bytes[i] == '%' && i + 2 < bytes.Length && char.IsAsciiHexDigit((char)bytes[i + 1])
                && char.IsAsciiHexDigit((char)bytes[i + 2]);
            if (isEscape || Allowed.Contains((char)bytes[i])) result.Append((char)bytes[i]);
            else result.Append(CultureInfo.InvariantCulture, $"%{bytes[i]:X2}");
        }
        return result.ToString();
    }

    /// <summary>One piece of a query; the value may hold anything. Commas part the members of a list and stay.</summary>
    public static string Piece(string name, object? value) =>
        $"&{name}={Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "").Replace("%2C", ",")}";
}
