/*
 * Looks up a key in a parsed object or in JSON text and converts its value. GetData and IsKeyData
 * work on a tree and answer false for a null object or an absent key. The methods that take text
 * parse all of it on each call, go through GetData and raise JsonException instead.
 */
using System.Text.Json;

namespace Zel;

/// <summary>Reads single keys of a JSON tree.</summary>
public static class JsonUtility
{
    /// <summary>True when the key is there and its value converts to T; otherwise the value is T's default.</summary>
    public static bool GetData<T>(JsonObject? data, string key, out T? value)
    {
        value = default;
        return data != null && data.TryGetValue(key, out var found) && JsonConversion.TryConvert(found, out value);
    }

    public static bool GetData(Type type, JsonObject? data, string key, out object? value)
    {
        value = Utility.GetDefaultValue(type);
        return data != null && data.TryGetValue(key, out var found) && JsonConversion.TryConvert(type, found, out value);
    }

    /// <summary>
    /// A key that holds null counts as there.
    /// </summary>
    public static bool IsKeyData(JsonObject? data, string key) => data != null && data.ContainsKey(key);

    public static int getIntValue(string json, string key) => GetValue<int>(json, key);

    public static long getLongValue(string json, string key) => GetValue<long>(json, key);

    public static string getStringValue(string json, string key) => GetValue<string>(json, key);

    /// <summary>
    /// Text whose root is not an object becomes null data and raises like a missing key; a null
    /// value raises as well.
    /// </summary>
    private static T GetValue<T>(string json, string key) =>
        GetData<T>(JsonReader.Read(json) as JsonObject, key, out var value) && value != null
            ? value
            : throw new JsonException($"no {typeof(T).Name} under key={key}");
}
