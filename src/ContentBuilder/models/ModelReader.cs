/*
 * Builds an engine model from a .glb: one mesh for each node that has one, and a skeleton if the
 * file has a skin. Read fetches the skeleton first, because the meshes share it. ReadMesh then
 * joins a mesh's primitives into one list of vertices and one of indices, with a submesh for each
 * primitive's material. Handedness is left alone here; whoever needs the game's space mirrors the
 * result.
 */
using System.Numerics;
using System.Text.Json;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>Reads a model in the right-handed space of its file. Objects stand where they were modelled.</summary>
public static class ModelReader
{
    /// <summary>Heel and toe cap, ahead of the joints that carry them.</summary>
    private static readonly (string Joint, float Ahead)[] Soles =
        [("LeftFoot", -.06f), ("RightFoot", -.06f), ("LeftToeBase", .11f), ("RightToeBase", .11f)];

    public static Model Read(string path)
    {
        var glb = new Glb(path);
        // The first skin serves the whole file, and without skins the meshes get no skeleton.
        var skeleton = glb.Description.TryGetProperty("skins", out var skins) ? ReadSkeleton(glb, skins[0]) : null;
        var meshes = glb.Description.GetProperty("nodes").EnumerateArray()
            .Where(node => node.TryGetProperty("mesh", out _))
            .Select(node => ReadMesh(glb, node, skeleton));
        return new Model(Path.GetFileNameWithoutExtension(path), [.. meshes]);
    }

    private static Skeleton ReadSkeleton(Glb glb, JsonElement skin)
    {
        var nodes = glb.Description.GetProperty("nodes");
        var joints = skin.GetProperty("joints").EnumerateArray().Select(joint => joint.GetInt32()).ToArray();
        var names = joints.Select(joint => nodes[joint].GetProperty("name").GetString()!).ToArray();
        // Parents are positions in the joint list, not node numbers. A joint that no other joint
        // has as a child gets -1 and counts as a root.
        var parents = joints.Select(joint => Array.FindIndex(joints, other => Children(nodes[other]).Contains(joint))).ToArray();
        var rest = new Vector3[joints.Length];
        for (var i = 0; i < joints.Length; i++)
        {
            var node = nodes[joints[i]];
            // The skeleton keeps only places for its rest pose, so a turn at rest would be lost
            // and the children would land in the wrong spot.
            if (node.TryGetProperty("rotation", out _)) throw new InvalidDataException($"the joint {names[i]} is turned at rest");
            // The sum below reads the parent's finished place, so parents have to come first; a
            // root's -1 passes.
            if (parents[i] >= i) throw new InvalidDataException($"the joint {names[i]} stands before its parent");
            var place = node.TryGetProperty("translation", out var t)
                ? new Vector3(t[0].GetSingle(), t[1].GetSingle(), t[2].GetSingle()) : default;
            // Translations are relative to the parent: a hip at height 1 with a child .4 above it
            // puts the child at 1.4.
            rest[i] = place + (parents[i] < 0 ? default : rest[parents[i]]);
        }
        // Joints that the skeleton lacks give no sole. Of the joint's place only x is kept: a
        // LeftFoot resting at (.1, .08, -.02) gives the point (.1, 0, -.06).
        var soles = Soles.Select(sole => (Joint: Array.IndexOf(names, sole.Joint), sole.Ahead)).Where(sole => sole.Joint >= 0)
            .Select(sole => new Sole(sole.Joint, rest[sole.Joint] with { Y = 0, Z = sole.Ahead }));
        return new Skeleton(names, parents, rest, [.. soles]);
    }

    private static IEnumerable<int> Children(JsonElement node) =>
        node.TryGetProperty("children", out var children) ? children.EnumerateArray().Select(child => child.GetInt32()) : [];

    private static Mesh ReadMesh(Glb glb, JsonElement node, Skeleton? skeleton)
    {
        var materials = glb.Description.GetProperty("materials");
        var (vertices, indices, parts) = (new List<Vertex>(), new List<ushort>(), new List<SubMesh>());
        var mesh = glb.Description.GetProperty("meshes")[node.GetProperty("mesh").GetInt32()];
        foreach (var primitive in mesh.GetProperty("primitives").EnumerateArray())
        {
            var (first, start) = (vertices.Count, indices.Count);
            vertices.AddRange(ReadVertices(glb, primitive.GetProperty("attributes")));
            // Each primitive counts its corners from 0, so they move up by the vertices already
            // gathered: after 300 of them, corner 5 becomes 305. The checked cast throws beyond
            // 65535, where wrapping would silently join the wrong corners.
            foreach (var index in glb.Shorts(primitive.GetProperty("indices"))) indices.Add(checked((ushort)(index + first)));
            var material = materials[primitive.GetProperty("material").GetInt32()].GetProperty("name").GetString()!;
            parts.Add(new SubMesh(material, start, indices.Count - start));
        }
        return new Mesh(node.GetProperty("name").GetString()!, [.. vertices], [.. indices], [.. parts], skeleton);
    }

    private static Vertex[] ReadVertices(Glb glb, JsonElement attributes)
    {
        var places = glb.Vectors3(attributes.GetProperty("POSITION"));
        var normals = glb.Vectors3(attributes.GetProperty("NORMAL"));
        var uvs = glb.Vectors2(attributes.GetProperty("TEXCOORD_0"));
        // Colours, joints and weights may be missing; an empty span marks that, and the vertex
        // then keeps what its constructor gave it. The three attributes above are required.
        var colours = attributes.TryGetProperty("COLOR_0", out var accessor) ? glb.Bytes4(accessor) : default;
        var joints = attributes.TryGetProperty("JOINTS_0", out accessor) ? glb.Bytes4(accessor) : default;
        var weights = attributes.TryGetProperty("WEIGHTS_0", out accessor) ? glb.Vectors4(accessor) : default;
        var vertices = new Vertex[places.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new Vertex(places[i], normals[i], uvs[i]);
            if (!colours.IsEmpty) vertices[i].Colour = colours[i];
            if (!joints.IsEmpty) (vertices[i].Joints, vertices[i].Weights) = (joints[i], Shares(weights[i]));
        }
        return vertices;
    }

    /// <summary>Four shares of 1 as four bytes that add up to 255; the first, which is the largest, takes the rounding.</summary>
    private static uint Shares(Vector4 weights)
    {
        uint second = Round(weights.Y), third = Round(weights.Z), fourth = Round(weights.W);
        // Weights of .6, .4, 0 and 0 become 153, 102, 0 and 0. The first lands in the lowest byte,
        // which matches the order of the joints from Bytes4.
        return 255 - second - third - fourth | second << 8 | third << 16 | fourth << 24;

        static uint Round(float share) => (uint)MathF.Round(share * 255);
    }
}
