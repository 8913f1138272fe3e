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

    /// <summary>How far from the middle short sleeves reach, in metres, and how far down long ones are let, in radians.</summary>
    private const float ShortSleeve = .4f, Drop = .45f;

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
        ushort[] shown = [.. triangles.SelectMany(corners => corners)];
        var hasLongSleeves = Material == "shirt" && shown.Any(corner => mesh.Vertices[corner].Position.X > ShortSleeve);
        var vertices = hasLongSleeves ? Array.ConvertAll(mesh.Vertices, vertex => Hang(vertex, mesh.Skeleton!)) : mesh.Vertices;
        return new GarmentView(vertices, shown, Angles.ToRotation(angles));
    }

    /// <summary>Stretched out, long sleeves would leave their shirt half as large as those beside it.</summary>
    private static Vertex Hang(Vertex vertex, Skeleton body)
    {
        var (side, turn) = vertex.Position.X > 0 ? ("Left", -Drop) : ("Right", Drop);
        var (arm, foreArm, share) = (body.IndexOf(side + "Arm"), body.IndexOf(side + "ForeArm"), 0f);
        for (var shift = 0; shift < 32; shift += 8)
        {
            var joint = vertex.Joints >> shift & 255;
            if (joint == arm || joint == foreArm) share += (vertex.Weights >> shift & 255) / 255f;
        }
        var shoulder = body.Rest[arm];
        var hanging = shoulder + Vector3.Transform(vertex.Position - shoulder, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn));
        return vertex with { Position = Vector3.Lerp(vertex.Position, hanging, share) };
    }
}
