using Microsoft.Data.Sqlite;

namespace Zel.Server;

/// <summary>Puts the database's errors about the disk into words for the player, and the system's.</summary>
internal static class StorageTrouble
{
    // As SQLite numbers them.
    private const int NoRight = 3, ReadOnly = 8, Disk = 10, Full = 13, CantOpen = 14;

    public static bool IsFull(Exception error) => error is SqliteException { SqliteErrorCode: Full };

    /// <inheritdoc cref="DiskTrouble.Explain"/>
    public static StorageException? Explain(Exception error, string folder) => error is not SqliteException database
        ? DiskTrouble.Explain(error, folder)
        : database.SqliteErrorCode switch
        {
            Full => new DiskFullException(folder),
            // It doesn't tell why.
            NoRight or ReadOnly or CantOpen => DiskTrouble.Explain(DiskTrouble.Try(folder) ?? new UnauthorizedAccessException(), folder),
            Disk when DiskTrouble.Try(folder) is { } cause => DiskTrouble.Explain(cause, folder),
            _ => null,
        };
}
