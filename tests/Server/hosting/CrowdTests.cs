using System.Net;
using System.Net.Sockets;
using System.Text;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>Many who come at once, to servers that let in a few.</summary>
[Collection(ServerCollection.Name)]
public sealed class CrowdTests : IDisposable
{
    private const int Places = 8, Attempts = 40;

    private static readonly IPAddress here = IPAddress.Loopback;

    private readonly ScratchWorld world = new();
    private readonly Uri address = new($"http://{here}:{FindPort()}");
    private readonly List<Socket> crowd = [];

    public void Dispose()
    {
        crowd.ForEach(socket => socket.Dispose());
        world.Dispose();
    }

    [Fact]
    public async Task Whoever_sends_no_whole_request_keeps_nobody_out_of_his_household_and_is_soon_turned_away()
    {
        await using var server = await Start();
        for (var attempt = 0; attempt < Attempts; attempt++) await Ask(attempt % 2 == 0 ? "" : Begin(""));
        using var player = NewPlayer();
        Assert.Equal(StatusCode.Success, (await player.Arrive()).Code);
        for (var pause = 0; pause < 200 && Waiting > 0; pause++)
        {
            // A byte now and then doesn't help them.
            foreach (var half in crowd.Where((_, place) => place % 2 == 1)) half.Send("x"u8, SocketFlags.None, out _);
            await Task.Delay(100);
        }
        Assert.Equal(0, Waiting);
    }

    [Fact]
    public async Task A_game_does_not_notice_that_its_resting_line_made_room_for_another()
    {
        await using var server = await Start();
        var players = Enumerable.Range(0, Places + 1).Select(_ => NewPlayer()).ToList();
        foreach (var player in players) Assert.Equal(StatusCode.Success, (await player.Arrive()).Code);
        foreach (var player in players) Assert.Equal(StatusCode.Success, (await player.Ask(Command.BeginLeagueMatchTransaction, [])).Code);
        players.ForEach(player => player.Dispose());
    }

    [Fact]
    public async Task Games_that_start_together_in_a_full_house_do_not_throw_each_other_out()
    {
        await using var server = await Start();
        var players = Enumerable.Range(0, Places).Select(_ => NewPlayer()).ToList();
        foreach (var player in players) Assert.Equal(StatusCode.Success, (await player.Arrive()).Code);
        for (var line = 0; line < Places / 2; line++) await Ask("");
        foreach (var line in crowd)
        {
            await line.SendAsync("GET / HTTP/1.1\r\nHost: zel\r\n\r\n"u8.ToArray());
            Assert.NotEqual(0, await line.ReceiveAsync(new byte[1]));
        }
        players.ForEach(player => player.Dispose());
    }

    /// <summary>The test is the proxy: all connections are its own, and it says for whom.</summary>
    [Fact]
    public async Task Behind_a_proxy_callers_have_places_and_rations_of_their_own()
    {
        await using var server = await Start("--address", "https://zel.invalid");
        await Besiege("192.0.2.1");
        using var guesser = NewPlayer("192.0.2.2");
        using var pupil = NewPlayer("192.0.2.2");
        using var computer = NewPlayer("192.0.2.2");
        // Neither what founds no club nor whoever knows his password takes anything from his neighbours.
        for (var request = 0; request < 200; request++)
            Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await guesser.Ask(Command.SignUpDummy, [])).Code);
        Assert.Equal(StatusCode.Success, (await pupil.Arrive()).Code);
        var code = (await pupil.GetClub()).invitation_id!;
        for (var guess = 0; guess < 59; guess++) Assert.Equal(StatusCode.USER_NOT_FOUND, await Guess(guesser));
        Assert.Equal(StatusCode.Success, await DeviceChangeTests.SetPassword(pupil, DeviceChangeTests.Password));
        Assert.Equal(StatusCode.Success, (await DeviceChangeTests.Move(computer, code, DeviceChangeTests.Password)).Code);
        Assert.Equal(StatusCode.USER_NOT_FOUND, await Guess(guesser));
        Assert.Equal(StatusCode.API_CALL_TOO_MUCH, await Guess(guesser));
        using var player = NewPlayer("192.0.2.3");
        Assert.Equal(StatusCode.USER_NOT_FOUND, await Guess(player));
        Assert.Equal(StatusCode.Success, (await player.Arrive()).Code);

        static async Task<StatusCode> Guess(Player player) =>
            (await DeviceChangeTests.Move(player, "NOBODY", DeviceChangeTests.Password)).Code;
    }

    private int Waiting => crowd.Count(socket => !socket.Poll(0, SelectMode.SelectRead));

    /// <summary>Begins many requests that never end. The first ones have to make room for the last.</summary>
    private async Task Besiege(string caller)
    {
        for (var attempt = 0; attempt < Attempts; attempt++) await Ask(Begin(caller));
        for (var pause = 0; pause < 100 && Waiting > Places; pause++) await Task.Delay(20);
        Assert.Equal(Places, Waiting);
    }

    private static string Begin(string caller) =>
        $"POST /api/v1/get_user HTTP/1.1\r\nHost: zel\r\nX-Forwarded-For: {caller}\r\nContent-Length: 999\r\n\r\n";

    private async Task Ask(string request)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        crowd.Add(socket);
        await socket.ConnectAsync(here, address.Port);
        socket.Send(Encoding.ASCII.GetBytes(request), SocketFlags.None, out _);
    }

    private Task<GameServer> Start(params string[] options) =>
        GameServer.Start(["--urls", $"{address}", "--data", world.Folder, "--connections", $"{Places}", .. options]);

    private Player NewPlayer(string? caller = null) =>
        new($"{address}", InstallationSettings.Load(world.Folder)) { Caller = caller };

    /// <summary>One on which nobody listens.</summary>
    internal static int FindPort()
    {
        using var probe = new TcpListener(here, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
