/*
 * Converts sources in memory, so that tests need no finished build. The clips are made once and
 * shared, while Figure converts its file anew at each call.
 */
using Zel.ContentBuilder;
using Zel.Engine;

namespace Zel.Tests;

/// <summary>The game's own sources, converted as the build does it.</summary>
internal static class Content
{
    /// <summary>
    /// Must stay above Movements and Clips, since static fields are set from top to bottom and both
    /// build on it.
    /// </summary>
    public static readonly string Folder = Path.Combine(Root(AppContext.BaseDirectory), "content");
    public static readonly string Movements = Path.Combine(Folder, "movements", "movements.move");
    public static readonly IReadOnlyDictionary<string, Clip> Clips =
        ClipFile.Read(Make(Movements)).ToDictionary(clip => clip.Name);

    public static Mesh Figure(string name) =>
        ModelFile.Read(Make(Path.Combine(Folder, "figures", name + ".glb"))).Meshes[0];

    private static MemoryStream Make(string path) => new(Source.Of(Folder, path, Path.GetFileName(path)).Make());

    private static string Root(string folder) =>
        File.Exists(Path.Combine(folder, "Zel.slnx")) ? folder : Root(Path.GetDirectoryName(folder)!);
}
