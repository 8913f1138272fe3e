namespace Zel;

/// <summary>Turns a CSV text into a grid of cells.</summary>
public static class CsvReader
{
    /// <summary>The beginnings of lines that every parse leaves out.</summary>
    public static string[] CommentTokens { get; set; } = [];

    /// <summary>Reads a CSV text field by field, for those who need no grid.</summary>
    public static TextFieldParser Open(string text) => new(text)
    {
        Delimiters = [","],
        CommentTokens = CommentTokens,
        HasFieldsEnclosedInQuotes = true,
        TrimWhiteSpace = false,
    };

    /// <summary>
    /// The grid [rows, columns], as wide as the longest record; the missing cells of shorter ones are null.
    /// Null when the text is malformed.
    /// </summary>
    public static string?[,]? Analyze(string text)
    {
        try
        {
            return ToGrid(ReadRecords(text));
        }
        catch (TextFieldParser.MalformedLineException e)
        {
            Debug.LogWarning("CsvReader#Analyze fail e=" + e.Message);
            return null;
        }
    }

    /// <summary>Whether every cell of the row is null or empty.</summary>
    public static bool IsEmptyLine(string?[,] grid, int row)
    {
        for (var column = 0; column < grid.GetLength(1); column++)
        {
            if (!string.IsNullOrEmpty(grid[row, column])) return false;
        }
        return true;
    }

    private static List<List<string>> ReadRecords(string text)
    {
        var parser = Open(text);
        var records = new List<List<string>>();
        while (parser.ReadFields() is { } fields) records.Add(fields);
        return records;
    }

    private static string?[,] ToGrid(List<List<string>> records)
    {
        var grid = new string?[records.Count, records.Count == 0 ? 0 : records.Max(fields => fields.Count)];
        for (var row = 0; row < records.Count; row++)
        {
            for (var column = 0; column < records[row].Count; column++) grid[row, column] = records[row][column];
        }
        return grid;
    }
}
