using System.Runtime.InteropServices;

namespace Zel.Server;

/// <summary>
/// That of a server which ends with its input alone. Control-C, a closed terminal and the end of the computer's session reach it and its
/// game at once, but the game may still have something to save.
/// </summary>
internal sealed class AttachedLifetime : IHostLifetime, IDisposable
{
    private readonly PosixSignalRegistration[] signals =
        [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(Ignore)];

    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public void Dispose() => Array.ForEach(signals, signal => signal.Dispose());

    private static PosixSignalRegistration Ignore(PosixSignal signal) =>
        PosixSignalRegistration.Create(signal, context => context.Cancel = true);
}
