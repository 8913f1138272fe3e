namespace Zel.Engine;

/// <summary>The files that ship with the game.</summary>
public sealed class ResourceFolder(string path) : AssetStore
{
    protected override string Identity => path;

    protected override byte[]? Read(string file)
    {
        var full = Path.Combine(path, file);
        return File.Exists(full) ? File.ReadAllBytes(full) : null;
    }
}
