using System.Globalization;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>A file of the content folder on its way into the game. Most stay as they are.</summary>
/// <param name="Name">under which the game finds it, with the ending of what is made of it</param>
internal record Source(string Path, string Name)
{
    /// <summary>All files that the outcome depends on.</summary>
    protected virtual IEnumerable<string> Files => [Path];

    public static Source Of(string content, string path, string name)
    {
        Source Named(string ending, Func<string, Source> make) => make(System.IO.Path.ChangeExtension(name, ending));
        return System.IO.Path.GetExtension(path) switch
        {
            ".glb" => Named(ModelFile.Extension, n => new ModelSource(path, n)),
            ".move" => Named(ClipFile.Extension,
                n => new MovementSource(path, n, System.IO.Path.Combine(content, ModelSource.Figures, "player.glb"))),
            ".svg" => Named(Canvas.Extension, n => new CrestSource(path, n)),
            var ending => Named(ending, n => new Source(path, n))
        };
    }

    public virtual byte[] Make() => File.ReadAllBytes(Path);

    /// <summary>Changes with everything that the outcome depends on, but the program itself.</summary>
    public string State()
    {
        var files = Files.Select(path => new FileInfo(path))
            .Select(file => string.Create(CultureInfo.InvariantCulture, $"{file.Length} {file.LastWriteTimeUtc.Ticks}"));
        return $"{this} {string.Join(' ', files)}";
    }
}
