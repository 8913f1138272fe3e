/*
 * Checks what ties a footballer to line-ups, cup decks, offers and the centre, and what selling or
 * moving him does. A test founds its own clubs on a server stage shared with the rest of the
 * collection, puts men into them with Sign and bends single rows through stage.Change. It then
 * sends requests through Sell, Move, GetTeam and GetGifts, and compares the reply codes with what
 * the server tells or stores afterwards. Because the stage's clock is shared too, Dispose sets it
 * back after a test that moved it ahead.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>Ties, sales and the footballer centre.</summary>
[Collection(ServerCollection.Name)]
public sealed class SquadTests(ServerStage stage) : IDisposable
{
    /// <summary>
    /// Pass is the id of the item that a return from the centre can spend. Made is the id of the
    /// rows that tests insert themselves, so it has to be free in those tables.
    /// </summary>
    private const int Pass = 19, Made = 900_001;

    public void Dispose() => stage.Clock.Ahead = TimeSpan.Zero;

    [Fact]
    public async Task Ties_are_told_and_keep_a_man_from_sale_and_centre()
    {
        // In its first days a world has no cup that is over.
        stage.Clock.Ahead = TimeSpan.FromDays(7);
        using var player = await stage.NewClub();
        var men = await Sign(player, 5);
        var (inCup, inLegend, onOffer, inPastCup, kept) = (men[0], men[1], men[2], men[3], men[4]);
        await stage.Change(work =>
        {
            // Groups the cup numbers by whether the cup is over. Both groups must hold a cup, as
            // First throws on an empty one; that is why the clock was moved ahead.
            var cups = CupScheduleDataManager.AllData.Select(phase => phase.cup_number).ToLookup(cup => Cups.IsOver(work, cup));
            SaveDeck(work, inCup, TeamKind.Cup, cups[false].First());
            SaveDeck(work, inPastCup, TeamKind.Cup, cups[true].First());
            SaveDeck(work, inLegend, TeamKind.Legend, 0);
            work.Sql.Run($"update footballers set trade = 1 where id = {onOffer.id}");
            work.Sql.Run($"update footballers set can_gift = 0 where id = {kept.id}");
        });
        // The keeper of the usual team also keeps goal in the three decks saved above, because
        // SaveDeck changes only the bench.
        var keeper = (await GetTeam(player)).goalKeeper;
        var starter = (await player.GetFootballers()).Single(man => man.id == keeper);

        var states = (await GetGifts(player)).Where(gift => gift.type == "pc_footballer").ToDictionary(gift => gift.id, gift => gift.state);
        // The state is a set of bits: 2 for a deck of a running cup, 16 for a legend deck, 8 for
        // an offer and 4 for a man with can_gift = 0. The deck of a cup that is over leaves no
        // bit.
        Assert.Equal([2, 16, 8, 0, 4], men.Select(man => states[man.footballer_id]));
        // Bit 1 stands for the usual team, so the keeper, who is in all of these decks, has 1 + 2
        // + 16 = 19. Bit 4 is masked out since it has nothing to do with teams.
        Assert.Equal(1 | 2 | 16, states[starter.footballer_id] & ~4);
        foreach (var tied in new[] { inCup, inLegend, onOffer, starter })
        {
            Assert.Equal(StatusCode.ITEM_CANNOT_SELL, (await Sell(player, tied)).Code);
            // The sale has one code for all ties, but the move to the centre tells an offer from a
            // place in a team.
            Assert.Equal(
                tied == onOffer ? StatusCode.STILL_IN_TRADE_CANT_MOVE_TO_CENTER : StatusCode.STILL_IN_TEAM_CANT_MOVE_TO_CENTER,
                (await Move(player, tied, toCenter: true)).Code);
        }

        // Bit 4 alone does not stop a sale, nor does a place in the deck of a past cup.
        Assert.Equal(StatusCode.Success, (await Sell(player, kept)).Code);
        Assert.Equal(StatusCode.Success, (await Sell(player, inPastCup)).Code);
        // Decks were saved for two cups, but only the running one is still counted for the club.
        await stage.Change(work => Assert.Single(Teams.CupsOf(work, player.UserId)));
    }

    [Fact]
    public async Task The_best_free_men_take_the_empty_places_on_the_bench()
    {
        using var player = await stage.NewClub();
        // Sorted from best to worst, so the expected order of choice is men[0], men[1], men[2].
        var men = (await Sign(player, 4)).OrderByDescending(man => man.GetTotal()).ToArray();
        await Sign(player, 1, OwnedFootballerType.Center);
        await stage.Change(work =>
        {
            // The best man is on offer and must be passed over, which leaves men[1] as the best
            // free one.
            work.Sql.Run($"update footballers set trade = 1 where id = {men[0].id}");
            new Teams.FillBenches().Do(work);
        });
        var bench = (await GetTeam(player)).subPlayers;
        // The last place of the bench was the empty one.
        Assert.Equal(men[1].id, bench[4]);

        var sold = (await player.GetFootballers()).Single(man => man.id == bench[2]);
        Assert.Equal(StatusCode.Success, (await Sell(player, sold)).Code);
        var left = bench.Where(id => id != sold.id);
        // The others move up and the next best free man joins at the end: after the third of [a,
        // b, c, d, men[1]] is sold, the bench is [a, b, d, men[1], men[2]].
        Assert.Equal(left.Append(men[2].id), (await GetTeam(player)).subPlayers);
    }

    [Fact]
    public async Task A_full_squad_is_listed_page_by_page_without_the_centre()
    {
        using var player = await stage.NewClub();
        await Sign(player, 240);
        await Sign(player, 250, OwnedFootballerType.Center);
        var squad = await player.GetFootballers();
        var pages = new List<ItemGift>();
        // Goes on only while the pages so far were full. With 250 gifts it asks for offsets 0, 100
        // and 200 and stops because 300 is not 250; with exactly 300 it asks once more and gets an
        // empty page.
        for (var offset = 0; offset == pages.Count; offset += 100) pages.AddRange(await GetGifts(player, $"&limit=100&offset={offset}"));

        // Compares the order as well as the men, so a footballer who is repeated or skipped where
        // two pages meet would show up.
        Assert.Equal(squad.Select(man => man.footballer_id), pages.Where(gift => gift.type != "item").Select(gift => gift.id));
        // Without a limit the whole list comes in one reply.
        Assert.Equal(pages.Count, (await GetGifts(player)).Count);
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await player.Ask(Command.GetGifts, query: "&limit=5&offset=-1")).Code);
    }

    [Fact]
    public async Task A_sale_brings_one_reward_within_its_limit_and_forged_ones_nothing()
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        var man = (await Sign(player, 1))[0];
        var most = GameConstantDataManager.Get("MAX_GAME_POINT").longValue;
        // One point below the limit, so that the price of the man has to be cut off at the limit.
        // The greeting points are set high for the request with reward 1 below.
        await stage.Change(work =>
            work.Sql.Run($"update clubs set game_point = {most - 1}, greeting_point = 99999 where id = {player.UserId}"));

        // These requests run one after another: a man of another club, an unknown reward, a
        // negative reward and two item types that do not fit him. None of them may use him up,
        // because the last sale of this test still needs him.
        Reply[] refused =
        [
            await Sell(other, man), await Sell(player, man, reward: 3), await Sell(player, man, -1),
            await Sell(player, man, type: ItemType.BC_FOOTBALLER), await Sell(player, man, type: ItemType.FOOTBALLER_CENTER),
        ];
        Assert.All(refused, reply => Assert.Equal(StatusCode.ITEM_CANNOT_SELL, reply.Code));
        // This reward exists, so the refusal is about the state of the club and has another code.
        Assert.Equal(StatusCode.ITEM_CANNOT_SELL_STATE, (await Sell(player, man, reward: 1)).Code);
        Assert.Equal(StatusCode.USER_FOOTBALLER_NOT_FOUND, (await Move(other, man, toCenter: true)).Code);
        // The club had most - 1 points and ends with exactly most, whatever the price.
        Assert.Equal(most, (await Sell(player, man)).Data.Record<UserData>(Key.user).game_point);
    }

    [Fact]
    public async Task A_man_from_a_barcode_is_sold_but_not_stored()
    {
        using var player = await stage.NewClub();
        // His footballer_id is the id of the pitchwright inserted below, and that row also holds
        // the price that the sale pays.
        var man = new OwnedFootballerData(0, player.UserId, OwnedFootballerType.Barcode, Made) { level = 1 };
        await stage.Change(work =>
        {
            work.Sql.Insert("pitchwrights", new PitchwrightData
            {
                id = Made, code = "4", generate_user_id = player.UserId, can_sell = 1, sell_price = 77, rarity_id = 1, nationality_id = 4,
                position_id = FootballerPositionType.FW, name = "Tin Can", appearance = new(),
            });
            Footballers.Add(work, man);
        });
        var money = (await player.GetClub()).game_point;

        Assert.Contains(await GetGifts(player), gift => gift is { type: "pitchwright", id: Made });
        // The player does own him, yet the centre answers as if there were no such man.
        Assert.Equal(StatusCode.USER_FOOTBALLER_NOT_FOUND, (await Move(player, man, toCenter: true)).Code);
        Assert.Equal(StatusCode.Success, (await Sell(player, man, type: ItemType.BC_FOOTBALLER)).Code);
        Assert.Equal(money + 77, (await player.GetClub()).game_point);
    }

    [Fact]
    public async Task A_pass_is_spent_only_for_a_return_that_needs_it_and_succeeds()
    {
        using var player = await stage.NewClub();
        var man = (await Sign(player, 1))[0];
        await Move(player, man, toCenter: true);
        // He has only just gone to the centre, so his waiting time still runs and a return without
        // a pass is refused.
        Assert.Equal(StatusCode.EXISTING_CD_CANT_MOVE_FROM_CENTER, (await Move(player, man, toCenter: false)).Code);
        Assert.Equal(StatusCode.ITEM_COUNT_NOT_ENOUGH, (await Move(player, man, toCenter: false, usePass: true)).Code);

        await stage.Change(work => Items.Give(work, Clubs.Get(work, player.UserId), Pass, 2));
        // Sign leaves out only men who are in the squad. The first man is in the centre, so the
        // same person is picked again and becomes his twin.
        var twin = (await Sign(player, 1))[0];
        // Refused because of the twin. The pass offered with this request must stay with the club,
        // which the last count of this test proves.
        Assert.Equal(StatusCode.HAS_SAME_FOOTBALLER, (await Move(player, man, toCenter: false, usePass: true)).Code);
        await Sell(player, twin);
        Assert.Equal(1, (await Move(player, man, toCenter: false, usePass: true)).Data.Get<int>(Key.use_item_cnt));
        // He is back already, so asking again costs nothing.
        Assert.Equal(0, (await Move(player, man, toCenter: false, usePass: true)).Data.Get<int>(Key.use_item_cnt));

        await Move(player, man, toCenter: true);
        // 21595 seconds are five seconds less than six hours. A return this close to the end needs
        // no pass, and none is taken although one is offered.
        await stage.Change(work => work.Sql.Run($"update footballers set updated_at = {work.Now.AddSeconds(-21595)} where id = {man.id}"));
        Assert.Equal(0, (await Move(player, man, toCenter: false, usePass: true)).Data.Get<int>(Key.use_item_cnt));
        // Two passes were given and four requests offered one since then, but only a single return
        // needed it.
        await stage.Change(work => Assert.Equal(1, Items.Count(work, Clubs.Get(work, player.UserId), Pass)));
    }

    [Fact]
    public async Task Of_two_requests_for_one_man_or_the_last_place_one_wins()
    {
        using var player = await stage.NewClub();
        var (club, team) = (await player.GetClub(), await GetTeam(player));
        var men = await Sign(player, 5);
        // Leaves exactly one free place in the centre for the first race.
        var stored = await Sign(player, FootballerCenter.PlacesOf(club) - 1, OwnedFootballerType.Center);
        // Both requests are started before either is awaited, so they really compete.
        await ExpectOneWinner(Move(player, men[0], toCenter: true), Move(player, men[1], toCenter: true));
        await ExpectOneWinner(Sell(player, men[2]), Sell(player, men[2]));

        (men[3].IsGk() ? ref team.goalKeeper : ref team.fieldPlayers[0]) = men[3].id;
        // Has to follow the change of the places, since the team is turned into JSON right after
        // it.
        team.WorkToParam();
        await ExpectOneWinner(player.Ask(Command.SaveUserTeam, JsonHelper.ToJson(team)), Sell(player, men[3]));
        // Whichever request won, squad and team must agree: he is either sold and out of the team,
        // or kept and in it.
        Assert.Equal((await player.GetFootballers()).Contains(men[3]), (await GetTeam(player)).Contains(men[3].id));

        // The first race filled the centre. Without a free place the move could not succeed and
        // the next race would have only one possible winner.
        await stage.Change(work => work.Sql.Run($"delete from footballers where id = {stored[0].id}"));
        await ExpectOneWinner(Sell(player, men[4]), Move(player, men[4], toCenter: true));

        // Fills the squad up to one free place, for which two stored men then compete.
        await Sign(player, club.max_footballer_cnt - (await player.GetFootballers()).Count - 1);
        // Clears the time of the last move, so that nobody has to wait or needs a pass.
        await stage.Change(work => work.Sql.Run($"update footballers set updated_at = null where user_id = {club.id}"));
        // Taken from the end of the stored men, because Sign starts with the most modest and may
        // just have signed twins of the first ones. A twin would make a return fail for another
        // reason than the full squad.
        await ExpectOneWinner(Move(player, stored[^1], toCenter: false), Move(player, stored[^2], toCenter: false));

        static async Task ExpectOneWinner(params Task<Reply>[] requests) =>
            Assert.Single(await Task.WhenAll(requests), reply => reply.Code == StatusCode.Success);
    }

    [Fact]
    public async Task Only_the_own_lent_man_is_told_and_he_is_lent_no_more_once_he_was_in_the_centre()
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        var man = (await Sign(player, 1))[0];
        await stage.Change(work => work.Sql.Run($"update footballers set is_cup_helper = 1 where id = {man.id}"));
        Assert.Equal(man, await GetLent());

        // Without a pass he could not come back at once.
        await stage.Change(work => Items.Give(work, Clubs.Get(work, player.UserId), Pass));
        await Move(player, man, toCenter: true);
        await Move(player, man, toCenter: false, usePass: true);
        // The request still names a man of the club, but the stay in the centre has cleared his
        // mark.
        Assert.Equal(0, (await GetLent()).is_cup_helper);

        // Asks for a stranger and for the player's own club together. Assert.Single therefore also
        // proves that nothing is told about the stranger.
        async Task<OwnedFootballerData> GetLent() => Assert.Single(
            (await player.Ask(Command.GetUserCupHelperFootballer, query: $"&user_id={other.UserId},{player.UserId}&limit=30"))
            .Data.Objects(Key.user_cup_helper_footballer_info)).Record<OwnedFootballerData>(Key.user_footballer);
    }

    [Fact]
    public async Task A_friend_lends_a_man_and_one_who_was_only_asked_does_not()
    {
        using var player = await stage.NewClub();
        using var friend = await stage.NewClub();
        using var asked = await stage.NewClub();
        await stage.Change(work =>
        {
            Relations.Propose(work, player.UserId, asked.UserId);
            Relations.Propose(work, player.UserId, friend.UserId);
            // The accepting club comes first here, the one that proposed second.
            Relations.Accept(work, friend.UserId, player.UserId);
        });

        var reply = await player.Ask(Command.GetUserCupHelperFootballer, query: $"&user_id={friend.UserId},{asked.UserId}");
        var lent = Assert.Single(reply.Data.Objects(Key.user_cup_helper_footballer_info));
        Assert.Equal(friend.UserId, lent.Record<OwnedFootballerData>(Key.user_footballer).user_id);
    }

    [Fact]
    public async Task Another_club_s_title_is_refused()
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        // The values go in by the order of the table's columns, so a change of that table needs a
        // change here.
        await stage.Change(work => work.Sql.Run($"insert into nicknames values ({Made}, {other.UserId}, 'Giant', {work.Now})"));
        Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, (await player.Ask(Command.SaveNickName, new() { [Key.id] = Made })).Code);
    }

    /// <summary>
    /// Saves a copy of the club's usual team with this man as its only substitute. The starters
    /// stay, so they are tied to the new deck too.
    /// </summary>
    private static void SaveDeck(Work work, OwnedFootballerData substitute, TeamKind kind, int number)
    {
        var deck = Teams.Find(work, substitute.user_id)!;
        deck.subPlayers = [substitute.id, 0, 0, 0, 0];
        deck.WorkToParam();
        Teams.Save(work, deck, kind, number);
    }

    private static async Task<TeamData> GetTeam(Player player) =>
        (await player.Ask(Command.GetUserTeam)).Data.Record<TeamData>(Key.user_team);

    private static async Task<List<ItemGift>> GetGifts(Player player, string query = "") =>
        (await player.Ask(Command.GetGifts, query: query)).Data.Records<ItemGift>(Key.gifts);

    /// <summary>
    /// Names the man by footballer_id, the person he is, while Move sends the id of his own row
    /// under a key that is also called footballer_id.
    /// </summary>
    private static Task<Reply> Sell(Player player, OwnedFootballerData man, int reward = 0, ItemType type = ItemType.PC_FOOTBALLER) =>
        player.Ask(Command.SellItem, new()
        {
            [Key.item_type] = (int)type, [Key.item_id] = man.footballer_id, [Key.sale_return_type] = reward,
        });

    private static Task<Reply> Move(Player player, OwnedFootballerData man, bool toCenter, bool usePass = false) =>
        player.Ask(Command.MoveFootballerFromToCenter, new()
        {
            [Key.footballer_id] = man.id, [Key.move_to_center] = toCenter ? 1 : 0, [Key.use_item] = usePass ? 1 : 0,
        });

    /// <summary>The most modest men who are not in the squad yet.</summary>
    private async Task<OwnedFootballerData[]> Sign(Player player, int count, OwnedFootballerType kind = OwnedFootballerType.Pc)
    {
        // Read anew with each call, so men of an earlier call who are still in the squad are not
        // signed twice.
        var signed = (await player.GetFootballers()).Select(man => man.footballer_id).ToHashSet();
        var people = PcFootballerDataManager.AllData
            .Where(person => person is { can_gift: 1, category_id: > 0 } && !signed.Contains(person.id));
        // The sort keeps the order among equals, so the same squad gives the same men. There are
        // fewer than count if the table has no more that fit.
        OwnedFootballerData[] men = [.. people.OrderBy(person => person.rarity_id).Take(count).Select(Make)];
        await stage.Change(work => Array.ForEach(men, man => Footballers.Add(work, man)));
        return men;

        OwnedFootballerData Make(PcFootballerData person)
        {
            var man = Footballers.Make(person, player.UserId);
            man.footballer_type = kind;
            // Gives the man the data of his person, which tests need to ask for GetTotal or IsGk.
            man.SetupCommon(person);
            return man;
        }
    }
}
