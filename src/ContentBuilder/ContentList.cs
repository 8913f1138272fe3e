using System.IO.Enumeration;

namespace Zel.ContentBuilder;

/// <summary>
/// Reads the list of what ships: each line names a folder of the game's resources, or a bundle, and the files that it gets.
/// <code>
/// Audio           sounds/*.ogg                      all of a folder
/// Character       figures/textures/Character/**     also what lies in folders below
/// bundle:stadium1 stadium/stadium1.glb=stadiummodel under another name
/// bundle:item     picture:*                         what tables say of pictures
/// Small           half:figures/textures/*           pictures at half their size
/// </code>
/// </summary>
internal sealed class ContentList(string content)
{
    public const string FileName = "contents.txt";
    private const string Bundle = "bundle:", Picture = "picture:", Half = "half:";

    private readonly PictureTables pictures = new(content);

    public Dictionary<string, List<Source>> Folders { get; } = [];
    public Dictionary<string, List<Source>> Bundles { get; } = [];

    public static ContentList Read(string content)
    {
        var list = new ContentList(content);
        foreach (var line in File.ReadLines(Path.Combine(content, FileName)))
        {
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            var isBundle = words[0].StartsWith(Bundle, StringComparison.Ordinal);
            var (places, place) = isBundle ? (list.Bundles, words[0][Bundle.Length..]) : (list.Folders, words[0]);
            if (!places.TryGetValue(place, out var sources)) places[place] = sources = [];
            foreach (var pattern in words[1..])
            {
                var count = sources.Count;
                sources.AddRange(list.Find(pattern));
                if (sources.Count == count) throw new InvalidDataException($"{FileName}: there is no {pattern}");
            }
        }
        return list;
    }

    private IEnumerable<Source> Find(string pattern)
    {
        if (pattern.StartsWith(Picture, StringComparison.Ordinal)) return pictures.Find(pattern[Picture.Length..]);
        if (pattern.StartsWith(Half, StringComparison.Ordinal))
            return Find(pattern[Half.Length..]).Select(whole => new HalfSource(whole.Path, whole.Name));
        var (file, name) = pattern.Split('=') is [var before, var after] ? (before, after) : (pattern, null);
        var isDeep = file.EndsWith("/**", StringComparison.Ordinal);
        var folder = Path.Combine(content, Path.GetDirectoryName(file)!);
        if (!Directory.Exists(folder)) return [];
        var files = Directory.EnumerateFiles(folder, "*", isDeep ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly);
        var fileName = Path.GetFileName(file);
        if (!isDeep) files = files.Where(path => FileSystemName.MatchesSimpleExpression(fileName, Path.GetFileName(path), false));
        return files.Order(StringComparer.Ordinal)
            .Select(path => Source.Of(content, path, name ?? Path.GetRelativePath(folder, path).Replace('\\', '/')));
    }
}
