using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>Rectangles that are written anew for every frame, four corners each.</summary>
internal sealed unsafe class QuadBuffer<TCorner> where TCorner : unmanaged
{
    public const int Most = 16383;                                      // with more, an index couldn't name the corners

    private const int Buffers = 3;                                      // the card may still read the last one

    private readonly List<TCorner> corners = [];
    private readonly uint[] arrays = new uint[Buffers], vertices = new uint[Buffers];
    private readonly int most;
    private int current;

    /// <param name="attributes">the parts of a corner in order: how many numbers, and whether they are bytes that stand for shares</param>
    public QuadBuffer(int most, params ReadOnlySpan<(int Count, bool IsBytes)> attributes)
    {
        this.most = most;
        var indices = new ushort[most * 6];
        for (var i = 0; i < most; i++)
            for (var j = 0; j < 6; j++)
                indices[i * 6 + j] = (ushort)(i * 4 + "012023"[j] - '0');
        for (var i = 0; i < Buffers; i++)
        {
            arrays[i] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(arrays[i]);
            vertices[i] = Rlgl.LoadVertexBuffer(null, most * 4 * sizeof(TCorner), true);
            var offset = 0;
            for (var a = 0; a < attributes.Length; a++)
            {
                var (count, isBytes) = attributes[a];
                Rlgl.SetVertexAttribute((uint)a, count, isBytes ? Rlgl.UNSIGNED_BYTE : Rlgl.FLOAT, isBytes, sizeof(TCorner), offset);
                Rlgl.EnableVertexAttribute((uint)a);
                offset += count * (isBytes ? 1 : sizeof(float));
            }
            fixed (ushort* first = indices) Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        }
        Rlgl.DisableVertexArray();
    }

    public int Count => corners.Count / 4;

    public void Clear() => corners.Clear();

    public void Add(in TCorner a, in TCorner b, in TCorner c, in TCorner d)
    {
        if (Count >= most) return;
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
        corners.Add(d);
    }

    public void Upload()
    {
        if (corners.Count == 0) return;
        current = (current + 1) % Buffers;
        fixed (TCorner* first = CollectionsMarshal.AsSpan(corners)) Rlgl.UpdateVertexBuffer(vertices[current], first, corners.Count * sizeof(TCorner), 0);
    }

    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(arrays[current]);
        Rlgl.DrawVertexArrayElements(first * 6, count * 6, null);
    }
}
