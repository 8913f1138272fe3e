using Zel.Server;

namespace Zel.Tests;

/// <summary>A server of its own in a new folder, with a clock that a test can move.</summary>
public sealed class ServerStage : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
    private GameServer? server;

    public ShiftedClock Clock { get; } = new();
    public string Address => server!.Address;

    public async Task InitializeAsync()
    {
        server = await GameServer.Start(["--urls", "http://127.0.0.1:0", "--data", folder, "--connections", $"{int.MaxValue}"], Clock);
        using var player = NewPlayer();
        await player.Ask(Network.Command.GetApplicationStatus);
    }

    public async Task DisposeAsync()
    {
        await server!.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Works on the world behind the back of its players.</summary>
    internal async Task Change(Action<Work> change) => await (await server!.World).Write((sql, moment) =>
    {
        change(new Work(sql, moment));
        return true;
    });

    /// <summary>Waits until every town of the new world has its computer-run clubs.</summary>
    public async Task WaitForClubs()
    {
        for (var towns = 0; towns < HometownDataManager.Count; await Task.Delay(50))
        {
            if (server!.Failure is { } failure) throw failure;
            await Change(work => towns = work.Sql.Find<int>($"select count(distinct hometown_id) from clubs where is_computer = 1"));
        }
    }

    /// <summary>Ends a club's first tutorial, so that others can meet it.</summary>
    public Task Open(Player player) =>
        Change(work => work.Sql.Run($"update clubs set tutorial = {TutorialState.COMPLETION} where id = {player.UserId}"));

    /// <summary>A device that the server does not know.</summary>
    public Player NewPlayer(string? uuid = null) => new(Address, InstallationSettings.Load(folder), uuid);

    /// <summary>A player with a provisional club.</summary>
    public async Task<Player> NewClub()
    {
        var player = NewPlayer();
        try
        {
            Assert.Equal(Network.StatusCode.Success, (await player.Arrive()).Code);
            return player;
        }
        catch (HttpRequestException) when (server!.Failure is { } failure)
        {
            throw failure;
        }
    }
}
