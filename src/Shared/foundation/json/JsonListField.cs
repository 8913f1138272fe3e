/*
 * Carries a list or array field between a record and a JsonArray. Read takes the value under the
 * field's name and builds it element by element, through JsonConversion for plain values and
 * through the element type's JsonRecord otherwise. Write goes the other way, with JsonHelper for
 * records.
 */
using System.Reflection;

namespace Zel;

/// <summary>A list or an array of values or records.</summary>
internal sealed class JsonListField<T>(FieldInfo field) : JsonField(field)
{
    private readonly FieldReference<IList<T?>?> reference = FieldReference.To<IList<T?>?>(field);
    private readonly bool isArray = field.FieldType.IsArray;
    private readonly JsonRecord? elements = IsValue(typeof(T)) ? null : JsonRecord.Of(typeof(T));

    public override void Read(object record, JsonObject json, ref int place)
    {
        // A null under the key counts as read and gives a null list; for an optional field, so
        // does a missing key or a value of another kind. An unreadable element raises even then.
        var isRead = json.TryGetNext(Name, ref place, out var value) && value is null or JsonArray;
        if (!isRead && !IsOptional)
            throw Unreadable();
        reference(record) = value is JsonArray array ? ReadList(array) : null;
    }

    public override object? Write(object record)
    {
        if (reference(record) is not { } list)
            return null;
        RequireFieldType(list);
        var result = new JsonArray();
        foreach (var element in list)
            result.Add(elements == null ? element : JsonHelper.ObjectToJson(element));
        return result;
    }

    private IList<T?> ReadList(JsonArray array)
    {
        var result = new T?[array.Count];
        for (var i = 0; i < result.Length; i++)
            result[i] = ReadElement(array[i]);
        return isArray ? result : new List<T?>(result);
    }

    private T? ReadElement(object? element)
    {
        // A null element goes to the record too, which answers null for a class and raises for a
        // struct.
        if (elements != null && element is null or JsonObject)
            return (T?)elements!.Read((JsonObject?)element);
        return elements == null && JsonConversion.TryConvert<T>(element, out var result) ? result : throw Unreadable();
    }
}
