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

    private static readonly IPAddress here = IPAddress.Loopback, there = IPAddress.Parse("127.0.0.2");

    private readonly ScratchWorld world = new();
    private readonly Uri address = new($"http://{here}:{FindPort()}");
    private readonly List<Socket> crowd = [];

    public void Dispose()
    {
        Leave();
        world.Dispose();
    }

    [Fact]
    public async Task Connections_of_one_address_keep_nobody_else_out()
    {
        await using var server = await Start();
        await Besiege(there);
        using var player = NewPlayer();
        Assert.Equal(StatusCode.Success, (await player.Arrive()).Code);

        // Their places are free when they have gone.
        Leave();
        await Besiege(there);
    }

    /// <summary>The test is the proxy: all connections are its own, and it says for whom.</summary>
    [Fact]
    public async Task Behind_a_proxy_callers_have_places_and_rations_of_their_own()
    {
        await using var server = await Start("--address", "https://zel.invalid");
        await Besiege(here, caller: "192.0.2.1");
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

    /// <summary>Begins many requests that never end. Those for which there is no place are turned away at once.</summary>
    private async Task Besiege(IPAddress from, string caller = "")
    {
        var request = $"POST /api/v1/get_user HTTP/1.1\r\nHost: zel\r\nX-Forwarded-For: {caller}\r\nContent-Length: 9\r\n\r\n";
        // The server may still be busy with those who have just left.
        for (var round = 0; round < 5 && Waiting() < Places; round++)
        {
            for (var attempt = 0; attempt < Attempts; attempt++) await Ask(from, Encoding.ASCII.GetBytes(request));
            for (var pause = 0; pause < 100 && Waiting() > Places; pause++) await Task.Delay(20);
        }
        Assert.Equal(Places, Waiting());

        int Waiting() => crowd.Count(socket => !socket.Poll(0, SelectMode.SelectRead));
    }

    private async Task Ask(IPAddress from, byte[] request)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        crowd.Add(socket);
        socket.Bind(new IPEndPoint(from, 0));
        try
        {
            await socket.ConnectAsync(here, address.Port);
            await socket.SendAsync(request);
        }
        catch (SocketException)
        {
            // It was turned away before it could ask.
        }
    }

    private void Leave()
    {
        crowd.ForEach(socket => socket.Dispose());
        crowd.Clear();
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
