using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using Zel.Network;

namespace Zel.Server;

/// <summary>
/// What a request carries. Whatever a handler needs is there and of its kind, or the request is refused; null passes only where a type
/// says that it may.
/// </summary>
internal readonly struct Body(JsonObject? json)
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Needed = new();

    private Payload Payload => new(json);

    public bool Has(string key) => Payload.Has(key);

    /// <summary>A number, truth value or text.</summary>
    public T Get<T>(string key) where T : notnull => Whole(Payload.Get<T>(key));

    /// <summary>A value that may be left out, or be null.</summary>
    public T Find<T>(string key, T fallback) => Payload.Find(key, fallback) ?? fallback;

    /// <summary>A whole number that may be written as text.</summary>
    public int Int(string key) => Payload.Int(key);

    /// <summary>Such numbers; null counts as none.</summary>
    public List<int> Ints(string key) => Payload.Ints(key);

    public T Record<T>(string key) where T : class => Whole(Payload.RecordOrNull<T>(key));

    public List<T> Records<T>(string key) where T : class => Whole(Payload.Records<T>(key));

    /// <summary>All that is here as one record.</summary>
    public T As<T>() where T : class => Whole(Payload.As<T>());

    /// <summary>An empty body is none.</summary>
    public static Body Parse(byte[]? bytes)
    {
        try
        {
            return new(bytes is { Length: > 0 } ? (JsonObject?)JsonReader.Read(bytes) : null);
        }
        catch (Exception error) when (error is JsonException or InvalidCastException)
        {
            throw new Refusal(StatusCode.INVALID_JSON);
        }
    }

    private static T Whole<T>(T? value) => IsWhole(value) ? value! : throw new JsonException($"null in a {typeof(T).Name}");

    private static bool IsWhole(object? value) => value switch
    {
        null => false,
        IConvertible or JsonObject => true,
        IEnumerable list => list.Cast<object?>().All(IsWhole),
        _ => Needed.GetOrAdd(value.GetType(), FindNeeded).All(field => IsWhole(field.GetValue(value))),
    };

    private static FieldInfo[] FindNeeded(Type record)
    {
        var nullability = new NullabilityInfoContext();
        return [.. FieldSet.Of(record).Where(field =>
            !field.IsDefined(typeof(JsonNonSerializedAttribute)) && !field.IsDefined(typeof(JsonOptionalSerializedAttribute))
            && nullability.Create(field).ReadState == NullabilityState.NotNull)];
    }
}
