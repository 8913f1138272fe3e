using System.Numerics;
using System.Runtime.InteropServices;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>All flat pieces of a frame.</summary>
internal sealed class QuadList
{
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec4 vertexPlace;
        layout(location = 1) in vec2 vertexUv;
        layout(location = 2) in vec4 vertexColour;
        out vec2 uv;
        out vec4 tint;
        void main()
        {
            uv = vertexUv;
            tint = vertexColour;
            gl_Position = vertexPlace;
        }
        """;

    private const string Fragment = """
        #version 330
        in vec2 uv;
        in vec4 tint;
        uniform sampler2D picture;
        out vec4 result;
        void main() { result = texture(picture, uv) * tint; }
        """;

    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Corner(Vector4 Place, Vector2 Uv, uint Colour);

    private readonly GpuProgram program = new(Vertex, Fragment);
    private readonly QuadBuffer<Corner> buffer = new((4, false), (2, false), (4, true));
    private readonly Corner[] polygon = new Corner[8], cut = new Corner[8];

    public int Count => buffer.Count;

    public void Clear() => buffer.Clear();

    /// <summary>Each rectangle is a piece of its own, however many are drawn together.</summary>
    public PixelArea WriteTo(FrameRecord record, in DrawCommand command, (int X, int Y, int Width, int Height) pixels)
    {
        var area = default(PixelArea);
        for (var i = command.First; i < command.First + command.Count; i++)
        {
            var corners = buffer.Corners(i, 1);
            record.Add(command.Texture);
            record.Add(corners);
            area = area.With(record.EndPiece(
                PixelArea.Between([corners[0].Place, corners[1].Place, corners[2].Place, corners[3].Place], pixels)));
        }
        return area;
    }

    public void Upload() => buffer.Upload();

    public void Draw(GpuState state, uint texture, int first, int count)
    {
        state.Set(Blending.Over, writesDepth: false);
        state.CullBacks(false);
        state.Use(texture);
        state.Use(program);
        buffer.Draw(first, count);
        state.Draws++;
    }

    /// <summary>Draws a rectangle without area, so that the driver has its shader ready for such a texture.</summary>
    public void Rehearse(GpuState state, uint texture)
    {
        buffer.Add(default, default, default, default);
        Upload();
        Draw(state, texture, Count - 1, 1);
    }

    /// <summary>Adds a part of a rectangle, cut by a window when there is one.</summary>
    /// <param name="part">left, lower, right and upper edge as shares of the rectangle</param>
    /// <param name="uv">left, upper, right and lower edge on the texture</param>
    /// <param name="window">left, lower, right and upper edge in the camera's picture, each from -1 to 1</param>
    public void Add(in FlatShape shape, Vector4 part, Vector4 uv, Colour colour, Vector4? window)
    {
        var paint = Premultiply(colour);
        polygon[0] = new(shape.At(part.X, part.Y), new(uv.X, uv.W), paint);
        polygon[1] = new(shape.At(part.Z, part.Y), new(uv.Z, uv.W), paint);
        polygon[2] = new(shape.At(part.Z, part.W), new(uv.Z, uv.Y), paint);
        polygon[3] = new(shape.At(part.X, part.W), new(uv.X, uv.Y), paint);
        var count = window is { } edges ? Cut(edges) : 4;
        // A cut rectangle may have more corners: it becomes a fan of rectangles.
        for (var i = 1; i + 1 < count; i += 2) buffer.Add(polygon[0], polygon[i], polygon[i + 1], polygon[Math.Min(i + 2, count - 1)]);
    }

    private static uint Premultiply(Colour c)
    {
        return Byte(c.R * c.A) | Byte(c.G * c.A) << 8 | Byte(c.B * c.A) << 16 | Byte(c.A) << 24;
        static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + .5f);
    }

    /// <summary>Cuts the polygon at the four edges of a window, one after the other, and returns its number of corners.</summary>
    private int Cut(Vector4 edges)
    {
        var count = 4;
        Span<Vector4> sides = [new(1, 0, 0, -edges.X), new(0, 1, 0, -edges.Y), new(-1, 0, 0, edges.Z), new(0, -1, 0, edges.W)];
        foreach (var side in sides)
        {
            var kept = 0;
            for (var i = 0; i < count; i++)
            {
                var (a, b) = (polygon[i], polygon[(i + 1) % count]);
                float inA = Vector4.Dot(side, a.Place), inB = Vector4.Dot(side, b.Place);
                if (inA >= 0) cut[kept++] = a;
                if (inA >= 0 == inB >= 0) continue;
                var share = inA / (inA - inB);
                cut[kept++] = new(Vector4.Lerp(a.Place, b.Place, share), Vector2.Lerp(a.Uv, b.Uv, share), a.Colour);
            }
            count = kept;
            cut.AsSpan(0, count).CopyTo(polygon);
        }
        return count;
    }
}
