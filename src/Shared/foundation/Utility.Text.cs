/*
 * Turns a record into one line of text for debugging: ToDefaultString takes the fields in
 * FieldSet's order, and Show renders each value by its kind, handing maps and lists to ShowAll.
 */
using System.Collections;
using System.Globalization;

namespace Zel;

public static partial class Utility
{
    private const string None = "(null)";

    /// <summary>The text without one leading byte-order mark.</summary>
    public static string EraseUtfBom(string text) => text.StartsWith('\uFEFF') ? text[1..] : text;

    /// <summary>All that a record holds, for whoever looks for a fault.</summary>
    public static string ToDefaultString(object? obj)
    {
        if (obj == null) return None;
        var fields = FieldSet.Of(obj.GetType()).Select(field => $"{field.Name}={Show(field.GetValue(obj))}");
        return $"{obj.GetType().Name} <{string.Join(",", fields)}> ";
    }

    /// <summary>
    /// Strings and dictionaries are enumerable too, so their cases must stand before the list's.
    /// </summary>
    private static string Show(object? value) => value switch
    {
        null => None,
        string text => $"\"{text}\"",
        IDictionary map => ShowAll(map.Keys.Cast<object>().Select(key => (key, map[key]))),
        IEnumerable list => ShowAll(list.Cast<object?>().Select((element, place) => ((object)place, element))),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    /// <summary>
    /// Elements are formatted directly, not through Show: strings here get no quotes, and a list of
    /// 5 and 7 gives &lt;[0]=5,[1]=7&gt;.
    /// </summary>
    private static string ShowAll(IEnumerable<(object Key, object? Value)> entries) =>
        $"<{string.Join(",", entries.Select(entry => string.Create(CultureInfo.InvariantCulture, $"[{entry.Key}]={entry.Value}")))}>";
}
