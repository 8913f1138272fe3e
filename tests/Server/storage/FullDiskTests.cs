/*
 * Checks what a database leaves behind when SQLite runs out of room or cannot open its file. The
 * theory runs the same filling of a table directly and as a due deed, with the file kept from
 * growing, and then repeats it with room to spare. Both ways go through Do, which wraps the work
 * in one write at a chosen second.
 */
using Microsoft.Extensions.Logging.Abstractions;
using Zel.Server;

namespace Zel.Tests;

public sealed class FullDiskTests : IDisposable
{
    private readonly ScratchWorld world = new();
    private readonly Database database;

    public FullDiskTests() => database = new Database(world.File);

    public void Dispose()
    {
        database.Dispose();
        world.Dispose();
    }

    /// <summary>A deed that meets a full disk is no faulty one: it stays due.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_finds_no_room_is_taken_back_whole_and_can_be_done_again(bool isDeed)
    {
        var deeds = new Deeds(typeof(FullDiskTests).Assembly, NullLogger.Instance);
        await database.Write(sql => sql.Run($"create table load (bytes)"));
        // Due at second 1, so DoDue at second 10 finds it.
        if (isDeed) await Do(0, work => Agenda.After(work, 1, new Filling()));
        Action<Work> fill = isDeed ? deeds.DoDue : new Filling().Do;

        // What SQLite says then is the same as on a full disk.
        await database.Write(sql => sql.Find<int>($"pragma max_page_count = 1"));
        // SQLite does not set the limit below the present size, so 1 means that the file cannot
        // grow by another page.
        Assert.Contains(world.Folder, (await Assert.ThrowsAsync<DiskFullException>(() => Do(10, fill))).Message);
        Assert.Equal(0, Count());
        await database.Write(sql => sql.Find<int>($"pragma max_page_count = 100000"));
        // Exactly 100 rows now: the deed was neither lost nor partly kept from the first try.
        await Do(10, fill);
        Assert.Equal(Filling.Rows, Count());
    }

    /// <summary>It is tried again and again until there is room.</summary>
    [Fact]
    public void A_world_that_could_not_be_opened_leaves_no_file_open()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var other = new ScratchWorld();
        // A directory where SQLite wants its write-ahead log makes the opening fail.
        Directory.CreateDirectory(other.File + "-wal");
        Assert.ThrowsAny<Exception>(() => new Database(other.File));
        // Linux keeps a link here for each descriptor that the process has open, so a leaked
        // handle would show the path.
        Assert.DoesNotContain(new DirectoryInfo("/proc/self/fd").GetFiles(), open => open.LinkTarget == other.File);
    }

    private int Count() => database.Read(sql => sql.Find<int>($"select count(*) from load"));

    private Task Do(long time, Action<Work> deed) => database.Write(sql =>
    {
        deed(new Work(sql, new Moment(DateTimeOffset.FromUnixTimeSeconds(time), TimeZoneInfo.Utc)));
        return 0;
    });

    [Deed("filling")]
    internal sealed record Filling : IDeed
    {
        public const int Rows = 100;

        public void Do(Work work)
        {
            for (var row = 0; row < Rows; row++) work.Sql.Run($"insert into load values ({new byte[10000]})");
        }
    }
}
