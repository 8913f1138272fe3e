namespace Zel;

/// <summary>Puts the system's errors about the disk into words for the player.</summary>
public static class DiskTrouble
{
    private const int MostNamed = 3;

    // Sentences differ by system and language, codes don't: first those of Windows, then those of Linux and macOS.
    private static readonly int[] inUse = [unchecked((int)0x80070020), 11, 35];
    private static readonly int[] full = [unchecked((int)0x80070070), unchecked((int)0x80070027), 28, 69, 122];
    private static readonly int[] readOnly = [unchecked((int)0x80070013), 30];

    private static readonly string asMaster = OperatingSystem.IsWindows() ? "as administrator" : "with sudo";

    public static bool IsInUse(Exception error) => error is IOException && inUse.Contains(error.HResult);

    /// <param name="folder">Where the game was at work.</param>
    /// <returns>null when neither room nor rights are to blame</returns>
    public static StorageException? Explain(Exception error, string folder)
    {
        folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        return error switch
        {
            StorageException known => known,
            IOException when full.Contains(error.HResult) => new DiskFullException(folder),
            IOException when readOnly.Contains(error.HResult) => new StorageException(
                $"Your club can't be saved: the disk that holds {folder} can only be read. Make it writable, then try again."),
            UnauthorizedAccessException => new StorageException(
                "Your club can't be saved: you may not write to "
                + string.Join(", ", FindForeign(folder).DefaultIfEmpty(folder).Take(MostNamed))
                + (WasNeverOwn(folder)
                    ? ". Choose another folder, then try again."
                    : $". Perhaps Zel was once started {asMaster}, or by somebody else. Make that yours again, then try again.")),
            _ => null,
        };
    }

    /// <summary>The error that comes of writing to a file or folder, or null. What lies there stays as it is.</summary>
    public static Exception? Try(string path)
    {
        try
        {
            if (Directory.Exists(path))
            {
                using var probe = File.Create(Path.Combine(path, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose);
                probe.Write(new byte[1 << 16]);
            }
            else new FileStream(path, FileMode.Open, FileAccess.Write, FileShare.ReadWrite).Dispose();
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error;
        }
    }

    /// <summary>What only others may write: of the folder, what lies in it, and the files beside it that bear its name.</summary>
    private static IEnumerable<string> FindForeign(string folder)
    {
        if (Path.GetDirectoryName(folder) is not { } parent) return [folder];
        if (!Directory.Exists(parent)) return FindForeign(parent);
        var inside = Directory.GetFileSystemEntries(parent, Path.GetFileName(folder) + "*").Order()
            .SelectMany(entry => Directory.Exists(entry) && !IsForeign(entry) ? Directory.GetFileSystemEntries(entry) : [entry])
            .Where(IsForeign).ToList();
        // Where the system keeps its own folders, the one above is nobody's to have.
        return (inside.Count == 0 || IsAtHome(parent)) && IsForeign(parent) ? [parent] : inside;
    }

    /// <summary>Whether it would have to be made in a place that is the system's, or is a whole disk.</summary>
    private static bool WasNeverOwn(string folder) =>
        !IsAtHome(folder) && (!Directory.Exists(folder) || Path.GetDirectoryName(folder) == null);

    private static bool IsAtHome(string path) =>
        Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) is { Length: > 0 } home
        && path.StartsWith(home + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    private static bool IsForeign(string path) => Try(path) is UnauthorizedAccessException;
}
