namespace Zel;

/// <summary>
/// Disk, rights or a damaged file keep the game from going on. The message is for the player: what is wrong, and what to do.
/// </summary>
public class StorageException(string message) : IOException(message)
{
    /// <summary>A server that can't start for this reason writes one line: this, and the message.</summary>
    public const string Mark = "trouble: ";

    /// <param name="greeting">The first line that a server wrote.</param>
    public static void ThrowIfTold(string? greeting)
    {
        if (greeting?.StartsWith(Mark, StringComparison.Ordinal) == true) throw new StorageException(greeting[Mark.Length..]);
    }
}
