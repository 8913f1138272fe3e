using System.Globalization;
using System.Text.Json;

namespace Zel.Network;

/// <summary>
/// What a request or a reply carries, read key by key. A key that is missing or holds something else raises a
/// <see cref="JsonException"/>: the reader simply goes on, and whoever called it fails the request.
/// </summary>
public readonly struct Payload(JsonObject? json)
{
    public bool Has(string key) => JsonUtility.IsKeyData(json, key);

    /// <summary>A number, truth value or text. Null counts as a value only for nullable numbers.</summary>
    public T Get<T>(string key) =>
        JsonUtility.GetData<T>(json, key, out var value) && (value != null || Nullable.GetUnderlyingType(typeof(T)) != null)
            ? value!
            : throw new JsonException($"no {typeof(T).Name} under {key}");

    /// <summary>A value that may be left out.</summary>
    public T Find<T>(string key, T fallback) => JsonUtility.GetData<T>(json, key, out var value) && value != null ? value : fallback;

    /// <summary>A text that must be there and may be null.</summary>
    public string? Text(string key) =>
        JsonUtility.GetData<string>(json, key, out var text) ? text : throw new JsonException($"no text under {key}");

    /// <summary>A whole number that may be written as text.</summary>
    public int Int(string key) => ToInt(json?.GetValueOrDefault(key));

    /// <summary>A number that must be there; null counts as 0.</summary>
    public int OrZero(string key) => Get<int?>(key) ?? 0;

    public Payload Object(string key) => new(Get<JsonObject>(key));

    public T Record<T>(string key) where T : class =>
        RecordOrNull<T>(key) ?? throw new JsonException($"null under {key}");

    /// <summary>A record whose key must be there and may hold null.</summary>
    public T? RecordOrNull<T>(string key) where T : class => (T?)JsonHelper.JsonToObject(typeof(T), json, key);

    /// <summary>All that is here as one record.</summary>
    public T As<T>() where T : class => (T)JsonHelper.JsonToObject(typeof(T), json)!;

    /// <summary>Whole numbers, which may be written as text. Null counts as none.</summary>
    public List<int> Ints(string key) => [.. Elements(key).Select(ToInt)];

    /// <summary>Values that stand there as they are, without conversion.</summary>
    public List<T> Values<T>(string key) =>
        [.. Elements(key).Select(element => element is T value ? value : throw new JsonException($"no {typeof(T).Name} in {key}"))];

    public List<T> Records<T>(string key) where T : class =>
        [.. Elements(key).Select(element => (T)JsonHelper.JsonToObject(typeof(T), Require(element, key))!)];

    public IEnumerable<Payload> Objects(string key) => Elements(key).Select(element => new Payload(Require(element, key)));

    /// <summary>An object whose members are entries rather than fields. Null counts as an empty one.</summary>
    public JsonObject Map(string key) =>
        JsonUtility.GetData<JsonObject>(json, key, out var map) ? map ?? [] : throw new JsonException($"no object under {key}");

    /// <summary>The entries of such an object, each a record.</summary>
    public IEnumerable<T> MappedRecords<T>(string key) where T : class
    {
        var map = Map(key);
        return map.Keys.Select(new Payload(map).Record<T>);
    }

    private JsonArray Elements(string key) =>
        JsonUtility.GetData<JsonArray>(json, key, out var array) ? array ?? [] : throw new JsonException($"no list under {key}");

    /// <summary>A whole number, be it written as text.</summary>
    public static int ToInt(object? value) =>
        value is string text && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
        || JsonConversion.TryConvert(value, out number)
            ? number
            : throw new JsonException($"no whole number: {value}");

    private static JsonObject Require(object? element, string key) =>
        element as JsonObject ?? throw new JsonException($"no object in {key}");
}
