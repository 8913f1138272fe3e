using Microsoft.Data.Sqlite;

namespace Zel.Server;

/// <summary>The world on the disk, and the copy beside it that is made once a day.</summary>
internal sealed class WorldFile(string folder)
{
    private const string Name = "world.db", CopyName = "yesterday.db";

    /// <summary>What SQLite says of a file that is malformed, and of one that is no database at all.</summary>
    private const int Malformed = 11, NoDatabase = 26;

    private readonly string copy = System.IO.Path.Combine(folder, CopyName);

    public string Path { get; } = System.IO.Path.Combine(folder, Name);

    private bool Exists => new FileInfo(Path) is { Exists: true, Length: > 0 };

    private string Advice => $"Move all files that begin with {Name} to another folder. " + (File.Exists(copy)
        ? $"Then rename {CopyName} to {Name}: it holds your club as it was on {CopiedOn:d MMMM}."
        : "There is no copy of it yet, so the game will then begin anew.");

    private DateTime CopiedOn => File.GetLastWriteTime(copy).Date;

    /// <summary>Only reads. A world that is gone counts as damaged while there is a copy, which a new world would soon replace.</summary>
    /// <exception cref="DamagedFileException" />
    public void Check()
    {
        if (Exists ? !IsSound() : File.Exists(copy)) throw new DamagedFileException(Path, Advice);
    }

    /// <summary>Whether a player has founded a club in it. Only reads, and minds no world that was never finished.</summary>
    public bool HasClubs()
    {
        if (!Exists) return false;
        using var world = new Sql(Path, isReading: true);
        return world.Find<bool>($"select 1 from sqlite_master where name = 'accounts'")
            && world.Find<bool>($"select 1 from accounts where founded_at is not null");
    }

    /// <summary>Makes the day's copy unless there is one. A world that is damaged or that nobody plays in replaces none.</summary>
    public void KeepCopy()
    {
        if (!Exists || (File.Exists(copy) && CopiedOn == DateTime.Today) || !IsSound()) return;
        using var world = new Sql(Path, isReading: true);
        if (world.Find<int>($"select count(*) from accounts") == 0) return;
        var unfinished = copy + ".new";
        try
        {
            File.Delete(unfinished);
            world.CopyTo(unfinished);
            File.Move(unfinished, copy, overwrite: true);
        }
        finally
        {
            // On a full disk it would take the last room.
            File.Delete(unfinished);
        }
    }

    private bool IsSound()
    {
        try
        {
            using var world = new Sql(Path, isReading: true);
            // SQLite fills up a last page that is cut short, and does not mind.
            return world.Find<string>($"pragma quick_check(1)") == "ok"
                && new FileInfo(Path).Length % world.Find<int>($"pragma page_size") == 0;
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Malformed or NoDatabase)
        {
            return false;
        }
    }
}
