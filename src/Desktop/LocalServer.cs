using System.ComponentModel;
using System.Diagnostics;

namespace Zel.Desktop;

/// <summary>
/// The game server beside the game, for those who play on no other. All windows share one: it ends with the window that began it, and
/// whenever there is none, a window that is still open begins the next. Whoever has another server puts its installation.json into the
/// game's own folder.
/// </summary>
internal sealed class LocalServer : IDisposable
{
    /// <summary>The code with which .NET ends a program that it has no runtime for.</summary>
    private const byte NoRuntime = 0x96;

    private const string NoAnswer = "it does not answer.";

    /// <summary>One that fails as soon as it runs must not be started again and again.</summary>
    private static readonly TimeSpan leastPause = TimeSpan.FromSeconds(5);

    private static readonly TimeSpan lookPause = TimeSpan.FromSeconds(.1);

    private static readonly Task<string?> silence = Task.FromResult<string?>(null);

    private readonly Lock change = new();
    private readonly string ownFolder = Path.Combine(Utility.DataFolder, "Server");
    private string folder = Utility.DataFolder;
    private bool isNeeded;
    private Process? process;
    private Task<string?> greeting = silence;
    private Task<string?> farewell = silence;
    private string? complaint;
    private Task? keeping;
    private bool isEnding;

    /// <summary>Starts the server, if it is needed, and does not wait for it.</summary>
    public LocalServer() => StartIfNeeded();

    /// <summary>Whether a player has founded a club on it. Of a server that runs for another window nobody knows.</summary>
    public bool HasClubs => ServerGreeting.TellsOfClubs(greeting.Result);

    /// <summary>
    /// Why the server could not open its world, which it does only after its greeting, so that the game need not wait. Null when there is
    /// nothing that the player can put right.
    /// </summary>
    public StorageException? Trouble => farewell is { IsCompletedSuccessfully: true } said ? StorageException.Read(said.Result) : null;

    /// <summary>
    /// Whether the player is on this server. A host's game may find it as the others' do, by a copy of its settings: their secrets tell.
    /// </summary>
    public bool IsPlayedOn => isNeeded || ReadSecret() == InstallationSettings.Current.textKeySave;

    private string SettingsPath => Path.Combine(folder, InstallationSettings.FileName);

    /// <summary>What keeps the server from starting, as the end of a sentence.</summary>
    private string Reason
    {
        get
        {
            if (process == null) return complaint ?? NoAnswer;
            if (!process.WaitForExit(leastPause)) return NoAnswer;
            // Now also until all has come that it had to say.
            process.WaitForExit();
            if ((byte)process.ExitCode == NoRuntime) return "it needs the ASP.NET Core runtime, 10 or newer.";
            return complaint ?? "it did not say why.";
        }
    }

    /// <summary>
    /// Waits until the server listens, and lets the game know where. One that runs for another window is as good. After trouble elsewhere
    /// it can be called again.
    /// </summary>
    /// <exception cref="IOException">There is no server, or it can't use its folder. The message is for the player.</exception>
    public void Join()
    {
        // One that had trouble has ended, and the player may have helped it.
        StartIfNeeded();
        var greeted = greeting.GetAwaiter().GetResult();
        if (StorageException.Read(greeted) is { } trouble) throw trouble;
        // A server that another window has only just begun may not have written its settings yet.
        if (isNeeded && greeted is null && !(ServerLock.IsHeld(folder) && SpinWait.SpinUntil(() => File.Exists(SettingsPath), leastPause)))
            throw new IOException($"The game's server did not start: {Reason}");
        InstallationSettings.Current = InstallationSettings.Load(folder);
        if (isNeeded) keeping ??= Task.Run(KeepRunning);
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

    /// <summary>A new server listens where the last one did, so the game finds it without being told.</summary>
    private async Task KeepRunning()
    {
        var hasStarted = process != null;
        while (true)
        {
            await Task.Delay(hasStarted ? leastPause : lookPause).ConfigureAwait(false);
            lock (change)
            {
                if (isEnding) return;
                hasStarted = StartUnlessRunning();
            }
        }
    }

    private string? ReadSecret()
    {
        try
        {
            return InstallationSettings.Load(ownFolder).textKeySave;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private void StartIfNeeded()
    {
        // A player may also have taken another server's settings away since, as they were damaged.
        if (!isNeeded && !File.Exists(SettingsPath)) (isNeeded, folder) = (true, ownFolder);
        if (!isNeeded) return;
        lock (change) StartUnlessRunning();
    }

    private bool StartUnlessRunning()
    {
        if (process is { HasExited: false }) return false;
        process?.Dispose();
        process = null;
        // What the last one said no longer counts, also when another window has a server by now.
        (greeting, farewell, complaint) = (silence, silence, null);
        if (ServerLock.IsHeld(folder)) return false;
        var command = GameFiles.Own.ServerCommand;
        var start = new ProcessStartInfo(command[0], [.. command[1..], "--data", folder, "--attached", "true"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
        };
        try
        {
            process = Process.Start(start)!;
        }
        catch (Win32Exception error)
        {
            // A guard against viruses may have taken it away, or a copy its right to run.
            complaint = $"the system can't run {command[0]}. {new Win32Exception(error.NativeErrorCode).Message.TrimEnd('.')}.";
            return true;
        }
        process.ErrorDataReceived += (_, line) => Hear(line.Data);
        process.BeginErrorReadLine();
        greeting = process.StandardOutput.ReadLineAsync();
        farewell = ReadAfter(greeting, process.StandardOutput);
        return true;
    }

    private static async Task<string?> ReadAfter(Task line, StreamReader output)
    {
        await line.ConfigureAwait(false);
        return await output.ReadLineAsync().ConfigureAwait(false);
    }

    /// <summary>What a line of the server's errors tells the player; null when it was written for others.</summary>
    internal static string? FindComplaint(string line) =>
        // The log's titles end in a number, and its words are set in, as traces of code are. Before the colon stands who speaks.
        line.Length == 0 || line[0] == ' ' || line[^1] == ']' ? null : line.Split(": ", 2)[^1];

    private void Hear(string? line)
    {
        if (line == null) return;
        Console.Error.WriteLine(line);
        // The first is the cause.
        complaint ??= FindComplaint(line);
    }
}
