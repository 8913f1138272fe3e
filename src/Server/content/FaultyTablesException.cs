namespace Zel.Server;

/// <summary>Somebody has changed the tables, and no game can go by them now.</summary>
/// <param name="faults">one in each line: the player reads the first, and the log has them all</param>
/// <param name="content">the folder of the game's content</param>
internal sealed class FaultyTablesException(string faults, string content)
    : StorageException($"The game can't use its tables. {Begin(faults.Split('\n')[0])}. "
        + $"Put that right in {Path.GetFullPath(content)}, then try again.")
{
    private static string Begin(string sentence) => char.ToUpperInvariant(sentence[0]) + sentence[1..].TrimEnd('.');
}
