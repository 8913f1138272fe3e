using System.Diagnostics;
using System.Globalization;

namespace Zel.Workbench;

/// <summary>
/// Another player on the bench, with the game in a program of his own. He says in lines what he sees, and hears in lines what to do.
/// </summary>
public sealed class Companion : IDisposable
{
    /// <summary>He repeats it, and does nothing more until he has heard how far the clocks run ahead.</summary>
    internal const string Hold = "hold";

    private readonly Process program;
    private volatile string word = "";

    /// <param name="device">The folder of his device; it has his name, and the server's installation in it.</param>
    internal Companion(string device, TimeSpan ahead)
    {
        Name = Path.GetFileName(device);
        string[] command = [.. ProgramCommand.Own, "--guest", device, "--ahead", Write(ahead)];
        program = Process.Start(new ProcessStartInfo(command[0], command[1..])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true, CreateNoWindow = true,
        })!;
        program.OutputDataReceived += (_, line) => word = line.Data ?? word;
        program.ErrorDataReceived += (_, line) => Console.Error.Write(line.Data == null ? "" : $"{Name}: {line.Data}\n");
        program.BeginOutputReadLine();
        program.BeginErrorReadLine();
    }

    public string Name { get; }

    /// <summary>What he has said last.</summary>
    public string Word => word;

    public bool IsGone => program.HasExited;

    /// <summary>His game ended with a fault, which stands in the log.</summary>
    public bool HasFailed => IsGone && program.ExitCode != 0;

    public void Tell(string line) => program.StandardInput.WriteLine(line);

    /// <summary>No reply of the server's may reach him while only one of the two clocks has moved.</summary>
    public void AwaitHold()
    {
        if (IsGone) return;
        Tell(Hold);
        while (word != Hold && !IsGone) Thread.Sleep(10);
    }

    public void PutForward(TimeSpan ahead)
    {
        if (!IsGone) Tell(Write(ahead));
    }

    public void Dispose()
    {
        if (!IsGone) program.Kill();
        program.Dispose();
    }

    private static string Write(TimeSpan ahead) => ahead.ToString("c", CultureInfo.InvariantCulture);
}
