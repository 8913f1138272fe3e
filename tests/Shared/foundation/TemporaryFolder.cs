namespace Zel.Tests;

/// <summary>A folder of its own for one test, gone with it.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("zel").FullName + "/";

    public string File(string name) => Path + name;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
