using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Zel.Server;

/// <summary>
/// The file that holds the whole world. Changes come one after the other and are on the disk when they are confirmed; whoever only
/// reads sees the world as it was when he began, and waits for nobody.
/// </summary>
internal sealed class Database : IDisposable
{
    private readonly string file;
    private readonly Sql writer;
    private readonly SemaphoreSlim turn = new(1);
    private readonly ConcurrentBag<Sql> readers = [];

    public Database(string file)
    {
        this.file = file;
        writer = new Sql(file, isReading: false);
        try
        {
            writer.RunScript("pragma journal_mode = wal; pragma synchronous = full;");
            Enclose(writer, sql =>
            {
                Scripts.Run(sql, Scripts.Own);
                return sql;
            });
        }
        catch (Exception error)
        {
            writer.Dispose();
            if (Explain(error) is { } trouble) throw trouble;
            throw;
        }
    }

    /// <summary>From now on the same changes meet the same luck.</summary>
    public void Seed(int seed) => writer.Dice = new(seed);

    /// <summary>Does a piece of work whole or, when it raises an error, not at all.</summary>
    public async Task<T> Write<T>(Func<Sql, T> work)
    {
        await turn.WaitAsync().ConfigureAwait(false);
        try
        {
            return Enclose(writer, work);
        }
        finally
        {
            turn.Release();
        }
    }

    public T Read<T>(Func<Sql, T> work)
    {
        if (!readers.TryTake(out var reader)) reader = new Sql(file, isReading: true);
        try
        {
            return Enclose(reader, work);
        }
        finally
        {
            readers.Add(reader);
        }
    }

    public void Dispose()
    {
        foreach (var reader in readers) reader.Dispose();
        writer.Dispose();
        turn.Dispose();
    }

    private T Enclose<T>(Sql sql, Func<Sql, T> work)
    {
        // Whoever means to write says so at once: after a first read he could no longer wait for another program that writes.
        if (sql == writer) sql.Run($"begin immediate");
        else sql.Run($"begin");
        try
        {
            var result = work(sql);
            sql.Run($"commit");
            return result;
        }
        catch (Exception error)
        {
            if (sql.IsInTransaction) sql.Run($"rollback");
            if (Explain(error) is { } trouble) throw trouble;
            throw;
        }
    }

    private StorageException? Explain(Exception error) =>
        error is SqliteException ? StorageTrouble.Explain(error, Path.GetDirectoryName(file)!) : null;
}
