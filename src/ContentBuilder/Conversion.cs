/*
 * Turns one source file into the bytes that the game loads. The ending decides how: models are
 * read and mirrored, movement texts are sampled on the player's skeleton, and other files pass
 * through byte for byte. EndingOf and Convert switch on the same endings and have to be changed
 * together.
 */
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>What becomes of a file on its way into the game. Most stay as they are.</summary>
internal sealed class Conversion(string content)
{
    private const string Figures = "figures";

    private string Skeleton => Path.Combine(content, Figures, "player.glb");

    public static string EndingOf(string path) => Path.GetExtension(path) switch
    {
        ".glb" => ModelFile.Extension,
        ".move" => ClipFile.Extension,
        var other => other
    };

    /// <summary>Other files that the outcome depends on.</summary>
    public IEnumerable<string> Needs(string path) => Path.GetExtension(path) == ".move" ? [Skeleton] : [];

    public byte[] Convert(string path)
    {
        using var made = new MemoryStream();
        switch (Path.GetExtension(path))
        {
            case ".glb":
                // Only the folder directly above the file counts: figures/cap.glb is mirrored in
                // x, while figures/hats/cap.glb would be mirrored in z as scenery.
                var isWorn = Path.GetFileName(Path.GetDirectoryName(path)) == Figures;
                ModelFile.Write(made, Handedness.Mirror(ModelReader.Read(path), isWorn ? Handedness.Figure : Handedness.Scenery));
                break;
            case ".move":
                var maker = new ClipMaker(ModelReader.Read(Skeleton).Meshes[0].Skeleton!);
                ClipFile.Write(made, [.. MovementText.Read(File.ReadLines(path)).Select(maker.Make)]);
                break;
            default:
                return File.ReadAllBytes(path);
        }
        return made.ToArray();
    }
}
