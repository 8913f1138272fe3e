using System.Collections.Concurrent;
using System.Reflection;

namespace Zel.DataBase;

/// <summary>A field that a table has a column for; derived ones are marked <see cref="NonSerializedAttribute"/>.</summary>
public abstract class StoredField(string name)
{
    private static readonly ConcurrentDictionary<Type, StoredField[]> Known = new();

    public string Name => name;

    /// <summary>The stored fields of a record type.</summary>
    public static IReadOnlyList<StoredField> Of(Type type) => Known.GetOrAdd(type, Collect);

    /// <summary>Fills the field of a record from a cell.</summary>
    public abstract void Parse(object record, ReadOnlySpan<char> cell);

    public abstract string? ToText(object record);

    private static StoredField[] Collect(Type type) =>
        [.. FieldSet.Of(type).Where(info => !info.IsDefined(typeof(NonSerializedAttribute))).Select(Make)];

    private static StoredField Make(FieldInfo info) => info.FieldType switch
    {
        var type when type == typeof(int) || type.IsEnum => new IntField(info),
        var type when type == typeof(float) => new TypedField<float>(info),
        _ => new TypedField<string>(info),
    };
}
