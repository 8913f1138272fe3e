namespace Zel.Server;

/// <summary>
/// The scripts that give a world its tables. A world remembers by name which of them it has seen, so a new one may sort anywhere. One
/// that has been published is never changed or renamed.
/// </summary>
internal static class Scripts
{
    private const string Ending = ".sql";

    /// <summary>The first worlds only counted their scripts; these are the ones that they can have seen.</summary>
    private static readonly string[] Counted = ["0001-clubs", "0002-surveys", "0003-matches", "0004-entries"];

    /// <summary>Those of this server, by name.</summary>
    public static Dictionary<string, string> Own => typeof(Scripts).Assembly.GetManifestResourceNames()
        .Where(file => file.EndsWith(Ending, StringComparison.Ordinal))
        .ToDictionary(file => file[..^Ending.Length], Read);

    /// <summary>Runs those that the world has not seen yet, in the order of their names.</summary>
    public static void Run(Sql sql, Dictionary<string, string> scripts)
    {
        sql.RunScript("create table if not exists scripts (name text primary key) without rowid");
        foreach (var name in Counted.Take(sql.Find<int>($"pragma user_version"))) Note(name);
        foreach (var name in scripts.Keys.Order(StringComparer.Ordinal))
            if (Note(name))
                sql.RunScript(scripts[name]);

        bool Note(string name) => sql.Run($"insert or ignore into scripts (name) values ({name})") > 0;
    }

    private static string Read(string file)
    {
        using var script = new StreamReader(typeof(Scripts).Assembly.GetManifestResourceStream(file)!);
        return script.ReadToEnd();
    }
}
