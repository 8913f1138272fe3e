using System.Formats.Tar;
using System.IO.Compression;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>Packs files into the archive that the server hands out: a bundle in a compressed tar file. The same files always give the same archive.</summary>
public static class BundlePacker
{
    public const string Extension = ".tar";

    public static void Pack(string path, IEnumerable<(string Name, byte[] Content)> files)
    {
        using var bundle = new MemoryStream();
        AssetBundle.Write(bundle, [.. files]);
        bundle.Position = 0;
        using var packed = new GZipStream(File.Create(path), CompressionLevel.Fastest);
        using var tar = new TarWriter(packed);
        tar.WriteEntry(new UstarTarEntry(TarEntryType.RegularFile, Path.GetFileNameWithoutExtension(path) + AssetBundle.Extension)
        {
            DataStream = bundle,
            ModificationTime = DateTimeOffset.UnixEpoch
        });
    }
}
