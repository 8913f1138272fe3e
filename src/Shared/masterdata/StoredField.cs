using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Zel.DataBase;

/// <summary>A field that a table has a column for; derived ones are marked <see cref="NonSerializedAttribute"/>.</summary>
public class StoredField
{
    private static readonly ConcurrentDictionary<Type, StoredField[]> Known = new();

    private readonly FieldInfo info;
    private readonly Func<string, object> parse;

    private StoredField(FieldInfo info)
    {
        this.info = info;
        parse = info.FieldType switch
        {
            { IsEnum: true } type => cell => Enum.ToObject(type, ParseInt(cell)),
            var type when type == typeof(int) => cell => ParseInt(cell),
            var type when type == typeof(float) => cell => float.Parse(cell, NumberStyles.Float, CultureInfo.InvariantCulture),
            _ => cell => cell,
        };
    }

    public string Name => info.Name;

    /// <summary>The stored fields of a record type.</summary>
    public static IReadOnlyList<StoredField> Of(Type type) => Known.GetOrAdd(type, Collect);

    public object? Get(object record) => info.GetValue(record);

    public void Parse(object record, string cell)
    {
        try
        {
            info.SetValue(record, parse(cell));
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            throw new FormatException($"fail set source=[{cell}] fieldType={info.FieldType.FullName} column-name=[{Name}] " +
                $"in {record.GetType().Name} e={e.Message}");
        }
    }

    private static int ParseInt(string cell) => int.Parse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static StoredField[] Collect(Type type) =>
        [.. FieldSet.Of(type).Where(info => !info.IsDefined(typeof(NonSerializedAttribute))).Select(info => new StoredField(info))];
}
