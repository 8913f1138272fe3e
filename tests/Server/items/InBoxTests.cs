/*
 * Tests what can be done with entries of the in-box: collect them, sell them, pass them on, or use
 * a second copy of a footballer. Each test founds its clubs on the shared stage, adds entries with
 * Put, which returns the id for the commands that follow, and compares status codes and holdings.
 * States that would take long to reach by playing are written with SQL through Set. Where a
 * refusal must leave things as they were, Books is read before and after it.
 */
using Zel.Network;
using Zel.Server;
using static Zel.Network.ItemType;
using static Zel.Network.StatusCode;
using static Zel.Tests.Trader;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public class InBoxTests(ServerStage stage)
{
    private const Command LevelUp = Command.MessageReceiveUserBoxItemWithLevelup, Sell = Command.SellUserBoxItem;
    /// <summary>
    /// Two different sums: item 7 is counted in GetClub().Money, item 8 in club.Money().
    /// </summary>
    private const int ZelPoints = 7, ClubMoney = 8;

    [Fact]
    public async Task Items_are_taken_whole_and_oldest_first_up_to_their_limit()
    {
        using var club = await Found(stage);
        var tooMany = await club.Put(ITEM, Drink, 980);
        var (first, second, third) = (await club.Put(ITEM, Drink, 970), await club.Put(ITEM, Drink, 10), await club.Put(ITEM, Drink, 9));
        await club.Put(ITEM, ClubMoney, 500);
        await club.Put(ITEM, ZelPoints, 40);
        await club.Put(PC_FOOTBALLER, Person(3).id, 2);
        var points = (await club.Player.GetClub()).Money;
        // The newest entry comes first and the filter leaves the footballers out. Offset 2 skips
        // the points and the money, so the entries of 9 and 10 drinks follow.
        Assert.Equal([third, second], (await club.Box("&limit=2&offset=2&filter_type=2")).Select(entry => entry.id));
        Assert.Equal(INCONSISTENT, await club.Receive(tooMany));

        var all = (await club.ReceiveAll()).Data;
        // The club starts with 20 drinks. 980 would make 1000 and stays; 970 makes 990; 10 would
        // make 1000 again and stays whole; 9 makes 999. With the money and the points, four
        // entries are received.
        Assert.Equal((4, true), (all.Get<int>(Key.received_count), all.Get<bool>(Key.has_item_cannot_receive)));
        Assert.Equal((999, Till + 500, points + 40), (await club.Count(Drink), await club.Money(), (await club.Player.GetClub()).Money));
        // Left over, newest first, are the two footballers, who became an entry each, and the
        // drinks that did not fit.
        Assert.Equal([1, 1, 10, 980], (await club.Box()).Select(entry => entry.cnt));
        Assert.Equal(USER_BOX_ITEM_ALREADY_RECEIVED, await club.Receive(first));
    }

    [Fact]
    public async Task Prizes_that_no_table_has_leave_the_in_boxes_of_older_worlds()
    {
        using var club = await Found(stage);
        await club.Put(ITEM, 70000, 1);
        // The id 70000 is in no table, so the row is written directly; this is the draw that the
        // history must no longer show.
        await club.Set(
            $"""
            insert into drawn_items (user_id, item_gacha_id, item_gacha_reward_id, item_id, item_count, created_at)
            values ({club.Id}, 1, 1, 70000, 1, '2026-12-01 12:00:00')
            """);
        await club.Put(PC_FOOTBALLER, 70000, 1);
        var drink = await club.Put(ITEM, Drink, 1);
        // The clearing is a job of the agenda. It must have run by the time the in-box is read,
        // and must spare the drink, which is a valid prize.
        await stage.Change(work => Agenda.After(work, 0, new InBox.Clearing()));
        Assert.Equal([drink], (await club.Box()).Select(entry => entry.id));
        Assert.Empty((await club.Player.Ask(Command.GetItemGachaHistories)).Data.Records<ItemGatyaHistoryData>(Key.item_gacha_histories));
    }

    /// <summary>
    /// Below the top both copies raise the man, from level 1 to 3. At the top the level-up is
    /// refused, and a plain collection succeeds only if it brings the right to give: the reason
    /// must allow that, as GACHA does and MYGACHA and 7500 do not, and the man must not have it
    /// yet. Otherwise the answer is HAS_SAME_FOOTBALLER.
    /// </summary>
    [Theory]
    [InlineData(false, 0, InBoxReason.GACHA, USER_BOX_RAISED_LEVEL, USER_BOX_RAISED_LEVEL, 1)]
    [InlineData(false, 0, InBoxReason.MYGACHA, USER_BOX_RAISED_LEVEL, USER_BOX_RAISED_LEVEL, 0)]
    [InlineData(true, 0, InBoxReason.GACHA, USE_ITEM_FOOTBALLER_MAX_LEVEL, USER_BOX_RAISED_LEVEL, 1)]
    [InlineData(true, 0, (InBoxReason)7500, USE_ITEM_FOOTBALLER_MAX_LEVEL, HAS_SAME_FOOTBALLER, 0)]
    [InlineData(true, 1, InBoxReason.GACHA, USE_ITEM_FOOTBALLER_MAX_LEVEL, HAS_SAME_FOOTBALLER, 1)]
    public async Task A_duplicate_brings_a_level_or_the_right_to_give(
        bool isAtTop, int canGift, InBoxReason reason, StatusCode asLevel, StatusCode plain, int canGiftThen)
    {
        using var club = await Found(stage);
        var man = await club.Sign(Person(4), man => (man.level, man.can_gift) = (isAtTop ? man.levelMax : 1, canGift));

        Assert.Equal(asLevel, await club.Ask(LevelUp, await club.Put(PC_FOOTBALLER, man.footballer_id, 1, reason)));
        Assert.Equal(plain, await club.Receive(await club.Put(PC_FOOTBALLER, man.footballer_id, 1, reason)));
        // Single also proves that the copies did not become a second man in the squad.
        var now = Assert.Single(await club.Player.GetFootballers(), one => one.footballer_id == man.footballer_id);
        // In the third case the code speaks of a raised level, but the level stays and only
        // can_gift changes.
        Assert.Equal((isAtTop ? man.level : 3, canGiftThen), (now.level, now.can_gift));
    }

    [Fact]
    public async Task A_present_costs_only_when_it_finds_a_place()
    {
        using var club = await Found(stage);
        // Two copies of one man: the first is to be collected, the second shows what happens once
        // he is there.
        var (entry, copy) = (await Present(Person(4)), await Present(Person(4)));
        Assert.Equal(USER_FOOTBALLER_NOT_FOUND, await club.Ask(LevelUp, entry));
        // The -500 leave no place in the squad or the center, and 799 is one short of the price.
        // Places are checked before money, so the full center is reported first.
        await club.Set($"update clubs set extra_slot_count = -500, extra_center_headcount = -500, game_point = 799 where id = {club.Id}");
        Assert.Equal(FOOTBALLER_CENTER_ALREADY_FULL, await club.Receive(entry, toCenter: true));
        await club.Set($"update clubs set extra_center_headcount = 0 where id = {club.Id}");
        // The center has room again but the squad does not, so the refusal points to the center.
        // Only when a place is found does the missing money count.
        Assert.Equal(TOO_MANY_USER_FOOTBALLERS_TRY_SEND_TO_CENTER, await club.Receive(entry));
        Assert.Equal(NOT_ENOUGH_GAME_POINT, await club.Receive(entry, toCenter: true));
        await club.Set($"update clubs set game_point = 800 where id = {club.Id}");
        // The price of 800 is paid exactly, down to 0. None of the refusals before has used up the
        // entry.
        Assert.Equal((Success, 0), (await club.Receive(entry, toCenter: true), await club.Money()));

        Assert.Equal(HAS_SAME_FOOTBALLER, await club.Receive(copy));
        // The man was collected into the center, where he cannot be raised. His copy stays in the
        // in-box through both refusals and can still be sold, for 900.
        Assert.Equal(CANNOT_LEVELUP_FOOTBALLER_IN_CENTER, await club.Ask(LevelUp, copy));
        Assert.Equal((Success, 900), (await club.Ask(Sell, copy), await club.Money()));

        Task<int> Present(PcFootballerData person) => club.Put(PC_FOOTBALLER, person.id, 1, InBoxReason.PRESENT);
    }

    [Fact]
    public async Task Only_a_man_at_his_top_goes_beyond_it_and_only_with_a_stone()
    {
        const Command Beyond = Command.MessageReceiveUserBoxItemWithExceedLimit;
        using var club = await Found(stage);
        var (entry, person) = (await club.Put(PC_FOOTBALLER, Person(4).id), Person(4));
        // The conditions are met one after another, each with its own code: the man must be in the
        // club, then be at his top level, then there must be a stone.
        Assert.Equal(USER_FOOTBALLER_NOT_FOUND, await club.Ask(Beyond, entry));
        var man = await club.Sign(person);
        Assert.Equal(USE_ITEM_FOOTBALLER_MAX_LEVEL, await club.Ask(Beyond, entry));
        await club.Set($"update footballers set level = {man.levelMax} where id = {man.id}");
        var before = await club.Books();
        // A tuple is evaluated from left to right, so Books is read after the refused command and
        // would show anything it had taken.
        Assert.Equal((ITEM_COUNT_NOT_ENOUGH, before), (await club.Ask(Beyond, entry), await club.Books()));
    }

    [Fact]
    public async Task Sales_bring_their_price_or_the_chosen_item_and_stand_in_the_history()
    {
        using var friend = await Found(stage);
        // Passing the second club to Found makes the two friends, which PassOn needs below.
        using var club = await Found(stage, friend);
        var (item, count) = Person(3).GetSaleItem(1)!.Value;
        var (man, held) = (await club.Put(PC_FOOTBALLER, Person(3).id), await club.Count(item.id));
        // A return type of 4 is refused and the entry stays, so the same man can be sold for the
        // item in the next step.
        Assert.Equal(INVALID_REQUEST_PARAMETER, await club.Ask(Sell, man, Key.sale_return_type, 4));
        Assert.Equal((Success, held + count), (await club.Ask(Sell, man, Key.sale_return_type, 1), await club.Count(item.id)));
        Assert.Equal(Success, await club.Ask(Sell, await club.Put(ITEM, Drink, 3)));
        Assert.Equal(Success, await club.Ask(Sell, await club.Put(ITEM, Drink, 3, InBoxReason.PRESENT)));
        // The two sales of 3 drinks brought 600 together. The man was sold for an item and added
        // no money, and points cannot be sold.
        Assert.Equal((ITEM_CANNOT_SELL, Till + 600), (await club.Ask(Sell, await club.Put(ITEM, ZelPoints)), await club.Money()));
        Assert.Equal(Success, await club.PassOn(friend.Id, await club.Put(PC_FOOTBALLER, Person(3).id)));

        var history = (await club.Player.Ask(Command.GetUserBoxHistoryItems, query: "&page=1")).Data;
        var ends = history.Records<InBoxHistoryItemData>(Key.user_box_histories).Select(past => past.received + past.sell + past.given);
        // Each text joins the marks for received, sold and given, newest first: the man passed on
        // is 101, the unsold points are 000, and the three sales are 110.
        Assert.Equal(["101", "000", "110", "110", "110"], ends.Take(5));
        var sent = (await friend.Player.Ask(Command.GetUserBoxHistoryItems, query: "&page=1&type=2")).Data;
        // The friend was given a man but has sent nothing himself. An empty history answers page 1
        // with page 0 of 0.
        Assert.Equal((0, 0), (sent.Get<int>(Key.now_page), sent.Get<int>(Key.max_page)));
    }

    [Fact]
    public async Task Presents_that_may_not_be_sent_change_nothing()
    {
        using var friend = await Found(stage);
        using var stranger = await Found(stage);
        using var club = await Found(stage, friend);
        var (man, shirt) = (await club.Sign(Person(5)), (await club.Player.GetClub()).field_uniform_items!.shirt_item_id);
        var team = (await club.Player.Ask(Command.GetUserTeam)).Data.Record<TeamData>(Key.user_team);
        var starter = (await club.Player.GetFootballers()).Single(one => one.id == team.goalKeeper);
        var bound = await club.Put(PC_FOOTBALLER, Person(3).id, 1, (InBoxReason)5250);
        var (drinks, theirs) = (await club.Put(ITEM, Drink), await friend.Put(PC_FOOTBALLER, Person(3).id));
        // Set before Books is read, so that the change itself is not taken for an effect of the
        // refused presents.
        await club.Set($"update clubs set game_point = 4999 where id = {club.Id}");
        var before = await club.Books() + await friend.Books();

        Assert.Equal(NOT_FRIEND, await club.Give(stranger.Id, ITEM, Drink));
        // A club does not count as its own friend.
        Assert.Equal(NOT_FRIEND, await club.Give(club.Id, ITEM, Drink));
        Assert.Equal(NOT_ENOUGH_GAME_POINT, await club.Give(friend.Id, PC_FOOTBALLER, man.footballer_id));
        Assert.Equal(GIFT_NOT_FOUND, await club.Give(friend.Id, PC_FOOTBALLER, Person(6).id));
        // Things in use cannot be given: the goalkeeper of the team and the shirt the club wears.
        // Money is refused as an item too.
        Assert.Equal(ITEM_CANNOT_GIFT_STATE, await club.Give(friend.Id, PC_FOOTBALLER, starter.footballer_id));
        Assert.Equal(ITEM_CANNOT_GIFT_STATE, await club.Give(friend.Id, ITEM, shirt));
        Assert.Equal(ITEM_CANNOT_GIFT_STATE, await club.Give(friend.Id, ITEM, ClubMoney));
        Assert.Equal(ITEM_CANNOT_GIFT_STATE, await club.PassOn(friend.Id, drinks));
        Assert.Equal(CAMPAIGN_GACHA_CANT_GIFTING, await club.PassOn(friend.Id, bound));
        // An entry in another club's in-box is reported as not found, here and for the three
        // commands below, although it exists.
        Assert.Equal(USER_BOX_ITEM_NOT_FOUND, await club.PassOn(friend.Id, theirs));
        foreach (var command in new[] { Command.ReceiveUserBoxItem, LevelUp, Sell })
            Assert.Equal(USER_BOX_ITEM_NOT_FOUND, await club.Ask(command, theirs));
        // One blacklisted club stops presents both ways; the code tells whether it is the receiver
        // or the sender.
        await club.Set($"update accounts set blacklist_type = 1 where user_id = {friend.Id}");
        Assert.Equal(PRESENT_BLACKLIST_USER_TO, await club.Give(friend.Id, ITEM, Drink));
        Assert.Equal(PRESENT_BLACKLIST_USER_FROM, await friend.Give(club.Id, ITEM, Drink));
        // The friend is still on the blacklist, yet the code is about the newcomer: the sender's
        // logins are checked before the receiver.
        await club.Set($"update accounts set login_count = 2 where user_id = {club.Id}");
        Assert.Equal(NEWBIE_CAN_NOT_GIFT, await club.Give(friend.Id, ITEM, Drink));
        // Books of both clubs together, so a present that arrived without being paid for would
        // show as well.
        Assert.Equal(before, await club.Books() + await friend.Books());
    }

    [Fact]
    public async Task Of_collecting_and_giving_one_entry_only_one_wins()
    {
        using var friend = await Found(stage);
        using var club = await Found(stage, friend);
        for (var round = 0; round < 5; round++)
        {
            // A new person for each round, since a man who is already there would change the
            // answer to the next collection.
            var person = Person(3, round);
            var entry = await club.Put(PC_FOOTBALLER, person.id);
            var codes = await Task.WhenAll(club.Receive(entry), club.PassOn(friend.Id, entry));
            // Either command may win, so the codes are sorted before they are compared.
            Assert.Equal([Success, USER_BOX_ITEM_ALREADY_RECEIVED], codes.Order());
            // The man must end up with the winner and nowhere else: codes[0] belongs to the
            // collection, codes[1] to the passing on.
            Assert.Equal(codes[0] == Success, (await club.Player.GetFootballers()).Exists(man => man.footballer_id == person.id));
            Assert.Equal(codes[1] == Success, (await friend.Box()).Exists(one => one.target_id == person.id));
        }
    }

    [Fact]
    public async Task A_man_from_a_barcode_arrives_untrained_with_his_record()
    {
        using var friend = await Found(stage);
        using var club = await Found(stage, friend);
        var person = new PitchwrightData
        {
            code = "4006381333931", generate_user_id = club.Id, name = "Bar Cody", rarity_id = 2, initial_level = 1, can_gift = 1,
            position_id = FootballerPositionType.MF, nationality_id = 1, appearance = new(),
        };
        await stage.Change(work =>
        {
            // The row has to be inserted first, because Insert returns the id that the present
            // refers to below.
            person.id = (int)work.Sql.Insert("pitchwrights", person);
            var man = Footballers.Make(person, club.Id);
            // A level that must not travel with him: he arrives at level 1.
            man.level = 7;
            Footballers.Add(work, man);
        });

        // Sending costs the club 600; collecting costs the friend 100, as the last line shows.
        Assert.Equal((Success, Till - 600), (await club.Give(friend.Id, BC_FOOTBALLER, person.id), await club.Money()));
        var entry = Assert.Single(await friend.Box());
        var reply = (await friend.Player.Ask(Command.ReceiveUserBoxItem, new() { [Key.id] = entry.id })).Data;
        // The reply carries the man's own record along with the footballer, and the in-box entry
        // takes its name from it too.
        Assert.Equal((person.name, person.name), (entry.name, reply.Record<PitchwrightData>(Key.pitchwright).name));
        Assert.Equal((1, Till - 100), (reply.Record<OwnedFootballerData>(Key.user_footballer).level, await friend.Money()));
    }

    /// <summary>No row of the tables is like these at present.</summary>
    [Fact]
    public async Task Awards_with_a_man_and_an_item_bring_the_man_and_those_of_nothing_are_passed_over()
    {
        using var club = await Found(stage);
        AwardBase[] rows =
            [.. LeagueAwardDataManager.MakeList(LeagueDataManager.Get(1).award_id), .. Tutorial2AwardsDataManager.GetAwards(7)];
        // A copy of the values, not of the rows, since the rows themselves are changed and have to
        // be put back.
        var usual = Array.ConvertAll(rows, row => (row.footballer_id, row.item_id, row.cnt));
        try
        {
            (rows[0].footballer_id, rows[0].cnt) = (Person(3).id, 1);
            // Three odd rows: the first names a man beside its item and brings only the man, this
            // one names nothing and is passed over, and the third has a man with a count of 0, who
            // still comes once.
            rows[1].item_id = 0;
            (rows[2].footballer_id, rows[2].cnt) = (Person(4).id, 0);
            await stage.Change(work => League.Promote(work, Clubs.Get(work, club.Id)));
        }
        finally
        {
            // The rows are shared by the whole process, so they must be restored even when the
            // promotion fails.
            foreach (var (row, old) in rows.Zip(usual)) (row.footballer_id, row.item_id, row.cnt) = old;
        }
        Assert.Equal(
            [(PC_FOOTBALLER, Person(4).id, 1), (PC_FOOTBALLER, Person(3).id, 1)],
            (await club.Box()).Select(entry => (entry.target_type, entry.target_id, entry.cnt)));
    }
}
