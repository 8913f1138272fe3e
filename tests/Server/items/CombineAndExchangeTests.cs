/*
 * Plays recipes and exchange offers through the server and checks prizes, limits and refusals. The
 * first test walks the clock through four weeks to meet every row of both tables, the second sends
 * orders that must be refused and then goes up to the limits, and the third alters a row for a
 * moment. An ItemClub gives the club what it needs, sends the commands and reads the in-box as
 * texts that end in type, id and count. The data managers are shared with the server, so expected
 * values are read from them.
 */
using Zel.Network;
using static Zel.ItemCombineDataManager;
using static Zel.Network.StatusCode;

namespace Zel.Tests;

/// <summary>Recipes and offers. These tests move the clock by weeks, so they have a server of their own.</summary>
[Collection(ServerCollection.Name)]
public sealed class CombineAndExchangeTests : IAsyncLifetime
{
    /// <summary>
    /// Ids from the tables. Coin is an item; Stones, Balls, Fridge and Guest are recipes; Drink and
    /// SquadPlace are offers.
    /// </summary>
    private const int Coin = 60, Stones = 3, Balls = 11, Fridge = 21, Guest = 31, Drink = 1, SquadPlace = 13;

    /// <summary>
    /// xUnit makes an instance for each test, so each one begins with a new stage and a clock that
    /// nobody has moved.
    /// </summary>
    private readonly ServerStage stage = new();

    public Task InitializeAsync() => stage.InitializeAsync();

    public Task DisposeAsync() => stage.DisposeAsync();

    [Fact]
    public async Task Every_recipe_and_offer_can_be_carried_out_and_limits_count_by_period()
    {
        using var club = await ItemClub.Found(stage);
        var (recipes, offers) = (new HashSet<int>(), new HashSet<int>());
        for (var day = 0; day < 28; day++)
        {
            var open = (await club.Player.Ask(Command.GetItemCombineList)).Data.Map(Key.combine_list)
                .Select(recipe => int.Parse(recipe.Key, null));
            // HashSet.Add is true only for an id that is new to the set. So a recipe is carried
            // out on the first day it is open and skipped afterwards, and the same goes for the
            // offers below.
            foreach (var recipe in open.Where(recipes.Add)) await Combine(club, ItemCombineDataManager.Get(recipe));
            foreach (var state in (await Status(club)).exchange_states.Where(state => offers.Add(state.exchange_rate_id)))
            {
                var offer = ExchangeSchedulesDataManager.Get(state.exchange_rate_id);
                await club.Give((offer.required_item_id, offer.required_item_qty));
                await club.Do(Command.ExchangeItem, Offer(offer.id));
                Assert.Equal($"1:{offer.prize_type}:{offer.prize_id}:{offer.prize_qty}", (await club.Box())[^1]);
            }

            stage.Clock.Ahead += TimeSpan.FromDays(1);
            await club.Player.SignIn();
        }

        // A row that is open on none of the 28 days would be missing from its set and fail here.
        Assert.Equal((ItemCombineDataManager.Count, ExchangeSchedulesDataManager.Count), (recipes.Count, offers.Count));
        // Both were used once on the way. The count of Drink is back at 0 because its period has
        // passed, while the limit of Guest still holds.
        Assert.Equal(0, (await Status(club)).exchange_states.Single(state => state.exchange_rate_id == Drink).exchanged_cnt);
        await club.Fail(ITEM_COMBINE_FAIL_REACH_LIMIT, Command.PlayItemCombine, Order(Guest));

        // A page far beyond the end is answered with the last one, here page 2. A page has 30
        // entries, so the second holds what is left of the offers.
        var (first, last) = (await History(club, 1), await History(club, int.MaxValue));
        Assert.Equal(
            (30, 2, offers.Count - 30), (first.user_exchange_histories.Count, last.current_page, last.user_exchange_histories.Count));
        // Drink stands at the very end, as the history runs from the newest exchange to the
        // oldest.
        Assert.Equal(ExchangeSchedulesDataManager.Get(Drink).prize_name, last.user_exchange_histories[^1].prize_name);
    }

    [Fact]
    public async Task What_is_closed_short_or_forged_changes_nothing()
    {
        using var club = await ItemClub.Found(stage);
        Assert.Equal(0, (await History(club, 1)).max_page);
        // This stock has to survive the refused orders: the two Stones that are made further down
        // are still paid from it.
        await club.Give((31, 6), (90011, 2), (90021, 1), (90012, 3));
        await club.Fail(ITEM_COMBINE_FAIL_NO_GAME_POINT, Command.PlayItemCombine, Order(Stones));
        await club.Give((ItemClub.Money, 99_000));
        var closed = await club.Read(
            (work, _) => ItemCombineDataManager.AllData.First(recipe => recipe.id >= Fridge && !recipe.isOpening(work.Now)));
        (StatusCode, JsonObject)[] orders =
        [
            .. ((int[])[0, -1, 100, int.MaxValue]).Select(quantity => (ITEM_COMBINE_FAIL_WRONG_DATA, Order(Stones, quantity: quantity))),
            .. ((string[])["", "90012:3", "90011:3", "90011:2", "90011:2;90021:2", "31:3", "90011:2;90011:1"])
                .Select(balls => (ITEM_COMBINE_FAIL_NO_SKILL_BALL, Order(Balls, balls))),
            (ITEM_COMBINE_FAIL_WRONG_DATA, Order(Balls, "90011:2;90021:-1")),
            (ITEM_COMBINE_FAIL_WRONG_DATA, Order(Balls, "90011:2;90021:1", quantity: 2)),
            (ITEM_COMBINE_FAIL_WRONG_DATA, Order(closed.id)),
            (ITEM_COMBINE_FAIL_ITEM_NOT_ENOUGH, Order(Stones, quantity: 3)),
        ];
        // Refused are quantities out of range, balls that are missing, too few, of the wrong kind
        // or named twice, a closed recipe and more Stones than the stock allows. Fail compares the
        // code of each, so an order must break just the rule it stands for.
        foreach (var (code, order) in orders) await club.Fail(code, Command.PlayItemCombine, order);

        // The man is first in the club but not in the center, then not in the club at all; the two
        // cases have different codes.
        var man = await club.Sign(ItemCombineDataManager.Get(Guest).GetCosts()[0].target_id);
        await club.Fail(ITEM_COMBINE_FAIL_FOOTBALLER_NOT_IN_CENTER, Command.PlayItemCombine, Order(Guest));
        await club.Change((work, _) => Server.Footballers.Remove(work, man));
        await club.Fail(ITEM_COMBINE_FAIL_FOOTBALLER_NOT_FOUND, Command.PlayItemCombine, Order(Guest));

        // The holding limit is 999. With 998 held, the first of the two stones fits and the second
        // goes to the in-box as "9998:1:32:1".
        await club.Give((32, 998));
        await club.Do(Command.PlayItemCombine, Order(Stones, quantity: 2));
        Assert.Equal((999, "9998:1:32:1"), (await club.Held(32), (await club.Box())[^1]));

        await club.Fail(NOT_ENOUGH_ITEMS_TO_EXCHANGE, Command.ExchangeItem, Offer(Drink));
        await club.Give((Coin, 99));
        var over = await club.Read((work, _) => ExchangeSchedulesDataManager.AllData.First(offer => !offer.isOpening(work.Now)));
        await club.Fail(OUT_OF_EXCHANGEABLE_PERIOD, Command.ExchangeItem, Offer(over.id));
        // Four exchanges leave one before the limit, and the race is for that one. Five at 3 coins
        // each have then been paid: 99 - 15 = 84.
        for (var taken = 0; taken < 4; taken++) await club.Do(Command.ExchangeItem, Offer(Drink));
        await club.Race(EXCHANGEABLE_COUNT_REACHED_UPPER_LIMIT, Command.ExchangeItem, Offer(Drink));
        Assert.Equal(99 - 5 * 3, (await Status(club)).rt_bet_cnt);

        // One that waits in the in-box is all that the squad can still grow by.
        await club.Change((_, record) => record.extra_slot_count = ClubItems.MostSquadPlaces - 1);
        await club.Do(Command.ExchangeItem, Offer(SquadPlace));
        await club.Fail(EXCHANGEABLE_COUNT_REACHED_UPPER_LIMIT, Command.ExchangeItem, Offer(SquadPlace));
    }

    /// <summary>No row of the tables is like this at present.</summary>
    [Fact]
    public async Task A_footballer_whom_the_table_calls_made_from_a_barcode_comes_as_well()
    {
        using var club = await ItemClub.Found(stage);
        var offer = await club.Read(
            (work, _) => ExchangeSchedulesDataManager.AllData.First(offer => offer.prize_type == 2 && offer.isOpening(work.Now)));
        await club.Give((offer.required_item_id, offer.required_item_qty));
        try
        {
            // The row belongs to the whole process, server included, so the old type has to come
            // back even when the exchange fails; later tests would otherwise meet the changed row.
            offer.prize_type = 3;
            await club.Do(Command.ExchangeItem, Offer(offer.id));
        }
        finally
        {
            offer.prize_type = 2;
        }
        // Type 3 arrives in the in-box as type 2, like any footballer from the tables.
        Assert.Equal($"1:2:{offer.prize_id}:1", (await club.Box())[^1]);
    }

    /// <summary>
    /// Gives the club what the recipe costs and carries it out. Items are simply given, and a
    /// footballer is signed straight into the center, since one outside it is not accepted. For the
    /// remaining kinds a ball that pays the cost is looked up, given, and named in the order.
    /// </summary>
    private static async Task Combine(ItemClub club, ItemCombineData recipe)
    {
        var balls = new List<string>();
        foreach (var cost in recipe.GetCosts())
        {
            if (cost.target_type == CONSUME_TYPE.ITEM) await club.Give((cost.target_id, cost.cnt));
            else if (cost.target_type == CONSUME_TYPE.PC_FOOTBALLER)
                await club.Sign(cost.target_id, man => man.footballer_type = OwnedFootballerType.Center);
            else
            {
                var ball = ItemDataManager.AllData.First(cost.IsPaidBy).id;
                await club.Give((ball, 1));
                balls.Add($"{ball}:1");
            }
        }

        var reply = await club.Do(Command.PlayItemCombine, Order(recipe.id, string.Join(';', balls)));
        // A recipe with a group may bring any prize of that group; otherwise the one prize in the
        // row is the only right answer.
        var prizes = recipe.target_type == TARGET_TYPE.GROUP
            ? recipe.GetGroup().ConvertAll(prize => $"{(int)prize.target_type}:{prize.target_id}:{prize.target_cnt}")
            : [$"{(int)recipe.target_type}:{recipe.target_id}:{recipe.target_cnt}"];
        Assert.Contains(reply.Data.Get<string>(Key.result_items), prizes);
        // One use is gone from the limit. For a limit of 0 this expects -1, which is also the
        // value Find falls back to.
        Assert.Equal(recipe.limit_cnt - 1, reply.Data.Find(Key.remainCount, -1));
        // The footballers that were paid must have left the center.
        Assert.Empty(await club.Read((work, record) => Server.Footballers.InCenter(work, record.id)));
    }

    private static async Task<ResponseGetExchangeStatus> Status(ItemClub club) =>
        (await club.Player.Ask(Command.GetExchangeStatus)).Data.As<ResponseGetExchangeStatus>()!;

    private static async Task<ResponseGetExchangeHistories> History(ItemClub club, int page) =>
        (await club.Do(Command.GetExchangeHistories, new() { [Key.page] = page })).Data.As<ResponseGetExchangeHistories>()!;

    private static JsonObject Offer(int id) => new() { [Key.exchange_rate_id] = id };

    /// <summary>
    /// Balls are written as id:count and joined by semicolons, as in "90011:2;90021:1"; a recipe
    /// that costs none gets an empty text.
    /// </summary>
    private static JsonObject Order(int recipe, string balls = "", int quantity = 1) =>
        new() { [Key.item_combine_id] = recipe, [Key.consume_item_dataString] = balls, [Key.quantity] = quantity };
}
