/*
 * Walks at random through gifts, trades and the in-box with four clubs that are friends, and keeps
 * its own books of men, drinks and money. Each step picks a deed and two clubs, sends the request,
 * and changes the books through Book only if it succeeded. Audit then counts what the database
 * holds and compares it with the books after every step, refused ones included, so a fault shows
 * at the step that caused it.
 */
using Zel.Network;
using Zel.Server;
using static Zel.Tests.Trader;

namespace Zel.Tests;

/// <summary>Clubs give, trade, cancel, collect and sell at random, and the books are kept beside them.</summary>
[Collection(ServerCollection.Name)]
public sealed class MarketWalkTests(ServerStage stage) : IDisposable
{
    private const int ClubCount = 4, MenEach = 4, Steps = 500;

    /// <summary>
    /// A fixed seed gives the same throws of the dice in each run, which helps to repeat a failure.
    /// </summary>
    private readonly Random dice = new(21);
    private readonly List<Trader> clubs = [];
    /// <summary>
    /// Holds only the men signed for this walk, by footballer id. The players that a club has from
    /// its founding are not followed.
    /// </summary>
    private readonly Dictionary<int, PcFootballerData> people = [];
    private readonly HashSet<string> succeeded = [];
    private long money = ClubCount * Till, drinks = ClubCount * Stock;

    public void Dispose() => clubs.ForEach(club => club.Dispose());

    [Fact]
    public async Task Everything_is_in_exactly_one_place_and_money_changes_only_by_fees_and_sales()
    {
        // Each club is founded with those before it, so every two of them are friends.
        for (var number = 0; number < ClubCount; number++) clubs.Add(await Found(stage, [.. clubs]));
        for (var number = 0; number < ClubCount * MenEach; number++)
        {
            // Rarities 3, 4 and 5 in turn, so that swaps can differ in cost.
            var person = Person(3 + number % 3, number);
            people[person.id] = person;
            await clubs[number % ClubCount].Sign(person);
        }

        // A deed that stands here more than once is picked more often. Accept needs two turns to
        // finish a trade, and Collect keeps the in-boxes from filling up.
        Func<Trader, Trader, Task<bool>>[] deeds =
            [GiveMan, GiveDrink, Propose, Accept, Accept, Cancel, Collect, Collect, Collect, PassOn, Sell];
        for (var step = 0; step < Steps; step++)
        {
            // The two clubs may be the same one, so requests to oneself are tried as well.
            var deed = Any(deeds);
            if (await deed(Any(clubs), Any(clubs))) succeeded.Add(deed.Method.Name);
            await stage.Change(Audit);
        }
        // Shows that the walk was not idle: each of the 8 different deeds succeeded at least once,
        // and the one extra entry is "a whole trade" from Accept.
        Assert.Equal(deeds.Distinct().Count() + 1, succeeded.Count);
    }

    private static int CostOf(PcFootballerData person) => FootballersPresentCostDataManager.Get(person.rarity_id).send_cost;

    /// <summary>
    /// Gives null for an empty list of objects, which the callers take as nothing to do.
    /// </summary>
    private T Any<T>(IReadOnlyList<T> choices) => choices.Count == 0 ? default! : choices[dice.Next(choices.Count)];

    private async Task<List<OwnedFootballerData>> MenOf(Trader club) =>
        (await club.Player.GetFootballers()).FindAll(man => people.ContainsKey(man.footballer_id));

    /// <summary>
    /// Each man is taken with a chance of one in three, and at most three go. An empty choice is
    /// possible.
    /// </summary>
    private async Task<long[]> SomeOf(Trader club) => [.. (await MenOf(club)).Where(_ => dice.Next(3) == 0).Take(3).Select(man => man.id)];

    /// <summary>
    /// A refusal is a fair answer and leaves the books alone, but an unknown error fails the test.
    /// The change is negative for a fee and positive for a sale.
    /// </summary>
    private bool Book(StatusCode code, long change = 0)
    {
        Assert.NotEqual(StatusCode.UNKNOWN_ERROR, code);
        if (code == StatusCode.Success) money += change;
        return code == StatusCode.Success;
    }

    private async Task<bool> GiveMan(Trader club, Trader other) => Any(await MenOf(club)) is { } man
        && Book(await club.Give(other.Id, ItemType.PC_FOOTBALLER, man.footballer_id), -CostOf(people[man.footballer_id]));

    private async Task<bool> GiveDrink(Trader club, Trader other) => Book(await club.Give(other.Id, ItemType.ITEM, Drink));

    private async Task<bool> Propose(Trader club, Trader other) =>
        Book(await club.Propose(other.Id, await SomeOf(club), (Drink, dice.Next(1, 6))));

    private async Task<bool> Accept(Trader club, Trader other)
    {
        if (await club.Trade() is not { } trade) return false;
        // The club that was asked answers with goods of its own. That moves no money for good, so
        // nothing is booked.
        if (trade.from_user_id != club.Id) return Book(await club.Accept(trade.id, await SomeOf(club), (Drink, dice.Next(1, 6))));
        // The fee must be reckoned before the request, while the men are still with their old
        // clubs. It is the difference between the send costs of both sides; who pays does not
        // matter, as only the sum of all money is kept.
        var men = (await MenOf(club)).Concat(await MenOf(clubs.Find(one => one.Id == trade.to_user_id)!)).Where(man => man.trade > 0);
        var fee = Math.Abs(men.Sum(man => CostOf(people[man.footballer_id]) * (man.user_id == club.Id ? 1 : -1)));
        // Add is false from the second whole trade on, which does no harm: the first one has
        // already put Accept among the successes.
        return Book(await club.Accept(trade.id), -fee) && succeeded.Add("a whole trade");
    }

    private async Task<bool> Cancel(Trader club, Trader other) => await club.Trade() is { } trade && Book(await club.Cancel(trade.id));

    private async Task<bool> Collect(Trader club, Trader other) =>
        Any(await club.Box()) is { } entry && Book(await club.Receive(entry.id), -entry.ReceiveCost());

    private async Task<bool> PassOn(Trader club, Trader other) => Any(await club.Box()) is { } entry
        && Book(await club.PassOn(other.Id, entry.id), entry.IsFootballer() ? -CostOf(entry.Person()!) : 0);

    private async Task<bool> Sell(Trader club, Trader other)
    {
        // What is sold leaves the world, so besides the price booked here the man or the drinks
        // are struck off below.
        if (Any(await club.Box()) is not { } entry || !Book(await club.Ask(Command.SellUserBoxItem, entry.id), entry.SalePrice()))
            return false;
        if (entry.IsFootballer()) people.Remove(entry.target_id);
        else drinks -= entry.cnt;
        return true;
    }

    private void Audit(Work work)
    {
        var (men, drinksFound, moneyFound) = (new List<int>(), 0L, 0L);
        foreach (var club in clubs.Select(one => Clubs.Get(work, one.Id)))
        {
            var waiting = work.Sql.All<BoxEntry>($"select * from box where user_id = {club.id} and received_at is null");
            // A club is in at most one live trade, as its giver or as its partner, and the side
            // tells which goods are its own.
            var side = Trades.FindLive(work, club.id) is { } trade ? new TradeSide(trade, trade.from_user_id == club.id) : null;
            var (squad, held) = (Footballers.All(work, club.id), side == null ? new([], []) : Goods.Of(work, side));
            // A man held in a trade stays in the squad with a mark, so he is counted there and not
            // again among the held goods. Only the left list is sorted, so the squad must come in
            // the order of ids.
            Assert.Equal(held.Men.Select(man => man.id).Order(), squad.Where(man => man.trade > 0).Select(man => man.id));
            men.AddRange(squad.Select(man => man.footballer_id).Where(people.ContainsKey));
            men.AddRange(waiting.Where(entry => entry.IsFootballer()).Select(entry => entry.target_id));
            // Held drinks and money, unlike men, have left the club's own count and must be added.
            drinksFound += Items.Count(work, club, Drink) + held.Items.Sum(item => item.item_count)
                + waiting.Where(entry => !entry.IsFootballer()).Sum(entry => entry.cnt);
            moneyFound += club.game_point + (side?.HeldMoney ?? 0);
        }
        // Sorted lists and not sets, so a man who is in two places fails the test as well as one
        // who is lost.
        Assert.Equal(people.Keys.Order(), men.Order());
        Assert.Equal((drinks, money), (drinksFound, moneyFound));
    }
}
