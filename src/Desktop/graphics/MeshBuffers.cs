/*
 * Holds a mesh as one vertex array with a vertex buffer and an index buffer. Use must bind the
 * array before Draw, which is static and draws from whichever array is bound. Renew overwrites
 * both buffers in place as long as the counts are unchanged.
 */
using System.Runtime.InteropServices;
using Raylib_cs;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>A mesh on the graphics card.</summary>
internal sealed unsafe class MeshBuffers
{
    private readonly uint array, vertices, indices;
    private readonly (int Vertices, int Indices) counts;

    public MeshBuffers(Mesh mesh)
    {
        FrameRecord.Uploads++;
        counts = (mesh.Vertices.Length, mesh.Indices.Length);
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* first = mesh.Vertices) vertices = Rlgl.LoadVertexBuffer(first, mesh.Vertices.Length * Vertex.Size, false);
        // The numbers are the locations in the vertex shader of MeshProgram. Colours and weights
        // are read as shares, so byte 255 becomes 1, while joints keep their whole numbers.
        Attribute(0, 3, Rlgl.FLOAT, false, nameof(Vertex.Position));
        Attribute(1, 3, Rlgl.FLOAT, false, nameof(Vertex.Normal));
        Attribute(2, 2, Rlgl.FLOAT, false, nameof(Vertex.Uv));
        Attribute(3, 4, Rlgl.UNSIGNED_BYTE, true, nameof(Vertex.Colour));
        Attribute(4, 4, Rlgl.UNSIGNED_BYTE, false, nameof(Vertex.Joints));
        Attribute(5, 4, Rlgl.UNSIGNED_BYTE, true, nameof(Vertex.Weights));
        fixed (ushort* first = mesh.Indices) indices = Rlgl.LoadVertexBufferElement(first, mesh.Indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public uint Id => array;

    /// <summary>Takes over a changed mesh; false when it no longer fits.</summary>
    public bool Renew(Mesh mesh)
    {
        if (counts != (mesh.Vertices.Length, mesh.Indices.Length)) return false;
        FrameRecord.Uploads++;
        // The index buffer's binding belongs to the bound vertex array, so without this the update
        // could change the indices of another mesh's array.
        Use();
        fixed (Vertex* first = mesh.Vertices) Rlgl.UpdateVertexBuffer(vertices, first, counts.Vertices * Vertex.Size, 0);
        fixed (ushort* first = mesh.Indices) Rlgl.UpdateVertexBufferElements(indices, first, counts.Indices * sizeof(ushort), 0);
        Rlgl.DisableVertexArray();
        return true;
    }

    public void Use() => Rlgl.EnableVertexArray(array);

    public static void Draw(SubMesh part) => Rlgl.DrawVertexArrayElements(part.First, part.Count, null);

    public void Unload()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indices);
    }

    private static void Attribute(uint number, int parts, int type, bool isShare, string field)
    {
        // The offset is looked up by the name that the compiler gives an automatic property's
        // field; a property with a hand-written field would not be found and would throw.
        Rlgl.SetVertexAttribute(number, parts, type, isShare, Vertex.Size, (int)Marshal.OffsetOf<Vertex>($"<{field}>k__BackingField"));
        Rlgl.EnableVertexAttribute(number);
    }
}
