/*
 * Checks that a server refuses to start on a damaged world or settings file, names that file and
 * leaves its bytes as they were. Play builds a sound world through a real server process, Damage
 * then overwrites one file after another, and the last Play signs in with the same uuid to show
 * that the club is back. The steps share one scratch folder, so each depends on what the one
 * before left there.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class DamageTests : IDisposable
{
    private readonly ScratchWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public async Task A_damaged_file_is_named_and_left_alone_and_the_advice_brings_the_club_back()
    {
        var (uuid, copy) = (Guid.NewGuid().ToString(), Path.Combine(world.Folder, "yesterday.db"));
        await Play(uuid, player => player.Arrive());
        Assert.False(new WorldFile(world.Folder).HasClubs());
        await Play(uuid, player => player.Ask(Command.ClubSignUp, player.Club("Harbour")));
        Assert.True(new WorldFile(world.Folder).HasClubs());
        var whole = await File.ReadAllBytesAsync(world.File);
        File.SetLastWriteTime(copy, DateTime.Now.AddDays(-1));
        foreach (var length in (int[])[0, 50, whole.Length / 2, whole.Length - 1])
            Assert.Contains("yesterday.db", await Damage(world.File, whole[..length]));
        // The pattern also catches companions such as world.db-wal, since a log left behind would
        // not belong to the copy that takes this place.
        foreach (var file in Directory.GetFiles(world.Folder, "world.db*")) File.Delete(file);
        File.Move(copy, world.File);

        var settings = Path.Combine(world.Folder, InstallationSettings.FileName);
        await Damage(settings, (await File.ReadAllBytesAsync(settings))[..40]);
        // Sound JSON with a number under Host: wrong content is refused just like a file cut
        // short.
        await Damage(settings, "{\"Host\":7}"u8.ToArray());
        File.Delete(settings);
        await Play(uuid, player => player.SignIn());
    }

    /// <returns>what the player is told</returns>
    private async Task<string> Damage(string file, byte[] left)
    {
        await File.WriteAllBytesAsync(file, left);
        var told = (await Assert.ThrowsAsync<DamagedFileException>(() => GameServer.Start(["--data", world.Folder]))).Message;
        Assert.StartsWith($"The file {Path.GetFileName(file)}", told);
        Assert.Equal(left, await File.ReadAllBytesAsync(file));
        return told;
    }

    private async Task Play(string uuid, Func<Player, Task<Reply>> ask)
    {
        using (var server = new ServerProcess(world.Folder, "--urls", "http://127.0.0.1:0"))
        using (var player = server.NewPlayer(uuid))
            Assert.Equal(StatusCode.Success, (await ask(player)).Code);
        // As a server does that ends in peace.
        using var sql = world.Connect();
        // Moves the write-ahead log into the main file and empties it; otherwise the bytes read
        // from that file alone could lack the newest changes.
        sql.RunScript("pragma wal_checkpoint(truncate)");
    }
}
