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

    private readonly ConcurrentDictionary<string, Rendered> known = new();

    /// <summary>Every table that clients hold.</summary>
    public static IEnumerable<string> Names => DataDefine.AllManager.Select(manager => manager.DatabaseName);

    /// <summary>The text of a table that ships with the game, for a stage without a server: this week the first round began.</summary>
    public static string RenderShipped(string tableName, string text, DateTime now)
    {
        if (text.AsSpan().IndexOfAny('@', '\r') < 0) return text;
        var monday = now.Date.AddDays(-(((int)now.DayOfWeek + 6) % 7));
        return new ContentTable(tableName, text, monday, "").Render(0);
    }

    /// <summary>The CSV text of a table; it changes only when another round begins or the table is edited.</summary>
    /// <param name="isForServer">Whether cells that no client may know are filled.</param>
    public string Render(string tableName, DateTime now, bool isForServer = false)
    {
        var file = new FileInfo(FindFile(tableName));
        var cycle = Cycle.Of(tableName);
        var round = Math.Max(0, (now - firstDay).Days / cycle.Days);
        if (!known.TryGetValue(tableName, out var rendered) || rendered.Round != round || rendered.Written != file.LastWriteTimeUtc)
        {
            var text = Read(tableName, file.FullName);
            var whole = RenderWithout();
            // Hardly a table has secrets.
            var open = text.Contains(SecretColumn, StringComparison.Ordinal) ? RenderWithout(SecretColumn) : whole;
            known[tableName] = rendered = new Rendered(round, file.LastWriteTimeUtc, whole, open);

            string RenderWithout(params string[] secrets) =>
                new ContentTable(tableName, text, firstDay, serverAddress, secrets).Render(round);
        }
        return isForServer ? rendered.Whole : rendered.Open;
    }

    private static string Read(string tableName, string file)
    {
        try
        {
            return File.ReadAllText(file, Encoding);
        }
        catch (DecoderFallbackException)
        {
            throw new InvalidDataException($"the table {tableName} is not saved in UTF-8");
        }
    }

    private string FindFile(string tableName)
    {
        var folder = tableName.EndsWith("text_resources", StringComparison.Ordinal) ? "texts" : "tables";
        return Path.Combine(content, folder, tableName + ".csv");
    }

    private record Rendered(int Round, DateTime Written, string Whole, string Open);
}
