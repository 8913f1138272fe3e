using Zel.DataBase;

namespace Zel.Tests;

/// <summary>Changes the periods of table rows for a test, and loads the tables anew afterwards.</summary>
public sealed class AlwaysOpen : IDisposable
{
    private readonly HashSet<IManagerBase> changed = [];

    /// <summary>Lets the rows that are meant run for ever, and the others never.</summary>
    public void Set<T>(IManagerBase manager, IEnumerable<T> rows, Predicate<T> isMeant) where T : ScheduledData
    {
        changed.Add(manager);
        foreach (var row in rows) (row.start_at, row.end_at) = isMeant(row) ? ("2000-01-01 00:00:00", "2900-01-01 00:00:00") : ("1999-01-01 00:00:00", "2000-01-01 00:00:00");
    }

    public void Dispose()
    {
        foreach (var manager in changed) manager.LocalSetup();
    }
}
