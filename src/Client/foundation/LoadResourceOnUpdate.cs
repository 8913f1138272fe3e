using Zel.Engine;

namespace Zel;

/// <summary>Puts a picture of the player's region on its object, in the first frame.</summary>
public sealed class LoadResourceOnUpdate : Component
{
    public enum TYPE
    {
        /// <summary>The look is a surface of its own in the bundle. Our bundles hold pictures, from which both kinds make one.</summary>
        MATERIAL,
        TEXTURE,
    }

    public TYPE type { get; init; }

    /// <summary>Only the part after the last slash counts.</summary>
    public string resourcePath { get; init; } = "";

    public bool isLoaded { get; private set; }

    protected override void OnFrame()
    {
        if (isLoaded) return;
        isLoaded = true;
        var name = resourcePath[(resourcePath.LastIndexOf('/') + 1)..];
        if (name.Length == 0 || Get<Renderer>() is not { } renderer) return;
        if (Pictures.Load(AssetBundleData.Type.LOCALE.GetLabel(), name) is { } texture) Show(renderer, texture);
    }

    private static void Show(Renderer renderer, Texture texture)
    {
        if (renderer is Picture picture) picture.Texture = texture;
        else if (renderer is MeshRenderer mesh)
            mesh.Materials = [new(texture.Name) { Texture = texture, Shader = Shader.Unlit, IsTransparent = true }];
    }
}
