/*
 * Checks that the item economy of the tables closes: items can be got, items are good for
 * something, and a limit break costs a footballer none of his favours. Rows that give something
 * are read straight from the CSV files through Read, because those keep the rows of all months,
 * while items, prices and limit breaks come from the data managers that the LoadedTables
 * collection provides. Prices feeds two tests, once as things that must be obtainable and once as
 * a use for an item. Faults are gathered as sentences and handed to Expect.None, so one run names
 * them together.
 */
using static Zel.ItemCategoryId;

namespace Zel.Tests;

/// <summary>What the tables hold can be had, and keeps its worth.</summary>
[Collection(nameof(LoadedTables))]
public class OffersTests
{
    /// <summary>
    /// Compared as text with the kind column of chosenGifts, so a cell must read exactly "1" for
    /// its id to count as an item.
    /// </summary>
    private const int Item = 1;

    /// <summary>The columns that say what players get.</summary>
    private static readonly (string Table, string Column)[] gifts =
    [
        ("shop_item_contents", "item_id"), ("item_gacha_reward", "item_id"), ("item_gacha_reward_package", "item_id"),
        ("cup_awards", "item_id"), ("night_cup_awards", "item_id"), ("league_awards", "item_id"), ("legend_missions", "item_id"),
        ("tactical_training_reward", "item_id"), ("tutorial2_awards", "item_id"), ("login_bonuses_items", "item_id"),
        ("continuous_login_bonus_awards", "item_id"), ("invite_awards", "item_id"), ("campaigns", "item_id"),
        ("pc_footballers", "sell_item_id"), ("pc_footballers", "sell_item_1_id"), ("pc_footballers", "sell_item_2_id"),
        ("master_realtime_match_campaign_schedules", "goal_award_item_id"),
    ];

    /// <summary>The same where another column says whether it is an item.</summary>
    private static readonly (string Table, string Kind, string Column)[] chosenGifts =
    [
        ("master_exchange_schedules", "prize_type", "prize_id"), ("master_event_mission_reward", "target_type", "target_id"),
        ("item_combine", "target_type", "target_id"), ("item_combine_gacha", "target_type", "target_id"),
    ];

    /// <summary>Lists of footballers who gain by something, and the column that says by what.</summary>
    private static readonly (string Table, Func<Dictionary<string, string>, string> Gain)[] favours =
    [
        ("cup_conditions", row => row["condition_id"]),
        ("vek_coach_condition", row => row["item_id"]),
        // The month and the kind stand in the id.
        ("vek_pc_footballer_bonuses", row => row["id"][..3]),
    ];

    [Fact]
    public void Every_item_can_be_had()
    {
        // Collects the ids as text and parses them at the end, so an empty or non-numeric cell
        // raises instead of being passed over. Where a kind column exists, the id counts only if
        // the kind is "1": an item_combine row with target_type 1 and target_id 30 gives item 30,
        // but with target_type 2 the 30 belongs to something else and is left out.
        var given = gifts.SelectMany(gift => Read(gift.Table).Select(row => row[gift.Column]))
            .Concat(chosenGifts.SelectMany(gift =>
                Read(gift.Table).Where(row => row[gift.Kind] == $"{Item}").Select(row => row[gift.Column])))
            // A new club chooses among these.
            .Concat(Read("uniform_sets").SelectMany(kit => kit.Where(cell => cell.Key.EndsWith("_item_id")).Select(cell => cell.Value)))
            .Select(int.Parse).ToHashSet();
        // Emblems with another condition than ShopBuy are earned, so their items need no row in a
        // gift table. An emblem that is bought gets no such pass: its item must turn up in one of
        // the tables above.
        given.UnionWith(EmblemDataManager.AllData.Where(emblem => emblem.condition_id != EmblemConditionId.ShopBuy)
            .Select(emblem => emblem.item_id));
        Expect.None(ItemDataManager.AllData.Where(item => !given.Contains(item.id)).Select(item => $"nobody gives {item.id} {item.name}"));
        // Asked separately because a price is an id taken from another table; one that has no row
        // among the items would slip through the check before.
        Expect.None(Prices().Where(item => !given.Contains(item)).Select(item => $"nobody gives {item}, which pays for something"));
    }

    [Fact]
    public void Every_item_is_of_use()
    {
        var prices = Prices().ToHashSet();
        // The points are left unset under maxima of 1, so that items which refill them have
        // something to do, and the colour is one that no item sets already. With a full club such
        // items would look useless.
        var tired = new UserData { max_training_point = 1, max_match_point = 1, max_legend_point = 1, num_color = "none that is sold" };
        // An item is reported when three things hold together: nothing costs it, it has no effect
        // on the club above, and its arm of the switch gives true, which here means useless. An
        // AVATAR item with avatar_part_type 2 gives false and passes; with 0 it is reported. A
        // category without an arm of its own must be for footballers, so a new category needs an
        // arm if its use lies elsewhere.
        Expect.None(ItemDataManager.AllData
            .Where(item => !prices.Contains(item.id) && !ClubItems.HasEffect(item, tired) && item.category_id switch
            {
                AVATAR => item.avatar_part_type == 0,
                EMBLEM => !EmblemDataManager.AllData.Any(emblem => emblem.item_id == item.id),
                SKILL_BALL => SkillDataManager.GetSkill(item.id) == null,
                LIMIT_BREAK => VekPcFootballerLimitBreakDataManager.GetAllByItemId(item.id).Count == 0,
                FOR_EXTEND_FOOTBALLER_LEVEL_LIMIT => false,
                _ => !item.IsForFootballer(),
            })
            .Select(item => $"{item.id} {item.name} does nothing"));
    }

    /// <summary>A limit break makes somebody with an id of his own out of a footballer.</summary>
    [Fact]
    public void Nobody_loses_a_favour_by_his_limit_break() => Expect.None(
        from favour in favours
        let rows = Read(favour.Table)
        let known = rows.Select(row => (row["footballer_id"], favour.Gain(row))).ToHashSet()
        from row in rows
        join limitBreak in VekPcFootballerLimitBreakDataManager.AllData on row["footballer_id"] equals $"{limitBreak.footballer_id}"
        where !known.Contains(($"{limitBreak.next_footballer_id}", favour.Gain(row)))
        select $"{favour.Table}: {limitBreak.next_footballer_id} lacks what {limitBreak.footballer_id} has");

    /// <summary>The items that something costs.</summary>
    private static IEnumerable<int> Prices() =>
    [
        GachaPrice.PersonalTicket, FootballerCenter.Pass!.Value.ItemId,
        .. GachaGroupDataManager.AllData.Select(draw => new GachaPrice(draw, LoadedTables.Now).Item),
        .. ItemGachaDataManager.AllData.Select(machine => machine.payment_item_id),
        .. ExchangeSchedulesDataManager.AllData.Select(offer => offer.required_item_id),
    ];

    /// <summary>As it stands in the file, with the rows of all months.</summary>
    private static Dictionary<string, string>[] Read(string table) => TableText.Read($"tables/{table}.csv").Rows;
}
