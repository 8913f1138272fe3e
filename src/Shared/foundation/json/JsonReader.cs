using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Zel;

/// <summary>
/// Turns JSON text into a tree of <see cref="JsonObject"/>, <see cref="JsonArray"/>, text, bool, null, long for whole numbers and
/// double for all others.
/// </summary>
public static class JsonReader
{
    private const int MaxDepth = 64;

    /// <exception cref="JsonException">The text is not JSON.</exception>
    public static object? Read(string text)
    {
        var bytes = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        try
        {
            return Read(bytes.AsSpan(0, Encoding.UTF8.GetBytes(text, bytes)));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(bytes);
        }
    }

    /// <exception cref="JsonException">The text is not JSON.</exception>
    public static object? Read(ReadOnlySpan<byte> utf8)
    {
        var reader = new Utf8JsonReader(utf8, new JsonReaderOptions { MaxDepth = MaxDepth });
        reader.Read();
        var tree = ReadValue(ref reader, new JsonKeys?[MaxDepth + 1]);
        reader.Read();
        return tree;
    }

    private static object? ReadValue(ref Utf8JsonReader reader, JsonKeys?[] lastKeys) => reader.TokenType switch
    {
        JsonTokenType.StartObject => ReadObject(ref reader, lastKeys),
        JsonTokenType.StartArray => ReadArray(ref reader, lastKeys),
        JsonTokenType.String => ReadText(ref reader),
        JsonTokenType.Number => reader.TryGetInt64(out var whole) ? whole : (object)ReadFraction(ref reader),
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        _ => null,
    };

    /// <summary>Of two equal keys the last one counts.</summary>
    private static JsonObject ReadObject(ref Utf8JsonReader reader, JsonKeys?[] lastKeys)
    {
        ref var likelyKeys = ref lastKeys[reader.CurrentDepth];
        var result = likelyKeys == null ? new JsonObject() : new JsonObject(likelyKeys);
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var key = ReadKey(ref reader, result.LikelyNextKey);
            reader.Read();
            result[key] = ReadValue(ref reader, lastKeys);
        }
        likelyKeys = result.SharedKeys;
        return result;
    }

    private static string ReadKey(ref Utf8JsonReader reader, string? likely) =>
        likely != null && !reader.ValueIsEscaped && Ascii.Equals(reader.ValueSpan, likely) ? likely : ReadText(ref reader);

    /// <summary>The reader checks the signs of a text only now, and objects with an error of another kind.</summary>
    private static string ReadText(ref Utf8JsonReader reader)
    {
        try
        {
            return reader.GetString()!;
        }
        catch (InvalidOperationException error)
        {
            throw new JsonException("a text that is not Unicode", error);
        }
    }

    private static double ReadFraction(ref Utf8JsonReader reader) =>
        reader.TryGetDouble(out var number) && double.IsFinite(number) ? number : throw new JsonException("a number beyond all bounds");

    private static JsonArray ReadArray(ref Utf8JsonReader reader, JsonKeys?[] lastKeys)
    {
        var result = new JsonArray();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            result.Add(ReadValue(ref reader, lastKeys));
        return result;
    }
}
