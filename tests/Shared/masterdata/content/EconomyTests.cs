/*
 * Turns sales, purchases, recipes, exchanges, draws and machines from the loaded tables into one
 * list of deals, and looks for deals that still gain once worths have settled. FindGains starts
 * with money at 1 and other things at 0, then raises what a gaining deal takes, round after round.
 * Chance is replaced by its average, so a draw becomes a deal with fractions of its prizes. A
 * second test adds bad deals to show that the search finds them.
 */
using static Zel.ItemCombineDataManager;

namespace Zel.Tests;

/// <summary>
/// If every thing can be given a worth in club money at which no deal gains on average, no chain of deals can gain either.
/// Only what can be repeated at will counts: a first price of the day and a limited offer are meant as presents.
/// </summary>
[Collection(nameof(LoadedTables))]
public class EconomyTests
{
    /// <summary>
    /// Worth passes along a chain of deals step by step, so the rounds must suffice for the longest
    /// chain. In a loop that gains, worths go on rising and never settle.
    /// </summary>
    private const int Rounds = 200;
    /// <summary>
    /// Worths may approach their final value without reaching it, so a gain below a hundredth
    /// counts as none.
    /// </summary>
    private const double Tolerance = .01;

    private static readonly Thing money = new("item", CurrencyItem.ClubMoney);

    [Fact]
    public void No_loop_of_deals_makes_money_from_nothing() => Expect.None(FindGains([.. Deals()]));

    [Fact]
    public void A_bargain_or_a_recipe_that_multiplies_would_be_found()
    {
        const int BronzeStone = 31;
        // This deal takes nothing but money, whose worth is fixed, so its gain can't be evened
        // out.
        Assert.NotEmpty(FindGains([.. Deals(), new("cheap stones", [Item(CurrencyItem.ClubMoney, 1)], [Item(BronzeStone, 1)])]));
        // Two stones are worth twice as much as one at whatever price, so raising their worth only
        // makes the gain grow.
        Assert.NotEmpty(FindGains([.. Deals(), new("more stones", [Item(BronzeStone, 1)], [Item(BronzeStone, 2)])]));
    }

    /// <summary>Where a deal gains, what it takes must be worth more. Only the worth of money can't rise.</summary>
    private static List<string> FindGains(Deal[] deals)
    {
        var worths = new Dictionary<Thing, double> { [money] = 1 };
        for (var round = 0; round < Rounds; round++)
        {
            foreach (var deal in deals)
            {
                // If a deal takes only money, goods is empty: nothing is raised, and the gain
                // stays to be reported.
                var (gain, goods) = (Gain(deal), deal.Given.Where(lot => lot.Thing != money).ToArray());
                if (gain <= 0) continue;
                // Two stones worth 30 each that fetch 100 gain 40, so each goes up by 20 to 50 and
                // the deal is even.
                foreach (var lot in goods) worths[lot.Thing] = worths.GetValueOrDefault(lot.Thing) + gain / goods.Sum(one => one.Count);
            }
        }
        // Written as "not below" so that NaN, which worths can end in once they have grown to
        // infinity, counts as a gain.
        return [.. deals.Where(deal => !(Gain(deal) < Tolerance)).Select(deal => $"{deal.Name} gains {Gain(deal):0}")];

        double Gain(Deal deal) => Sum(deal.Got) - Sum(deal.Given);

        double Sum(Lot[] lots) => lots.Sum(lot => lot.Count * worths.GetValueOrDefault(lot.Thing));
    }

    private static IEnumerable<Deal> Deals() => [.. Sales(), .. Purchases(), .. Recipes(), .. Exchanges(), .. Draws(), .. Machines()];

    private static IEnumerable<Deal> Sales()
    {
        foreach (var item in ItemDataManager.AllData)
        {
            if (item.can_sell > 0) yield return new($"selling {item.name}", [Item(item.id, 1)], [new(money, item.sell_price)]);
            // A certain ball can serve wherever any ball of its level will do, so it is worth at
            // least as much. The last digit of its id is the level: 123 is of level 3.
            if (item.category_id == ItemCategoryId.SKILL_BALL) yield return new(item.name, [Item(item.id, 1)], [AnyBall(item.id % 10, 1)]);
        }
        // At least 1, so a constant of 0 doesn't wipe out the sale price.
        var forDuplicate = Math.Max(1, GameConstantDataManager.Get("GET_LAVELMAX_FOOTBALLER_BY_GACHA").intValue);
        foreach (var man in PcFootballerDataManager.AllData)
        {
            yield return new($"selling {man.name}", [Man(man.id, 1)], [new(money, man.sell_price * forDuplicate)]);
            // Rewards are numbered from 1; the pattern doesn't match null, which ends the loop.
            for (var reward = 1; man.GetSaleItem(reward) is var (item, count); reward++)
                yield return new($"{man.name} for {item.name}", [Man(man.id, 1)], [Item(item.id, count)]);
        }
    }

    /// <summary>
    /// Each price is a deal of its own. Where a factor is 0 the price is 0, and the offer is
    /// dropped rather than counted as a present.
    /// </summary>
    private static IEnumerable<Deal> Purchases() =>
        from offer in ShopItemDataManager.AllData
        from price in (Lot[])
        [
            Item(CurrencyItem.ClubMoney, offer.sale_game_point * offer.game_point_price),
            Item(CurrencyItem.ZelPoints, offer.sale_money * offer.money_price),
            Item(CurrencyItem.ZelPoints, offer.sale_money * offer.money_price_campaign),
        ]
        where price.Count > 0
        select new Deal($"buying {offer.name}", [price], [.. offer.content.Select(piece => Item(piece.item_id, piece.quantity))]);

    /// <summary>
    /// For a cost of type SKILL_BALL, target_id is a level and not an item. A recipe that yields a
    /// GROUP counts as the weighted average of the group's rows.
    /// </summary>
    private static IEnumerable<Deal> Recipes() =>
        from recipe in ItemCombineDataManager.AllData
        where recipe.limit_cnt < 1
        let costs = recipe.GetCosts().Select(cost => cost.target_type == CONSUME_TYPE.SKILL_BALL
            ? AnyBall(cost.target_id, cost.cnt)
            : Prize((int)cost.target_type, cost.target_id, cost.cnt))
        select new Deal($"combining {recipe.name}", [.. costs], recipe.target_type == TARGET_TYPE.GROUP
            ? Average(recipe.GetGroup(), row => row.weight, row => [Prize((int)row.target_type, row.target_id, row.target_cnt)])
            : [Prize((int)recipe.target_type, recipe.target_id, recipe.target_cnt)]);

    /// <summary>
    /// An exchangeable count of 0 is taken as no limit; other offers can't be repeated at will.
    /// </summary>
    private static IEnumerable<Deal> Exchanges() =>
        from offer in ExchangeSchedulesDataManager.AllData
        where offer.prize_exchangeable_cnt == 0
        select new Deal(
            $"exchanging for {offer.prize_name}",
            [Item(offer.required_item_id, offer.required_item_qty)], [Prize(offer.prize_type, offer.prize_id, offer.prize_qty)]);

    /// <summary>At the price of a sale and with the odds of a campaign too, whether or not the calendar has one.</summary>
    private static IEnumerable<Deal> Draws()
    {
        const int FromLowList = 10;
        foreach (var draw in GachaGroupDataManager.AllData.Where(draw => draw.limit_count == 0))
        {
            var price = Item(new GachaPrice(draw, LoadedTables.Now).Item, Math.Min(draw.price, draw.price_campaign));
            foreach (var odds in (Func<GachaData, int>[])[row => row.weight, row => row.weight_campaign])
            {
                // An eleven is one man from the high list and ten from the low one, each list
                // averaged by itself. Other draws give one man from their own list.
                yield return new(draw.name, [price], GachaElevensDataManager.GetGachaElevensData(draw.gacha_eleven_id) is { } lists
                    ? [.. Men(lists.gacha_group_id_high, 1), .. Men(lists.gacha_group_id_low, FromLowList)]
                    : Men(draw.id, 1));

                Lot[] Men(int list, int count) => Average(GachaDataManager.MakeList(list), odds, row => [Man(row.pc_footballer_id, count)]);
            }
        }
    }

    /// <summary>
    /// The parts of a package share the odds of their reward row. The bonus is added outside the
    /// average, as it comes with each payment.
    /// </summary>
    private static IEnumerable<Deal> Machines() =>
        from machine in ItemGachaDataManager.AllData
        where machine.limit_count == 0
        let rewards = ItemGachaRewardDataManager.AllData.Where(row => row.item_gacha_id == machine.id).ToArray()
        let prizes = Average(rewards, row => row.weight, row =>
        [
            Item(row.item_id, row.item_count),
            .. ItemGachaRewardPackageDataManager.AllData.Where(part => part.item_gacha_reward_id == row.id)
                .Select(part => Item(part.item_id, part.item_count)),
        ])
        select new Deal(
            machine.name,
            [Item(machine.payment_item_id, machine.payment_item_count)],
            [.. prizes, Item(machine.bonus_item_id, machine.bonus_item_count)]);

    private static Lot[] Average<T>(IReadOnlyList<T> rows, Func<T, int> weight, Func<T, Lot[]> prize)
    {
        var all = rows.Sum(weight);
        // A row of weight 1 among 4 that gives 10 stones adds 2.5. Weights that sum to 0 give NaN,
        // which FindGains reports.
        return [.. rows.SelectMany(row => prize(row).Select(lot => lot with { Count = lot.Count * weight(row) / all }))];
    }

    /// <summary>
    /// Any type but ITEM is taken for a footballer, so other kinds must be sorted out before, as
    /// Recipes does with skill balls.
    /// </summary>
    private static Lot Prize(int type, int id, int count) => type == (int)TARGET_TYPE.ITEM ? Item(id, count) : Man(id, count);

    private static Lot Item(int id, double count) => new(new("item", id), count);

    private static Lot Man(int id, double count) => new(new("footballer", id), count);

    private static Lot AnyBall(int level, double count) => new(new("ball of level", level), count);

    /// <summary>
    /// Records compare by value, so Things made apart with the same kind and id share one entry in
    /// worths.
    /// </summary>
    private sealed record Thing(string Kind, int Id);

    private sealed record Lot(Thing Thing, double Count);

    private sealed record Deal(string Name, Lot[] Given, Lot[] Got);
}
