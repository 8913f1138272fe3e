/*
 * Mirrors a model by one of two rules, chosen by its folder, and returns it as flat bytes.
 */
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>A model that becomes flat data in the game's space.</summary>
internal sealed record ModelSource(string Path, string Name) : Source(Path, Name)
{
    public const string Figures = "figures";

    public override byte[] Make()
    {
        // Only the folder directly above counts: figures/player.glb is worn, figures/hats/cap.glb
        // is scenery.
        var isWorn = System.IO.Path.GetFileName(System.IO.Path.GetDirectoryName(Path)) == Figures;
        using var made = new MemoryStream();
        ModelFile.Write(made, Handedness.Mirror(ModelReader.Read(Path), isWorn ? Handedness.Figure : Handedness.Scenery));
        return made.ToArray();
    }
}
