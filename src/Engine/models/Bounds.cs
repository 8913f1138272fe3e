/*
 * Finds the smallest axis-aligned box around a mesh's stored vertices in a single pass.
 */
using System.Numerics;

namespace Zel.Engine;

/// <summary>The box around something, its sides along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Bounds Of(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty) return default;
        // Starting from a real corner keeps the origin out: x values 2 and 5 give 2 to 5, not 0 to
        // 5.
        var (min, max) = (vertices[0].Position, vertices[0].Position);
        foreach (ref readonly var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return new Bounds(min, max);
    }
}
