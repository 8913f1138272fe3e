/*
 * Follows picture names from the tables to what they are drawn from. The first test matches the
 * names against the recipes in icons.csv, the second follows those recipes to their symbol files,
 * and the third looks up the flags of the nations. A picture is therefore covered by the first two
 * together: a matching recipe says nothing yet about its symbol.
 */
using System.Text.RegularExpressions;

namespace Zel.Tests;

/// <summary>Every picture that a table names can be drawn from something.</summary>
public class PicturesTests
{
    private static readonly (string Table, string Column)[] Named =
    [
        ("items", "image_id"),
        ("emblems", "icon"),
        ("shop_items", "icon_id"),
        ("gacha_groups", "icon"),
        ("item_gacha", "icon"),
        ("item_gacha", "background"),
        ("master_exchange_schedules", "prize_image_id"),
        ("tutorial2", "icon"),
        ("continuous_login_bonus_levels", "stamp"),
        ("master_divisions", "image_id"),
        ("master_domains", "image_id"),
    ];

    /// <summary>Where the symbols of a set lie; the other sets are drawn by the game.</summary>
    private static readonly Dictionary<string, string> Folders = new()
    {
        ["fluent-emoji"] = "third-party/fluent-emoji",
        ["game-icons"] = "third-party/game-icons",
        ["tabler"] = "third-party/tabler-icons",
    };

    private static readonly TableText Icons = TableText.Read("tables/icons.csv");

    [Fact]
    public void Every_picture_of_a_table_has_a_recipe()
    {
        // A star in a recipe stands for any run of characters, and the anchors make the whole name
        // count: "item_*" covers "item_12" but not "old_item_12".
        var recipes = new Regex("^(" + string.Join("|", Icons.Rows.Select(row => row["image_id"].Replace("*", ".*"))) + ")$");
        // An empty cell means that the row has no picture. A name without a recipe still passes if
        // an SVG of that name lies among the emblems.
        Expect.None(
            from named in Named
            from row in TableText.Read($"tables/{named.Table}.csv").Rows
            let picture = row[named.Column]
            where picture.Length > 0 && !recipes.IsMatch(picture) && !HasFile($"emblems/{picture}.svg")
            select $"{named.Table} {row["id"]}: no picture {picture}");
    }

    /// <summary>
    /// A set that is no key of Folders is passed over, so a new set that comes as files must be
    /// entered there to be checked.
    /// </summary>
    [Fact]
    public void Every_recipe_has_its_symbol() => Expect.None(
        from row in Icons.Rows
        where Folders.ContainsKey(row["set"]) && !HasFile($"{Folders[row["set"]]}/{row["icon"]}.svg")
        select $"icons: no symbol {row["icon"]} in {row["set"]}");

    /// <summary>
    /// Unlike pictures, flags may not be left empty: an empty icon_id would look for a file called
    /// ".png".
    /// </summary>
    [Fact]
    public void Every_nation_has_its_flag() => Expect.None(
        from row in TableText.Read("tables/nationalities.csv").Rows
        where !HasFile($"third-party/flags/{row["icon_id"]}.png")
        select $"nationalities {row["id"]}: no flag {row["icon_id"]}");

    private static bool HasFile(string name) => File.Exists(Path.Combine(Repository.Content, name));
}
