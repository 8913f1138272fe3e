using System.Numerics;
using Zel.Engine;

namespace Zel.PlayerAvatar;

/// <summary>The golden stars around a footballer who went beyond his limit.</summary>
internal static class StarRingLayout
{
    private const int Stars = 6, Points = 5;
    private const float Radius = .52f, Size = .075f, Waist = .45f, Thickness = .3f;

    private static readonly Mesh Ring = Create();

    [Template("Footballer/effect_star")]
    private static SceneObject Build() => new()
    {
        Components =
        {
            new StarRing(),
            new MeshRenderer { Mesh = Ring, Materials = [new Material("star") { Colour = Colour.Hex("#FFD44A") }] },
        },
    };

    private static Mesh Create()
    {
        var vertices = new List<Vertex>();
        for (var star = 0; star < Stars; star++)
        {
            var place = Matrix4x4.CreateTranslation(0, 0, Radius) * Matrix4x4.CreateRotationY(star * MathF.Tau / Stars);
            // Each point has two faces to the front and two to the back, which meet in the raised middle.
            for (var corner = 0; corner < 2 * Points; corner++)
            {
                var (from, to, middle) = (Corner(corner), Corner(corner + 1), new Vector3(0, 0, Size * Thickness));
                Add(vertices, place, from, middle, to);
                Add(vertices, place, to, -middle, from);
            }
        }
        return new Mesh("stars", [.. vertices],
            [.. Enumerable.Range(0, vertices.Count).Select(i => (ushort)i)], [new SubMesh("star", 0, vertices.Count)]);
    }

    /// <summary>The star's outline: tips and the dents between them take turns.</summary>
    private static Vector3 Corner(int number)
    {
        var (sin, cos) = MathF.SinCos(number * MathF.PI / Points);
        return new Vector3(sin, cos, 0) * (number % 2 == 0 ? Size : Size * Waist);
    }

    private static void Add(List<Vertex> vertices, in Matrix4x4 place, params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.TransformNormal(Vector3.Normalize(Vector3.Cross(corners[2] - corners[0], corners[1] - corners[0])), place);
        foreach (var corner in corners) vertices.Add(new Vertex(Vector3.Transform(corner, place), normal, default));
    }
}
