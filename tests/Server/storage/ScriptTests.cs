/*
 * Checks how a world's tables are brought up to date by named scripts, and that saving a record
 * refuses to lose a field. Scripts.Run is given a dictionary and runs those that the world has not
 * seen, in the order of their keys. Several tests use this to build an older world: they run all
 * scripts but one, insert rows as they were then, and run the full set so that only the held-back
 * script meets them.
 */
using Zel.Server;

namespace Zel.Tests;

public sealed class ScriptTests : IDisposable
{
    private readonly ScratchWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_script_that_sorts_before_a_seen_one_runs_too_and_none_runs_twice()
    {
        using var sql = world.Connect();
        var scripts = new Dictionary<string, string> { ["1"] = "create table log (name)", ["3"] = "insert into log values ('3')" };
        Scripts.Run(sql, scripts);
        scripts["2"] = "insert into log values ('2')";
        Scripts.Run(sql, scripts);
        // Script 2 arrives late and so stands after 3. A second run of script 1 would fail, as its
        // table exists, and a second run of 3 would add a row.
        Assert.Equal(["3", "2"], sql.All<string>($"select name from log"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(4)]
    public void A_world_that_only_counted_its_scripts_gets_the_rest(int count)
    {
        // Builds a world that knows only a number: the first scripts are run by hand and their
        // count is put in user_version, with no record of their names.
        using (var old = world.Connect())
        {
            foreach (var (_, script) in Scripts.Own.OrderBy(script => script.Key).Take(count)) old.RunScript(script);
            old.RunScript($"pragma user_version = {count}");
        }
        // The first opening brings the world up to date, and the second must find nothing left to
        // run.
        new Database(world.File).Dispose();
        using var opened = new Database(world.File);
        using var other = new ScratchWorld();
        using var fresh = new Database(other.File);
        Assert.Equal(fresh.Read(Tables), opened.Read(Tables));

        // Compares the text that made each table and index. Indexes that SQLite makes by itself
        // have no text and are passed over.
        static List<string> Tables(Sql sql) => sql.All<string>($"select sql from sqlite_schema where sql not null order by name");
    }

    /// <summary>When the leagues' scores changed, nobody halfway up was to be further from the next one than before.</summary>
    [Theory]
    [InlineData("0102-new-league-scores", 5, 8, 0)]
    [InlineData("0102-new-league-scores", 5, 48, 1)]
    [InlineData("0102-new-league-scores", 10, 37, 0)]
    [InlineData("0102-new-league-scores", 10, 72, 1)]
    [InlineData("0104-quicker-promotions", 11, 125, 0)]
    [InlineData("0104-quicker-promotions", 11, 126, 1)]
    public void A_club_that_was_on_its_way_up_goes_up(string newScores, int league, int points, int promotions)
    {
        using var sql = world.Connect();
        Scripts.Run(sql, Scripts.Own.Where(script => script.Key != newScores).ToDictionary());
        // The club has its points before the new scores come, so any promotion counted below was
        // given by the script itself. In league 11, 125 points are one too few and 126 are enough.
        sql.Insert(Clubs.Table, new Club { invitation_id = "", played_at = "", league_id = league, league_point = points });
        Scripts.Run(sql, Scripts.Own);
        Assert.Equal(promotions, sql.Find<int>($"select count(*) from promotions where league_id = {league}"));
    }

    [Fact]
    public void An_in_box_loses_only_its_entries_of_nothing()
    {
        const string Mend = "0105-entries-of-nothing";
        using var sql = world.Connect();
        Scripts.Run(sql, Scripts.Own.Where(script => script.Key != Mend).ToDictionary());
        var club = sql.Insert(Clubs.Table, new Club { invitation_id = "", played_at = "" });
        // One entry of item 0 and one of item 7, otherwise alike, so only the item can decide
        // which goes.
        foreach (var item in new[] { 0, 7 })
            sql.Run($"insert into box (user_id, reason_id, target_type, target_id, cnt, stored_at) values ({club}, 1, 1, {item}, 1, '')");
        Scripts.Run(sql, Scripts.Own);
        Assert.Equal([7], sql.All<int>($"select target_id from box"));
    }

    [Fact]
    public void A_record_with_a_field_that_its_table_would_lose_is_refused()
    {
        using var sql = world.Connect();
        sql.RunScript("create table notes (line text)");
        // The table has no author column yet, and the message must name the field. Once the column
        // is added, the same kind of record is saved and read back.
        Assert.Contains(nameof(Note.author), Assert.Throws<MissingFieldException>(() => sql.Save("notes", new Note())).Message);
        sql.RunScript("alter table notes add author text");
        sql.Save("notes", new Note { author = "groundsman" });
        Assert.Equal("groundsman", sql.Find<Note>($"select * from notes")!.author);
    }

    private sealed class Note
    {
        public string line = "", author = "";
    }
}
