using System.Collections.Concurrent;
using System.Reflection;

namespace Zel;

/// <summary>A mark that ties texts to a member of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class LabelAttributeBase : Attribute
{
    private static readonly ConcurrentDictionary<(Type Mark, Enum Value), Attribute?> Known = new();

    /// <summary>The mark on the value's member, null when it has none.</summary>
    public static T? Get<T>(Enum value) where T : LabelAttributeBase =>
        (T?)Known.GetOrAdd((typeof(T), value), key => key.Value.GetType().GetField(key.Value.ToString())?.GetCustomAttribute(key.Mark));
}
