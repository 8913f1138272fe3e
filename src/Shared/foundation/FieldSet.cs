using System.Collections.Concurrent;
using System.Reflection;

namespace Zel;

/// <summary>The fields that make up a record wherever records are mapped by field name.</summary>
public static class FieldSet
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = new();

    /// <summary>The type's own fields as declared, then what its base types, nearest first, do not keep private.</summary>
    public static IReadOnlyList<FieldInfo> Of(Type type) => Known.GetOrAdd(type, Collect);

    private static FieldInfo[] Collect(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var owner = type; owner != null; owner = owner.BaseType)
            fields.AddRange(owner.GetFields(Declared).Where(f => owner == type || !f.IsPrivate).OrderBy(f => f.MetadataToken));
        return [.. fields];
    }
}
