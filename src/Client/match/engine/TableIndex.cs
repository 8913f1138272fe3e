namespace Zel.Match;

/// <summary>What is worked out from a table, once for each time the table is loaded.</summary>
/// <param name="rows">The table's rows; every load brings another list.</param>
public sealed class TableIndex<T>(Func<object> rows, Func<T> build)
{
    private Known? known;

    public T Value
    {
        get
        {
            var now = rows();
            var found = known;
            if (found?.Rows != now) known = found = new Known(now, build());
            return found.Value;
        }
    }

    private sealed record Known(object Rows, T Value);
}
