using Zel.Engine;

namespace Zel.Match;

/// <summary>The ball as one sees it, 22 centimetres wide.</summary>
internal static class BallModel
{
    /// <summary>Nothing while the art is missing.</summary>
    public static MeshRenderer? Create()
    {
        var resources = World.Current.Resources;
        if (resources.Model("Stadium/ball")?.Meshes[0] is not { } mesh) return null;
        var look = new Material("ball") { Texture = resources.Texture("Stadium/Textures/ball"), Queue = StadiumModel.BallQueue };
        return new() { Mesh = mesh, Materials = [look], CastsShadow = true };
    }
}
