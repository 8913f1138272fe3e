using Zel.Engine;

namespace Zel;

/// <summary>Puts one picture of a bundle on the surfaces of a name, when its object appears for the first time.</summary>
public sealed class ResourceLoader : Component
{
    public AssetBundleData.Type assetBundleType { get; init; } = AssetBundleData.Type.LOCALE;

    public string resName { get; init; } = "";

    /// <summary>The material to change. A flat picture has none: it goes by the name of its object.</summary>
    public string searchMaterialName { get; init; } = "";

    /// <summary>Where to look; the own object when the layout names none.</summary>
    public List<SceneObject> searchObjects { get; init; } = [];

    public bool searchInChildren { get; init; } = true;

    protected override void OnStart()
    {
        if (resName.Length == 0 || searchMaterialName.Length == 0) return;
        var bundle = assetBundleType.GetLabel();
        if (Pictures.Load(bundle, resName) is { } texture) Show(texture);
        else Debug.Log($"{resName} is not in {bundle}");
    }

    private void Show(Texture texture)
    {
        var roots = searchObjects.Count > 0 ? searchObjects : [Object];
        var objects = roots.SelectMany(root => searchInChildren ? root.Tree() : [root]).ToList();
        foreach (var picture in objects.Where(o => o.Name == searchMaterialName).SelectMany(o => o.GetAll<Picture>()))
            picture.Texture = texture;
        foreach (var material in objects.SelectMany(o => o.GetAll<MeshRenderer>()).SelectMany(mesh => mesh.Materials))
            if (material.Name == searchMaterialName)
                (material.Texture, material.Shader, material.IsTransparent) = (texture, Shader.Unlit, true);
    }
}
