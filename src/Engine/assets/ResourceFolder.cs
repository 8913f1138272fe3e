/*
 * Serves the base class's lookups from a directory on disk, whose path also keys the shared
 * objects, so two stores on one path share what they load.
 */
using System.Collections.Concurrent;

namespace Zel.Engine;

/// <summary>The files that ship with the game.</summary>
public sealed class ResourceFolder(string path) : AssetStore
{
    private readonly ConcurrentDictionary<string, bool> missed = [];

    protected override string Identity => path;

    protected override bool IsLasting => true;

    protected override byte[]? Read(string file)
    {
        var full = Path.Combine(path, file);
        // Null sends the base class on to the next ending, as from .png to .webp.
        return File.Exists(full) ? File.ReadAllBytes(full) : null;
    }

    protected override void OnMissing(string file)
    {
        // TryAdd succeeds only for a name's first miss, so repeated requests log one line.
        if (missed.TryAdd(file, true)) Console.Error.WriteLine($"{file} is missing: the game goes on without it");
    }
}
