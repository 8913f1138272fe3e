/*
 * Divides a sheet into rows stacked from 0 upwards, each with a list of free stretches. Take finds
 * or opens a row and cuts the piece from its first stretch that is wide enough. Give puts the
 * piece back, and rows at the end that are wholly free are dissolved, so that their height can be
 * divided anew.
 */
namespace Zel.Desktop;

/// <summary>Hands out rectangles of a sheet and takes them back. It keeps rows of things that are about equally high.</summary>
internal sealed class SheetSpace(int width, int height)
{
    private const int Step = 8;

    private sealed record Row(int Top, int Height)
    {
        /// <summary>The free stretches from left to right, never side by side.</summary>
        public readonly List<(int Left, int Width)> Free = [];
    }

    private readonly List<Row> rows = [];
    private int bottom;

    public bool IsEmpty => rows.Count == 0;

    /// <summary>The upper left corner of free room, null when there is none.</summary>
    public (int X, int Y)? Take(int wide, int high)
    {
        // A close fit comes first, then a new row, and a row of any sufficient height only when
        // the sheet has no room for another. For a height of 20, a close fit is at most 20 + 6 + 8
        // = 34.
        var row = BestRow(wide, high, high + high / 3 + Step) ?? NewRow(high) ?? BestRow(wide, high, height);
        if (row is null) return null;
        var index = row.Free.FindIndex(f => f.Width >= wide);
        if (index < 0) return null;
        var (left, free) = row.Free[index];
        if (free == wide) row.Free.RemoveAt(index);
        else row.Free[index] = (left + wide, free - wide);
        return (left, row.Top);
    }

    /// <summary>
    /// Needs the corner that Take returned and the same width, as the row is found by its exact
    /// top.
    /// </summary>
    public void Give(int x, int y, int wide)
    {
        var free = rows.Find(r => r.Top == y)!.Free;
        var next = free.FindIndex(f => f.Left > x);
        if (next < 0) next = free.Count;
        // Joins the right neighbour first, then the left: with (0, 10) and (30, 20) free, giving
        // back 20 at 10 leaves (0, 50).
        if (next < free.Count && free[next].Left == x + wide)
        {
            wide += free[next].Width;
            free.RemoveAt(next);
        }
        if (next > 0 && free[next - 1].Left + free[next - 1].Width == x)
            free[next - 1] = (free[next - 1].Left, free[next - 1].Width + wide);
        else free.Insert(next, (x, wide));
        while (rows.Count > 0 && rows[^1].Free is [var (_, whole)] && whole == width)
        {
            bottom = rows[^1].Top;
            rows.RemoveAt(rows.Count - 1);
        }
    }

    private Row? BestRow(int wide, int high, int highest)
    {
        Row? best = null;
        // While best is null the comparison is false, so its negation lets the first fitting row
        // in.
        foreach (var row in rows)
            if (row.Height >= high && row.Height <= highest && !(best?.Height <= row.Height) && row.Free.Exists(f => f.Width >= wide))
                best = row;
        return best;
    }

    private Row? NewRow(int high)
    {
        if (high > height - bottom) return null;
        // Rounds up to a multiple of Step, 20 to 24, but not past the sheet's end.
        var row = new Row(bottom, Math.Min((high + Step - 1) / Step * Step, height - bottom));
        row.Free.Add((0, width));
        rows.Add(row);
        bottom += row.Height;
        return row;
    }
}
