/*
 * Checks the agenda, which keeps deeds in the database until they are due, and Deeds.DoDue, which
 * does them. Each test files deeds through At at one second, calls DoDue at a later one and reads
 * what the deeds wrote in the diary table. Time is only the number handed to At, so nothing waits
 * and the results are exact. The records at the end are the deeds; their Deed attributes let Deeds
 * find them in this assembly.
 */
using Microsoft.Extensions.Logging.Abstractions;
using Zel.Server;

namespace Zel.Tests;

public sealed class AgendaTests : IDisposable
{
    private readonly ScratchWorld world = new();
    private readonly Database database;
    private readonly Deeds deeds = new(typeof(AgendaTests).Assembly, NullLogger.Instance);

    public AgendaTests()
    {
        database = new Database(world.File);
        using var sql = world.Connect();
        // The deeds write here, so the table must exist before any of them is done.
        sql.RunScript("create table diary (entry)");
    }

    public void Dispose()
    {
        database.Dispose();
        world.Dispose();
    }

    [Fact]
    public async Task What_fell_due_meanwhile_is_done_once_in_order_and_dated_when_it_was_due()
    {
        await At(0, work =>
        {
            Agenda.After(work, 30, new Note("late"));
            Agenda.After(work, 10, new Note("echo", Again: 2));
            Agenda.After(work, 5, new Note("moved"));
            // Filing an equal deed again moves it instead of adding a second, so it is done at 40
            // and not at 5.
            Agenda.After(work, 40, new Note("moved"));
            Agenda.After(work, 6, new Note("dropped"));
            Agenda.Drop(work, new Note("dropped"));
            Agenda.After(work, 101, new Note("not yet"));
        });
        await At(100, deeds.DoDue);
        await At(100, deeds.DoDue);
        // The echo files itself anew 15 seconds after it was due, not after the present 100: 10,
        // 25, 40. At 40 it comes after "moved", which was filed earlier. The second DoDue adds
        // nothing.
        Assert.Equal(["echo 10", "echo 25", "late 30", "moved 40", "echo 40"], database.Read(Diary));
    }

    [Fact]
    public async Task A_deed_that_is_late_has_the_world_to_itself_until_the_next_one_or_the_present()
    {
        await At(0, work =>
        {
            Agenda.After(work, 10, new Gap(1));
            Agenda.After(work, 30, new Gap(2));
            Agenda.After(work, 200, new Note("not yet"));
        });
        await At(100, deeds.DoDue);
        // The first gap ends at 30, when the next deed is due. The second ends at the present 100,
        // because the deed due at 200 is still to come.
        Assert.Equal(["10 to 30", "30 to 100"], database.Read(Diary));
    }

    /// <summary>The files as they lie on the disk in the middle of a deed are what a killed server leaves behind.</summary>
    [Fact]
    public async Task A_server_that_dies_in_their_midst_does_them_once_when_it_is_back()
    {
        using var left = new ScratchWorld();
        await At(0, work =>
        {
            Agenda.After(work, 1, new Note("before"));
            Agenda.After(work, 2, new Copy(world.File, left.File));
            Agenda.After(work, 3, new Note("after"));
        });
        await At(10, deeds.DoDue);
        using var back = new Database(left.File);
        // The copied agenda still holds the copying deed, which would fail now because its target
        // files exist. It is dropped so that only the notes are left to do.
        await At(0, work => Agenda.Drop(work, new Copy(world.File, left.File)), back);
        await At(20, deeds.DoDue, back);
        Assert.Equal(["before 1", "after 3"], back.Read(Diary));
    }

    [Fact]
    public async Task A_deed_that_fails_leaves_no_trace_holds_up_no_other_and_is_kept()
    {
        // A negative Again makes the note throw after it has written its line, so the test also
        // sees whether that line is taken back.
        var faulty = new Note("faulty", Again: -1);
        await At(0, work =>
        {
            Agenda.After(work, 1, faulty);
            Agenda.After(work, 2, new Note("sound"));
        });
        await At(10, deeds.DoDue);
        Assert.Equal(["sound 2"], database.Read(Diary));
        // The failed deed is still filed, with a due time later than the present.
        await At(10, work => Assert.True(Agenda.Find(work, faulty) > 10));
    }

    [Fact]
    public async Task When_the_clock_goes_back_a_wait_is_no_longer_than_it_was_and_a_date_stays()
    {
        await At(9000, work =>
        {
            Agenda.After(work, 60, new Note("wait"));
            Agenda.At(work, work.Now.AddSeconds(60), new Note("date"));
        });
        // Both deeds were due at 9060. With the clock back at 100, the wait of 60 seconds now ends
        // at 160, while the date stays at 9060.
        await At(100, Agenda.PullBack);
        await At(9999, deeds.DoDue);
        Assert.Equal(["wait 160", "date 9060"], database.Read(Diary));
    }

    private static List<string> Diary(Sql sql) => sql.All<string>($"select entry from diary order by rowid");

    /// <summary>
    /// Runs a change in one write as if the clock stood at the given second of Unix time, in UTC.
    /// The other database is used when one is given.
    /// </summary>
    private Task<long> At(long time, Action<Work> change, Database? other = null) => (other ?? database).Write(sql =>
    {
        change(new Work(sql, new Moment(DateTimeOffset.FromUnixTimeSeconds(time), TimeZoneInfo.Utc)));
        return time;
    });

    [Deed("note")]
    internal sealed record Note(string Text, int Again = 0) : IDeed
    {
        public void Do(Work work)
        {
            // The line is written before the check below, so a failing note has something to undo.
            // Work.Time is the due time of the deed, not the time of the call to DoDue.
            work.Sql.Run($"insert into diary values ({$"{Text} {work.Time}"})");
            ArgumentOutOfRangeException.ThrowIfNegative(Again);
            if (Again > 0) Agenda.After(work, 15, this with { Again = Again - 1 });
        }
    }

    [Deed("gap")]
    internal sealed record Gap(int Number) : IDeed
    {
        public void Do(Work work) => work.Sql.Run($"insert into diary values ({$"{work.Time} to {Agenda.FindGap(work)}"})");
    }

    [Deed("copy")]
    internal sealed record Copy(string From, string To) : IDeed
    {
        public void Do(Work work)
        {
            // The log is copied too, since it may hold changes that the main file lacks. SQLite
            // rebuilds its shared memory file by itself.
            foreach (var ending in (string[])["", "-wal"]) File.Copy(From + ending, To + ending);
        }
    }
}
