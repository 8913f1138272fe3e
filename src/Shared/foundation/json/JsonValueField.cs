/*
 * Moves a single plain value between a record's field and the key of the same name, converted by
 * JsonConversion on reading and handed over as it is on writing.
 */
using System.Reflection;

namespace Zel;

/// <summary>A number, truth value, text or enumeration.</summary>
internal sealed class JsonValueField<T>(FieldInfo field) : JsonField(field)
{
    private readonly FieldReference<T?> reference = FieldReference.To<T?>(field);

    /// <summary>Older servers leave this one key out.</summary>
    private readonly bool mayBeMissing = field.Name == "is_newbie";

    public override void Read(object record, JsonObject json, ref int place)
    {
        T? result = default;
        var isRead = json.TryGetNext(Name, ref place, out var value) && JsonConversion.TryConvert(value, out result);
        if (!isRead && !IsOptional && !mayBeMissing)
            throw Unreadable();
        // Reached without a readable value too: the field then gets its type's default, which
        // replaces whatever the constructor had set.
        reference(record) = result;
    }

    public override object? Write(object record) => reference(record);
}
