/*
 * Plays draws, pulls item machines and buys in the shop as a client would, and checks odds,
 * prices, limits, tickets and what a club may own. Each test has a server stage and a new club of
 * its own. Give and the stage's Change write straight to the storage, Play, Pull and Buy go
 * through requests, and Pass moves the clock and signs in again. Server and tests share one
 * process with its static tables and ClientState.Current, so whatever a test alters there it must
 * put back.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Zel.Network;
using Zel.Server;
using static Zel.Network.StatusCode;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class DrawTests : IAsyncLifetime
{
    /// <summary>
    /// KitRoom is the id of an item machine, which is numbered apart from the draws: 3 is also
    /// First.
    /// </summary>
    private const int Friends = 1, Stars = 2, First = 3, Bronze = 4, Gold = 5, Welcome = 7, Eleven = 20001, KitRoom = 3;
    /// <summary>
    /// Ids of items, not of draws. Play never sends them; the server chooses the ticket.
    /// </summary>
    private const int SilverTicket = 12, GoldTicket = 13, PersonalTicket = 17, WelcomeTicket = 18;

    private readonly ServerStage stage = new();
    private Player player = null!;

    public async Task InitializeAsync()
    {
        await stage.InitializeAsync();
        player = await stage.NewClub();
    }

    public Task DisposeAsync()
    {
        player.Dispose();
        return stage.DisposeAsync();
    }

    /// <summary>
    /// Plays each list 100,000 times and compares the rarities with the percentages in its
    /// description. A single draw has one man, so the last man is the whole result; in an eleven he
    /// follows the odds of Stars.
    /// </summary>
    [Fact]
    public void Every_list_meets_the_odds_that_it_tells()
    {
        const int Draws = 100_000;
        foreach (var draw in GachaGroupDataManager.AllData)
        {
            var lottery = new Lottery(draw, DateTime.MinValue, new(draw.id));
            var plays = Enumerable.Range(0, Draws).Select(_ => lottery.Draw()).ToArray();
            Assert.DoesNotContain(plays.SelectMany(men => men), man => man.category_id > PcFootballerData.FOOTBALLER_CATEGORY.GACHA);
            // The eleven's description names two other draws.
            ExpectOdds(draw.id == Eleven ? Stars : draw.id, plays.Select(men => men[^1]));
            if (draw.id != Eleven) continue;
            // Takes one man from each play, going through the first nine places in turn. That
            // tests all nine places while the sample stays at the 100,000 men on which ExpectOdds
            // bases its counts.
            ExpectOdds(Bronze, plays.Select((men, play) => men[play % 9]));
            Assert.All(plays, men => Assert.True(men.Length == 11 && men.Any(man => man.position_id == FootballerPositionType.GK)));
        }

        static void ExpectOdds(int draw, IEnumerable<PcFootballerData> men)
        {
            // Reads the odds from the players' own text: "2.5% ★5" would become rarity 5 with a
            // share of 0.025. A rarity told twice makes ToDictionary throw.
            var drawn = men.CountBy(man => man.rarity_id).ToDictionary();
            var told = Regex.Matches(GachaGroupDataManager.Get(draw).description, @"(?<2>[\d.]+)% ★(?<1>\d)").ToDictionary(
                odds => int.Parse(odds.Groups[1].Value, CultureInfo.InvariantCulture),
                odds => double.Parse(odds.Groups[2].Value, CultureInfo.InvariantCulture) / 100);
            // Fails for a rarity that is told but never drawn as well as for one that is drawn but
            // not told.
            Assert.Equal(told.Keys.Order(), drawn.Keys.Order());
            // Allows four standard deviations of a binomial count. For a share of 0.1 that is 4 *
            // sqrt(100,000 * 0.1 * 0.9), about 379, so 9,621 to 10,379 men pass.
            foreach (var (rarity, share) in told)
                Assert.True(Math.Abs(drawn[rarity] - share * Draws) <= 4 * Math.Sqrt(Draws * share * (1 - share)), $"{draw}: {rarity}");
        }
    }

    [Fact]
    public void Friends_know_better_men_on_one_day_of_the_week_and_say_on_which()
    {
        var (draw, noon) = (GachaGroupDataManager.Get(Friends), ClientState.Current.Now.Date.AddHours(12));
        // Seven days in a row cover each weekday once. Each lottery gets the same last argument,
        // so ordinary days give equal sums of rarities and only the better day lies above the
        // lowest; Single fails if there is a second one or none.
        var stars = Enumerable.Range(0, 7).Select(day => noon.AddDays(day))
            .ToDictionary(day => day.DayOfWeek, day => Sum(new(draw, day, new(1))));
        Assert.Contains($"better ones on {Assert.Single(stars, day => day.Value > stars.Values.Min()).Key}s", draw.description);

        static int Sum(Lottery lottery) => Enumerable.Range(0, 500).Sum(_ => lottery.Draw()[0].rarity_id);
    }

    [Fact]
    public async Task Forged_plays_and_purchases_cost_nothing_and_bring_nothing()
    {
        await Give(CurrencyItem.ClubMoney, 5000);
        // Taken after the gift and before the first forged request, so that any cost or gain would
        // show at the end.
        var (before, closed) = (await Books(), GachaGroupDataManager.AllData.First(draw => !draw.IsInPeriod()));
        (int Draw, int Cost, StatusCode Code)[] plays =
        [
            (Stars, 0, GACHA_NG_DIFF_ZEL_POINT), (Stars, -50, GACHA_NG_DIFF_ZEL_POINT), (Stars, int.MaxValue, GACHA_NG_DIFF_ZEL_POINT),
            (Friends, 1, GACHA_NG_DIFF_FRIEND_POINT), (Trip.id, 1, GACHA_NG_DIFF_CLUB_MOMEY), (Bronze, 0, GACHA_NG_DIFF_ZEL_POINT),
            (Bronze, 1, ITEM_COUNT_NOT_ENOUGH), (Eleven, 300, NOT_ENOUGH_MONEY), (999, 1, GACHA_NOT_ACTIVE),
            (closed.id, closed.price, GACHA_NOT_ACTIVE),
        ];
        // The reply's code is put into a copy of the row, so a failure shows the draw and the cost
        // along with both codes.
        foreach (var play in plays) Assert.Equal(play, play with { Code = (await Play(play.Draw, play.Cost)).Code });
        // Each draw answers only to its own command: the right price does not help a single draw
        // sent as an eleven, nor the reverse.
        Assert.Equal(GACHA_NOT_ACTIVE, (await Play(Stars, 50, Command.PlayGachaEleven)).Code);
        Assert.Equal(GACHA_NOT_ACTIVE, (await Play(Eleven, 300, Command.PlayGacha)).Code);
        (int Offer, int Count, int Method, StatusCode Code)[] orders =
        [
            (1, 0, 1, INVALID_REQUEST_PARAMETER), (1, -1, 1, INVALID_REQUEST_PARAMETER), (1, 11, 1, INVALID_REQUEST_PARAMETER),
            (1, int.MaxValue, 1, INVALID_REQUEST_PARAMETER), (1001, 2, 2, INVALID_REQUEST_PARAMETER), (1, 1, 2, INVALID_PAYMENT_METHOD),
            (1, 1, 0, INVALID_PAYMENT_METHOD), (9999, 1, 1, SHOP_ITEM_NOT_FOUND), (1, 10, 1, NOT_ENOUGH_MONEY),
            (7, 1, 2, NOT_ENOUGH_GAME_POINT), (327, 1, 3, NOT_ENOUGH_INVITATION_POINT),
        ];
        foreach (var order in orders) Assert.Equal(order, order with { Code = await Buy(order.Offer, order.Count, order.Method) });
        Assert.Equal((ITEM_GACHA_NO_DATA, ITEM_GACHA_NOT_ENOUGH_POINT), ((await Pull(999)).Code, (await Pull(KitRoom)).Code));
        Assert.Equal(before, await Books());
        Assert.Empty((await player.Ask(Command.GetGachaPlayHistories)).Data.Objects(Key.histories));
    }

    [Fact]
    public async Task Of_two_requests_with_money_for_one_only_one_is_served()
    {
        // A new club's points pay for either play but not for both.
        Assert.Single(await Task.WhenAll(Play(Stars, 50), Play(First, 100)), reply => reply.Code == Success);
        await Give(CurrencyItem.ClubMoney, 6000);
        // Both cost 6000, so whichever is served leaves nothing. The lambda only reduces the reply
        // to its code, to give both tasks one type.
        Assert.Single(await Task.WhenAll(Buy(7, 1, 2), Task.Run(async () => (await Pull(KitRoom)).Code)), Success);
        Assert.Equal(0, (await player.GetClub()).game_point);
    }

    /// <summary>The device plays every five hours for what its own calendar says.</summary>
    [Theory]
    [InlineData(-10)]
    [InlineData(10)]
    public async Task An_honest_device_in_any_zone_is_never_refused(int hoursAhead)
    {
        await Give(CurrencyItem.ZelPoints, 9000);
        await Give(CurrencyItem.ClubMoney, 200_000);
        // 34 turns of five hours make 170 hours, just over a week, so every weekday is met at
        // several hours.
        for (var turn = 0; turn < 34; turn++)
        {
            await Pass(TimeSpan.FromHours(5));
            // Read once for each turn, which is enough because a turn plays each draw only once.
            var (last, campaigns) = (await LastPlays(""), await LastPlays("&is_campaign=1"));
            foreach (var draw in GachaGroupDataManager.MakeList().Where(one => one.init_price > 1 && one.id != Eleven))
            {
                // The server in this process reads the same static state. The device's clock is
                // therefore in place only while the price is worked out, and the server's is back
                // before the request goes out.
                var server = ClientState.Current;
                ClientState.Current = new Device(server.Now, TimeSpan.FromHours(hoursAhead));
                var cost = new GachaPrice(draw, ClientState.Current.Now).After(last, campaigns).Cost;
                ClientState.Current = server;
                Assert.Equal((turn, draw.id, Success), (turn, draw.id, (await Play(draw.id, cost)).Code));
            }
        }
    }

    /// <summary>
    /// Claims the free price four times a day. Two claims pass on the first day and one on each
    /// later day, so the total is 2, 3 and 4 after the three days.
    /// </summary>
    [Fact]
    public async Task A_forger_gets_one_first_price_more_than_there_were_days()
    {
        var free = 0;
        for (var day = 1; day <= 3; day++)
        {
            for (var attempt = 0; attempt < 4; attempt++) free += (await Play(Friends, 0)).Code == Success ? 1 : 0;
            Assert.Equal(day + 1, free);
            await Pass(TimeSpan.FromDays(1));
        }
        Assert.True((await player.GetClub()).tutorial2.GetState((int)Tutorial2State.MISSION.M1_PLAY_FRIEND_GACHA));
    }

    /// <summary>
    /// The draw is set to start in 2999, with no end and a limit of two plays. It is open all the
    /// same and its plays count: the first has the special price, the second the usual one and the
    /// third is refused.
    /// </summary>
    [Fact]
    public async Task A_draw_without_an_end_counts_its_plays_before_its_start()
    {
        await Give(CurrencyItem.ZelPoints, 900);
        var draw = GachaGroupDataManager.Get(Stars);
        // The row is the shared one that the server reads too, so its values are kept here and put
        // back after the loop.
        var shipped = (draw.start_at, draw.end_at, draw.limit_count);
        (draw.start_at, draw.end_at, draw.limit_count) = ("2999-01-01 00:00:00", "", 2);
        foreach (var (isFirst, code) in ((bool, StatusCode)[])[(true, Success), (false, Success), (false, GACHA_NOT_ACTIVE)])
        {
            // Worked out anew each time, since every play changes the history on which the price
            // depends.
            var price = new GachaPrice(draw, ClientState.Current.Now).After(await LastPlays(""), await LastPlays("&is_campaign=1"));
            Assert.Equal((isFirst, code), (price.IsSpecial, (await Play(Stars, price.Cost)).Code));
        }
        (draw.start_at, draw.end_at, draw.limit_count) = shipped;
    }

    [Fact]
    public async Task A_single_draw_with_an_eleven_answers_with_all_of_it()
    {
        var (draw, before) = (GachaGroupDataManager.Get(Stars), (await player.GetFootballers()).Count);
        draw.gacha_eleven_id = 1;
        var men = (await Play(Stars, draw.init_price)).Data.Records<ElevenData>(Key.user_footballers);
        // Reset before the checks, so that a failing one does not leave the shared draw altered
        // for later tests.
        draw.gacha_eleven_id = 0;
        Assert.Equal(11, men.Count);
        // Of the eleven men only those marked as having joined add to the club's footballers.
        Assert.Equal(before + men.Count(man => man.gacha_result == GachaStatus.JOINED_TEAM), (await player.GetFootballers()).Count);
    }

    [Fact]
    public async Task The_first_signing_is_made_once_and_the_welcome_is_for_new_clubs()
    {
        // Subset takes the larger set first, so this demands that both draws are on offer.
        Assert.Subset(await Offers(), new HashSet<int> { First, Welcome });
        Assert.Equal(Success, (await Play(First, 100)).Code);
        // With the price in hand again, the refusal cannot come from a lack of points.
        await Give(CurrencyItem.ZelPoints, 100);
        Assert.Equal(GACHA_NOT_ACTIVE, (await Play(First, 100)).Code);
        // The plays are deleted so that First is not missing merely because it was made. Both
        // draws must vanish because of the club's level and its number of logins.
        await stage.Change(work => work.Sql.RunScript(
            $"update clubs set level = 60 where id = {player.UserId}; update accounts set login_count = 999; delete from draw_plays;"));
        await stage.Open(player);
        Assert.Empty((await Offers()).Intersect([First, Welcome]));
    }

    [Fact]
    public async Task Welcome_tickets_that_are_left_when_their_time_is_over_become_silver_ones()
    {
        // One ticket goes to the club's items and one waits in the box, since both places must be
        // converted.
        await Give(WelcomeTicket, 1);
        await stage.Change(work =>
        {
            InBox.Put(work, player.UserId, InBoxReason.REWARD, WelcomeTicket, 1);
            work.Sql.Run($"update clubs set level = 3 where id = {player.UserId}");
        });
        // However long a club was away, only the days count on which its player came.
        foreach (var (days, welcome, silver) in ((int, int, int)[])[(400, 2, 0), (1, 0, 2), (1, 0, 2)])
        {
            // The first visit after 400 days still finds two welcome tickets. The next day's visit
            // turns them into two silver ones, and the third changes nothing more.
            await Pass(TimeSpan.FromDays(days));
            Assert.Equal(welcome > 0, (await Offers()).Contains(Welcome));
            await stage.Change(work => Assert.Equal((welcome, silver), (Count(work, WelcomeTicket), Count(work, SilverTicket))));
        }

        // Adds unclaimed box rows and item rows. It counts rows and not the cnt in them, which is
        // enough while each place holds a single ticket.
        int Count(Work work, int ticket) => work.Sql.Find<int>(
            $"""
            select (select count(*) from box where user_id = {player.UserId} and target_id = {ticket} and received_at is null)
                + (select count(*) from items where user_id = {player.UserId} and item_id = {ticket})
            """);
    }

    [Fact]
    public async Task Personal_tickets_go_first_and_bind_whom_they_draw()
    {
        await Give(GoldTicket, 1);
        await Give(PersonalTicket, 2);
        var bound = (await Play(Gold, 1)).Data.Record<OwnedFootballerData>(Key.user_footballer);
        // Leaves the club without room, so the men of the next two plays go to the box, where
        // their reasons can be read.
        await stage.Change(work => work.Sql.Run($"update clubs set extra_slot_count = -99 where id = {player.UserId}"));
        await stage.Change(work => work.Sql.Run($"delete from footballers where id = {bound.id}"));
        for (var play = 0; play < 2; play++) await Play(Gold, 1);

        var history = (await player.Ask(Command.GetGachaListHistories)).Data.Records<GatyaHistoryData>(Key.gacha_footballer_histories);
        // The history gives the latest play first and shows the ticket as its price: two personal
        // tickets (17) were used up before the gold one (13).
        Assert.Equal((0, "13 17 17"), (bound.can_gift, string.Join(' ', history.Select(row => row.price))));
        // In order of play: the man of the second personal ticket has reason 36, the man of the
        // gold ticket reason 5.
        await stage.Change(work => Assert.Equal([36, 5], work.Sql.All<int>(
            $"select reason_id from box where user_id = {player.UserId} and reason_id in (5, 36) order by id")));
    }

    [Fact]
    public async Task The_kit_room_repeats_no_kit_and_closes_after_the_last_and_a_hamper_is_limited_anew_each_weekend()
    {
        // With as many pulls as there are kits, a single repeat would leave fewer distinct rewards
        // than pulls.
        var kits = ItemGachaRewardDataManager.MakeList(KitRoom).Length;
        await Give(CurrencyItem.ClubMoney, 900_000);
        var won = new List<int>();
        for (var pull = 0; pull < kits; pull++) won.Add((await Pull(KitRoom)).Data.Get<int>(Key.item_gacha_reward_id));
        Assert.Equal(kits, won.Distinct().Count());
        var money = (await player.GetClub()).game_point;
        // The tuple is evaluated from left to right, so the money is read after the refused pull.
        Assert.Equal((ITEM_GACHA_CAMPAIGN_NOT_OPEN, money), ((await Pull(KitRoom)).Code, (await player.GetClub()).game_point));
        var rows = won.Sum(reward => ItemGachaRewardPackageDataManager.GetRewardItemList(reward).Length);
        // The history has a row for each item in a reward and 30 rows to a page. Adding 29 rounds
        // up: 30 rows give one page, 31 give two.
        Assert.Equal((rows + 29) / 30, (await player.Ask(Command.GetItemGachaHistories)).Data.Get<int>(Key.max_page));

        // Looked up afresh for each pull, as the machine on offer depends on the clock; null while
        // no limited one is open.
        ItemGachaData? Hamper() =>
            ItemGachaDataManager.GetItemGachaDataList(ClientState.Current.Now).FirstOrDefault(one => one.limit_count > 0);
        while (Hamper() == null) await Pass(TimeSpan.FromDays(1));
        // Two pulls pass and the third is refused. 28 days later it is the same weekday again and
        // the limit has started anew.
        foreach (var days in (int[])[0, 28])
        {
            await Pass(TimeSpan.FromDays(days));
            foreach (var code in (StatusCode[])[Success, Success, ITEM_GACHA_CAMPAIGN_NOT_OPEN])
                Assert.Equal(code, (await Pull(Hamper()!.id)).Code);
        }
    }

    /// <summary>
    /// The orders build on one another. Nine lots of TenPlaces pass, two more are refused and one
    /// still fits, so ten lots are the most; a refused order must not use up room. The erasers
    /// start two below a full stack, so three are too many and two fill it.
    /// </summary>
    [Fact]
    public async Task The_shop_keeps_to_what_a_club_can_own()
    {
        const int Kit = 1012, Emblem = 2017, TenPlaces = 23, TenBeds = 26, Eraser = 9;
        await Give(CurrencyItem.ClubMoney, 900_000);
        await Give(ShopItemDataManager.Get(Eraser).content[0].item_id, ShopOrder.MostInStack - 2);
        var beds = ShopItemDataManager.Get(TenBeds).content[0].item_id;
        await stage.Change(work => InBox.Put(work, player.UserId, InBoxReason.REWARD, beds, 1));
        (int Offer, int Count, StatusCode Code)[] orders =
        [
            (Kit, 1, Success), (Kit, 1, ALREADY_PURCHASED), (Emblem, 1, Success), (Emblem, 1, ALREADY_PURCHASED),
            (TenPlaces, 9, Success), (TenPlaces, 2, INCONSISTENT), (TenPlaces, 1, Success),
            (TenBeds, 10, Success), (TenBeds, 8, Success), (TenBeds, 2, INCONSISTENT), (TenBeds, 1, Success),
            (Eraser, 3, INCONSISTENT), (Eraser, 2, Success),
        ];
        foreach (var order in orders) Assert.Equal(order, order with { Code = await Buy(order.Offer, order.Count, 2) });
        // Only orders that passed are summed, so the balance also shows that refused ones cost
        // nothing.
        var spent = orders.Where(order => order.Code == Success)
            .Sum(order => ShopItemDataManager.Get(order.Offer).game_point_price * order.Count);
        Assert.Equal(900_000 - spent, (await player.GetClub()).game_point);
    }

    /// <summary>
    /// Found by its category, as the id is not fixed; throws when no silver draw is on the list.
    /// </summary>
    private static GachaGroupData Trip => GachaGroupDataManager.MakeList().First(draw => draw.Category == GachaCategory.SILVER);

    /// <summary>
    /// The cost is what the client claims, and the server compares it with its own price. Without a
    /// command the draw's proper one is chosen; the forged plays pass the wrong one on purpose.
    /// </summary>
    private Task<Reply> Play(int draw, int cost, Command? command = null) => player.Ask(
        command ?? (draw == Eleven ? Command.PlayGachaEleven : Command.PlayGacha),
        new() { [Key.gacha_group_id] = draw, [Key.is_my_ticket] = 1, [Key.cost] = cost, [Key.reference] = "" });

    private Task<Reply> Pull(int machine) => player.Ask(Command.PlayItemGacha, new() { [Key.item_gacha_id] = machine });

    /// <summary>
    /// The method picks the purse, as the refusals of the forged orders show: 1 pays with money, 2
    /// with game points and 3 with invitation points.
    /// </summary>
    private async Task<StatusCode> Buy(int offer, int count, int method) => (await player.Ask(
        Command.PurchaseShopItem,
        JsonHelper.ToJson(new PurchaseShopItemParameter { shop_item_id = offer, count = count, payment_method = method }))).Code;

    /// <summary>
    /// Currencies and tickets are items alike, so one way of giving serves for both.
    /// </summary>
    private Task Give(int item, int count) => stage.Change(work => Items.Give(work, Clubs.Get(work, player.UserId), item, count));

    /// <summary>
    /// Signs in once however long the time was, so a jump of many days counts as a single visit.
    /// </summary>
    private async Task Pass(TimeSpan time)
    {
        stage.Clock.Ahead += time;
        Assert.Equal(Success, (await player.SignIn()).Code);
    }

    /// <summary>
    /// Collects what a play or purchase could change into one tuple, so that two states compare by
    /// value.
    /// </summary>
    private async Task<(int, long, int, int, int)> Books()
    {
        var club = await player.GetClub();
        return (club.Money, club.game_point, club.greeting_point, club.user_box_cnt, (await player.GetFootballers()).Count);
    }

    /// <summary>
    /// The list mixes several kinds of offers whose ids may coincide, so it is narrowed to the
    /// draws for footballers first.
    /// </summary>
    private async Task<HashSet<int>> Offers() =>
    [
        .. (await player.Ask(Command.GetAvailableGachaList)).Data.Records<GachaListData>(Key.result)
            .Where(offer => offer.type == AdsLogData.ADS_CATEGORY_PLAYER_GACHA).Select(offer => Payload.ToInt(offer.id)),
    ];

    /// <summary>
    /// Keyed by draw; ToDictionary throws if the reply holds two rows for one draw.
    /// </summary>
    private async Task<Dictionary<int, GachaPlayHistory>> LastPlays(string query) =>
        (await player.Ask(Command.GetGachaPlayHistories, query: query)).Data.Records<GachaPlayHistory>(Key.histories)
            .ToDictionary(play => play.gacha_group_id);

    /// <summary>
    /// Stands still at the moment it was made, shifted by the zone's hours, which is enough for
    /// working out one price.
    /// </summary>
    private sealed class Device(DateTime server, TimeSpan ahead) : ClientState
    {
        public override DateTime Now => server + ahead;
        public override TimeSpan TimeDifference => ahead;
    }
}
