using Zel.Engine;

namespace Zel;

/// <summary>Small pictures by the names that tables give them.</summary>
public static class Pictures
{
    /// <summary>Null when it is missing.</summary>
    public static Texture? Load(PictureName picture)
    {
        if (picture.Name.Length == 0) return null;
        if (picture.Bundle is not { } kind) return World.Current.Resources.Texture(picture.Name);
        using var bundle = BundleStore.Open(kind.GetLabel());
        return bundle?.Texture(picture.Name);
    }
}
