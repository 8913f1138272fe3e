namespace Zel;

/// <summary>Maps records onto JSON trees and back; a field's name is its key.</summary>
public static class JsonHelper
{
    /// <summary>Builds a record from the tree, or from the object under the key.</summary>
    /// <exception cref="System.Text.Json.JsonException">The type is not marked or a field's value is missing or unreadable.</exception>
    public static object? JsonToObject(Type type, JsonObject? json, string? key = null)
    {
        var record = JsonRecord.Of(type);
        record.RequireMark("JsonToObject");
        if (key != null && !JsonUtility.GetData(json, key, out json))
            throw new System.Text.Json.JsonException($"JsonToObject: not found key={key}");
        return record.Read(json);
    }

    /// <summary>The form of <see cref="JsonToObject"/> that answers false instead of raising.</summary>
    public static bool FromJson<T>(JsonObject? json, out T? result, string? key = null) => TryJsonToObject(out result, json, key);

    public static bool TryJsonToObject<T>(out T? result, JsonObject? json, string? key = null)
    {
        result = default;
        try
        {
            result = (T?)JsonToObject(typeof(T), json, key);
            return true;
        }
        catch (Exception e)
        {
            Debug.LogWarning($"TryJsonToObject fail e={e.Message}");
            return false;
        }
    }

    /// <summary>Adds the record's fields to the object, a new one when none is given.</summary>
    /// <exception cref="System.Text.Json.JsonException">A type is not marked or a value is not of its field's type.</exception>
    /// <exception cref="ArgumentException">The object already has a key named like a field.</exception>
    public static JsonObject? ObjectToJson(object? obj, JsonObject? json = null) =>
        obj == null ? null : JsonRecord.Of(obj.GetType()).Write(obj, json);

    public static JsonObject? ToJson(object? obj, JsonObject? json = null) => ObjectToJson(obj, json);

    /// <summary>The form of <see cref="ObjectToJson"/> that answers false instead of raising.</summary>
    public static bool TryObjectToJson(out JsonObject? result, object? obj, JsonObject? json = null)
    {
        result = null;
        try
        {
            result = ObjectToJson(obj, json);
            return true;
        }
        catch (Exception e)
        {
            Debug.Log($"TryObjectToJson fail e={e.Message}");
            return false;
        }
    }
}
