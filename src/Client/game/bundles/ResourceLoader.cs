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

    /// <summary>The shader of the new material; without one it is unlit and transparent.</summary>
    public Shader? shader { get; init; }

    /// <summary>All surfaces get one new material; otherwise each keeps its look and only gets the picture.</summary>
    public bool shareSameMaterial { get; init; } = true;

    /// <summary>The material is changed in place, for everybody else who has it too.</summary>
    public bool modifySharedMaterial { get; init; }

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
        var shared = new Material(searchMaterialName)
        {
            Texture = texture,
            Shader = shader ?? Shader.Unlit,
            IsTransparent = !shader.HasValue
        };
        foreach (var mesh in objects.SelectMany(o => o.GetAll<MeshRenderer>()))
            mesh.Materials = Array.ConvertAll(mesh.Materials, Change);

        Material Change(Material material)
        {
            if (material.Name != searchMaterialName) return material;
            if (shareSameMaterial && !modifySharedMaterial) return shared;
            var changed = modifySharedMaterial ? material : material.Copy();
            changed.Texture = texture;
            return changed;
        }
    }
}
