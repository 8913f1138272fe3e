/*
 * Holds a whole .glb in memory, with its JSON chunk parsed and its binary chunk located by the
 * constructor. The typed methods go through Numbers, which follows an accessor to its buffer view
 * and returns a span over the file's own bytes, without a copy. The caller's choice of method
 * decides the element type; the accessor's component type is not compared with it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Zel.ContentBuilder;

/// <summary>A binary glTF file: its description and access to its numbers.</summary>
public sealed class Glb
{
    /// <summary>
    /// The file's header has 12 bytes and the first chunk's has 8, so the JSON length stands at
    /// byte 12.
    /// </summary>
    private const int HeaderLength = 20;

    private readonly byte[] file;
    private readonly int data;

    public Glb(string path)
    {
        file = File.ReadAllBytes(path);
        var length = BitConverter.ToInt32(file, HeaderLength - 8);
        Description = JsonDocument.Parse(file.AsMemory(HeaderLength, length)).RootElement;
        // Steps over the binary chunk's own 8-byte header: after 1000 bytes of JSON the numbers
        // begin at 1028.
        data = HeaderLength + length + 8;
    }

    public JsonElement Description { get; }

    public ReadOnlySpan<Vector2> Vectors2(JsonElement accessor) => Numbers<Vector2>(accessor);
    public ReadOnlySpan<Vector3> Vectors3(JsonElement accessor) => Numbers<Vector3>(accessor);
    public ReadOnlySpan<Vector4> Vectors4(JsonElement accessor) => Numbers<Vector4>(accessor);
    public ReadOnlySpan<ushort> Shorts(JsonElement accessor) => Numbers<ushort>(accessor);

    /// <summary>Four bytes as one number, the first in the lowest byte.</summary>
    public ReadOnlySpan<uint> Bytes4(JsonElement accessor) => Numbers<uint>(accessor);

    private ReadOnlySpan<T> Numbers<T>(JsonElement accessor) where T : unmanaged
    {
        var entry = Description.GetProperty("accessors")[accessor.GetInt32()];
        var view = Description.GetProperty("bufferViews")[entry.GetProperty("bufferView").GetInt32()];
        if (view.TryGetProperty("byteStride", out _)) throw new InvalidDataException("interleaved numbers are not read");
        var start = data + (view.TryGetProperty("byteOffset", out var offset) ? offset.GetInt32() : 0)
            + (entry.TryGetProperty("byteOffset", out offset) ? offset.GetInt32() : 0);
        // The count is in elements of T, not bytes.
        return MemoryMarshal.Cast<byte, T>(file.AsSpan(start))[..entry.GetProperty("count").GetInt32()];
    }
}
