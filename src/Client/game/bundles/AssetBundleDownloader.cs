using Zel.Engine;

namespace Zel;

/// <summary>Bundles by name, for screens that keep theirs open.</summary>
public static class AssetBundleDownloader
{
    public static bool IsExistFile(string name) => AssetBundleLoader.IsExistFile(name);

    /// <summary>Stays open until the end of the program.</summary>
    public static AssetBundle? LoadAssetBundleFromLocal(string name) => ResourceLoaderCache.Instance.getCacheData(name).bundle;

    /// <summary>A picture of a bundle; nothing for an empty name.</summary>
    public static Texture? Load(AssetBundle bundle, string name) => name.Length == 0 ? null : bundle.Texture(name);
}
