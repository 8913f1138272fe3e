using System.Diagnostics;
using System.Text;

namespace Zel.Tests;

/// <summary>The server as a program of its own, which a test may end as rudely as it likes.</summary>
public sealed class ServerProcess : IDisposable
{
    private readonly string folder;
    private readonly Process process;
    private readonly StringBuilder complaints = new();

    /// <param name="options">more options of its command line</param>
    public ServerProcess(string folder, params string[] options)
    {
        this.folder = folder;
        string[] arguments = [Path.Combine(AppContext.BaseDirectory, "zel-server.dll"), "--data", folder, .. options];
        process = Process.Start(
            new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        process.ErrorDataReceived += (_, line) =>
        {
            Console.Error.WriteLine(line.Data);
            complaints.AppendLine(line.Data);
        };
        process.BeginErrorReadLine();
        Assert.Contains("http://", process.StandardOutput.ReadLine());
    }

    /// <summary>What its clients know of it.</summary>
    public InstallationSettings Installation => InstallationSettings.Load(folder);

    /// <summary>The bytes of memory that it holds now.</summary>
    public long Memory
    {
        get
        {
            using var now = Process.GetProcessById(process.Id);
            return now.WorkingSet64;
        }
    }

    /// <summary>What it has kept processors busy for.</summary>
    public TimeSpan ProcessorTime => process.TotalProcessorTime;

    public Player NewPlayer(string? uuid = null) => new(Installation.Host, Installation, uuid);

    /// <summary>Waits for what it does by itself. When it ends instead, its own words say why.</summary>
    public async Task WaitUntil(Func<bool> isDone)
    {
        for (; !isDone(); await Task.Delay(50))
        {
            if (!process.HasExited) continue;
            WaitForEnd();
            throw new InvalidOperationException(complaints.ToString());
        }
    }

    /// <summary>Waits until it ends by itself, and says with which code.</summary>
    public int WaitForEnd()
    {
        process.WaitForExit();
        return process.ExitCode;
    }

    /// <summary>Ends it at once, whatever it is doing.</summary>
    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        if (!process.HasExited) Kill();
        process.Dispose();
    }
}
