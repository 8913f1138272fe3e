using AngleSharp.Dom;
using AngleSharp.Html.Dom;

namespace Zel;

/// <summary>A table: columns are as wide as their words ask for, and share what is left or missing.</summary>
internal sealed class PageTable(PageFlow flow, IElement table, PageStyle style)
{
    private readonly IHtmlTableRowElement[] rows = [.. ((IHtmlTableElement)table).Rows];

    public float Lay(float x, float y, float width)
    {
        var (widths, top) = (Divide(width), y);
        foreach (var row in rows)
        {
            var (first, left, look, parts) = (flow.Count, x, flow.Style(row), new List<PageFlow.Part>());
            var column = 0;
            foreach (var cell in row.Cells)
            {
                var size = widths.Skip(column).Take(cell.ColumnSpan).Sum();
                parts.Add(flow.Lay(cell, left, top, size));
                left += size;
                column += cell.ColumnSpan;
            }
            var height = parts.Select(part => part.Height).DefaultIfEmpty().Max();
            flow.Level(parts, height, isMiddle: false);
            flow.AddSurface(first, look, x, top, width, height);
            top += height + style.Gap.Y;
        }
        return rows.Length == 0 ? 0 : top - style.Gap.Y - y;
    }

    private float[] Divide(float width)
    {
        var columns = new (float Least, float Most)[rows.Select(row => row.Cells.Sum(cell => cell.ColumnSpan)).DefaultIfEmpty().Max()];
        foreach (var row in rows)
        {
            var column = 0;
            foreach (var cell in row.Cells)
            {
                if (cell.ColumnSpan == 1)
                {
                    var (least, most) = flow.Measure(cell);
                    columns[column] = (MathF.Max(columns[column].Least, least), MathF.Max(columns[column].Most, most));
                }
                column += cell.ColumnSpan;
            }
        }
        return Share(columns, width);
    }

    /// <summary>Columns with few words get what they would like first; the others share the rest.</summary>
    private static float[] Share((float Least, float Most)[] columns, float width)
    {
        var (widths, room, left) = (new float[columns.Length], width, columns.Length);
        foreach (var (i, column) in columns.Index().OrderBy(column => column.Item.Most))
        {
            widths[i] = MathF.Min(column.Most, MathF.Max(column.Least, room / left));
            room -= widths[i];
            left--;
        }
        var total = widths.Sum();
        return Array.ConvertAll(widths, size => size * width / MathF.Max(total, 1));
    }
}
