namespace Zel;

/// <summary>Writes files so that the old one stays until the new one is whole.</summary>
public static class SafeFile
{
    private const string Unfinished = ".new";

    /// <param name="isPrecious">
    /// For what nothing else could bring back and nobody else should read: waits until the disk has it, and lets only its owner in.
    /// </param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool isPrecious = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isPrecious && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var file = new FileStream(path + Unfinished, options))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: isPrecious);
            }
            File.Move(path + Unfinished, path, overwrite: true);
        }
        catch (IOException)
        {
            // On a full disk it would take the last room.
            File.Delete(path + Unfinished);
            throw;
        }
    }
}
