/*
 * Drives GameTotalDataManager with three fake tables that note the calls made on them. Short
 * strings describe a case: Versions reads "b7" as table b at version 7, and Texts names the tables
 * whose text was delivered. LoadAll and SetupAll return enumerators, so their work goes on only
 * while Frames steps them. Afterwards Log gives the calls on all tables in order of time.
 */
using System.Collections;
using Zel.DataBase;

namespace Zel.Tests;

public class GameTotalDataManagerTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so versions and logs start afresh.
    /// </summary>
    private readonly FakeTable[] tables = [new("a", 1), new("b", 2), new("c", 3)];
    private readonly GameTotalDataManager registry;

    public GameTotalDataManagerTests() => registry = new GameTotalDataManager(tables);

    /// <summary>
    /// A table missing from the list counts as changed, as c does in "a1 b2". A listed name that
    /// the registry does not know, such as d, is ignored.
    /// </summary>
    [Theory]
    [InlineData("a1 b2 c3", false)]
    [InlineData("a1 b1 c3", true)]
    [InlineData("a1 b2", true)]
    [InlineData("a1 b2 c3 d9", false)]
    public void A_table_with_another_version_or_none_asks_for_an_update(string versions, bool expected) =>
        Assert.Equal(expected, registry.CheckUpdateAll(Versions(versions)));

    [Fact]
    public void Loading_takes_a_frame_a_table_and_lets_nothing_else_begin()
    {
        var run = registry.LoadAll();
        // Loading has to count as begun before the first step. An iterator method runs nothing
        // until it is stepped, so setting the flag inside one would be too late.
        Assert.True(registry.IsLoading);
        Assert.Throws<InvalidOperationException>(registry.SaveAll);
        Assert.Equal(3, Frames(run));
        Assert.False(registry.IsLoading);
        Assert.Equal("load a, load b, load c", Log());
    }

    [Fact]
    public void Only_changed_tables_are_built_and_saved_and_all_are_linked_anew()
    {
        // Table a has a text but an unchanged version, and c has a new version but no text, so
        // only b is set up. The missing text is not a failure.
        Assert.Equal(4, Frames(registry.SetupAll(Versions("a1 b7 c7"), Texts("a b"))));
        Assert.Equal("setup b, save b, link a, link b, link c", Log());
        Assert.False(registry.IsSetupFailed);
    }

    [Fact]
    public void A_faulty_table_costs_only_itself()
    {
        tables[0].IsFaulty = true;
        // The failed a is not saved, yet b is still handled and all three are linked.
        Frames(registry.SetupAll(Versions("a7 b7 c3"), Texts("a b c")));
        Assert.True(registry.IsSetupFailed);
        Assert.False(registry.IsSetuping);
        Assert.Equal("setup a, setup b, save b, link a, link b, link c", Log());

        // The failed setup left a at version 1 and b is now at 7, so nothing differs any more. A
        // run with nothing to do must still clear the failure of the last one.
        Frames(registry.SetupAll(Versions("a1 b7 c3"), Texts("a b c")));
        Assert.False(registry.IsSetupFailed);
    }

    private static int Frames(IEnumerator run)
    {
        // Counts the pauses only; the last MoveNext runs the rest of the work and returns false.
        var frames = 0;
        while (run.MoveNext()) frames++;
        return frames;
    }

    private static Dictionary<string, int> Versions(string list) =>
        list.Split(' ').ToDictionary(entry => entry[..1], entry => entry[1] - '0');

    private static Dictionary<string, string> Texts(string names) => names.Split(' ').ToDictionary(name => name, name => "text");

    private string Log() => string.Join(", ", FakeTable.Log(tables));

    private class FakeTable(string name, int version) : IManagerBase
    {
        /// <summary>
        /// Shared by all fake tables, so that entries from their separate logs can be put in one
        /// order. Only the order matters, not the numbers.
        /// </summary>
        private static int clock;
        private readonly List<(int Time, string Entry)> log = [];

        public bool IsFaulty { get; set; }
        public string DatabaseName => name;
        public int MasterVersion { get; private set; } = version;
        public string Fault => "";
        public IReadOnlyList<DataBasis> Rows => [];

        public static IEnumerable<string> Log(IEnumerable<FakeTable> tables) =>
            tables.SelectMany(table => table.log).OrderBy(entry => entry.Time).Select(entry => entry.Entry);

        public bool Contains(int key) => false;

        public string KeyAt(int place) => "";

        public void Save() => Note("save");

        public bool Load() => Note("load");

        public void DeleteFile() => Note("delete");

        public void Clear() => Note("clear");

        public bool LocalSetup() => Note("local");

        public bool Setup(string text, int version)
        {
            Note("setup");
            // The version moves only on success, which is what makes the registry's next
            // comparison meaningful.
            if (!IsFaulty) MasterVersion = version;
            return !IsFaulty;
        }

        public bool RepeatAfterSetup() => Note("link");

        /// <summary>
        /// Returns true so that it can be the whole body of the methods that report success.
        /// </summary>
        private bool Note(string what)
        {
            log.Add((clock++, $"{what} {name}"));
            return true;
        }
    }
}
