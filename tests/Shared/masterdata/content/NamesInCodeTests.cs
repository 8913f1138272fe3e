using System.Text.RegularExpressions;

namespace Zel.Tests;

/// <summary>
/// Every text, constant, sound and icon that the game's code asks for by name exists. A name that is meant to be missing sometimes is one
/// that the code also gives to ContainsId or GetConstantData; what merely looks like a name belongs into <see cref="OtherNames"/>.
/// </summary>
public partial class NamesInCodeTests
{
    /// <summary>Names of other things, and beginnings of keys that the tables may hold one day.</summary>
    private static readonly string[] OtherNames =
    [
        "CUP_CONDITION_BONUS_LIMIT_", "MAX_ITEM_STACK_FOR_", "NIGHT_CUP_MATCH",
        "TEAM_BOUNS_FILTER_TYPE", "TEAM_BOUNS_FILTER_TYPE_CUP", "TEAM_CUP_BOUNS_FILTER_TYPE_CUP",
    ];

    private static readonly string[] Texts = Keys("texts/text_resources.csv", "key");
    private static readonly string[] LegendTexts = Keys("texts/legend_text_resources.csv", "key");
    private static readonly string[] GameConstants = Keys("tables/game_constants.csv", "name");
    private static readonly string[] MatchConstants = Keys("tables/match_constants.csv", "name");
    private static readonly string[] All = [.. Texts, .. LegendTexts, .. GameConstants, .. MatchConstants];
    private static readonly HashSet<string> Families = [.. All.Select(Family)];

    private static readonly Dictionary<string, string> Sources = new[] { "Client", "Shared", "Server" }
        .SelectMany(project => Directory.GetFiles(Path.Combine(Repository.Root, "src", project), "*.cs", SearchOption.AllDirectories))
        .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"))
        .ToDictionary(file => Path.GetRelativePath(Repository.Root, file), file => Comment().Replace(File.ReadAllText(file), ""));

    private static readonly HashSet<string> Optional = [.. Find(OptionalCall()).Select(found => found.Name), .. OtherNames];

    [Fact]
    public void Every_text_and_constant_exists() => Expect.None(
        from found in Find(Name())
        where Families.Contains(Family(found.Name)) && !Optional.Contains(found.Name)
        // The scripts of the scenes name their lines without the beginning that all of them have.
        where !IsIn(All, found.Name) && !IsIn(Texts, "C_GAME_DIALOGUE_" + found.Name)
        select $"{found.File}: no text or constant {found.Name}");

    [Fact]
    public void Every_name_stands_in_the_table_that_is_asked() => Expect.None(
        from asked in new[]
        {
            (Call: TextCall(), Keys: Texts),
            (Call: LegendTextCall(), Keys: LegendTexts),
            (Call: GameConstantCall(), Keys: GameConstants),
            (Call: MatchConstantCall(), Keys: MatchConstants),
        }
        from found in Find(asked.Call)
        where !(found.Name.EndsWith('_') ? IsIn(asked.Keys, found.Name) : asked.Keys.Contains(found.Name))
        where !Optional.Contains(found.Name)
        select $"{found.File}: no {found.Name} in the table it asks");

    [Fact]
    public void Every_sound_exists() => Expect.None(
        from found in Find(Sound())
        where !File.Exists(Path.Combine(Repository.Content, "sounds", found.Name + ".ogg"))
        select $"{found.File}: no sound {found.Name}");

    [Fact]
    public void Every_icon_exists() => Expect.None(
        from found in Find(Icon())
        where !File.Exists(Path.Combine(Repository.Content, "third-party", "tabler-icons", found.Name + ".svg"))
        select $"{found.File}: no icon {found.Name}");

    /// <summary>Whether a name is one of the keys, or the first words of some.</summary>
    private static bool IsIn(string[] keys, string name) =>
        keys.Contains(name) || keys.Any(key => key.StartsWith(name.TrimEnd('_') + '_', StringComparison.Ordinal));

    private static string Family(string name) => name.Split('_')[0];

    private static string[] Keys(string table, string column) => [.. TableText.Read(table).Rows.Select(row => row[column])];

    private static IEnumerable<(string File, string Name)> Find(Regex pattern) =>
        Sources.SelectMany(source => pattern.Matches(source.Value).Select(match => (source.Key, match.Groups[1].Value)));

    [GeneratedRegex(@"^\s*//.*$", RegexOptions.Multiline)]
    private static partial Regex Comment();

    /// <summary>WORDS_IN_CAPITALS, to the end of the text or to the first inserted value.</summary>
    [GeneratedRegex("\"([A-Z][A-Z0-9]*_(?:[A-Z0-9]+_)*[A-Z0-9]*)(?:\"|(?<=_)\\{)")]
    private static partial Regex Name();

    [GeneratedRegex("(?:ContainsId|GetConstantData|IsEnableOnGameConstant)\\(\\s*\"([^\"]+)\"")]
    private static partial Regex OptionalCall();

    [GeneratedRegex("\\bTextDataManager\\.(?:Change|Get)\\(\\s*\"([^\"]+)\"")]
    private static partial Regex TextCall();

    [GeneratedRegex("\\bLegendTextDataManager\\.(?:Change|Get)\\(\\s*\"([^\"]+)\"")]
    private static partial Regex LegendTextCall();

    [GeneratedRegex("\\bGameConstantDataManager\\.Get\\(\\s*\"([^\"]+)\"")]
    private static partial Regex GameConstantCall();

    [GeneratedRegex("\\bMatchConstantDataManager\\.Get\\(\\s*\"([^\"]+)\"")]
    private static partial Regex MatchConstantCall();

    [GeneratedRegex("\"(\\d\\d_[A-Za-z0-9_]+)\"")]
    private static partial Regex Sound();

    [GeneratedRegex("\\b(?:Icon|Symbol) = \"([^\"]+)\"")]
    private static partial Regex Icon();
}
