/*
 * Collects the corners of rectangles in a list, then copies them to the graphics card and draws
 * ranges of them as indexed triangles. A frame goes through Clear, Add, Upload and Draw in that
 * order, since Draw reads what the last Upload wrote. Upload goes round three copies on the card
 * and has Grow make larger ones when the rectangles no longer fit.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>Rectangles that are written anew for every frame, four corners each.</summary>
/// <param name="attributes">the parts of a corner in order: how many numbers, and whether they are bytes that stand for shares</param>
internal sealed unsafe class QuadBuffer<TCorner>(params (int Count, bool IsBytes)[] attributes) where TCorner : unmanaged
{
    private const int Most = 16383;                                     // with more, an index couldn't name the corners
    private const int Least = 256;

    private sealed record Copy(uint Array, uint Vertices, uint Indices);

    private readonly List<TCorner> corners = [];
    private readonly Copy?[] copies = new Copy?[3];                     // the card may still read the last one
    private int room, current;

    public int Count => corners.Count / 4;

    public void Clear() => corners.Clear();

    public ReadOnlySpan<TCorner> Corners(int first, int count) => CollectionsMarshal.AsSpan(corners).Slice(first * 4, count * 4);

    public void Add(in TCorner a, in TCorner b, in TCorner c, in TCorner d)
    {
        // A rectangle beyond the limit is dropped and Count stays as it is. The last index is then
        // 16383 * 4 - 1 = 65531, which a ushort holds.
        if (Count >= Most) return;
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
        corners.Add(d);
    }

    public void Upload()
    {
        if (corners.Count == 0) return;
        if (Count > room) Grow();
        current = (current + 1) % copies.Length;
        fixed (TCorner* first = CollectionsMarshal.AsSpan(corners))
            Rlgl.UpdateVertexBuffer(copies[current]!.Vertices, first, corners.Count * sizeof(TCorner), 0);
    }

    /// <summary>
    /// Both numbers count rectangles, of six indices each. The current copy is null until an Upload
    /// has had corners to write.
    /// </summary>
    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(copies[current]!.Array);
        Rlgl.DrawVertexArrayElements(first * 6, count * 6, null);
    }

    private void Grow()
    {
        // Twice the need leaves room to spare: 300 rectangles make room for 600.
        room = Math.Clamp(Count * 2, Least, Most);
        var indices = new ushort[room * 6];
        // Two triangles share the corners 0 and 2; rectangle 1 gets 4, 5, 6, 4, 6, 7.
        for (var i = 0; i < room; i++)
            for (var j = 0; j < 6; j++)
                indices[i * 6 + j] = (ushort)(i * 4 + "012023"[j] - '0');
        for (var i = 0; i < copies.Length; i++)
        {
            if (copies[i] is { } old)
            {
                Rlgl.UnloadVertexArray(old.Array);
                Rlgl.UnloadVertexBuffer(old.Vertices);
                Rlgl.UnloadVertexBuffer(old.Indices);
            }
            copies[i] = Load(indices);
        }
        Rlgl.DisableVertexArray();
    }

    private Copy Load(ushort[] indices)
    {
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        var vertices = Rlgl.LoadVertexBuffer(null, room * 4 * sizeof(TCorner), true);
        var offset = 0;
        for (var a = 0; a < attributes.Length; a++)
        {
            var (count, isBytes) = attributes[a];
            Rlgl.SetVertexAttribute((uint)a, count, isBytes ? Rlgl.UNSIGNED_BYTE : Rlgl.FLOAT, isBytes, sizeof(TCorner), offset);
            Rlgl.EnableVertexAttribute((uint)a);
            // The attributes must follow the fields of TCorner without gaps: four floats, two
            // floats and four bytes start at 0, 16 and 24.
            offset += count * (isBytes ? 1 : sizeof(float));
        }
        // The array is still bound here, so it remembers this index buffer and Draw needs to bind
        // nothing else.
        fixed (ushort* first = indices)
            return new(array, vertices, Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false));
    }
}
