using System.Numerics;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>
/// Takes right-handed art into the left-handed world (x right, y up, z away from the viewer) by mirroring one axis. The order of
/// the corners stays, because the view mirrors once more.
/// </summary>
public static class Handedness
{
    /// <summary>For figures and what they wear: they go on looking along +z, their left side becomes -x.</summary>
    public static readonly Vector3 Figure = new(-1, 1, 1);

    /// <summary>For everything else: what stood in front of the viewer still does, and its writing can be read.</summary>
    public static readonly Vector3 Scenery = new(1, 1, -1);

    public static Model Mirror(Model model, Vector3 axes)
    {
        var skeletons = model.Meshes.Select(mesh => mesh.Skeleton).OfType<Skeleton>().Distinct().ToDictionary(s => s, s => Mirror(s, axes));
        return new Model(model.Name, [.. model.Meshes.Select(mesh => new Mesh(
            mesh.Name,
            Array.ConvertAll(mesh.Vertices, vertex => vertex with { Position = vertex.Position * axes, Normal = vertex.Normal * axes }),
            mesh.Indices, mesh.SubMeshes, mesh.Skeleton == null ? null : skeletons[mesh.Skeleton]))]);
    }

    private static Skeleton Mirror(Skeleton skeleton, Vector3 axes) => new(
        skeleton.Names.ToArray(), skeleton.Parents.ToArray(), Array.ConvertAll(skeleton.Rest.ToArray(), place => place * axes),
        Array.ConvertAll(skeleton.Soles.ToArray(), sole => sole with { Point = sole.Point * axes }));
}
