namespace Zel;

/// <summary>A file that the game can't do without is unreadable. The message is for the player: which one, and what to do.</summary>
public sealed class DamagedFileException(string message) : IOException(message)
{
    /// <summary>A server that can't start for this reason writes one line: this, and the message.</summary>
    public const string Mark = "damaged: ";

    public DamagedFileException(string path, string advice)
        : this($"The file {Path.GetFileName(path)} in {Path.GetDirectoryName(Path.GetFullPath(path))} is damaged. "
            + $"Nothing was changed. {advice}")
    {
    }

    /// <param name="greeting">The first line that a server wrote.</param>
    public static void ThrowIfTold(string? greeting)
    {
        if (greeting?.StartsWith(Mark, StringComparison.Ordinal) == true) throw new DamagedFileException(greeting[Mark.Length..]);
    }
}
