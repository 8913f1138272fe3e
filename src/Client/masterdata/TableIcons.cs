/*
 * Finds the icons of gacha groups, item gachas and banners. Each LoadIcon gives its table's folder
 * and file name to Load, which reads from the bundle if there is one and else from the game's
 * resources.
 */
using Zel.Engine;

namespace Zel;

/// <summary>The pictures of rows that come either in a bundle or with the game. Each is null when it is missing.</summary>
public static class TableIcons
{
    public static Texture? LoadIcon(this GachaGroupData gacha, AssetBundle? bundle, bool isLarge = false) =>
        Load(bundle, GachaGroupData.RESOURCE_TEXTURE_PATH, gacha.GetIconName(isLarge), nameof(GachaGroupData));

    public static Texture? LoadIcon(this ItemGachaData gacha, AssetBundle? bundle, bool isLarge = false) =>
        Load(bundle, ItemGachaData.RESOURCE_TEXTURE_PATH, gacha.GetIconName(isLarge), nameof(ItemGachaData));

    public static Texture? LoadIcon(this BannerTypesData banner)
    {
        var (cache, name) = (ResourceLoaderCache.Instance, $"banner{banner.assetbundle_id}");
        var icon = Load(cache.getCacheData(name).bundle, BannerTypesData.RESOURCE_TEXTURE_PATH, banner.file_name, nameof(BannerTypesData));
        // Released only after Load has taken the texture out of the bundle.
        cache.releaseCacheData(name);
        return icon;
    }

    private static Texture? Load(AssetBundle? bundle, string folder, string name, string table)
    {
        // The folder counts only for the game's resources; a bundle is asked for the bare name. An
        // empty name skips both and is logged as not found.
        var icon = name.Length == 0 ? null : bundle is null ? World.Current.Resources.Texture(folder + name) : bundle.Texture(name);
        if (icon is null) Debug.LogError($"{table}#LoadIcon not found path={name}");
        return icon;
    }
}
