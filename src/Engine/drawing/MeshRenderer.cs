using System.Numerics;

namespace Zel.Engine;

/// <summary>Draws a mesh, bent by an animation when it has a skeleton.</summary>
public sealed class MeshRenderer : Renderer
{
    private Mesh? mesh;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            var count = value?.SubMeshes.Length ?? 0;
            if (Materials.Length != count)
                Materials = [.. Enumerable.Range(0, count)
                    .Select(i => i < Materials.Length ? Materials[i] : new Material(value!.SubMeshes[i].Material))];
        }
    }

    /// <summary>One for each range of the mesh.</summary>
    public Material[] Materials { get; set; } = [];

    /// <summary>A camera may come at any moment: the graphics card keeps mesh and pictures ready, though none sees it yet.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>Bends the mesh; it must know the mesh's skeleton. Without it the mesh stands as it was modelled.</summary>
    public Animator? Animator { get; set; }

    /// <summary>Three rows a joint, as the shader wants them; empty for a mesh that does not bend.</summary>
    public ReadOnlySpan<Vector4> Joints => Animator is null || mesh?.Skeleton is null ? [] : Animator.Bones;

    /// <summary>Throws a flat shadow on the ground, y = 0.</summary>
    public bool CastsShadow { get; set; }

    public override IEnumerable<IColoured> ColouredParts => Materials;

    public override Bounds Bounds => mesh?.Bounds ?? default;
}
