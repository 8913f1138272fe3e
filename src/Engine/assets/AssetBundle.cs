using System.Collections.Concurrent;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Zel.Engine;

/// <summary>
/// An archive that the content server delivers: many files in one, each read when it is asked for. What was taken from it stays
/// usable after it was closed.
/// </summary>
public sealed class AssetBundle : AssetStore, IDisposable
{
    public const string Extension = ".bundle";
    public const uint Mark = 0x31_42_5A;                               // "ZB1"

    /// <summary>What the bundles opened so far hold: opening one again reads nothing.</summary>
    private static readonly ConcurrentDictionary<string, Dictionary<string, (long, int)>> Known = new();

    private readonly SafeFileHandle file;
    private readonly Dictionary<string, (long Start, int Length)> entries;

    private AssetBundle(string path)
    {
        Identity = $"{path}|{File.GetLastWriteTimeUtc(path).Ticks}";
        entries = Known.GetOrAdd(Identity, _ => ReadEntries(path));
        file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
    }

    protected override string Identity { get; }

    /// <summary>The names of its files, with their endings.</summary>
    public IReadOnlyCollection<string> Files => entries.Keys;

    /// <summary>Opens a bundle; nothing when the file is missing or no bundle.</summary>
    public static AssetBundle? Load(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            return new AssetBundle(path);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{path} can't be used: {error.Message}");
            return null;
        }
    }

    public static void Write(Stream stream, IReadOnlyCollection<(string Name, byte[] Content)> files)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write(Mark);
        writer.WriteList(files, entry =>
        {
            writer.Write(entry.Name);
            writer.Write(entry.Content.Length);
        });
        foreach (var (_, content) in files) writer.Write(content);
    }

    public void Dispose() => file.Dispose();

    protected override byte[]? Read(string name)
    {
        if (file.IsClosed || !entries.TryGetValue(name, out var entry)) return null;
        var content = GC.AllocateUninitializedArray<byte>(entry.Length);
        return RandomAccess.Read(file, content, entry.Start) == content.Length ? content : null;
    }

    private static Dictionary<string, (long, int)> ReadEntries(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path), Encoding.UTF8);
        reader.Expect(Mark);
        var files = reader.ReadList(() => (Name: reader.ReadString(), Length: reader.ReadInt32()));
        var entries = new Dictionary<string, (long, int)>(files.Length);
        var start = reader.BaseStream.Position;
        foreach (var (name, length) in files)
        {
            if (length < 0 || length > reader.BaseStream.Length - start) throw new InvalidDataException("the file is cut off or broken");
            entries[name] = (start, length);
            start += length;
        }
        return entries;
    }
}
