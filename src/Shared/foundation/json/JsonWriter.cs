/*
 * Serialises a tree to UTF-8 in memory and returns it as a string or as bytes. Both entry points
 * go through WriteBuffer, where WriteValue picks the JSON form by the value's runtime type and
 * recurses through WriteObject and WriteArray for what is nested. A value that no case accepts
 * raises JsonException, and the caller gets no partial text.
 */
using System.Buffers;
using System.Collections;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zel;

/// <summary>Writes a tree as compact JSON text; any dictionary and list may stand for its own.</summary>
public static class JsonWriter
{
    /// <summary>The text goes into files and request bodies, never into a page.</summary>
    private static readonly JsonWriterOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Write(object? tree) => Encoding.UTF8.GetString(WriteBuffer(tree).WrittenSpan);

    public static byte[] WriteBytes(object? tree) => WriteBuffer(tree).WrittenSpan.ToArray();

    private static ArrayBufferWriter<byte> WriteBuffer(object? tree)
    {
        var buffer = new ArrayBufferWriter<byte>();
        // The writer has to be disposed before the buffer is returned, since that flushes its last
        // bytes into it.
        using (var writer = new Utf8JsonWriter(buffer, Options))
            WriteValue(writer, tree);
        return buffer;
    }

    private static void WriteValue(Utf8JsonWriter writer, object? value)
    {
        // The order matters: string, bool, double, float and enumerations are all IConvertible and
        // must be caught before that case. A JsonObject is also a plain IEnumerable, so members
        // come before elements.
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool truth: writer.WriteBooleanValue(truth); break;
            case double number: writer.WriteNumberValue(number); break;
            // Kept apart from double, since 0.1f widened would come out as 0.10000000149011612.
            case float number: writer.WriteNumberValue(number); break;
            case Enum: throw new JsonException($"not a value of a JSON tree: {value.GetType()}");
            // Decimal holds every long exactly, so 9223372036854775807 is written digit for digit.
            case IConvertible number: writer.WriteNumberValue(number.ToDecimal(null)); break;
            case IEnumerable<KeyValuePair<string, object?>> members: WriteObject(writer, members); break;
            case IEnumerable elements: WriteArray(writer, elements); break;
            default: throw new JsonException($"not a value of a JSON tree: {value.GetType()}");
        }
    }

    private static void WriteObject(Utf8JsonWriter writer, IEnumerable<KeyValuePair<string, object?>> members)
    {
        writer.WriteStartObject();
        foreach (var (key, value) in members)
        {
            writer.WritePropertyName(key);
            WriteValue(writer, value);
        }
        writer.WriteEndObject();
    }

    private static void WriteArray(Utf8JsonWriter writer, IEnumerable elements)
    {
        writer.WriteStartArray();
        foreach (var element in elements)
            WriteValue(writer, element);
        writer.WriteEndArray();
    }
}
