using System.Collections.Concurrent;
using System.Reflection;

namespace Zel.DataBase;

/// <summary>A field that a table has a column for; derived ones are marked <see cref="NonSerializedAttribute"/>.</summary>
internal abstract class StoredField(string name)
{
    private static readonly ConcurrentDictionary<Type, StoredField[]> Known = new();

    public string Name => name;

    /// <summary>The stored fields of a record type.</summary>
    public static IReadOnlyList<StoredField> Of(Type type) => Known.GetOrAdd(type, Collect);

    /// <summary>Fills the field of a record from a cell.</summary>
    public abstract void Parse(DataBasis record, ReadOnlySpan<char> cell);

    private static StoredField[] Collect(Type type) =>
        [.. FieldSet.Of(type).Where(info => !info.IsDefined(typeof(NonSerializedAttribute))).Select(info => Make(type, info))];

    private static StoredField Make(Type record, FieldInfo info) => info.FieldType switch
    {
        var type when type == typeof(int) || type.IsEnum => new IntField(record, info),
        var type when type == typeof(float) => new TypedField<float>(info),
        _ => new TypedField<string>(info),
    };
}
