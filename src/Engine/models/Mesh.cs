namespace Zel.Engine;

/// <summary>Triangles to draw. Seen from their front, their corners run counter-clockwise.</summary>
public sealed class Mesh(string name, Vertex[] vertices, ushort[] indices, SubMesh[] subMeshes, Skeleton? skeleton = null)
{
    public string Name { get; } = name;
    public Vertex[] Vertices { get; private set; } = vertices;
    public ushort[] Indices { get; private set; } = indices;

    /// <summary>One range for each material, in the order of a renderer's materials.</summary>
    public SubMesh[] SubMeshes { get; private set; } = subMeshes;

    /// <summary>What the vertices' joints are numbered by; none for a mesh that does not bend.</summary>
    public Skeleton? Skeleton { get; } = skeleton;

    /// <summary>The box around the vertices as they are stored, not as a pose bends them.</summary>
    public Bounds Bounds { get; private set; } = Bounds.Of(vertices);

    /// <summary>Grows with every change, so that whoever holds a copy knows when it is old.</summary>
    public int Version { get; private set; }

    /// <summary>To be called after writing into <see cref="Vertices"/> or <see cref="Indices"/>.</summary>
    public void Changed()
    {
        Bounds = Bounds.Of(Vertices);
        Version++;
    }

    /// <summary>Takes another shape under the same name.</summary>
    public void Replace(Vertex[] vertices, ushort[] indices, SubMesh[] subMeshes)
    {
        (Vertices, Indices, SubMeshes) = (vertices, indices, subMeshes);
        Changed();
    }
}
