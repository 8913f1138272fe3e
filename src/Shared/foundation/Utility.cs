namespace Zel;

/// <summary>Small functions that every subsystem uses.</summary>
public static partial class Utility
{
    public static bool IsNullable(Type type) => Nullable.GetUnderlyingType(type) != null;

    /// <summary>Zero for a value type, null for a nullable one and for every reference type.</summary>
    public static object? GetDefaultValue(Type type) =>
        type.IsValueType && !IsNullable(type) ? Activator.CreateInstance(type) : null;
}
