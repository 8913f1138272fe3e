using System.Globalization;
using System.Text;

namespace Zel.DataBase;

/// <summary>
/// One table of the content folder, whose cells may hold rules: @D+days time, @always, @never, @server. A cell that was mistyped stays as
/// it is: whoever reads the rows refuses it by name.
/// </summary>
/// <param name="firstDay">The first day of round 0.</param>
/// <param name="secretColumns">Columns whose cells stay empty.</param>
internal class ContentTable(string name, string text, DateTime firstDay, string serverAddress, params string[] secretColumns)
{
    private const string Always = "2000-01-01 00:00:00";
    private const string Never = "2099-12-31 00:00:00";

    /// <summary>Spreadsheets save the line ends of Windows, of which a part would cling to the last column.</summary>
    private readonly string?[,] csv = CsvReader.Analyze(text.Replace("\r\n", "\n")) is { } cells && HasHeading(cells)
        ? cells
        : throw new InvalidDataException($"the table {name} is not saved as CSV with commas");

    private readonly Cycle cycle = Cycle.Of(name);

    private int Width => csv.GetLength(1);

    /// <summary>The table as it stands in a round.</summary>
    public string Render(int round)
    {
        var rendered = new StringBuilder().AppendJoin(',', Enumerable.Range(0, Width).Select(column => csv[0, column])).Append('\n');
        for (var shown = Math.Max(0, round - cycle.Past); shown <= round + cycle.Next; shown++)
        {
            for (var line = 1; line < csv.GetLength(0); line++)
            {
                if (csv[line, 0] == RowMark.COMMENT_ROW_MARK || CsvReader.IsEmptyLine(csv, line)) continue;
                if (!cycle.IsShown(csv[line, 1], shown)) continue;
                var cells = Enumerable.Range(0, Width).Select(column => Quote(ToText(line, column, shown)));
                rendered.AppendJoin(',', cells).Append('\n');
            }
        }
        return rendered.ToString();
    }

    /// <summary>What is parted by anything but commas is one cell a line.</summary>
    private static bool HasHeading(string?[,] cells) =>
        Enumerable.Range(0, cells.GetLength(0)).Any(line => cells[line, 0] == RowMark.INDEX_ROW_MARK);

    private string ToText(int line, int column, int round)
    {
        var (heading, cell) = (csv[0, column], csv[line, column] ?? "");
        if (secretColumns.Contains(heading)) return "";
        if (cell == "@always") return Always;
        if (cell == "@never") return Never;
        if (cell.StartsWith("@D+", StringComparison.Ordinal)) return ToDate(cell, round);

        var counter = cycle.Counters.FirstOrDefault(counter => counter.Column == heading && Applies(counter, line));
        // An empty cell or a 0 names no row, in any round.
        return counter != null && int.TryParse(cell, CultureInfo.InvariantCulture, out var number) && number > 0
            ? (number + (counter.Step * round)).ToString(CultureInfo.InvariantCulture)
            : cell.Replace("@server", serverAddress);
    }

    private bool Applies(Counter counter, int line) => counter.When is not var (column, value) ||
        csv[line, Enumerable.Range(0, Width).First(other => csv[0, other] == column)] == value;

    private string ToDate(string rule, int round)
    {
        var blank = rule.IndexOf(' ');
        if (blank < 0 || !int.TryParse(rule.AsSpan(3, blank - 3), CultureInfo.InvariantCulture, out var days)) return rule;
        return firstDay.AddDays((round * cycle.Days) + days).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) + rule[blank..];
    }

    private static string Quote(string cell) => cell.AsSpan().IndexOfAny(",\"\n") < 0 ? cell : $"\"{cell.Replace("\"", "\"\"")}\"";
}
