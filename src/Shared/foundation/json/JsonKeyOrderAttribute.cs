namespace Zel;

/// <summary>The keys that are written first, in this order, in a record and all that derive from it, as far as they have them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class JsonKeyOrderAttribute(params string[] keys) : Attribute
{
    public int PlaceOf(string key) => Array.IndexOf(keys, key) is >= 0 and var place ? place : keys.Length;
}
