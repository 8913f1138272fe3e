namespace Zel;

/// <summary>A file that the game can't do without is unreadable.</summary>
public sealed class DamagedFileException(string path, string advice)
    : StorageException($"The file {Path.GetFileName(path)} in {Path.GetDirectoryName(Path.GetFullPath(path))} is damaged. "
        + $"Nothing was changed. {advice}");
