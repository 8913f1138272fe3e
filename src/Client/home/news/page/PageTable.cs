/*
 * Sets a table's cells in rows through the PageFlow it is given. Lay first measures the cells for
 * the least and most width of each column, shares the table's width among the columns, then places
 * row after row downwards. Cells gives both passes the same column numbers, so they agree on where
 * a cell stands.
 */
using AngleSharp.Html.Dom;

namespace Zel.Home;

/// <summary>A table: columns are as wide as their words ask for, and share what is left or missing.</summary>
internal sealed class PageTable(PageFlow flow, IHtmlTableElement table)
{
    private readonly IHtmlTableRowElement[] rows = [.. table.Rows];

    /// <summary>Lays the table out in a width. Gives back its height.</summary>
    public float Lay(float x, float y, float width)
    {
        // Measure takes the maximum over the rows, which throws when there are none.
        if (rows.Length == 0) return 0;
        var (widths, top, gap) = (Share(Measure(), width), y, flow.Ruler.StyleOf(table).Gap.Y);
        foreach (var row in rows)
        {
            var (first, left, parts) = (flow.Count, x, new List<PageFlow.Part>());
            foreach (var (cell, column) in Cells(row))
            {
                var size = widths.Skip(column).Take(cell.ColumnSpan).Sum();
                parts.Add(flow.Lay(cell, left, top, size));
                left += size;
            }
            // A row without cells gets height 0.
            var height = parts.Select(part => part.Height).DefaultIfEmpty().Max();
            flow.Level(parts, height, areMiddle: false);
            flow.AddGround(first, flow.Ruler.StyleOf(row), x, top, width, height);
            top += height + gap;
        }
        // The loop adds a gap after the last row too, which is taken off here.
        return top - gap - y;
    }

    private static IEnumerable<(IHtmlTableCellElement Cell, int Column)> Cells(IHtmlTableRowElement row)
    {
        var column = 0;
        foreach (var cell in row.Cells)
        {
            // Spans of 2, 1 and 1 start at columns 0, 2 and 3.
            yield return (cell, column);
            column += cell.ColumnSpan;
        }
    }

    private (float Least, float Most)[] Measure()
    {
        var columns = new (float Least, float Most)[rows.Max(row => row.Cells.Sum(cell => cell.ColumnSpan))];
        // A cell across several columns doesn't tell how its width divides among them, so it has
        // no say.
        foreach (var (cell, column) in rows.SelectMany(Cells).Where(place => place.Cell.ColumnSpan == 1))
        {
            var (least, most) = flow.Ruler.Measure(cell);
            columns[column] = (MathF.Max(columns[column].Least, least), MathF.Max(columns[column].Most, most));
        }
        return columns;
    }

    /// <summary>Columns with few words get what they would like first; the others share the rest.</summary>
    private static float[] Share((float Least, float Most)[] columns, float width)
    {
        var (widths, room, left) = (new float[columns.Length], width, columns.Length);
        // Narrowest first, so that what a column leaves over goes to those after it. With most
        // widths 50, 200 and 300, small least ones and a width of 300, they get 50, then 250 / 2 =
        // 125, then 125.
        foreach (var (i, column) in columns.Index().OrderBy(column => column.Item.Most))
        {
            widths[i] = MathF.Min(column.Most, MathF.Max(column.Least, room / left));
            room -= widths[i];
            left--;
        }
        // Scaling makes the columns fill the width exactly: 50 and 100 in 300 become 100 and 200,
        // and too wide ones shrink. The 1 prevents a division by zero when all are empty.
        var total = MathF.Max(widths.Sum(), 1);
        return Array.ConvertAll(widths, size => size * width / total);
    }
}
