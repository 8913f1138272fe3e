using System.Diagnostics;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>A server of its own in a folder that is thrown away, to be measured.</summary>
internal sealed record Trial(GameServer Server, string Folder)
{
    public static async Task<bool> Run(Func<Trial, Task<bool>> measure)
    {
        using var world = new ScratchWorld();
        return await Run(world.Folder, measure);
    }

    /// <summary>The same in a folder that stays.</summary>
    public static async Task<bool> Run(string folder, Func<Trial, Task<bool>> measure, params string[] options)
    {
        await using var server = await GameServer.Start(
            ["--urls", "http://127.0.0.1:0", "--data", folder, "--connections", "1000", .. options]);
        return await measure(new(server, folder));
    }

    /// <summary>The milliseconds that a request takes each time, shortest first, and its last reply.</summary>
    public static async Task<(List<double> Times, Reply Last)> Time(int rounds, Func<Task<Reply>> ask)
    {
        var times = new List<double>();
        Reply reply;
        do
        {
            var start = Stopwatch.GetTimestamp();
            reply = await ask();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            if (reply.Code != StatusCode.Success) throw new InvalidOperationException($"The request was answered with {reply.Code}.");
        }
        while (times.Count < rounds);
        times.Sort();
        return (times, reply);
    }

    /// <summary>A new player with his club.</summary>
    public async Task<Player> Join()
    {
        var player = new Player(Server.Address, InstallationSettings.Load(Folder));
        await player.Ask(Command.GetApplicationStatus);
        await player.Arrive();
        return player;
    }
}
