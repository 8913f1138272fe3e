/*
 * Translates between record fields and SQLite columns for Sql, which writes with ToColumn and
 * reads with the functions that Reader makes. Both directions have to agree: whatever ToColumn
 * turns into a number or JSON, FromColumn rebuilds from the type of the field.
 */
using System.Collections.Concurrent;
using System.Data.Common;
using System.Globalization;
using System.Reflection;

namespace Zel.Server;

/// <summary>How records stand in rows: each field in the column of its name, a nested record as JSON.</summary>
internal static class RowMapping
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = new();

    public static FieldInfo[] Fields(Type record) => Known.GetOrAdd(record, type => [.. FieldSet.Of(type)]);

    /// <summary>Makes a value of the row that the reader stands on.</summary>
    public static Func<T> Reader<T>(DbDataReader reader)
    {
        // Single values come from the first column, and others are ignored.
        if (typeof(T).IsValueType || typeof(T) == typeof(string))
            return () => (T)FromColumn(reader.GetValue(0), typeof(T))!;

        // Names are matched once for all rows, and their case counts. A column without a field is
        // skipped, and a field without a column keeps what the constructor gave it.
        var fields = Fields(typeof(T))
            .Join(Enumerable.Range(0, reader.FieldCount), field => field.Name, reader.GetName, (field, column) => (field, column))
            .ToArray();
        return () =>
        {
            var record = Activator.CreateInstance<T>()!;
            foreach (var (field, column) in fields) field.SetValue(record, FromColumn(reader.GetValue(column), field.FieldType));
            return record;
        };
    }

    /// <summary>
    /// Enums and moments are IConvertible too, so their cases must stand before that one.
    /// </summary>
    public static object ToColumn(object? value) => value switch
    {
        null => DBNull.Value,
        Enum number => Convert.ToInt64(number, CultureInfo.InvariantCulture),
        DateTime moment => moment.ToString(ServerTime.Format, CultureInfo.InvariantCulture),
        IConvertible or byte[] => value,
        _ => JsonWriter.Write(JsonHelper.ToJson(value)),
    };

    private static object? FromColumn(object value, Type type)
    {
        // Convert.ChangeType can't make a nullable type, so its inner type is used.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // SQLite hands over whole numbers as long: 1 becomes true for a bool field and the member
        // of value 1 for an enum. Text for a field of another class is read as JSON.
        return value switch
        {
            DBNull => null,
            long number when type.IsEnum => Enum.ToObject(type, number),
            _ when type.IsInstanceOfType(value) => value,
            IConvertible when type.IsPrimitive => Convert.ChangeType(value, type, CultureInfo.InvariantCulture),
            _ => JsonHelper.JsonToObject(type, (JsonObject?)JsonReader.Read((string)value)),
        };
    }
}
