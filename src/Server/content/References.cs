/*
 * Checks the loaded tables against each other in two passes. The first reflects over the int
 * fields of a table's rows, matches field names to the tables they point into, and gathers ids
 * that those lack; the second runs the hand-written checks for what no field name shows.
 * MasterTables calls it under its write lock once the changed tables are set up, because it reads
 * the managers' current rows and not the texts. A single fault makes that load fail. Faults come
 * out lazily, so a caller that takes only a few ends the search early.
 */
using System.Reflection;
using Zel.DataBase;
using Zel.Network;

namespace Zel.Server;

/// <summary>Finds rows that need others which are not there: whatever shows them or gives them away would break off.</summary>
internal static class References
{
    /// <summary>A fault may stand in hundreds of rows, and comes round with each cycle.</summary>
    private const int MostRows = 10;

    /// <summary>
    /// These must stay above the arrays below, since static fields are initialised in the order
    /// they are written. Further down they would still be null when Columns copies them, and
    /// FindColumns would then silently drop the item and footballer columns.
    /// </summary>
    private static readonly IManagerBase Items = ItemDataManager.Instance, Footballers = PcFootballerDataManager.Instance;

    /// <summary>Columns are called after the table that has what they name, and may be numbered. The first that fits counts.</summary>
    private static readonly (string Ending, IManagerBase Table)[] Columns =
    [
        ("item_id", Items), ("item_1_id", Items), ("item_2_id", Items),
        ("npc_footballer_id", NpcFootballerDataManager.Instance), ("npc_footballer_id_keeper", NpcFootballerDataManager.Instance),
        ("footballer_id", Footballers), ("footballer_id_keeper", Footballers),
        ("npc_club_id", NpcClubDataManager.Instance),
        ("emblem_id", EmblemDataManager.Instance),
        ("formation_id", FormationDataManager.Instance),
        ("skill_id1", SkillDataManager.Instance), ("skill_id2", SkillDataManager.Instance), ("skill_id3", SkillDataManager.Instance),
    ];

    /// <summary>Columns that only tell whom or what a row is about: without that nobody looks it up, so the row may be left over.</summary>
    private static readonly (Type Row, string Column)[] Subjects =
    [
        (typeof(BarcodeAwardsData), nameof(BarcodeAwardsData.footballer_id)),
        (typeof(BarcodeCampaignAwardData), nameof(BarcodeCampaignAwardData.footballer_id)),
        (typeof(BarcodeCampaignAwardData), nameof(BarcodeCampaignAwardData.item_id)),
        (typeof(CupConditionData), nameof(CupConditionData.footballer_id)),
        (typeof(FinishPriorityData), nameof(FinishPriorityData.formation_id)),
        (typeof(PcFootballerData), nameof(PcFootballerData.parent_footballer_id)),
        (typeof(ShopItemContentData), nameof(ShopItemContentData.shop_item_id)),
        (typeof(TeamTacticsData), nameof(TeamTacticsData.formation_id)),
        (typeof(VekCoachConditionData), nameof(VekCoachConditionData.footballer_id)),
        (typeof(VekCoachConditionData), nameof(VekCoachConditionData.item_id)),
        (typeof(VekPcFootballerBonusData), nameof(VekPcFootballerBonusData.footballer_id)),
        (typeof(VekPcFootballerLimitBreakData), nameof(VekPcFootballerLimitBreakData.cost_item_id)),
        (typeof(VekPcFootballerLimitBreakData), nameof(VekPcFootballerLimitBreakData.footballer_id)),
    ];

    /// <summary>What no column tells, and the rows that lack it.</summary>
    private static readonly (IManagerBase Table, string Need, Func<IEnumerable<int>> FindLacking)[] Needs =
    [
        (Items, "an emblem needs a row in emblems", () => ItemDataManager.AllData
            .Where(item => item.category_id == ItemCategoryId.EMBLEM).Select(item => item.id)
            .Except(EmblemDataManager.AllData.Select(emblem => emblem.item_id))),
        (Items, "a skill ball needs a row in skills", () => ItemDataManager.AllData
            .Where(item => item.category_id == ItemCategoryId.SKILL_BALL).Select(item => item.id)
            .Except(SkillDataManager.AllData.Select(skill => skill.item_id))),
        (ItemCombineDataManager.Instance, "its prize must exist", () => ItemCombineDataManager.AllData
            .Where(recipe => !Exists((ItemType)recipe.target_type, recipe.target_id)).Select(recipe => recipe.id)),
        (ItemCombineGachaDataManager.Instance, "its prize must exist", () => ItemCombineGachaDataManager.AllData
            .Where(prize => !Exists((ItemType)prize.target_type, prize.target_id)).Select(prize => prize.id)),
        (EventMissionRewardDataManager.Instance, "its prize must exist", () => EventMissionRewardDataManager.AllData
            .Where(reward => !Exists((ItemType)reward.target_type, reward.target_id)).Select(reward => reward.id)),
        (LegendCirclesDataManager.Instance, "its skills need balls", () => LegendCirclesDataManager.AllData
            .Where(circle => circle.GetSkills().Any(skill => SkillDataManager.Find(skill) is { item_id: 0 })).Select(circle => circle.id)),
        (RealtimeMatchRegulationDataManager.Instance, "a rule needs rows in master_realtime_bet_items", () =>
            RealtimeMatchRegulationDataManager.AllData.Select(rule => rule.id)
                .Except(RealtimeMatchBetItemsDataManager.AllData.Select(stake => stake.regulation_type))),
        (TacticalTrainingDataManager.Instance, "a training needs rows in training_npc_matches", () =>
            TacticalTrainingDataManager.AllData.Select(training => training.id)
                .Except(TrainingNpcMatchDataManager.AllData.Select(match => match.tactical_training_id))),
        (CupScheduleDataManager.Instance, "a cup has the rounds 1 to 4, or only one, for the whole country", () =>
            CupKind.Day.Rounds.GroupBy(round => round.Cup).Where(cup => !IsWhole([.. cup])).Select(cup => cup.First().Id)),
    ];

    /// <summary>In words, for whoever edits the tables.</summary>
    public static IEnumerable<string> FindFaults()
    {
        // Empty tables are left out because the row type is read from the first row. They have no
        // references to check either, though a table in Needs may still be reported for lacking
        // partners.
        foreach (var table in DataDefine.AllManager.Where(table => table.Rows.Count > 0))
        {
            foreach (var (column, named) in FindColumns(table.Rows[0].GetType()))
            {
                // One fault is told for each missing id, not for each row, so an id that hundreds
                // of rows share takes up one place among those that the caller accepts.
                foreach (var (id, rows) in FindStrays(table, column, named))
                    yield return Tell(table, $"{named.DatabaseName} lacks the {column.Name} {id}", rows);
            }
        }
        // The functions run anew at each call and so see the rows loaded now. For cups the id is
        // that of the first round in the group, which stands for the whole cup.
        foreach (var (table, need, findLacking) in Needs)
            if (findLacking().Select(id => $"{id}").ToList() is { Count: > 0 } rows) yield return Tell(table, need, rows);
    }

    /// <summary>
    /// Only items and footballers can be looked up here. Any other type counts as present, so a
    /// prize of such a type raises no fault, whatever its id.
    /// </summary>
    public static bool Exists(ItemType type, int id) => type switch
    {
        ItemType.ITEM => Items.Contains(id),
        ItemType.PC_FOOTBALLER => Footballers.Contains(id),
        _ => true,
    };

    /// <summary>
    /// A name is tried as it stands and then without its last digits: footballer_id2 fits
    /// footballer_id, but skill_id4 is cut to skill_id and fits nothing, as skills are listed with
    /// their numbers. Order in Columns matters, since npc_footballer_id also ends in footballer_id.
    /// When nothing fits, Array.Find gives a default tuple, whose null Table drops the field.
    /// </summary>
    private static (FieldInfo Field, IManagerBase Table)[] FindColumns(Type row) =>
    [
        .. from field in FieldSet.Of(row)
           where field.FieldType == typeof(int) && !field.IsDefined(typeof(NonSerializedAttribute)) && !Subjects.Contains((row, field.Name))
           let column = Array.Find(Columns, column => field.Name.EndsWith(column.Ending, StringComparison.Ordinal)
               || field.Name.TrimEnd([.. "0123456789"]).EndsWith(column.Ending, StringComparison.Ordinal))
           where column.Table != null
           select (field, column.Table),
    ];

    /// <summary>What a column names in vain, each with the rows that do.</summary>
    private static Dictionary<int, List<string>> FindStrays(IManagerBase table, FieldInfo column, IManagerBase named)
    {
        var strays = new Dictionary<int, List<string>>();
        // Counted by place because KeyAt takes the same index as Rows.
        for (var place = 0; place < table.Rows.Count; place++)
        {
            var (row, id) = (table.Rows[place], (int)column.GetValue(table.Rows[place])!);
            // Zero and negative ids count as naming nothing, so optional columns may hold them.
            if (id <= 0 || Exists(row, named, id)) continue;
            if (!strays.TryGetValue(id, out var rows)) strays[id] = rows = [];
            rows.Add(table.KeyAt(place));
        }
        return strays;
    }

    /// <summary>
    /// The id in a login bonus row may stand for more than one kind of reward, so InBox.Sort splits
    /// it into type and id first, and the table that the column name suggested is ignored.
    /// </summary>
    private static bool Exists(DataBasis row, IManagerBase table, int id) => row switch
    {
        LoginBonusItemData => InBox.Sort(id) is var (type, reward) && Exists(type, reward),
        _ => table.Contains(id),
    };

    /// <summary>
    /// Rounds may come in any order, but the phases must be exactly 1 to 4: 2, 1, 4, 3 passes,
    /// while 1, 2, 3 and 1, 2, 3, 3 fail. A nationwide round passes only alone and as phase 1.
    /// </summary>
    private static bool IsWhole(CupRound[] cup) => cup is [{ Phase: 1, IsNationwide: true }]
        || (!cup.Any(round => round.IsNationwide) && cup.Select(round => round.Phase).Order().SequenceEqual([1, 2, 3, 4]));

    /// <summary>
    /// The text must stay on one line, because callers join faults with line breaks and
    /// FaultyTablesException splits them there again. Rows beyond the first ten are left out
    /// without a hint that there are more.
    /// </summary>
    private static string Tell(IManagerBase table, string fault, List<string> rows) =>
        $"the table {table.DatabaseName} is faulty: {fault} (row {string.Join(", ", rows.Take(MostRows))})";
}
