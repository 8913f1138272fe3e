/*
 * Reads and writes a nested record by handing its JsonObject to the JsonRecord of the field's
 * type, which also decides what a null means.
 */
using System.Reflection;
using System.Text.Json;

namespace Zel;

/// <summary>A record within a record.</summary>
internal sealed class JsonRecordField<T>(FieldInfo field) : JsonField(field)
{
    private readonly FieldReference<T?> reference = FieldReference.To<T?>(field);
    /// <summary>
    /// The mark and the fields belong to the struct itself, so a nullable one is unwrapped first.
    /// </summary>
    private readonly JsonRecord inner = JsonRecord.Of(Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T));

    public override void Read(object record, JsonObject json, ref int place)
    {
        // Comes before the lookup, so that an unmarked type is reported as such and not as a
        // missing key.
        inner.RequireMark("JsonToObject");
        if (!json.TryGetNext(Name, ref place, out var value) || value is not (null or JsonObject))
            throw new JsonException($"JsonToObject: not found key={Name}");
        reference(record) = (T?)inner.Read((JsonObject?)value);
    }

    public override object? Write(object record)
    {
        if (reference(record) is not { } value)
            return null;
        RequireFieldType(value);
        return JsonHelper.ObjectToJson(value);
    }
}
