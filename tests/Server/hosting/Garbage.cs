using System.Text;

namespace Zel.Tests;

/// <summary>Spoils the bodies of requests.</summary>
internal static class Garbage
{
    /// <summary>Stands in a tree where the garbage is to go.</summary>
    private const string Place = "@garbage";

    /// <summary>As they stand in a body: of every kind, at the ends of every range, and not even JSON.</summary>
    public static readonly byte[][] Values =
    [
        .. new[]
        {
            "null", "true", "0", "-1", "1.5", "2147483647", "-2147483648", "9223372036854775807", "1e999", "\"\"", "\" \"", "\"x;y\"",
            "\"2147483647;2147483647;\"", "\"\\ud800\"", "\"\\u0000\"", "[]", "[null]", "[[1]]", "{}", "{\"\\udc00\":null}",
        }.Select(Encoding.UTF8.GetBytes),
        [(byte)'"', 0xC3, 0x28, (byte)'"'],
    ];

    /// <summary>A body with the same garbage under each of the keys.</summary>
    public static byte[] Under(IEnumerable<string> keys, byte[] garbage) =>
        Fill(keys.ToDictionary(key => key, object? (_) => Place), garbage);

    /// <summary>How many values a tree has below its root. Of a list only the first entry counts.</summary>
    public static int CountPlaces(object? tree) => Places(tree).Count();

    /// <summary>The tree with garbage in one of its places.</summary>
    public static byte[] Into(JsonObject tree, int place, byte[] garbage)
    {
        Places(tree).ElementAt(place)();
        return Fill(tree, garbage);
    }

    private static IEnumerable<Action> Places(object? tree) => tree switch
    {
        JsonObject record => record.Keys.SelectMany(key => Places(record[key]).Prepend(() => record[key] = Place)),
        JsonArray { Count: > 0 } list => Places(list[0]).Prepend(() => list[0] = Place),
        _ => [],
    };

    private static byte[] Fill(object tree, byte[] garbage) => Encoding.Latin1.GetBytes(
        Encoding.Latin1.GetString(JsonWriter.WriteBytes(tree)).Replace($"\"{Place}\"", Encoding.Latin1.GetString(garbage)));
}
