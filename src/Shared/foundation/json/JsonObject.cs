using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Zel;

/// <summary>An object of a JSON tree; its keys keep the order in which they came.</summary>
public sealed class JsonObject : IReadOnlyDictionary<string, object?>
{
    /// <summary>The first names are this object's keys; what follows is a guess at those still to come.</summary>
    private JsonKeys keys;
    private readonly List<object?> values;

    public JsonObject()
    {
        keys = new JsonKeys();
        values = [];
    }

    /// <summary>An empty object that will probably get the same keys as another.</summary>
    internal JsonObject(JsonKeys likelyKeys)
    {
        likelyKeys.IsShared = true;
        keys = likelyKeys;
        values = new List<object?>(likelyKeys.Count);
    }

    public int Count => values.Count;

    public IEnumerable<string> Keys => values.Select((_, place) => keys[place]);

    public IEnumerable<object?> Values => values;

    internal JsonKeys SharedKeys => keys;

    internal string? LikelyNextKey => Count < keys.Count ? keys[Count] : null;

    public object? this[string key]
    {
        get => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException($"no key={key}");
        set
        {
            if (!TryAdd(key, value))
                values[keys.PlaceOf(key)] = value;
        }
    }

    public void Add(string key, object? value)
    {
        if (!TryAdd(key, value))
            throw new ArgumentException($"key given twice={key}");
    }

    /// <summary>False when the key is there already; then its value stays.</summary>
    public bool TryAdd(string key, object? value)
    {
        if (LikelyNextKey != key)
        {
            if (ContainsKey(key))
                return false;
            if (keys.IsShared || Count < keys.Count)
                keys = keys.CopyFirst(Count);
            keys.Add(key);
        }
        values.Add(value);
        return true;
    }

    public bool ContainsKey(string key) => PlaceOf(key) >= 0;

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out object? value)
    {
        var place = 0;
        return TryGetNext(key, ref place, out value);
    }

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator()
    {
        for (var place = 0; place < Count; place++)
            yield return new(keys[place], values[place]);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Looks first at the place after the last find: keys mostly come in the order in which they are asked for.</summary>
    internal bool TryGetNext(string key, ref int place, out object? value)
    {
        var found = place < Count && keys[place] == key ? place : PlaceOf(key);
        value = found < 0 ? null : values[found];
        place = found < 0 ? place : found + 1;
        return found >= 0;
    }

    private int PlaceOf(string key)
    {
        var place = keys.PlaceOf(key);
        return place < Count ? place : -1;
    }
}
