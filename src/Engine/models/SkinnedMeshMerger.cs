using System.Numerics;

namespace Zel.Engine;

/// <summary>Makes one mesh of several parts that bend with the same figure.</summary>
public static class SkinnedMeshMerger
{
    /// <summary>
    /// The parts' vertices one after the other, and each of their materials as a range of its own. A joint is found in the skeleton
    /// by its name; what hangs on a joint that the skeleton lacks follows the root.
    /// </summary>
    public static Mesh Merge(string name, Skeleton skeleton, params ReadOnlySpan<Mesh> parts)
    {
        int vertexCount = 0, indexCount = 0;
        foreach (var part in parts) (vertexCount, indexCount) = (vertexCount + part.Vertices.Length, indexCount + part.Indices.Length);
        if (vertexCount > ushort.MaxValue + 1)
            throw new ArgumentException($"{name} would have {vertexCount} vertices, more than an index can name");
        var vertices = new Vertex[vertexCount];
        var indices = new ushort[indexCount];
        var subMeshes = new List<SubMesh>();
        int vertex = 0, index = 0;
        foreach (var part in parts)
        {
            foreach (var range in part.SubMeshes) subMeshes.Add(range with { First = range.First + index });
            foreach (var i in part.Indices) indices[index++] = (ushort)(i + vertex);
            var numbers = Renumber(part.Skeleton, skeleton);
            foreach (ref readonly var corner in part.Vertices.AsSpan())
            {
                vertices[vertex++] = numbers == null ? corner : corner with { Joints = Renumber(corner.Joints, numbers) };
            }
        }
        return new Mesh(name, vertices, indices, [.. subMeshes], skeleton);
    }

    /// <summary>Makes a stiff thing follow one joint, as if it had been modelled on the figure.</summary>
    /// <param name="place">where it is at rest, seen from the joint</param>
    public static Mesh Bind(Mesh thing, Skeleton skeleton, string joint, Matrix4x4 place)
    {
        var number = skeleton.IndexOf(joint);
        if (number < 0) throw new ArgumentException($"there is no joint {joint}");
        place.Translation += skeleton.Rest[number];
        var vertices = Array.ConvertAll(thing.Vertices, corner => corner with
        {
            Position = Vector3.Transform(corner.Position, place),
            Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, place)),
            Joints = (uint)number,
            Weights = byte.MaxValue
        });
        return new Mesh(thing.Name, vertices, thing.Indices, thing.SubMeshes, skeleton);
    }

    /// <summary>The new number of each joint; nothing when both skeletons number alike.</summary>
    private static byte[]? Renumber(Skeleton? from, Skeleton to)
    {
        if (from == null || from.Names.SequenceEqual(to.Names)) return null;
        return [.. from.Names.ToArray().Select(name => (byte)Math.Max(to.IndexOf(name), 0))];
    }

    private static uint Renumber(uint joints, byte[] numbers) =>
        (uint)(numbers[(byte)joints] | numbers[(byte)(joints >> 8)] << 8
            | numbers[(byte)(joints >> 16)] << 16 | numbers[joints >> 24] << 24);
}
