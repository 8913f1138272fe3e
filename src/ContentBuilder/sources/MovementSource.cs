/*
 * Makes a clip of each movement in a text for the figure's skeleton, and packs them into one file.
 */
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>Written movements that become sampled clips for a figure.</summary>
internal sealed record MovementSource(string Path, string Name, string Figure) : Source(Path, Name)
{
    /// <summary>
    /// The skeleton shapes the clips, so a changed figure has to change State too.
    /// </summary>
    protected override IEnumerable<string> Files => [Path, Figure];

    public override byte[] Make()
    {
        var maker = new ClipMaker(ModelReader.Read(Figure).Meshes[0].Skeleton!);
        using var made = new MemoryStream();
        ClipFile.Write(made, [.. MovementText.Read(File.ReadLines(Path)).Select(maker.Make)]);
        return made.ToArray();
    }
}
