/*
 * Checks the rendered tables as text: columns against the fields of the records they fill, and
 * cells that name rows against the rows there are. Tables and Ids are built once and shared by the
 * tests. The link tests find the table a cell points to, either by its column's name or by a
 * number in the same row, and ask Names whether the row exists. Faults are gathered into one list,
 * so a run shows them together.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Zel.DataBase;

namespace Zel.Tests;

/// <summary>Proves the content folder's tables: what fails here is mended there.</summary>
[Collection(nameof(LoadedTables))]
public class ContentTests(LoadedTables loaded)
{
    /// <summary>Columns by name, the first that fits, and the table whose rows they name. 0, -1 and nothing name no row.</summary>
    private static readonly (string Column, string Table)[] Links =
    [
        ("shop_item_id", "shop_items"),
        ("item_gacha_id", "item_gacha"),
        ("item_gacha_reward_id", "item_gacha_reward"),
        (@"(\w+_)?item(_\d)?_id", "items"),
        (@"npc_footballer_id\w*", "npc_footballers"),
        (@"(\w+_)?footballer_id\w*|captain_id", "pc_footballers"),
        (@"skill_id\d|next_skill_id", "skills"),
        ("rarity_id", "rarities"),
        ("nationality_id|nationality|nationality_foreigner", "nationalities"),
        ("formation_id|parent_id", "formations"),
        (@"position_bonus_\d+", "position_bonus"),
        ("npc_club_id", "npc_clubs"),
        ("emblem_id", "emblems"),
        ("block_id", "blocks"),
        ("area_id", "areas"),
        ("rank_id", "tactical_training_ranks"),
        ("tactical_training_id", "tactical_trainings"),
        ("league_id", "leagues"),
        ("cup_schedule_id", "cup_schedules"),
        ("night_cup_schedule_id", "night_cup_schedules"),
        ("legend_schedule_id", "legend_schedules"),
        ("legend_circle_id", "legend_circles"),
        (@"mission_type_id\d", "legend_mission_types"),
        ("e_mission_id", "master_event_mission"),
        (@"gacha_group_id\w*", "gacha_groups"),
        ("gacha_eleven_id", "gacha_elevens"),
        ("level_id", "continuous_login_bonus_levels"),
        ("schedule_id|next_id", "continuous_login_bonus_schedules"),
        ("division_id", "master_divisions"),
        ("(target_)?domain_id", "master_domains"),
        ("regulation_type", "master_realtime_match_regulations"),
    ];

    /// <summary>Columns that a name above would catch wrongly.</summary>
    private static readonly string[] NoLinks =
    [
        "login_bonuses_items.item_id", "tactical_training_ranks.next_id",
    ];

    /// <summary>Columns whose table another column chooses by number.</summary>
    private static readonly (string Table, string Kind, string Column, string[] Tables)[] ChosenLinks =
    [
        ("master_exchange_schedules", "prize_type", "prize_id", ["", "items", "pc_footballers", "pc_footballers"]),
        ("item_combine", "target_type", "target_id", ["", "items", "pc_footballers", ""]),
        ("item_combine_gacha", "target_type", "target_id", ["", "items", "pc_footballers"]),
        ("master_event_mission_reward", "target_type", "target_id", ["", "items", "pc_footballers"]),
        ("master_event_mission_reward", "m_type", "m_id", ["", "master_event_mission_task", "master_event_mission"]),
    ];

    /// <summary>Fields that a record shares with others and its table does without.</summary>
    private static readonly string[] NoColumns =
    [
        "npc_footballers.parent_footballer_id", "position_bonus.strategy", "position_bonus.jump", "position_bonus.saving",
    ];

    /// <summary>
    /// Rendered text is used rather than the files, so rows copied for later rounds and their
    /// counted-up numbers are checked as well. This has to stand before Ids, because static fields
    /// are set in the order they are written.
    /// </summary>
    private static readonly Dictionary<string, TableText> Tables = ContentTables.Names.ToDictionary(
        name => name, name => new TableText(LoadedTables.Content.Render(name, LoadedTables.Now)));

    /// <summary>
    /// Ids stay text, so a link must be written just as the id is: "07" wouldn't find row "7". A
    /// table without its key column yields a blank id, which Names lets through anyway.
    /// </summary>
    private static readonly Dictionary<string, HashSet<string>> Ids = Tables.ToDictionary(
        table => table.Key,
        table => table.Value.Rows.Select(row => row.GetValueOrDefault(KeyOf(table.Key), "")).ToHashSet());

    [Fact]
    public void Every_table_loads() => Expect.None(loaded.Faults);

    /// <summary>A column under another name would leave its field at 0, and nobody would notice.</summary>
    [Fact]
    public void Every_field_has_its_column() => Expect.None(
        from manager in DataDefine.AllManager
        let record = RecordOf(manager.GetType())
        where !record.IsAssignableTo(typeof(TextData))
        from field in FieldSet.Of(record)
        where !field.IsDefined(typeof(NonSerializedAttribute)) && !NoColumns.Contains($"{manager.DatabaseName}.{field.Name}")
        where !Tables[manager.DatabaseName].Columns.Contains(field.Name)
        select $"{manager.DatabaseName}: no column {field.Name}");

    [Fact]
    public void Every_link_holds()
    {
        // The first pattern that fits wins, so shop_item_id goes to shop_items before the wider
        // item pattern can claim it. The brackets make ^ and $ hold for each alternative: without
        // them, "formation_id|parent_id" would also catch names that merely begin with
        // formation_id. A column that fits no pattern has a null target and is passed over.
        var faults = from table in Tables
                     from column in table.Value.Columns
                     where !NoLinks.Contains($"{table.Key}.{column}")
                     let target = Links.FirstOrDefault(link => Regex.IsMatch(column, $"^({link.Column})$")).Table
                     where target != null
                     from row in table.Value.Rows
                     where !Names(row[column], target)
                     select $"{table.Key} {row.GetValueOrDefault("id")}: no {target} row {row[column]} for {column}";
        Expect.None(faults);
    }

    [Fact]
    public void Every_chosen_link_holds()
    {
        // The number in the kind column is an index into the link's tables: prize_type 2 with
        // prize_id 7 needs row 7 of pc_footballers. An empty table name means nothing to look up.
        // A blank kind, or one past the end of the list, throws and so fails the test too.
        var faults = from link in ChosenLinks
                     from row in Tables[link.Table].Rows
                     let target = link.Tables[int.Parse(row[link.Kind])]
                     where target.Length > 0 && !Names(row[link.Column], target)
                     select $"{link.Table} {row["id"]}: no {target} row {row[link.Column]} for {link.Column}";
        Expect.None(faults);
    }

    /// <summary>
    /// Climbs the base classes to ManagerBase and takes its second type argument, so HatDataManager
    /// would give HatData. A type that doesn't derive from ManagerBase runs out of base classes and
    /// throws.
    /// </summary>
    private static Type RecordOf(Type manager) =>
        manager.IsGenericType && manager.GetGenericTypeDefinition() == typeof(ManagerBase<,>)
            ? manager.GetGenericArguments()[1]
            : RecordOf(manager.BaseType!);

    /// <summary>
    /// Rows of position_bonus are known by their position, so links to that table are compared with
    /// position_id.
    /// </summary>
    private static string KeyOf(string table) => table == "position_bonus" ? "position_id" : "id";

    /// <summary>
    /// Ids throws for a table that doesn't exist, so a misspelt target in the link lists fails as
    /// soon as a cell other than blank, 0 or -1 is checked.
    /// </summary>
    private static bool Names(string cell, string target) => cell is "" or "0" or "-1" || Ids[target].Contains(cell);
}
