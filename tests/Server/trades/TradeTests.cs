/*
 * Checks trades between two clubs step by step: an offer, the partner's answer and the proposer's
 * approval, with the ways they can be refused or called off. Found makes clubs with a known Till
 * and Stock, and naming another club there makes the two friends, without which no offer is taken.
 * Clubs that the computer runs take their turns through the agenda, and Hurry makes such a wait
 * end at once. The stage is shared, so each test founds its own clubs, and DisposeAsync takes back
 * the mark of a computer-run one.
 */
using Zel.Network;
using Zel.Server;
using static Zel.Network.StatusCode;
using static Zel.Tests.Trader;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class TradeTests(ServerStage stage) : IAsyncLifetime
{
    /// <summary>
    /// Set by MeetDealer and read when the test is over; it stays 0 in tests that need no such
    /// club.
    /// </summary>
    private int dealerId;

    public Task InitializeAsync() => Task.CompletedTask;

    /// <summary>Other tests count the computer-run clubs.</summary>
    public Task DisposeAsync() => stage.Change(work => work.Sql.Run($"update clubs set is_computer = 0 where id = {dealerId}"));

    [Theory]
    [InlineData(5, 3, 3800, 0)]
    [InlineData(3, 5, 0, 3800)]
    [InlineData(4, 4, 0, 0)]
    public async Task The_side_that_gives_more_pays_the_difference(int offered, int answered, int proposerPays, int partnerPays)
    {
        using var partner = await Found(stage);
        using var proposer = await Found(stage, partner);
        // The second argument sets the partner's man apart, so the two are different people even
        // when both have rarity 4.
        var (given, got) = (await proposer.Sign(Person(offered), man => man.level = 9), await partner.Sign(Person(answered, 1)));
        Assert.Equal(Success, await proposer.Propose(partner.Id, [given.id], (Drink, 3)));
        // The offer takes the full send cost and the drinks at once. At the end only the
        // difference is kept: 3800 when 5 goes for 3, and nothing when the partner's man costs as
        // much or more.
        Assert.Equal((Till - PresentRules.SendCostOf(given), Stock - 3), (await proposer.Money(), await proposer.Count(Drink)));
        Assert.Equal("1", await partner.Notices());
        var trade = (await partner.Trade())!.id;
        // The proposer cannot approve before the partner has answered.
        Assert.Equal(INCONSISTENT, await proposer.Accept(trade));

        Assert.Equal(Success, await partner.Accept(trade, [got.id], (Book, 2)));
        var books = await partner.Books();
        // A repeated answer is a success that changes nothing. The two books that were given first
        // stay, and the trade is still at its second stage.
        Assert.Equal((Success, books, 2),
            (await partner.Accept(trade, [], (Book, 1)), await partner.Books(), (await partner.Trade())!.advance));
        Assert.Equal("2", await proposer.Notices());
        // Goods sent along with the approval are ignored: the box receives books for Stock + 2
        // below, and nothing of these five counts.
        Assert.Equal(Success, await proposer.Accept(trade, [], (Book, 5)));

        Assert.Equal((Till - proposerPays, Till - partnerPays), (await proposer.Money(), await partner.Money()));
        // Reading a notice uses it up, so the partner's second look finds none. The proposer, who
        // closed the trade, is told nothing.
        Assert.Equal(("4", "", ""), (await partner.Notices(), await partner.Notices(), await proposer.Notices()));
        Assert.Equal(TRADE_IS_ALREADY_COMPLETED, await partner.Cancel(trade));
        foreach (var club in new[] { proposer, partner })
            foreach (var entry in await club.Box())
                Assert.Equal((InBoxReason.TRADE, Success), (entry.reason_id, await club.Receive(entry.id)));
        // The money is the same as before the boxes were emptied: goods from a trade cost nothing
        // to receive.
        Assert.Equal((Stock + 2, Stock + 3, Till - partnerPays),
            (await proposer.Count(Book), await partner.Count(Drink), await partner.Money()));
        // He was at level 9 with the proposer and begins at level 1 in his new club.
        Assert.Equal(1, (await partner.Player.GetFootballers()).Single(man => man.footballer_id == given.footballer_id).level);
        Assert.DoesNotContain(given, await proposer.Player.GetFootballers());
    }

    /// <summary>
    /// The one who calls it off hears nothing, and when time or a quarrel ends the trade both sides
    /// hear of it. The notices of the offer and the answer, still unread by then, no longer show.
    /// </summary>
    [Theory]
    [InlineData("proposer", "", "3", TRADE_IS_CANCELED_FROM_USER)]
    [InlineData("partner", "5", "", TRADE_IS_CANCELED_DEAD)]
    [InlineData("time", "5", "3", TRADE_IS_CANCELED_DEAD)]
    [InlineData("quarrel", "5", "3", TRADE_IS_CANCELED_DEAD)]
    public async Task A_trade_that_is_called_off_leaves_everything_in_its_place(
        string by, string toProposer, string toPartner, StatusCode late)
    {
        using var partner = await Found(stage);
        using var proposer = await Found(stage, partner);
        var (given, got) = (await proposer.Sign(Person(5)), await partner.Sign(Person(3)));
        // Taken before the offer, so the comparison at the end covers the man, the drinks and the
        // send cost that was held.
        var before = await proposer.Books() + await partner.Books();
        await proposer.Propose(partner.Id, [given.id], (Drink, 3));
        var trade = (await partner.Trade())!.id;
        await partner.Accept(trade, [got.id], (Book, 2));

        if (by == "time") await Hurry("let trade lapse", trade, TimeSpan.FromDays(7));
        else if (by == "quarrel") await proposer.Player.Ask(Command.CancelFriendships, new() { [Key.user_id] = partner.Id });
        else await (by == "proposer" ? proposer : partner).Cancel(trade);

        Assert.Equal(before, await proposer.Books() + await partner.Books());
        Assert.Equal((toProposer, toPartner), (await proposer.Notices(), await partner.Notices()));
        // An answer that comes too late is told apart: one code when the proposer withdrew,
        // another for the other endings.
        Assert.Equal(late, await partner.Accept(trade));
    }

    [Fact]
    public async Task Forged_offers_change_nothing_and_a_held_man_goes_nowhere_else()
    {
        using var partner = await Found(stage);
        using var stranger = await Found(stage);
        using var club = await Found(stage, partner);
        var (man, theirs) = (await club.Sign(Person(4)), await partner.Sign(Person(4, 1)));
        var team = (await club.Player.Ask(Command.GetUserTeam)).Data.Record<TeamData>(Key.user_team);
        // With every man free to be given, the refusals below must come from the team's line-up or
        // from the owner.
        await club.Set($"update footballers set can_gift = 1 where user_id = {club.Id}");
        var before = await club.Books();

        // A keeper, a substitute, the partner's man and an id that is nobody's each spoil an offer
        // that also holds a good man.
        foreach (var tied in new[] { team.goalKeeper, team.subPlayers[0], theirs.id, -1 })
            Assert.Equal(ITEM_CANNOT_GIFT_STATE, await club.Propose(partner.Id, [man.id, tied]));
        (int, int)[][] wrong =
            [[], [(Drink, -1)], [(Drink, 0)], [(Drink, 11)], [(Drink, int.MaxValue)], [(Drink, 1), (Drink, 1)], [(8, 1)]];
        // An empty offer, counts below 1, counts of 11 and more, the same item twice and item 8
        // are refused before anything is taken.
        foreach (var items in wrong) Assert.Equal(INVALID_REQUEST_PARAMETER, await club.Propose(partner.Id, [], items));
        Assert.Equal(INVALID_REQUEST_PARAMETER, await club.Propose(partner.Id, [man.id, man.id]));
        // The club has too few of item 35, and the drink beside it must not be taken either.
        Assert.Equal(ITEM_COUNT_NOT_ENOUGH, await club.Propose(partner.Id, [man.id], (Drink, 1), (35, 1)));
        Assert.Equal(NOT_FRIEND, await club.Propose(stranger.Id, [man.id]));
        Assert.Equal(before, await club.Books());

        await club.Propose(partner.Id, [man.id], (Drink, 5));
        var trade = (await club.Trade())!.id;
        // A club outside the trade gets the same answer as for a trade that is over.
        Assert.Equal((TRADE_IS_CANCELED_DEAD, TRADE_IS_CANCELED_DEAD), (await stranger.Accept(trade), await stranger.Cancel(trade)));
        Assert.Null(await stranger.Trade());
        Assert.Equal(TRADE_IS_ANOTHER_PROPOSE, await club.Propose(partner.Id, [], (Book, 1)));
        Assert.Equal(ITEM_CANNOT_GIFT_STATE, await club.Give(partner.Id, ItemType.PC_FOOTBALLER, man.footballer_id));

        // With 997 in stock and 5 in the offer, 2 come back into the stock, which stops at 999,
        // and 3 wait in the in-box.
        await club.Set($"update items set cnt = 997 where user_id = {club.Id} and item_id = {Drink}");
        await club.Cancel(trade);
        var back = Assert.Single(await club.Box());
        Assert.Equal((InBoxReason.TRADE_RETURN, 3, 999), (back.reason_id, back.cnt, await club.Count(Drink)));
    }

    [Fact]
    public async Task A_copy_of_a_man_who_is_up_for_trade_waits_for_its_end()
    {
        using var partner = await Found(stage);
        using var club = await Found(stage, partner);
        var (person, raise) = (Person(4), Command.MessageReceiveUserBoxItemWithLevelup);
        await club.Propose(partner.Id, [(await club.Sign(person)).id]);
        // Signing a man whom the club already has sends the copy to the in-box, even while the
        // first is held in a trade.
        await stage.Change(work => Assert.Equal(
            GachaStatus.SAME_AND_SEND_TO_BOX, Signing.Sign(work, Clubs.Get(work, club.Id), person, isPersonal: false).gacha_result));
        var copy = Assert.Single(await club.Box()).id;
        // Either way of taking the copy would change the held man, so both must wait until the
        // trade is over.
        foreach (var command in (Command[])[Command.ReceiveUserBoxItem, raise])
            Assert.Equal(LIMIT_BREAK_STILL_IN_TRADE, await club.Ask(command, copy));
        await club.Cancel((await club.Trade())!.id);
        // The same request now goes through and raises his level.
        Assert.Equal(USER_BOX_RAISED_LEVEL, await club.Ask(raise, copy));
    }

    [Fact]
    public async Task Of_two_offers_to_one_club_and_of_approval_and_refusal_one_wins()
    {
        using var wanted = await Found(stage);
        using var one = await Found(stage, wanted);
        using var other = await Found(stage, wanted);
        for (var round = 0; round < 5; round++)
        {
            // Both offers are sent without waiting for one another, so either may win. The codes
            // are sorted because the order is open.
            var offers = await Task.WhenAll(one.Propose(wanted.Id, [], (Drink, 1)), other.Propose(wanted.Id, [], (Drink, 1)));
            Assert.Equal([Success, TRADE_IS_ALREADY_OPEN], offers.Order());
            var trade = (await wanted.Trade())!.id;
            await wanted.Accept(trade);
            var ends = await Task.WhenAll((offers[0] == Success ? one : other).Accept(trade), wanted.Cancel(trade));
            // The approval and the refusal race as well, and just these two pairs are allowed: the
            // one that comes second is told what the first did.
            Assert.Contains((ends[0], ends[1]), new[] { (Success, TRADE_IS_ALREADY_COMPLETED), (TRADE_IS_CANCELED_FROM_USER, Success) });
        }
        // A finished trade puts one entry with one drink in the wanted club's box, and a cancelled
        // one gives it back. Counting entries therefore counts drinks, and none may be lost or
        // doubled over the five rounds.
        Assert.Equal(2 * Stock, await one.Count(Drink) + await other.Count(Drink) + (await wanted.Box()).Count);
    }

    [Fact]
    public async Task A_computer_run_friend_answers_alike_all_day_and_deals_once()
    {
        using var club = await Found(stage);
        var (dealer, star) = (await MeetDealer(club), await club.Sign(Person(7)));
        var squad = await SquadOf(dealer);
        var first = await Ask();
        // For a man of rarity 7 and drinks, the dealer offers one of rarity 6 and items that make
        // up part of the difference, but none of the kind that it was offered.
        Assert.Equal(6, Assert.Single(first.Men).GetRarity());
        Assert.InRange(first.WorthOfItems, 800, 1000);
        Assert.DoesNotContain(first.Items, item => item.item_id == Drink);
        await club.Cancel((await club.Trade())!.id);
        Assert.Equal(squad, await SquadOf(dealer));

        // The same question on the same day gets the same answer, so cancelling and asking again
        // gains nothing.
        Assert.Equal(first.Parcels, (await Ask()).Parcels);
        // The club pays 13000, the difference in send cost between rarity 7 and rarity 6.
        Assert.Equal((Success, Till - 13_000), (await club.Accept((await club.Trade())!.id), await club.Money()));
        Assert.Equal(Success, await club.Give(dealer, ItemType.PC_FOOTBALLER, (await club.Sign(Person(3))).footballer_id));
        // Neither the trade nor the gift changes the dealer's squad.
        Assert.Equal(squad, await SquadOf(dealer));

        // The second deal of the day is turned down, even though it is a mere gift of one drink.
        await club.Propose(dealer, [], (Drink, 1));
        await Hurry("take turn in trade", (await club.Trade())!.id, TimeSpan.FromSeconds(60));
        Assert.Equal("3", await club.Notices());

        async Task<Goods> Ask()
        {
            await club.Propose(dealer, [star.id], (Drink, 5));
            await Hurry("take turn in trade", (await club.Trade())!.id, TimeSpan.FromSeconds(60));
            // Stage 2 means that the dealer has answered, so its goods can be read from the
            // partner's side.
            Assert.Equal(2, (await club.Trade())!.advance);
            Goods answer = null!;
            await stage.Change(work => answer = Goods.Of(work, Trades.FindLive(work, club.Id)!.Partner));
            return answer;
        }
    }

    [Theory]
    [InlineData(false, "3")]
    [InlineData(true, "4")]
    public async Task On_the_twenty_first_day_one_gives_and_offers_and_wants_a_fair_answer(bool isFair, string notice)
    {
        using var club = await Found(stage);
        var (dealer, man) = (await MeetDealer(club), await club.Sign(Person(3)));
        // The day count is set by hand, and the dealer's day is then begun directly instead of
        // through 21 days of signing in.
        await club.Set($"update accounts set login_count = 21 where user_id = {club.Id}");
        await stage.Change(work => Dealers.BeginDay(work, Clubs.Get(work, club.Id), [dealer]));
        Assert.Equal(InBoxReason.PRESENT, Assert.Single(await club.Box()).reason_id);

        var trade = (await club.Trade())!.id;
        // The fair answer adds a man of rarity 3 to the drink; the other gives the drink alone,
        // and the dealer does not agree.
        await club.Accept(trade, isFair ? [man.id] : [], (Drink, 1));
        await Hurry("take turn in trade", trade, TimeSpan.FromSeconds(60));
        Assert.Equal(notice, await club.Notices());
        // The money is untouched either way. After a fair trade the first entry in the box is the
        // man, and otherwise it is the day's present, which is no footballer.
        Assert.Equal((Till, isFair ? 3 : null), (await club.Money(), (await club.Box())[0].Person()?.rarity_id));
    }

    /// <summary>Lets a wait that is no longer than it should be end now: the clock is shared with the other tests.</summary>
    private Task Hurry(string kind, int trade, TimeSpan wait) => stage.Change(work => Assert.Equal(1, work.Sql.Run(
        $"""
        update agenda set due_at = {work.Time}
        where kind = {kind} and about ->> 'Trade' = {trade} and wait = {(long)wait.TotalSeconds}
        """)));

    /// <summary>
    /// Founds a friend of the club and then marks it as run by the computer. Only the player's
    /// connection is disposed here; the club stays in the world, and its id is kept for
    /// DisposeAsync.
    /// </summary>
    private async Task<int> MeetDealer(Trader club)
    {
        using var dealer = await Found(stage, club);
        await club.Set($"update clubs set is_computer = 1 where id = {dealer.Id}");
        return dealerId = dealer.Id;
    }

    /// <summary>
    /// Reads the squad straight from the world, as the dealer has no player to ask.
    /// </summary>
    private async Task<List<OwnedFootballerData>> SquadOf(int club)
    {
        List<OwnedFootballerData> squad = [];
        await stage.Change(work => squad = Footballers.All(work, club));
        return squad;
    }
}
