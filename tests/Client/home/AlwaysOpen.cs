using Zel.DataBase;

namespace Zel.Tests;

/// <summary>Changes the periods of table rows for a test, and loads the tables anew afterwards.</summary>
public sealed class AlwaysOpen : IDisposable
{
    private const string Past = "2000-01-01 00:00:00";

    private readonly HashSet<IManagerBase> changed = [];

    /// <summary>Lets the rows that are meant run for ever, and the others never.</summary>
    public void Set<T>(IManagerBase manager, IEnumerable<T> rows, Predicate<T> isMeant) where T : ScheduledData
    {
        changed.Add(manager);
        foreach (var row in rows) (row.start_at, row.end_at) = isMeant(row) ? (Past, "2900-01-01 00:00:00") : (Past, Past);
    }

    public void Dispose()
    {
        foreach (var manager in changed) manager.LocalSetup();
    }
}
