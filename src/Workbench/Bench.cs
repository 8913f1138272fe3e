using System.Diagnostics;
using System.Globalization;

namespace Zel.Workbench;

/// <summary>
/// A real server with the seasoned club, and the device that plays it, in a folder of their own. Nothing of it is left afterwards.
/// </summary>
public sealed class Bench : IDisposable
{
    private const int UsualSeed = 24;

    private readonly string folder = Directory.CreateTempSubdirectory("zel-bench").FullName;
    private readonly string serverProgram, uuid;
    private readonly List<Companion> companions = [];
    private Process server;
    private InstallationSettings? installation;
    private GameClient? game;
    private int devices;
    private string? lastDevice;

    /// <summary>Starts the server and does not wait for it.</summary>
    /// <param name="ahead">How far the clocks of server and game run ahead.</param>
    /// <param name="seed">Of the luck of both; without one it is always the same.</param>
    public Bench(string serverProgram, TimeSpan ahead, int? seed = null)
    {
        (this.serverProgram, Ahead, Seed) = (serverProgram, ahead, seed ?? UsualSeed);
        GameClient.UseDevice(OwnDevice);
        uuid = UiidUtility.Get();
        string[] luck = seed == null ? [] : ["--seed", Seed.ToString(CultureInfo.InvariantCulture)];
        server = StartServer(["--urls", "http://127.0.0.1:0", .. luck]);
    }

    public TimeSpan Ahead { get; private set; }

    /// <summary>Of the game's dice.</summary>
    public int Seed { get; }

    private string OwnDevice => Path.Combine(folder, "device 0", "Zel");

    private string ServerFolder => Path.Combine(folder, "server");

    /// <summary>Starts the game on the seasoned club's device, as far as the title. The game before it ends.</summary>
    public GameClient StartGame(Venue venue) => StartGame(venue, OwnDevice);

    /// <summary>The same on a device that has no club yet.</summary>
    public GameClient StartAsNewcomer(Venue venue) => StartGame(venue, Path.Combine(folder, $"device {++devices}", "Zel"));

    /// <summary>The same on the device that played last.</summary>
    public GameClient StartAgain(Venue venue) => StartGame(venue, lastDevice ?? OwnDevice);

    /// <summary>Starts another player's game on this server, beside the one that runs.</summary>
    public Companion Invite(string name)
    {
        var device = Directory.CreateDirectory(Path.Combine(folder, name)).FullName;
        File.Copy(Path.Combine(ServerFolder, InstallationSettings.FileName), Path.Combine(device, InstallationSettings.FileName));
        companions.Add(new(device, Ahead));
        return companions[^1];
    }

    /// <summary>Ends game and server, and starts the server again when some time has passed.</summary>
    public void Pass(TimeSpan time)
    {
        End();
        (Ahead, installation) = (Ahead + time, null);
        server = StartServer();
    }

    /// <summary>Puts the clocks of the server and of the running games forward.</summary>
    public void Leap(TimeSpan time)
    {
        ReviveServer();
        companions.ForEach(companion => companion.AwaitHold());
        game!.Ahead = Ahead += time;
        server.StandardInput.WriteLine(Ahead.ToString("c", CultureInfo.InvariantCulture));
        WaitForServer();
        companions.ForEach(companion => companion.PutForward(Ahead));
    }

    /// <summary>Copies the world into a folder. It is at rest while nobody asks the server for anything.</summary>
    public void KeepWorld(string to)
    {
        Directory.CreateDirectory(to);
        // The latest changes stand in the second file.
        foreach (var file in (string[])["world.db", "world.db-wal"])
            File.Copy(Path.Combine(ServerFolder, file), Path.Combine(to, file), overwrite: true);
    }

    /// <summary>Kills the server under the running game, and starts it again when the player has done something without it.</summary>
    public void WithoutServer(Action play)
    {
        KillServer();
        try
        {
            play();
        }
        finally
        {
            ReviveServer();
        }
    }

    /// <summary>Ends the server without a word, while the game goes on.</summary>
    public void KillServer()
    {
        server.Kill();
        server.WaitForExit();
    }

    /// <summary>Starts a server that was killed again, and waits until it listens.</summary>
    public void ReviveServer()
    {
        if (!server.HasExited) return;
        server.Dispose();
        server = StartServer();
        WaitForServer();
    }

    public void Dispose()
    {
        try
        {
            End();
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private GameClient StartGame(Venue venue, string device)
    {
        game?.World.Quit();
        if (installation == null) WaitForServer();
        installation ??= InstallationSettings.Load(ServerFolder);
        return game = new(installation, lastDevice = device, Ahead, venue, this);
    }

    /// <summary>It is attached, and so ends with this program however that ends.</summary>
    private Process StartServer(params string[] more)
    {
        var ahead = Ahead.ToString("c", CultureInfo.InvariantCulture);
        string[] command =
        [
            .. ProgramCommand.For(serverProgram), "--data", ServerFolder, "--attached", "true", "--seasoned", uuid, $"--ahead={ahead}",
            .. more,
        ];
        var start = new ProcessStartInfo(command[0], command[1..])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true, CreateNoWindow = true,
        };
        // One that is killed would leave the debugger's pipes behind.
        start.Environment["DOTNET_EnableDiagnostics"] = "0";
        // It lives too briefly to gain by being measured and compiled again.
        start.Environment["DOTNET_TieredPGO"] = "0";
        var process = Process.Start(start)!;
        // Through our own stream, where a trial listens.
        process.ErrorDataReceived += (_, line) => Console.Error.Write(line.Data == null ? "" : $"server: {line.Data}\n");
        process.BeginErrorReadLine();
        return process;
    }

    private void End()
    {
        // The game may have something to save as it ends.
        try
        {
            game?.World.Quit();
        }
        finally
        {
            game = null;
            companions.ForEach(companion => companion.Dispose());
            companions.Clear();
            KillServer();
            server.Dispose();
        }
    }

    private void WaitForServer()
    {
        if (server.StandardOutput.ReadLine() == null) throw new JourneyFailure("the server did not start");
    }
}
