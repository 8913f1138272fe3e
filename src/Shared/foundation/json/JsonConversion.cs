/*
 * Fits a loosely typed value to a wanted type: the generic overload settles ints and exact matches
 * itself and leaves the rest to the one that takes a Type.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Zel;

/// <summary>Numbers and truth values become one another, text stays text.</summary>
internal static class JsonConversion
{
    public static bool TryConvert<T>(object? value, out T? result)
    {
        // A long that doesn't fit, such as 3000000000, goes on to ChangeType, whose overflow ends
        // in false.
        if (typeof(T) == typeof(int) && value is long number && number == (int)number)
        {
            var narrow = (int)number;
            result = Unsafe.As<int, T>(ref narrow);
            return true;
        }
        if (value is T same)
        {
            result = same;
            return true;
        }
        var converted = TryConvert(typeof(T), value, out var boxed);
        result = (T?)boxed;
        return converted;
    }

    public static bool TryConvert(Type type, object? value, out object? result)
    {
        result = Utility.GetDefaultValue(type);
        // Null suits only a type whose default is null: int? and string succeed, int fails.
        if (value == null)
            return result == null;
        var target = Nullable.GetUnderlyingType(type) ?? type;
        // Enumerations and strings aren't primitive, so they are never converted, only passed on
        // when the type already matches.
        if (!target.IsPrimitive || !value.GetType().IsPrimitive)
        {
            if (!target.IsInstanceOfType(value))
                return false;
            result = value;
            return true;
        }
        try
        {
            // Halves round to even, so 2.5 becomes 2 for an int.
            result = Convert.ChangeType(value, target, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception e) when (e is OverflowException or InvalidCastException)
        {
            return false;
        }
    }
}
