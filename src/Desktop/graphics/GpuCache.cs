namespace Zel.Desktop;

/// <summary>
/// What the graphics card holds for objects of the engine. It comes when it is first seen, again when its object has changed,
/// and goes when nobody saw it for a while.
/// </summary>
/// <param name="renew">Brings a copy up to date in place, if it can: for what changes in every frame.</param>
internal sealed class GpuCache<TKey, TCopy>(
    Func<TKey, TCopy> load, Action<TCopy> unload, Func<TKey, int> version, Func<TCopy, TKey, bool>? renew = null) where TKey : class
{
    /// <summary>In 60ths of a second.</summary>
    private const int Patience = 300, Pause = 60;

    private sealed class Entry
    {
        public required TCopy Copy;
        public required int Version;
        public int SeenAt;
    }

    private readonly Dictionary<TKey, Entry> entries = new(ReferenceEqualityComparer.Instance);
    private readonly List<TKey> old = [];
    private int now, next;

    public TCopy this[TKey key]
    {
        get
        {
            if (!entries.TryGetValue(key, out var entry)) entries[key] = entry = new() { Copy = load(key), Version = version(key) };
            else if (entry.Version != version(key))
            {
                if (renew?.Invoke(entry.Copy, key) != true)
                {
                    unload(entry.Copy);
                    entry.Copy = load(key);
                }
                entry.Version = version(key);
            }
            entry.SeenAt = now;
            return entry.Copy;
        }
    }

    public bool Has(TKey key) => entries.ContainsKey(key);

    /// <summary>Takes a copy that was made elsewhere.</summary>
    public void Add(TKey key, TCopy copy) => entries.Add(key, new() { Copy = copy, Version = version(key), SeenAt = now });

    /// <summary>To be called once a frame, when nothing is being drawn.</summary>
    /// <param name="passed">what the <see cref="FrameClock"/> says</param>
    public void Tidy(int passed)
    {
        now += passed;
        if (now < next) return;
        next = now + Pause;
        foreach (var (key, entry) in entries)
            if (now - entry.SeenAt > Patience)
                old.Add(key);
        foreach (var key in old)
        {
            unload(entries[key].Copy);
            entries.Remove(key);
        }
        old.Clear();
    }
}
