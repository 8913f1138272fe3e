using Zel.Engine;

namespace Zel;

/// <summary>Pictures by name.</summary>
public static class Pictures
{
    /// <summary>Null when it is missing.</summary>
    public static Texture? Load(PictureName picture)
    {
        if (picture.Bundle is { } kind) return Load(kind.GetLabel(), picture.Name);
        return picture.Name.Length == 0 ? null : World.Current.Resources.Texture(picture.Name);
    }

    /// <summary>A picture of a bundle, which is held no longer than it takes.</summary>
    public static Texture? Load(string bundle, string name)
    {
        if (name.Length == 0) return null;
        var cache = ResourceLoaderCache.Instance;
        var picture = cache.getCacheData(bundle).bundle?.Texture(name);
        cache.releaseCacheData(bundle);
        return picture;
    }
}
