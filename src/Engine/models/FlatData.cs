using System.Runtime.InteropServices;

namespace Zel.Engine;

/// <summary>Writes and reads whole arrays as they lie in memory.</summary>
internal static class FlatData
{
    public static void WriteArray<T>(this BinaryWriter writer, ReadOnlySpan<T> values) where T : unmanaged
    {
        writer.Write(values.Length);
        writer.Write(MemoryMarshal.AsBytes(values));
    }

    public static T[] ReadArray<T>(this BinaryReader reader) where T : unmanaged
    {
        var count = reader.ReadCount(Marshal.SizeOf<T>());
        var values = GC.AllocateUninitializedArray<T>(count);
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }

    public static void WriteList<T>(this BinaryWriter writer, IReadOnlyCollection<T> items, Action<T> write)
    {
        writer.Write(items.Count);
        foreach (var item in items) write(item);
    }

    public static T[] ReadList<T>(this BinaryReader reader, Func<T> read)
    {
        var items = new T[reader.ReadCount(1)];
        for (var i = 0; i < items.Length; i++) items[i] = read();
        return items;
    }

    /// <summary>Says which kind of file this is, so that another one or an old form is refused.</summary>
    public static void Expect(this BinaryReader reader, uint mark)
    {
        if (reader.ReadUInt32() != mark) throw new InvalidDataException("not a file of this kind, or of another version");
    }

    /// <summary>A count that the rest of the file can hold; a broken one shall not ask for gigabytes.</summary>
    private static int ReadCount(this BinaryReader reader, int size)
    {
        var count = reader.ReadInt32();
        var rest = reader.BaseStream.Length - reader.BaseStream.Position;
        return count >= 0 && (long)count * size <= rest ? count : throw new InvalidDataException("the file is cut off or broken");
    }
}
