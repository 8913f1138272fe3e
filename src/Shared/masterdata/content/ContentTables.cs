using System.Collections.Concurrent;
using System.Text;

namespace Zel.DataBase;

/// <summary>The tables of the content folder as they are sent at a moment of the server's clock.</summary>
/// <param name="content">The content folder.</param>
/// <param name="firstDay">The Monday on which the first round of cups and offers began.</param>
/// <param name="serverAddress">What "@server" stands for in the addresses of pages.</param>
public class ContentTables(string content, DateTime firstDay, string serverAddress)
{
    /// <summary>The codes of campaigns: players find them on the news page.</summary>
    private const string SecretColumn = "serial";

    private static readonly UTF8Encoding Encoding = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private ConcurrentDictionary<string, Source> sources = new();

    /// <summary>Every table that clients hold.</summary>
    public static IEnumerable<string> Names => DataDefine.AllManager.Select(manager => manager.DatabaseName);

    /// <summary>The text of a table that ships with the game, for a stage without a server: this week the first round began.</summary>
    public static string RenderShipped(string tableName, string text, DateTime now)
    {
        if (text.AsSpan().IndexOfAny('@', '\r') < 0) return text;
        var monday = now.Date.AddDays(-(((int)now.DayOfWeek + 6) % 7));
        return new ContentTable(tableName, text, monday, "").Render(0);
    }

    /// <summary>These as long as nobody edits a table, else others: whoever holds these goes on with what they were.</summary>
    public ContentTables Reread()
    {
        var unchanged = sources.Where(source => source.Value.State == FindState(source.Key)).ToList();
        return unchanged.Count == Names.Count() ? this : new(content, firstDay, serverAddress) { sources = new(unchanged) };
    }

    /// <summary>The CSV text of a table, whose file is read once; it changes only when another round begins.</summary>
    /// <param name="isForServer">Whether cells that no client may know are filled.</param>
    public string Render(string tableName, DateTime now, bool isForServer = false)
    {
        var source = sources.GetOrAdd(tableName, name => new Source(FindState(name), File.ReadAllBytes(FindFile(name))));
        var round = Math.Max(0, (now - firstDay).Days / Cycle.Of(tableName).Days);
        if (source.Rendered is not { } rendered || rendered.Round != round)
        {
            var text = Decode(tableName, source.Content);
            var whole = RenderWithout();
            // Hardly a table has secrets.
            var open = text.Contains(SecretColumn, StringComparison.Ordinal) ? RenderWithout(SecretColumn) : whole;
            source.Rendered = rendered = new Rendered(round, whole, open);

            string RenderWithout(params string[] secrets) =>
                new ContentTable(tableName, text, firstDay, serverAddress, secrets).Render(round);
        }
        return isForServer ? rendered.Whole : rendered.Open;
    }

    private static string Decode(string tableName, byte[] content)
    {
        try
        {
            using var reader = new StreamReader(new MemoryStream(content), Encoding);
            return reader.ReadToEnd();
        }
        catch (DecoderFallbackException)
        {
            throw new InvalidDataException($"the table {tableName} is not saved in UTF-8");
        }
    }

    /// <summary>What shows that a file was edited. One that is just being written may keep its time, but not its length.</summary>
    private (DateTime, long) FindState(string tableName)
    {
        var file = new FileInfo(FindFile(tableName));
        return file.Exists ? (file.LastWriteTimeUtc, file.Length) : default;
    }

    private string FindFile(string tableName)
    {
        var folder = tableName.EndsWith("text_resources", StringComparison.Ordinal) ? "texts" : "tables";
        return Path.Combine(content, folder, tableName + ".csv");
    }

    private sealed record Source((DateTime, long) State, byte[] Content)
    {
        public Rendered? Rendered { get; set; }
    }

    private sealed record Rendered(int Round, string Whole, string Open);
}
