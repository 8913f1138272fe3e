namespace Zel;

/// <summary>
/// Disk, rights or a damaged file keep the game from going on. The message is for the player: what is wrong, and what to do.
/// </summary>
public class StorageException(string message) : IOException(message)
{
    /// <summary>A server that can't start for this reason writes one line: this, and the message.</summary>
    public const string Mark = "trouble: ";

    /// <param name="line">What a server wrote; null when it said no more.</param>
    /// <returns>null for any other line</returns>
    public static StorageException? Read(string? line) =>
        line?.StartsWith(Mark, StringComparison.Ordinal) == true ? new(line[Mark.Length..]) : null;
}
