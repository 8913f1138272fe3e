using Zel.Engine;

namespace Zel;

/// <summary>Bundles that several screens use at once: each is open as long as somebody holds it.</summary>
public sealed class ResourceLoaderCache : Component
{
    private readonly Dictionary<string, Data> bundleCache = [];

    /// <summary>A bundle, none when it could not be opened, and how many hold it.</summary>
    public sealed class Data(AssetBundle? opened)
    {
        public readonly AssetBundle? bundle = opened;
        public int retainCount = 1;
    }

    public static ResourceLoaderCache Instance =>
        Singleton<ResourceLoaderCache>.Instance
            ?? World.Current.Add(new SceneObject(nameof(ResourceLoaderCache))).Add<ResourceLoaderCache>();

    /// <summary>Holds a bundle and opens it when nobody else does. Each call is to be paired with a release.</summary>
    public Data getCacheData(string name)
    {
        if (bundleCache.TryGetValue(name, out var data))
        {
            data.retainCount++;
            return data;
        }
        data = new Data(BundleStore.Open(name));
        if (data.bundle != null) bundleCache[name] = data;
        return data;
    }

    public void releaseCacheData(string name)
    {
        if (!bundleCache.TryGetValue(name, out var data) || --data.retainCount > 0) return;
        bundleCache.Remove(name);
        data.bundle?.Dispose();
    }

    protected override void OnCreate() => Singleton<ResourceLoaderCache>.Claim(this);

    protected override void OnDestroy()
    {
        foreach (var data in bundleCache.Values) data.bundle?.Dispose();
        bundleCache.Clear();
    }
}
