using System.Diagnostics;

namespace Zel.Desktop;

/// <summary>
/// The game server beside the game, for those who play on no other: it begins and ends with the game, and begins again when it ends
/// before. Whoever has another server puts its installation.json into the game's own folder.
/// </summary>
internal sealed class LocalServer : IDisposable
{
    private const string Program = "zel-server.dll";

    /// <summary>One that fails as soon as it runs must not be started again and again.</summary>
    private static readonly TimeSpan leastPause = TimeSpan.FromSeconds(5);

    private readonly string folder = Utility.DataFolder;
    private readonly Lock change = new();
    private Process? process;
    private bool isEnding;

    /// <summary>Starts the server, if it is needed, and does not wait for it.</summary>
    public LocalServer()
    {
        if (File.Exists(Path.Combine(folder, InstallationSettings.FileName))) return;
        folder = Path.Combine(folder, "Server");
        process = Start();
    }

    /// <summary>Waits until the server listens, and lets the game know where. One that runs already, for another window, is as good.</summary>
    /// <exception cref="DamagedFileException">The server can't read one of its files, or the game can't read where it is.</exception>
    public void Join()
    {
        var greeting = process?.StandardOutput.ReadLine();
        DamagedFileException.ThrowIfTold(greeting);
        var isOurs = greeting != null;
        if (File.Exists(Path.Combine(folder, InstallationSettings.FileName))) InstallationSettings.Current = InstallationSettings.Load(folder);
        if (isOurs) _ = KeepRunning();
    }

    /// <summary>The server ends as soon as its input does, also when the game ends without a word.</summary>
    public void Dispose()
    {
        lock (change) isEnding = true;
        if (process == null) return;
        process.StandardInput.Close();
        process.WaitForExit(TimeSpan.FromSeconds(5));
        process.Dispose();
    }

    private Process Start() => Process.Start(new ProcessStartInfo("dotnet", [FindProgram(), "--data", folder, "--attached", "true"])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;

    /// <summary>A new server listens where the last one did, so the game finds it without being told.</summary>
    private async Task KeepRunning()
    {
        while (true)
        {
            var pause = Task.Delay(leastPause);
            await process!.WaitForExitAsync().ConfigureAwait(false);
            await pause.ConfigureAwait(false);
            lock (change)
            {
                if (isEnding) return;
                process.Dispose();
                process = Start();
            }
        }
    }

    /// <summary>Beside the game, or where the project builds it.</summary>
    public static string FindProgram()
    {
        var here = AppContext.BaseDirectory;
        var beside = Path.Combine(here, "server", Program);
        if (File.Exists(beside)) return beside;
        var project = here.LastIndexOf("Desktop", StringComparison.Ordinal);
        return here[..project] + "Server" + here[(project + "Desktop".Length)..] + Program;
    }
}
