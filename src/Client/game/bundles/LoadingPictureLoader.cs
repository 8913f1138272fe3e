using System.Globalization;
using Zel.Engine;

namespace Zel;

/// <summary>Puts one of the campaign bundle's numbered pictures of footballers on a surface of its own object.</summary>
/// <param name="surface">The name of the material, or of the object when it shows a flat picture.</param>
public abstract class LoadingPictureLoader(string surface) : Component
{
    /// <summary>A bundle with that many is taken for a mistake.</summary>
    public const int MAX_INDEX = 10;

    public string resourceNamePattern { get; init; } = "footballer_girl_fin{0}";

    /// <summary>The number of the picture to show, from 1.</summary>
    protected abstract int Choose(int pictures);

    protected override void OnStart()
    {
        const AssetBundleData.Type Kind = AssetBundleData.Type.CAMPAIGN;
        var bundle = ResourceLoaderCache.Instance.getCacheData(Kind.GetLabel()).bundle;
        var pictures = Enumerable.Range(1, MAX_INDEX)
            .TakeWhile(number => bundle?.Files.Any(file => Path.ChangeExtension(file, null) == NameOf(number)) == true).Count();
        ResourceLoaderCache.Instance.releaseCacheData(Kind.GetLabel());
        if (pictures is > 0 and < MAX_INDEX)
        {
            Object.Add(new ResourceLoader
            {
                assetBundleType = Kind, resName = NameOf(Choose(pictures)), searchMaterialName = surface, searchInChildren = false,
            });
        }
        Remove();
    }

    private string NameOf(int number) => string.Format(CultureInfo.InvariantCulture, resourceNamePattern, number);
}
