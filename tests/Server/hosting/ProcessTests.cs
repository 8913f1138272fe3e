/*
 * Runs the server as a process of its own on a temporary folder, to test what only shows from
 * outside: file modes, the exit code, what outlives a kill, and the maintenance file. Players made
 * by a ServerProcess send it requests. The process has to end before Dispose deletes the folder,
 * which the using declarations see to. Port 0 lets the system choose a free port.
 */
using System.Collections.Concurrent;
using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class ProcessTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task Nobody_else_reads_the_world_and_a_folder_that_was_there_stays_open()
    {
        // Windows has no Unix file modes and the calls below would throw there, so the test passes
        // without checking anything.
        if (OperatingSystem.IsWindows()) return;
        // Three bits each for owner, group and others: 0b111_101_101 is 755, 0b110_000_000 is 600.
        const UnixFileMode ForAll = (UnixFileMode)0b111_101_101, OwnFile = (UnixFileMode)0b110_000_000;
        File.SetUnixFileMode(folder, ForAll);
        var made = Path.Combine(folder, "new");
        foreach (var data in (string[])[folder, made])
        {
            using var server = new ServerProcess(data, "--urls", "http://127.0.0.1:0");
            using var player = server.NewPlayer();
            // Once a reply has come, the world's files exist and their modes can be read.
            await player.Ask(Command.GetApplicationStatus);
            foreach (var file in Directory.GetFiles(data, "world.db*")) Assert.Equal(OwnFile, File.GetUnixFileMode(file));
        }
        Assert.Equal(ForAll, File.GetUnixFileMode(folder));
        Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(made));
    }

    [Fact]
    public void A_server_that_cannot_open_its_world_ends_with_an_error()
    {
        // A directory stands where SQLite wants to put its write-ahead log, so opening the
        // database fails.
        Directory.CreateDirectory(Path.Combine(folder, "world.db-wal"));
        using var server = new ServerProcess(folder, "--urls", "http://127.0.0.1:0");
        Assert.Equal(1, server.WaitForEnd());
    }

    [Fact]
    public async Task What_was_confirmed_outlives_a_sudden_end()
    {
        // Holds for each player the last value that the server confirmed. Several tasks write to
        // it at the same time.
        var confirmed = new ConcurrentDictionary<Player, int>();
        using (var server = new ServerProcess(folder, "--urls", "http://127.0.0.1:0"))
        {
            var players = Enumerable.Range(0, 8).Select(_ => server.NewPlayer()).ToList();
            foreach (var player in players) Assert.Equal(StatusCode.Success, (await player.Arrive()).Code);
            var busy = players.ConvertAll(player => Task.Run(async () =>
            {
                // The loop has no end of its own; it stops when a request or an assertion throws.
                for (var help = 1; ; help++)
                {
                    var club = await player.GetClub();
                    club.help = help;
                    Assert.Equal(StatusCode.Success, (await player.Ask(Command.SaveUser, JsonHelper.ToJson(club))).Code);
                    confirmed[player] = help;
                }
            }));
            while (confirmed.Count < players.Count && !busy.Exists(task => task.IsCompleted)) await Task.Delay(20);
            server.Kill();
            // A loop that failed before the kill, by an assertion for instance, throws another
            // type and fails the test here.
            foreach (var task in busy) await Assert.ThrowsAnyAsync<HttpRequestException>(() => task);
        }

        using var again = new ServerProcess(folder);
        Assert.NotEmpty(confirmed);
        foreach (var (player, help) in confirmed)
        {
            using var returned = again.NewPlayer(player.Uuid);
            returned.Session = player.Session;
            // A save may be stored although the kill swallowed its answer. With 5 confirmed, 5 or
            // 6 is right; 4 would be a loss.
            Assert.InRange((await returned.GetClub()).help, help, help + 1);
            player.Dispose();
        }
    }

    [Fact]
    public async Task A_closed_server_says_so()
    {
        using var server = new ServerProcess(folder, "--urls", "http://127.0.0.1:0");
        using var player = server.NewPlayer();
        // The server is already running, so it must notice the file without a restart, and its
        // removal too.
        await File.WriteAllTextAsync(Path.Combine(folder, "maintenance"), "");
        Assert.Equal(StatusCode.MAINTAINANCE, (await player.Ask(Command.GetApplicationStatus)).Code);
        File.Delete(Path.Combine(folder, "maintenance"));
        Assert.Equal(StatusCode.Success, (await player.Ask(Command.GetApplicationStatus)).Code);
    }
}
