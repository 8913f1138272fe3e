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

    /// <summary>The archive of a bundle; nothing when there is no bundle of that name.</summary>
    public Archive? Get(string name)
    {
        if (name != Path.GetFileName(name)) return null;                // names come from outside
        var file = new FileInfo(Path.Combine(folder, name + Extension));
        return file.Exists ? archives.GetOrAdd((name, file.LastWriteTimeUtc), _ => new Archive(file)) : null;
    }

    public sealed class Archive(FileInfo file)
    {
        private readonly Lazy<byte[]> content = new(() => Pack(file));

        public byte[] Content => content.Value;

        /// <summary>A positive number that changes with the content.</summary>
        public int Version { get; } = BitConverter.ToInt32(SHA256.HashData(File.ReadAllBytes(file.FullName))) & int.MaxValue | 1;

        private static byte[] Pack(FileInfo file)
        {
            using var bundle = file.OpenRead();
            using var archive = new MemoryStream();
            using (var packed = new GZipStream(archive, CompressionLevel.Optimal))
            using (var tar = new TarWriter(packed))
            {
                tar.WriteEntry(new UstarTarEntry(TarEntryType.RegularFile, file.Name) { DataStream = bundle });
            }
            return archive.ToArray();
        }
    }
}
