/*
 * Turns records of one type into JsonObjects and back by walking that type's fields. Of keeps one
 * instance per type, so the reflected fields and the compiled constructor are reused. Read creates
 * a record and has each field fill in its part, and Write has each field deliver its value; both
 * demand the mark first.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using System.Text.Json;

namespace Zel;

/// <summary>How one type of record travels as JSON, worked out once.</summary>
internal sealed class JsonRecord
{
    private static readonly ConcurrentDictionary<Type, JsonRecord> Known = new();

    private readonly Type type;
    private readonly bool isMarked;
    private readonly Lazy<Func<object>> create;
    /// <summary>
    /// Lazy because building a field may ask Of for another record, even this same one when a type
    /// holds its own kind; done in the constructor, that would recurse without end.
    /// </summary>
    private readonly Lazy<JsonField[]> fields;
    private readonly Lazy<JsonKeys> keys;

    private JsonRecord(Type type)
    {
        this.type = type;
        isMarked = type.IsDefined(typeof(JsonSerializableAttribute), inherit: false);
        create = new(() => Expression.Lambda<Func<object>>(Expression.Convert(New(type), typeof(object))).Compile());
        fields = new(() => [.. FieldsOf(type).Select(JsonField.Of)]);
        keys = new(() => new JsonKeys(fields.Value.Select(f => f.Name)));
    }

    public static JsonRecord Of(Type type) => Known.GetOrAdd(type, t => new JsonRecord(t));

    public object? Read(JsonObject? json)
    {
        RequireMark("JsonToObject");
        if (json == null)
            return type.IsValueType ? throw new JsonException("JsonToObject: value-type json is null") : null;
        var record = create.Value();
        // Carried from field to field: a key found at place 2 makes the next field look at 3
        // first, which spares a search while both orders agree.
        var place = 0;
        foreach (var field in fields.Value)
            field.Read(record, json, ref place);
        (record as IDataAfterSetup)?.AfterSetup();
        return record;
    }

    public JsonObject Write(object record, JsonObject? json)
    {
        RequireMark("ObjectToJson");
        // These keys stand in the order in which the fields are written, so each Add meets its
        // name as the likely next key and new objects share one key list.
        json ??= new JsonObject(keys.Value);
        foreach (var field in fields.Value)
            json.Add(field.Name, field.Write(record));
        return json;
    }

    public void RequireMark(string operation)
    {
        if (!isMarked)
            throw new JsonException($"{operation}: not JsonSerializable type={type.Name}");
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        var fields = FieldSet.Of(type).Where(f => !f.IsDefined(typeof(JsonNonSerializedAttribute)));
        // OrderBy is stable, so unlisted fields, which share one last place, keep their order:
        // keys b, a over fields a, b, c give b, a, c.
        return type.GetCustomAttribute<JsonKeyOrderAttribute>() is { } order ? fields.OrderBy(f => order.PlaceOf(f.Name)) : fields;
    }

    private static NewExpression New(Type type)
    {
        if (type.IsValueType)
            return Expression.New(type);
        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
        return Expression.New(constructor ?? throw new JsonException($"JsonToObject: no constructor without parameters type={type.Name}"));
    }
}
