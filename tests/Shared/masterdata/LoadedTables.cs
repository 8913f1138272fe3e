using Zel.DataBase;

namespace Zel.Tests;

/// <summary>All tables of the content folder, loaded the way the game does it. Tests that use them take turns.</summary>
[CollectionDefinition(nameof(LoadedTables), DisableParallelization = true)]
public class LoadedTables : ICollectionFixture<LoadedTables>
{
    public static readonly DateTime FirstDay = new(2026, 1, 5);
    public static readonly DateTime Now = new(2026, 3, 18, 12, 0, 0);

    public LoadedTables() => Faults = Load(Now);

    public static ContentTables Content { get; } = new(Repository.Content, FirstDay, "http://server");

    public IReadOnlyList<string> Faults { get; }

    /// <summary>Sets every table up as it is sent at a moment, and tells what went wrong.</summary>
    public static List<string> Load(DateTime moment)
    {
        var faults = new List<string>();
        foreach (var manager in DataDefine.AllManager)
        {
            Debug.Listener = line =>
            {
                if (line.Contains(manager.GetType().Name)) faults.Add(line);
            };
            if (!manager.Setup(Content.Render(manager.DatabaseName, moment), 1)) faults.Add(manager.DatabaseName + " does not load");
        }
        Debug.Listener = null;
        return faults;
    }
}
