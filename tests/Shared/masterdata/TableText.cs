namespace Zel.Tests;

/// <summary>A table's cells by column name, as its text holds them.</summary>
public class TableText
{
    public TableText(string text)
    {
        var csv = CsvReader.Analyze(text.Replace("\r\n", "\n"))!;
        Columns = [.. Enumerable.Range(0, csv.GetLength(1)).Select(column => csv[0, column]!)];
        Rows =
        [
            .. Enumerable.Range(1, csv.GetLength(0) - 1).Where(line => csv[line, 0] is not (null or "" or "0"))
                .Select(line => Columns.Index().ToDictionary(column => column.Item, column => csv[line, column.Index] ?? "")),
        ];
    }

    public string[] Columns { get; }
    public Dictionary<string, string>[] Rows { get; }

    /// <summary>A file of the content folder.</summary>
    public static TableText Read(string name) => new(File.ReadAllText(Path.Combine(Repository.Content, name)));
}
