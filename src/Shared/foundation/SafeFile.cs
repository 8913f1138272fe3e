namespace Zel;

/// <summary>Writes files so that the old one stays until the new one is whole.</summary>
public static class SafeFile
{
    private const string Unfinished = ".new";

    /// <param name="isPrecious">Waits until the disk has it: for what nothing else could bring back.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool isPrecious = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var file = File.Create(path + Unfinished))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: isPrecious);
        }
        File.Move(path + Unfinished, path, overwrite: true);
    }
}
