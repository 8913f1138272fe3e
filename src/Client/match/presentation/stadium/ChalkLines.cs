using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Makes lines that stay whole at any distance of the strips that a stadium's model has for its chalk.</summary>
internal static class ChalkLines
{
    private const float StripWidth = .72f, LineWidth = .12f;

    public static Mesh From(Mesh strips)
    {
        var old = strips.Vertices;
        var corners = Array.ConvertAll(old, corner => corner with { Normal = default, Uv = default });
        var indices = strips.Indices;
        for (var i = 0; i < indices.Length; i++)
        {
            // Each side of each triangle: those that cross a strip join its two edges. The spots have none, and stay as they are.
            var (a, b) = (indices[i], indices[i % 3 == 2 ? i - 2 : i + 1]);
            var across = old[a].Position - old[b].Position;
            if (old[a].Uv == old[b].Uv || MathF.Abs(across.Length() - StripWidth) > .01f) continue;
            var (middle, toEdge) = (old[a].Position - across / 2, across * (LineWidth / StripWidth / 2));
            var side = MathF.Sign(old[a].Uv.Y - old[b].Uv.Y);
            corners[a] = new(middle, toEdge, Vector2.UnitX * side);
            corners[b] = new(middle, -toEdge, Vector2.UnitX * -side);
        }
        return new(strips.Name, corners, indices, strips.SubMeshes);
    }
}
