namespace Zel;

/// <summary>The distinct keys of one or more JSON objects, in order: the records of a list share them.</summary>
internal sealed class JsonKeys(params IEnumerable<string> names)
{
    /// <summary>Up to here a walk through the names is faster than an index.</summary>
    private const int FewNames = 8;

    private readonly List<string> names = [.. names];
    private Dictionary<string, int>? places;

    /// <summary>Shared keys never change; an object that needs others takes a copy.</summary>
    public bool IsShared;

    public int Count => names.Count;

    public string this[int place] => names[place];

    public int PlaceOf(string name)
    {
        if (names.Count <= FewNames)
            return names.IndexOf(name);
        places ??= names.Index().ToDictionary(n => n.Item, n => n.Index);
        return places.GetValueOrDefault(name, -1);
    }

    public void Add(string name)
    {
        places?.Add(name, names.Count);
        names.Add(name);
    }

    public JsonKeys CopyFirst(int count) => new(names.Take(count));
}
