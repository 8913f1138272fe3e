using System.Collections.Concurrent;
using System.Formats.Tar;
using System.IO.Compression;
using System.Security.Cryptography;

namespace Zel.Server;

/// <summary>Packs bundles of art into the archives that clients download, each when it is first asked for.</summary>
/// <param name="folder">where the content build puts the bundles</param>
public sealed class BundlePacker(string folder)
{
    private const string Extension = ".bundle";

    private readonly ConcurrentDictionary<(string Name, DateTime Time), Archive> archives = new();

    /// <param name="Version">a positive number that changes with the content</param>
    public sealed record Archive(byte[] Content, int Version);

    /// <summary>The archive of a bundle; nothing when there is no bundle of that name.</summary>
    public Archive? Get(string name)
    {
        if (name != Path.GetFileName(name)) return null;                // names come from outside
        var file = new FileInfo(Path.Combine(folder, name + Extension));
        return file.Exists ? archives.GetOrAdd((name, file.LastWriteTimeUtc), _ => Pack(file)) : null;
    }

    private static Archive Pack(FileInfo file)
    {
        var bundle = File.ReadAllBytes(file.FullName);
        using var archive = new MemoryStream();
        using (var packed = new GZipStream(archive, CompressionLevel.Optimal))
        using (var tar = new TarWriter(packed))
        {
            tar.WriteEntry(new UstarTarEntry(TarEntryType.RegularFile, file.Name) { DataStream = new MemoryStream(bundle) });
        }
        return new Archive(archive.ToArray(), BitConverter.ToInt32(SHA256.HashData(bundle)) & int.MaxValue | 1);
    }
}
