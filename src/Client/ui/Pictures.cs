using Zel.Engine;

namespace Zel;

/// <summary>Small pictures by their names in the tables.</summary>
public static class Pictures
{
    /// <summary>Takes a picture out of its bundle; set by whoever keeps the bundles.</summary>
    public static Func<string, AssetBundleData.Type, Texture?> FromBundle { get; set; } = (_, _) => null;

    /// <summary>Null when it is missing.</summary>
    public static Texture? Load(PictureName picture) =>
        picture.Name.Length == 0 ? null
        : picture.Bundle is { } bundle ? FromBundle(picture.Name, bundle)
        : World.Current.Resources.Texture(picture.Name);
}
