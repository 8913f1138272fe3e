using System.Collections.Concurrent;
using System.Numerics;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>The picture of a piece of a kit: the piece itself, taken off the footballer.</summary>
internal sealed record GarmentSource(string Path, string Name, string Body, string Material) : DrawnSource(Path, Name)
{
    /// <summary>How each piece is turned for its picture, in degrees about x, y and z, and whether one of a pair is enough.</summary>
    private static readonly Dictionary<string, (Vector3 Angles, bool IsSingle)> Turns = new()
    {
        ["shirt"] = (new(6, -18, 0), false),
        ["pants"] = (new(6, -18, 0), false),
        ["socks"] = (new(8, -30, 0), false),
        ["shoes"] = (new(28, -50, 0), false),
        ["gloves"] = (new(0, 70, 135), true),
    };

    private static readonly ConcurrentDictionary<(string Body, string Material), Lazy<GarmentView>> Seen = new();

    protected override IEnumerable<string> Files => [Path, Body];

    public override byte[] Make() => Seen.GetOrAdd((Body, Material), _ => new(Look)).Value.Paint(Path);

    private GarmentView Look()
    {
        var mesh = ModelReader.Read(Body).Meshes[0];
        var part = mesh.SubMeshes.Single(part => part.Material == Material);
        var (angles, isSingle) = Turns[Material];
        var triangles = mesh.Indices.Skip(part.First).Take(part.Count).Chunk(3);
        if (isSingle) triangles = triangles.Where(corners => corners.All(corner => mesh.Vertices[corner].Position.X > 0));
        return new GarmentView(mesh.Vertices, [.. triangles.SelectMany(corners => corners)], Angles.ToRotation(angles));
    }
}
