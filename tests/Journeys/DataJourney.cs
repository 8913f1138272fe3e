/*
 * Lets a player's computer fetch the master tables from a server process and checks what is
 * rebuilt, repaired or refused. The constructor starts the server before the game, because the
 * game is handed the server's installation. Table managers and the network manager are static, so
 * calling StartGame again stands for a restart on the same computer, with the files that earlier
 * fetches left there. The tests then disturb one side, by a changed table, a ruined file, a dead
 * server or a wrong clock, and ask again.
 */
using Zel.DataBase;
using Zel.Network;

namespace Zel.Tests;

/// <summary>How the tables come from a real server to a real client, and what happens when something is wrong on the way.</summary>
public sealed class DataJourney : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly string content;
    private readonly PlayersComputer computer = new();
    private ServerProcess server;

    public DataJourney()
    {
        content = ServerContent.Copy(folder);
        server = new ServerProcess(folder, "--urls", "http://127.0.0.1:0", "--content", content);
        computer.StartGame(server.Installation);
    }

    public void Dispose()
    {
        server.Dispose();
        computer.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Only_what_changed_is_built_anew()
    {
        // True means that something had to be fetched; the second start below finds the same
        // versions and gets false.
        Assert.True(computer.FetchTables());
        Assert.All(DataDefine.AllManager, table => Assert.True(table.MasterVersion > 0));

        computer.StartGame(server.Installation);
        Assert.False(computer.FetchTables());

        // The times are kept by table name before the content changes, so that the comparison
        // below can single out the one table that was written again.
        var written = DataDefine.AllManager.ToDictionary(table => table.DatabaseName, WrittenAt);
        server.Kill();
        // The row goes in while no server runs; the next one reads the longer file, and Get(999)
        // finds the row by its second column.
        File.AppendAllText(Path.Combine(content, "tables", "tips.csv"), "1,999,0,Bring a coat.\n");
        server = new ServerProcess(folder, "--content", content);
        Assert.True(computer.FetchTables());
        Assert.Equal("Bring a coat.", TipsDataManager.Get(999).jp);
        var renewed = DataDefine.AllManager.Where(table => WrittenAt(table) != written[table.DatabaseName]);
        Assert.Equal(["tips"], renewed.Select(table => table.DatabaseName));
    }

    [Fact]
    public void A_broken_file_is_replaced()
    {
        computer.FetchTables();
        File.WriteAllText(PlayersComputer.FileOf("items"), "rubbish");
        // The restart makes the game read the ruined file: the items are empty, not half read,
        // until the next fetch replaces them.
        computer.StartGame(server.Installation);
        Assert.Empty(ItemDataManager.AllData);
        Assert.True(computer.FetchTables());
        Assert.NotEmpty(ItemDataManager.AllData);
    }

    [Fact]
    public void Without_a_server_the_player_learns_it_and_keeps_what_he_has()
    {
        // Without this fetch there would be nothing on the computer to keep, and the last
        // assertion would have no meaning.
        computer.FetchTables();
        server.Kill();
        computer.StartGame(server.Installation);
        Assert.Equal("default", Settings.Instance.Current.SERVER_NAME);
        var versions = computer.Ask(done => new MessageGetMasterVersions(done));
        Assert.Equal((false, ErrorType.Connect), (versions.IsSuccess, versions.ErrorType));
        Assert.NotEmpty(ItemDataManager.AllData);
    }

    [Fact]
    public void A_client_of_another_installation_is_refused()
    {
        // Only the host is taken over, so the request reaches the right server and is refused for
        // the settings that differ.
        computer.StartGame(new InstallationSettings { Host = server.Installation.Host });
        Assert.Equal(StatusCode.INVALID_REQUEST_HASH, computer.Ask(done => new MessageGetApplicationStatus(done)).StatusCode);
    }

    [Fact]
    public void A_clock_that_runs_ahead_is_noticed()
    {
        // The check works one way at this distance: three minutes ahead is an error, three minutes
        // behind passes.
        computer.Ahead = TimeSpan.FromMinutes(3);
        NetworkManager.Instance.StartServerTimeCheck(default);
        Assert.Equal(StatusCode.ServerTimeOverGapError, computer.Ask(done => new MessageGetApplicationStatus(done)).StatusCode);
        computer.Ahead = TimeSpan.FromMinutes(-3);
        Assert.Equal(StatusCode.Success, computer.Ask(done => new MessageGetApplicationStatus(done)).StatusCode);
    }

    private static DateTime WrittenAt(IManagerBase table) => File.GetLastWriteTimeUtc(PlayersComputer.FileOf(table.DatabaseName));
}
