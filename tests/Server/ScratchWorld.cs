using Zel.Server;

namespace Zel.Tests;

/// <summary>A world's file in a new folder, with no server around it.</summary>
internal sealed class ScratchWorld : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("zel").FullName;
    public string File => Path.Combine(Folder, "world.db");

    public Sql Connect() => new(File, isReading: false);

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
