using Zel.Engine;

namespace Zel;

/// <summary>Pictures by name.</summary>
public static class Pictures
{
    /// <summary>Hears the name of each picture that was asked for and is not there.</summary>
    public static Action<string>? Missed { get; set; }

    /// <summary>Null when it is missing.</summary>
    public static Texture? Load(PictureName picture) => Find(picture) ?? Miss(picture.Name);

    /// <summary>A picture of a bundle, which is held no longer than it takes.</summary>
    public static Texture? Load(string bundle, string name) => Find(bundle, name) ?? Miss(name);

    /// <summary>For a picture that need not be there.</summary>
    public static Texture? Find(PictureName picture)
    {
        if (picture.Bundle is { } kind) return Find(kind.GetLabel(), picture.Name);
        return picture.Name.Length == 0 ? null : World.Current.Resources.Texture(picture.Name);
    }

    /// <inheritdoc cref="Find(PictureName)"/>
    public static Texture? Find(string bundle, string name)
    {
        if (name.Length == 0) return null;
        var cache = ResourceLoaderCache.Instance;
        var picture = cache.getCacheData(bundle).bundle?.Texture(name);
        cache.releaseCacheData(bundle);
        return picture;
    }

    private static Texture? Miss(string name)
    {
        if (name.Length > 0) Missed?.Invoke(name);
        return null;
    }
}
