using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>A piece of a model as it is seen along -z in the light of the game: worked out once, painted with any cloth.</summary>
internal sealed class GarmentView
{
    /// <summary>What the items' shelf shows of it in a window of 1920 x 1080. It is drawn finer, then reduced: clean edges.</summary>
    private const int Size = 320, Finer = 2, Side = Size * Finer;

    private const float Margin = .05f, InsideShade = .45f;

    /// <summary>How much a lining shapes the edge that it shares with the cloth outside.</summary>
    private const float LiningShare = .1f;

    private static readonly Vector3 Key = Vector3.Normalize(new(-.5f, .75f, .85f)), Edge = Vector3.Normalize(new(.8f, .4f, -.55f));

    private readonly Vector2[] uvs = new Vector2[Side * Side];
    private readonly Vector3[] lights = new Vector3[Side * Side];
    private readonly float[] depths = new float[Side * Side];

    public GarmentView(Vertex[] vertices, ushort[] triangles, Quaternion turn)
    {
        Array.Fill(depths, float.MinValue);
        var seen = Array.ConvertAll(vertices, vertex => vertex with { Position = Vector3.Transform(vertex.Position, turn) });
        SmoothNormals(seen, triangles);
        var bounds = Bounds.Of([.. triangles.Select(corner => seen[corner])]);
        var scale = Side * (1 - 2 * Margin) / Math.Max(bounds.Size.X, bounds.Size.Y);
        foreach (ref var vertex in seen.AsSpan())
        {
            var place = (vertex.Position - bounds.Centre) * scale;
            vertex.Position = place with { X = place.X + Side / 2f, Y = Side / 2f - place.Y };
        }
        for (var i = 0; i < triangles.Length; i += 3) Expose(seen[triangles[i]], seen[triangles[i + 1]], seen[triangles[i + 2]]);
    }

    public byte[] Paint(string texture)
    {
        using var cloth = SKBitmap.Decode(texture).Copy(SKColorType.Rgba8888);
        var (width, height, colours) = (cloth.Width, cloth.Height, MemoryMarshal.Cast<byte, uint>(cloth.GetPixelSpan()).ToArray());
        using var picture = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        for (var i = 0; i < pixels.Length; i++)
        {
            if (depths[i] == float.MinValue) continue;
            var (x, y) = (Math.Clamp((int)(uvs[i].X * width), 0, width - 1), Math.Clamp((int)(uvs[i].Y * height), 0, height - 1));
            pixels[i] = Lit(colours[y * width + x], lights[i]);
        }
        using var small = picture.Resize(new SKImageInfo(Size, Size), new SKSamplingOptions(SKCubicResampler.Mitchell));
        return Canvas.ToFile(small);
    }

    /// <summary>The model's own normals are those of a dressed footballer: his shorts have a fold where his shirt covers them.</summary>
    private static void SmoothNormals(Vertex[] vertices, ushort[] triangles)
    {
        var normals = new Dictionary<Vector3, Vector3>();
        foreach (var corners in triangles.Chunk(3))
        {
            var (a, b, c) = (vertices[corners[0]], vertices[corners[1]], vertices[corners[2]]);
            var normal = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            // A lining has its colour from one spot of the texture. It looks inwards, and would turn the edge away from the light.
            if (a.Uv == b.Uv && b.Uv == c.Uv) normal *= LiningShare;
            foreach (var corner in (Vertex[])[a, b, c]) normals[corner.Position] = normals.GetValueOrDefault(corner.Position) + normal;
        }
        foreach (var corner in triangles) vertices[corner].Normal = Vector3.Normalize(normals[vertices[corner].Position]);
    }

    private void Expose(in Vertex a, in Vertex b, in Vertex c)
    {
        var area = Cross(a.Position, b.Position, c.Position);
        if (area == 0) return;
        var side = area < 0 ? 1 : InsideShade;                          // y grows downwards here, so the front runs the other way round
        var low = Vector3.Max(Vector3.Min(a.Position, Vector3.Min(b.Position, c.Position)), Vector3.Zero);
        var high = Vector3.Min(Vector3.Max(a.Position, Vector3.Max(b.Position, c.Position)), new(Side - 1));
        for (var y = (int)low.Y; y <= high.Y; y++)
        {
            for (var x = (int)low.X; x <= high.X; x++)
            {
                var point = new Vector3(x + .5f, y + .5f, 0);
                float u = Cross(b.Position, c.Position, point) / area, v = Cross(c.Position, a.Position, point) / area, w = 1 - u - v;
                var depth = a.Position.Z * u + b.Position.Z * v + c.Position.Z * w;
                var i = y * Side + x;
                if (u < 0 || v < 0 || w < 0 || depth <= depths[i]) continue;
                (depths[i], uvs[i]) = (depth, a.Uv * u + b.Uv * v + c.Uv * w);
                lights[i] = Light(Vector3.Normalize(a.Normal * u + b.Normal * v + c.Normal * w)) * side;
            }
        }
    }

    private static float Cross(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    private static Vector3 Light(Vector3 normal) =>
        Vector3.Lerp(new(.40f, .42f, .46f), new(.60f, .65f, .70f), normal.Y / 2 + .5f)
        + new Vector3(.58f, .53f, .46f) * Math.Max(Vector3.Dot(normal, Key), 0)
        + new Vector3(.26f, .34f, .40f) * Math.Max(Vector3.Dot(normal, Edge), 0);

    private static uint Lit(uint colour, Vector3 light)
    {
        uint Part(int shift, float share) => (uint)Math.Min((colour >> shift & 255) * share, 255) << shift;
        return Part(0, light.X) | Part(8, light.Y) | Part(16, light.Z) | 255u << 24;
    }
}
