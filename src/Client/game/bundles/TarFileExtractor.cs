using System.Formats.Tar;
using System.IO.Compression;
using Zel.Engine;

namespace Zel;

/// <summary>
/// Takes a bundle out of the archive in which it came. Nothing else that an archive may hold gets onto this device, and the file that
/// was there before goes only when the new one is whole.
/// </summary>
public static class TarFileExtractor
{
    private const string Archive = ".tar", Unfinished = ".new";
    private const long Largest = 1L << 30;

    /// <summary>Puts the bundle of a downloaded archive into a folder; false when the archive is broken or holds none.</summary>
    /// <exception cref="StorageException">The disk doesn't take it.</exception>
    /// <param name="address">Where the archive came from. Only the ending .tar stands for an archive: all else is kept as it is.</param>
    public static bool GZipExtract(byte[] body, string address, string path, string saveName)
    {
        var target = Path.Combine(path, saveName);
        try
        {
            // The name comes from a table.
            if (Path.GetFileName(saveName) != saveName) throw new InvalidDataException($"wrong name [{saveName}]");
            Directory.CreateDirectory(path);
            if (Path.GetExtension(address) == Archive) Extract(body, GetFileName(address) + AssetBundle.Extension, target + Unfinished);
            else File.WriteAllBytes(target + Unfinished, body);
            File.Move(target + Unfinished, target, overwrite: true);
            return true;
        }
        catch (Exception error)
            when (error is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException or FormatException)
        {
            Debug.LogWarning($"{address} can't be unpacked e={error.Message}");
            return DiskTrouble.Explain(error, path) is { } trouble ? throw trouble : false;
        }
    }

    /// <summary>The part between the last slash and the last dot.</summary>
    public static string GetFileName(string path) => Path.GetFileNameWithoutExtension(path);

    private static void Extract(byte[] body, string name, string target)
    {
        using var unpacked = new GZipStream(new MemoryStream(body), CompressionMode.Decompress);
        using var archive = new TarReader(unpacked, leaveOpen: true);
        var isFound = false;
        while (archive.GetNextEntry() is { } entry)
        {
            if (entry.Name != name || entry.EntryType is not (TarEntryType.RegularFile or TarEntryType.V7RegularFile)) continue;
            if (entry.Length > Largest) throw new InvalidDataException($"{entry.Length} bytes are too many");
            using var file = File.Create(target);
            entry.DataStream?.CopyTo(file);
            isFound = true;
        }
        // The checksum stands at the very end.
        unpacked.CopyTo(Stream.Null);
        if (!isFound) throw new InvalidDataException($"there is no {name}");
    }
}
