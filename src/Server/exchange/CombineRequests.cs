/*
 * Lists the open recipes with what is left of their limits, and carries them out. Combine refuses
 * a recipe that is unknown, closed or over its limit, then takes the costs in the order balls,
 * footballers, items, and only after that draws and hands out the prizes. The combinations table
 * keeps the count for a club, recipe and period; CountLeft reads it for the list, the check and
 * the answer.
 */
using System.Globalization;
using Zel.Network;
using static Zel.ItemCombineDataManager;

namespace Zel.Server;

/// <summary>Recipes that turn some things into a better one.</summary>
internal static class CombineRequests
{
    [Answers(Command.GetItemCombineList, Reads = true)]
    public static void List(Call call)
    {
        var open = new JsonObject();
        foreach (var recipe in ItemCombineDataManager.AllData.Where(recipe => recipe.isOpening(call.Now)))
            open.Add(recipe.id.ToString(CultureInfo.InvariantCulture), CountLeft(call, recipe));
        call.Answer(Key.combine_list, open);
    }

    [Answers(Command.PlayItemCombine)]
    public static void Combine(Call call)
    {
        var (club, quantity) = (Clubs.Get(call, call.UserId), call.Body.Get<int>(Key.quantity));
        var recipe = ItemCombineDataManager.Find(call.Body.Get<int>(Key.item_combine_id));
        if (recipe == null || !recipe.isOpening(call.Now) || quantity < 1 || quantity > recipe.MostAtOnce)
            throw new Refusal(StatusCode.ITEM_COMBINE_FAIL_WRONG_DATA);
        if (recipe.limit_cnt > 0 && quantity > CountLeft(call, recipe)) throw new Refusal(StatusCode.ITEM_COMBINE_FAIL_REACH_LIMIT);

        // A lookup gives an empty group for a kind of cost that the recipe lacks, so the steps
        // below need no test for it.
        var costs = recipe.GetCosts().ToLookup(cost => cost.target_type);
        // The spread makes a new list, from which TakeBalls can strike the paid costs without
        // touching the lookup.
        TakeBalls(call, club, [.. costs[CONSUME_TYPE.SKILL_BALL]], call.Body.Get<string>(Key.consume_item_dataString));
        foreach (var cost in costs[CONSUME_TYPE.PC_FOOTBALLER]) TakeFootballer(call, cost.target_id);
        foreach (var cost in costs[CONSUME_TYPE.ITEM])
        {
            // Widened to long before multiplying: 50,000 times 50,000 is 2.5 billion, more than an
            // int holds.
            Items.Spend(call, club, cost.target_id, (long)cost.cnt * quantity, cost.target_id == CurrencyItem.ClubMoney
                ? StatusCode.ITEM_COMBINE_FAIL_NO_GAME_POINT
                : StatusCode.ITEM_COMBINE_FAIL_ITEM_NOT_ENOUGH);
        }

        // Draws once per piece and adds up equal prizes: three draws of 2 of the same item become
        // one entry of 6. ToList is essential, because the entries are read twice below: a lazy
        // sequence would draw anew for the answer and could name prizes that weren't given.
        var prizes = Enumerable.Range(0, quantity).Select(_ => Draw(call, recipe))
            .AggregateBy(prize => (prize.Type, prize.Id), 0, (sum, prize) => sum + prize.Count).ToList();
        foreach (var ((type, id), count) in prizes) Give(call, club, type, id, count);
        if (recipe.limit_cnt > 0)
        {
            // The period is the recipe's start, so a new start begins a new count. Within a period
            // the counts add up: 2 and then 3 make 5.
            call.Sql.Run(
                $"""
                insert into combinations (user_id, recipe_id, period, cnt) values ({club.id}, {recipe.id}, {recipe.start_at}, {quantity})
                on conflict do update set cnt = cnt + excluded.cnt
                """);
            call.Answer(Key.remainCount, CountLeft(call, recipe));
        }

        call.Answer(Key.user, Clubs.Get(call, club.id));
        call.Answer(Key.result_items, string.Join(';', prizes.Select(prize => $"{(int)prize.Key.Type}:{prize.Key.Id}:{prize.Value}")));
    }

    /// <summary>0 for a recipe without a limit.</summary>
    private static int CountLeft(Call call, ItemCombineData recipe) => Math.Max(0, recipe.limit_cnt - call.Sql.Find<int>(
        $"select cnt from combinations where user_id = {call.UserId} and recipe_id = {recipe.id} and period = {recipe.start_at}"));

    /// <param name="named">Balls and their counts, as "90011:2;90021:1".</param>
    private static void TakeBalls(Work work, Club club, List<CostData> unpaid, string named)
    {
        foreach (var pair in named.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (pair.Split(':') is not [var first, var second] || !int.TryParse(first, out var id) || !int.TryParse(second, out var count)
                || count < 1)
                throw new Refusal(StatusCode.ITEM_COMBINE_FAIL_WRONG_DATA);
            // Each ball named pays one cost that it fits. For "90011:2" two fitting costs must
            // still be unpaid; if there is only one, or the item is unknown, too few are struck
            // and the request is refused.
            var paid = ItemDataManager.Find(id) is { } ball ? unpaid.Where(cost => cost.IsPaidBy(ball)).Take(count).ToList() : [];
            if (unpaid.RemoveAll(paid.Contains) < count) throw new Refusal(StatusCode.ITEM_COMBINE_FAIL_NO_SKILL_BALL);
            Items.Spend(work, club, id, count, StatusCode.ITEM_COMBINE_FAIL_NO_SKILL_BALL);
        }

        // The balls must cover the costs exactly: too many fail in the loop, too few here.
        if (unpaid.Count > 0) throw new Refusal(StatusCode.ITEM_COMBINE_FAIL_NO_SKILL_BALL);
    }

    private static void TakeFootballer(Call call, int personId)
    {
        // Only decides which refusal is given; the man himself is taken from the centre alone.
        var isInSquad = Footballers.All(call, call.UserId)
            .Exists(man => man.footballer_type == OwnedFootballerType.Pc && man.footballer_id == personId);
        Footballers.Remove(call, Footballers.InCenter(call, call.UserId).Find(man => man.footballer_id == personId) ?? throw new Refusal(
            isInSquad ? StatusCode.ITEM_COMBINE_FAIL_FOOTBALLER_NOT_IN_CENTER : StatusCode.ITEM_COMBINE_FAIL_FOOTBALLER_NOT_FOUND));
    }

    private static (ItemType Type, int Id, int Count) Draw(Work work, ItemCombineData recipe)
    {
        // Outside groups the number of target_type is cast as it is, so the values of TARGET_TYPE
        // and ItemType have to agree.
        if (recipe.target_type != TARGET_TYPE.GROUP) return ((ItemType)recipe.target_type, recipe.target_id, recipe.target_cnt);
        var prize = recipe.GetGroup().Draw(row => row.weight, work.Dice) ?? throw new Refusal(StatusCode.ITEM_COMBINE_FAIL_WRONG_DATA);
        return ((ItemType)prize.target_type, prize.target_id, prize.target_cnt);
    }

    private static void Give(Work work, Club club, ItemType type, int id, int count)
    {
        if (type == ItemType.ITEM)
        {
            Items.Give(work, club, id, count, InBoxReason.REASON_FOR_COMBINE_ITEM);
            return;
        }

        // Anything that isn't an item is looked up as a footballer of the catalogue, whose
        // can_gift picks the reason that goes with him into the in-box.
        var reason = PcFootballerDataManager.Get(id).can_gift == 0
            ? InBoxReason.REASON_FOR_COMBINE_ITEM_CANT_GIFT
            : InBoxReason.REASON_FOR_COMBINE_ITEM;
        for (var copy = 0; copy < count; copy++) InBox.Put(work, club, reason, type, id, 1);
    }
}
