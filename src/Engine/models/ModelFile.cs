/*
 * Writes a model to a stream and rebuilds it, checking each mesh before it is handed out.
 * Skeletons come first, once each, and a mesh names its own by position in that list, so meshes
 * that shared a skeleton share one again after loading. Write and Read must keep the same order of
 * fields, and both leave the stream open.
 */
using System.Numerics;
using System.Text;

namespace Zel.Engine;

/// <summary>Models as files that load with a few copies.</summary>
public static class ModelFile
{
    public const string Extension = ".zm";
    public const uint Mark = 0x31_4D_5A;                               // "ZM1"

    public static void Write(Stream stream, Model model)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write(Mark);
        writer.Write(model.Name);
        // Distinct compares references here, as Skeleton defines no equality: two equal but
        // separate skeletons are both stored.
        var skeletons = model.Meshes.Select(mesh => mesh.Skeleton).OfType<Skeleton>().Distinct().ToList();
        writer.WriteList(skeletons, skeleton => Write(writer, skeleton));
        writer.WriteList(model.Meshes, mesh => Write(writer, mesh, skeletons));
    }

    public static Model Read(Stream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        reader.Expect(Mark);
        var name = reader.ReadString();
        var skeletons = reader.ReadList(() => ReadSkeleton(reader));
        return new Model(name, reader.ReadList(() => ReadMesh(reader, skeletons)));
    }

    private static void Write(BinaryWriter writer, Skeleton skeleton)
    {
        writer.WriteList(skeleton.Names.ToArray(), writer.Write);
        writer.WriteArray(skeleton.Parents);
        writer.WriteArray(skeleton.Rest);
        writer.WriteArray(skeleton.Soles);
    }

    private static Skeleton ReadSkeleton(BinaryReader reader) =>
        new(reader.ReadList(reader.ReadString), reader.ReadArray<int>(), reader.ReadArray<Vector3>(), reader.ReadArray<Sole>());

    private static void Write(BinaryWriter writer, Mesh mesh, List<Skeleton> skeletons)
    {
        writer.Write(mesh.Name);
        // -1 stands for a mesh without a skeleton; ReadMesh turns any negative number into null.
        writer.Write(mesh.Skeleton == null ? -1 : skeletons.IndexOf(mesh.Skeleton));
        writer.WriteList(mesh.SubMeshes, part =>
        {
            writer.Write(part.Material);
            writer.Write(part.First);
            writer.Write(part.Count);
        });
        writer.WriteArray<Vertex>(mesh.Vertices);
        writer.WriteArray<ushort>(mesh.Indices);
    }

    private static Mesh ReadMesh(BinaryReader reader, Skeleton[] skeletons)
    {
        var name = reader.ReadString();
        var skeleton = reader.ReadInt32();
        var parts = reader.ReadList(() => new SubMesh(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32()));
        // Arguments are evaluated from left to right, so vertices are read before indices, as they
        // were written.
        var mesh = new Mesh(name, reader.ReadArray<Vertex>(), reader.ReadArray<ushort>(), parts, skeleton < 0 ? null : skeletons[skeleton]);
        return IsSound(mesh) ? mesh : throw new InvalidDataException($"the mesh {name} is broken");
    }

    /// <summary>Whether it is safe to draw: a graphics driver reads wherever the numbers point.</summary>
    private static bool IsSound(Mesh mesh)
    {
        // Without vertices last is -1, and then a single index is enough to refuse the mesh.
        var (count, last) = (mesh.Indices.Length, mesh.Vertices.Length - 1);
        // A mesh without a skeleton counts as having one joint, so its joint numbers must all be
        // 0.
        var joints = mesh.Skeleton?.Count ?? 1;
        // Subtracting avoids the overflow that First + Count could have: of 30 indices, a range
        // from 24 may take 6 at most.
        return mesh.SubMeshes.All(part => part.First >= 0 && part.Count >= 0 && part.Count <= count - part.First)
            && Array.TrueForAll(mesh.Indices, index => index <= last)
            && Array.TrueForAll(mesh.Vertices, vertex => IsBelow(vertex.Joints, joints));
    }

    /// <summary>
    /// Tests all four packed numbers, whatever their weights: 0x00000201 holds 1, 2, 0, 0 and needs
    /// at least three joints.
    /// </summary>
    private static bool IsBelow(uint joints, int count) =>
        (byte)joints < count && (byte)(joints >> 8) < count && (byte)(joints >> 16) < count && joints >> 24 < count;
}
