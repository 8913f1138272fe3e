using System.IO.Enumeration;
using System.Text.RegularExpressions;

namespace Zel.ContentBuilder;

/// <summary>The pictures that tables name: symbols (icons.csv), and the pieces of kits (items.csv).</summary>
internal sealed partial class PictureTables(string content)
{
    /// <summary>What an item's own page shows of a symbol in a window of 1920 x 1080; draws are shown larger.</summary>
    private const int Size = 384, LargeSize = 512;

    private const string LargeEnding = "_L";

    /// <summary>Where the symbols of each set lie, and whether they are outlines.</summary>
    private static readonly Dictionary<string, (string Folder, bool IsOutline)> Sets = new()
    {
        ["fluent-emoji"] = ("fluent-emoji", false),
        ["game-icons"] = ("game-icons", true),
        ["tabler"] = ("tabler-icons", true)
    };

    /// <summary>The material that each kind of piece has on a body, by the beginning of its texture's name.</summary>
    private static readonly (string Texture, string Material)[] Pieces =
        [("field_shirt", "shirt"), ("keeper_shirt", "shirt"), ("pants", "pants"), ("socks", "socks"),
            ("shoes", "shoes"), ("keeper_glove", "gloves")];

    /// <summary>The pictures whose names match; draws are also shown large.</summary>
    public IEnumerable<Source> Find(string pattern) =>
        Symbols().Concat(Garments()).Where(source =>
            FileSystemName.MatchesSimpleExpression(pattern, Path.GetFileNameWithoutExtension(source.Name), ignoreCase: false));

    private IEnumerable<Source> Symbols()
    {
        foreach (var row in Read("icons.csv"))
        {
            if (!Sets.TryGetValue(row["set"], out var set)) continue;
            var (name, colours) = (row["image_id"], row["colour"]);
            if (!Colours().IsMatch(colours))
                throw new InvalidDataException($"icons.csv: {name} needs one colour like #FFDB1F, or two, not \"{colours}\"");
            var path = Path.Combine(content, "third-party", set.Folder, row["icon"] + ".svg");
            yield return new SymbolSource(path, name + Canvas.Extension, colours, set.IsOutline, Size);
            if (!name.StartsWith("gacha_") && !name.StartsWith("draw_")) continue;
            yield return new SymbolSource(path, name + LargeEnding + Canvas.Extension, colours, set.IsOutline, LargeSize);
        }
    }

    /// <summary>The plate's, then the symbol's; both may be left out.</summary>
    [GeneratedRegex("^(#[0-9A-F]{6}( #[0-9A-F]{6})?)?$", RegexOptions.IgnoreCase)]
    private static partial Regex Colours();

    private IEnumerable<Source> Garments() =>
        from row in Read("items.csv").DistinctBy(row => row["image_id"])
        from piece in Pieces
        where row["texture_name"].StartsWith(piece.Texture, StringComparison.Ordinal)
        let body = row["image_id"].StartsWith("keeper") ? "body_0001.glb" : "body_0000.glb"
        select new GarmentSource(
            Path.Combine(content, "figures", "textures", "cloth", row["texture_name"] + ".png"), row["image_id"] + Canvas.Extension,
            Path.Combine(content, "figures", body), piece.Material);

    private IEnumerable<Dictionary<string, string>> Read(string table)
    {
        var grid = CsvReader.Analyze(File.ReadAllText(Path.Combine(content, "tables", table)).Replace("\r\n", "\n"));
        if (grid is not { Length: > 0 } || !Enumerable.Range(0, grid.GetLength(1)).Any(column => grid[0, column] == "image_id"))
            throw new InvalidDataException($"{table} is not saved as CSV with commas");
        for (var row = 1; row < grid.GetLength(0); row++)
        {
            yield return Enumerable.Range(0, grid.GetLength(1)).Where(column => grid[0, column] != null)
                .ToDictionary(column => grid[0, column]!, column => grid[row, column] ?? "");
        }
    }
}
