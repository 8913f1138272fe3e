using System.Data;
using System.Globalization;
using System.Reflection;
using Microsoft.Data.Sqlite;

namespace Zel.Server;

/// <summary>
/// One connection to the database. What stands in the braces of a statement travels beside it and never becomes part of its text.
/// </summary>
internal sealed class Sql : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> statements = [];
    private readonly Dictionary<(string Table, Type Record), FieldInfo[]> stored = [];

    public Sql(string file, bool isReading)
    {
        // The database would let everybody read a new file.
        if (!isReading && !File.Exists(file)) SafeFile.Write(file, [], isPrecious: true);
        connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = file,
            Mode = isReading ? SqliteOpenMode.ReadOnly : SqliteOpenMode.ReadWriteCreate,
            Pooling = false,
        }.ToString());
        connection.Open();
        // The database's own "like" has wildcards, and knows the case of English letters only.
        connection.CreateFunction("holds", (string text, string part) => text.Contains(part, StringComparison.OrdinalIgnoreCase));
        connection.CreateFunction("random", () => Dice.NextInt64());
        Run($"pragma foreign_keys = on");
    }

    /// <summary>Decides what is left to chance, in the code and in "order by random()" alike.</summary>
    public Random Dice { get; set; } = new SecretDice();

    /// <summary>A transaction that the disk had no room for is taken back by the database itself.</summary>
    public bool IsInTransaction => SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0;

    /// <summary>Does something and says how many rows it changed.</summary>
    public int Run(FormattableString statement) => Prepare(statement).ExecuteNonQuery();

    /// <summary>Does what a whole script says.</summary>
    public void RunScript(string script)
    {
        using var command = connection.CreateCommand();
        command.CommandText = script;
        command.ExecuteNonQuery();
    }

    /// <summary>Does a part of a transaction. When it raises an error, only this part is taken back.</summary>
    public void Attempt(Action part)
    {
        Run($"savepoint attempt");
        try
        {
            part();
        }
        catch
        {
            if (IsInTransaction) Run($"rollback to attempt");
            throw;
        }
        finally
        {
            if (IsInTransaction) Run($"release attempt");
        }
    }

    /// <summary>The rows as records, whose fields take the columns of their names, or as single values.</summary>
    public List<T> All<T>(FormattableString statement)
    {
        using var reader = Prepare(statement).ExecuteReader();
        var rows = new List<T>();
        var read = RowMapping.Reader<T>(reader);
        while (reader.Read()) rows.Add(read());
        return rows;
    }

    /// <summary>The first row, or nothing.</summary>
    public T? Find<T>(FormattableString statement)
    {
        using var reader = Prepare(statement).ExecuteReader(CommandBehavior.SingleRow);
        return reader.Read() ? RowMapping.Reader<T>(reader)() : default;
    }

    /// <summary>Adds a row for a record and says its number. An id of 0 is left to the database.</summary>
    public long Insert(string table, object record)
    {
        Store(table, record, [], isNew: true);
        return (long)Prepare($"select last_insert_rowid()").ExecuteScalar()!;
    }

    /// <summary>Adds a row for a record, or changes the one that has its key. Columns that the record doesn't know stay.</summary>
    /// <param name="more">columns that the record has no fields for</param>
    public void Save(string table, object record, params (string Column, object? Value)[] more) => Store(table, record, more, isNew: false);

    /// <summary>Writes the whole database to a new file as it is at one moment, whatever others are doing to it.</summary>
    public void CopyTo(string file)
    {
        using var copy = new Sql(file, isReading: false);
        connection.BackupDatabase(copy.connection);
    }

    public void Dispose() => connection.Dispose();

    private void Store(string table, object record, (string Column, object? Value)[] more, bool isNew)
    {
        var values = StoredFields(table, record.GetType())
            .Select(field => (Column: field.Name, Value: field.GetValue(record)))
            .Where(field => field is not ("id", 0 or 0L))
            .Concat(more)
            .ToArray();
        var names = Array.ConvertAll(values, value => $"\"{value.Column}\"");
        var places = values.Select((_, place) => string.Create(CultureInfo.InvariantCulture, $"{{{place}}}"));
        var text = $"insert into {table} ({string.Join(", ", names)}) values ({string.Join(", ", places)})";
        if (!isNew) text += " on conflict do update set " + string.Join(", ", names.Select(name => $"{name} = excluded.{name}"));
        Prepare(text, Array.ConvertAll(values, value => value.Value)).ExecuteNonQuery();
    }

    /// <summary>The fields for which a table has columns. Any other would be lost silently, so it has to be known as unstored.</summary>
    private FieldInfo[] StoredFields(string table, Type record)
    {
        if (stored.TryGetValue((table, record), out var known)) return known;
        var columns = All<string>($"select name from pragma_table_info({table})").ToHashSet();
        var fields = RowMapping.Fields(record).ToLookup(field => columns.Contains(field.Name));
        return fields[false].FirstOrDefault(field => !Unstored.Has(field)) is { } lost
            ? throw new MissingFieldException(
                $"The table {table} has no column for {lost.Name}: add it in a new script, or name the field in {nameof(Unstored)}.")
            : stored[(table, record)] = [.. fields[true]];
    }

    private SqliteCommand Prepare(FormattableString statement) => Prepare(statement.Format, statement.GetArguments());

    private SqliteCommand Prepare(string format, object?[] values)
    {
        if (!statements.TryGetValue(format, out var command))
        {
            command = connection.CreateCommand();
            var names = values.Select((_, place) => string.Create(CultureInfo.InvariantCulture, $"$v{place}")).ToArray();
            command.CommandText = string.Format(CultureInfo.InvariantCulture, format, names);
            foreach (var name in names) command.Parameters.Add(new SqliteParameter { ParameterName = name });
            statements[format] = command;
        }
        for (var place = 0; place < values.Length; place++) command.Parameters[place].Value = RowMapping.ToColumn(values[place]);
        return command;
    }
}
