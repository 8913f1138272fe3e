/*
 * Checks friendships, greetings, invitations and the clubs run by the computer, as seen through
 * requests. Unlike a class that is handed the shared stage, this one starts its own for each test,
 * so clocks and clubs cannot leak from one test to the next. Join founds a club and normally opens
 * it to others, Do sends a command about another club and returns only the code, and Search lists
 * the ids of candidates. Time is moved through the stage's clock, and switches and levels are set
 * directly.
 */
using Zel.Network;
using Zel.Server;
using static Zel.Network.Command;
using static Zel.Network.StatusCode;

namespace Zel.Tests;

/// <summary>
/// The collection keeps these tests from running beside others of the same collection, which
/// matters because some of them change static game data.
/// </summary>
[Collection(ServerCollection.Name)]
public sealed class FriendTests : IAsyncLifetime
{
    private readonly ServerStage stage = new();
    private readonly List<Player> players = [];

    public Task InitializeAsync() => stage.InitializeAsync();

    public Task DisposeAsync()
    {
        // The players go first, while the server they talk to still runs.
        players.ForEach(player => player.Dispose());
        return stage.DisposeAsync();
    }

    [Fact]
    public async Task Each_change_needs_the_clubs_to_stand_as_it_fits()
    {
        // The hidden club was never opened to others, and so it can be neither asked nor greeted.
        var (a, b, hidden) = (await Join(), await Join(), await Join(isOpen: false));
        (Player From, Command Command, Player To, StatusCode Code)[] story =
        [
            (a, ProposeFriendships, a, INVALID_FRIEND_STATE), (a, ProposeFriendships, hidden, INVALID_FRIEND_STATE),
            (a, AcceptFriendshipProposals, b, NOT_FRIEND), (a, CancelFriendships, b, NOT_FRIEND),
            (a, ProposeFriendships, b, Success), (a, ProposeFriendships, b, ALREADY_INVITING), (b, ProposeFriendships, a, ALREADY_INVITED),
            (a, AcceptFriendshipProposals, b, ALREADY_INVITING), (b, WithdrawFriendshipProposals, a, ALREADY_INVITED),
            (a, CancelFriendships, b, INVALID_FRIEND_STATE), (b, DeclineFriendshipProposals, a, Success),
            (b, ProposeFriendships, a, Success), (a, AcceptFriendshipProposals, b, Success),
            (b, WithdrawFriendshipProposals, a, ALREADY_FRIEND), (a, ProposeFriendships, b, ALREADY_FRIEND),
            (a, Greeting, a, INVALID_REQUEST_PARAMETER), (a, Greeting, hidden, INVALID_REQUEST_PARAMETER),
        ];
        // The steps build on each other and must stay in order: a proposal stands after the fifth,
        // is declined in the eleventh, and the opposite one is accepted in the thirteenth. The
        // index is compared too, so a failure shows its step.
        foreach (var (i, step) in story.Index()) Assert.Equal((i, step.Code), (i, await Do(step.From, step.Command, step.To.UserId)));

        var seen = (await a.Ask(GetUser, query: $"&user_id={b.UserId}")).Data;
        var listed = (await a.Ask(GetFriendships)).Data.Objects(Key.friends).Single().Record<UserData>(Key.user);
        Assert.Equal(4, seen.Get<int>(Key.friend_status));
        // Others may see how many friends a club has, but its list, invitation code, money and
        // greeting points arrive empty or as 0.
        Assert.All([seen.Record<UserData>(Key.user), listed], club => Assert.Equal(
            (1, "", "", 0, 0), (club.friend_count, club.friend_list, club.invitation_id, club.Money, club.greeting_point)));
    }

    [Fact]
    public async Task Races_end_alike_for_everybody()
    {
        var (a, b) = (await Join(), await Join());
        // When both ask at once, only one proposal may stand.
        Assert.Single(await Task.WhenAll(Do(a, ProposeFriendships, b.UserId), Do(b, ProposeFriendships, a.UserId)), Success);
        // Swaps the names so that a is the one whose proposal won, since only he can withdraw it.
        if ((await b.GetClub()).friend_inviting_count == 1) (a, b) = (b, a);
        var ends = await Task.WhenAll(Do(a, WithdrawFriendshipProposals, b.UserId), Do(b, AcceptFriendshipProposals, a.UserId));
        Assert.Single(ends, Success);
        // Both sides must tell the same end: 1 and 1 if the acceptance won, 0 and 0 if the
        // withdrawal did.
        Assert.Equal((await a.GetClub()).friend_count, (await b.GetClub()).TakenFriendSlots);
    }

    /// <summary>Whoever is asked by many can still ask and be asked, and chooses among them until his list is full.</summary>
    [Fact]
    public async Task Only_friends_and_those_that_it_asks_take_a_clubs_places()
    {
        var (wanted, friend) = (await Join(), await Join());
        var slots = (await wanted.GetClub()).FriendSlots;
        var suitors = new List<Player>();
        while (suitors.Count < slots + 2) suitors.Add(await Join());
        var proposals = await Task.WhenAll(suitors.Select(suitor => Do(suitor, ProposeFriendships, wanted.UserId)));
        Assert.All(proposals, code => Assert.Equal(Success, code));
        Assert.Equal(Success, await Do(wanted, ProposeFriendships, friend.UserId));
        // Proposals received from others take no place, but the one that the club sent does.
        Assert.Equal(1, (await wanted.GetClub()).TakenFriendSlots);

        // Of slots + 2 suitors all but the first are accepted, with slots - 1 places left. For 20
        // places that makes 21 answers, of which 19 succeed and 2 are refused.
        var answers = await Task.WhenAll(suitors.Skip(1).Select(suitor => Do(wanted, AcceptFriendshipProposals, suitor.UserId)));
        Assert.Equal(slots - 1, answers.Count(code => code == Success));
        Assert.Equal(2, answers.Count(code => code == INVITER_REACHED_MAX_NUM_FRIEND));
        Assert.Equal(TARGET_REACHED_MAX_NUM_FRIEND, await Do(await Join(), ProposeFriendships, wanted.UserId));
        // A club with a full list is not offered as a candidate either.
        Assert.DoesNotContain(wanted.UserId, await Search(await Join(), 1, "1"));
    }

    [Fact]
    public async Task Many_new_clubs_bury_no_friend_under_their_requests()
    {
        const int MostAsking = 50;
        var (friend, wanted) = (await Join(), await Join());
        for (var club = 0; club < MostAsking; club++) Assert.Equal(Success, await Do(await Join(), ProposeFriendships, wanted.UserId));
        Assert.Equal(TARGET_REACHED_MAX_NUM_FRIEND, await Do(await Join(), ProposeFriendships, wanted.UserId));
        // This club joined before the fifty, and its proposal gets through where that of a
        // newcomer was just refused. The count stays at 50 all the same.
        Assert.Equal(Success, await Do(friend, ProposeFriendships, wanted.UserId));
        Assert.Equal(MostAsking, (await wanted.GetClub()).friend_invited_count);
        Assert.Equal(Success, await Do(wanted, AcceptFriendshipProposals, friend.UserId));
    }

    [Fact]
    public async Task Whoever_was_declined_asks_again_on_the_next_day()
    {
        var (a, b) = (await Join(), await Join());
        Assert.Equal(Success, await Do(a, ProposeFriendships, b.UserId));
        Assert.Equal(Success, await Do(b, DeclineFriendshipProposals, a.UserId));
        // Refused with the code of a club that is full, not with one that tells of the decline.
        // Only the declined side has to wait: in the story above the club that declined asks in
        // turn at once.
        Assert.Equal(TARGET_REACHED_MAX_NUM_FRIEND, await Do(a, ProposeFriendships, b.UserId));
        stage.Clock.Ahead = TimeSpan.FromDays(1);
        Assert.Equal(Success, await Do(a, ProposeFriendships, b.UserId));
    }

    [Fact]
    public async Task Greetings_are_paid_once_a_day_which_begins_at_four()
    {
        var (a, b) = (await Join(), await Join());
        await Do(a, ProposeFriendships, b.UserId);
        await Do(b, AcceptFriendshipProposals, a.UserId);
        var tomorrow = 0L;
        // The seconds from now to the start of the day after next. The next start could be less
        // than an hour away, and then the first step below would lie in the past.
        await stage.Change(work => tomorrow = work.ToTime(Work.StartOf(work.Day + 2)) - work.Time);
        var start = (await a.GetClub()).greeting_point;

        // An hour and a minute before the start belong to the same day, so the second greeting is
        // refused; at the start itself a new day has begun.
        foreach (var (seconds, code) in new[] { (-3600, Success), (-60, ALREADY_SENT_GREETING_MESSAGE), (0, Success) })
        {
            stage.Clock.Ahead = TimeSpan.FromSeconds(tomorrow + seconds);
            Assert.Equal(code, await Do(a, Greeting, b.UserId));
        }
        // One stranger more than is paid for in a day.
        for (var stranger = 0; stranger < 11; stranger++) await Do(a, Greeting, (await Join()).UserId);
        var club = await a.GetClub();
        // The sender gets 10 for each of two greetings to a friend and 5 for each of ten
        // strangers, so 20 + 50. The friend gets 5 for each of the two, so 10.
        Assert.Equal((start + 20 + 50, start + 10), (club.greeting_point, (await b.GetClub()).greeting_point));
        Assert.True(club.IsGreeting(b.UserId) && club.tutorial2.GetState(8));
        var stacks = (await a.Ask(GetUserItemStacks)).Data.Records<ItemStack>(Key.items);
        // Greeting points are also listed as a stack of item 3, and both numbers must agree.
        Assert.Equal(club.greeting_point, stacks.Single(stack => stack.item_id == 3).cnt);

        stage.Clock.Ahead += TimeSpan.FromDays(1.5);
        await Do(a, Greeting, (await Join()).UserId);
        // On a later day a stranger is paid for again.
        Assert.Equal(club.greeting_point + 5, (await a.GetClub()).greeting_point);
    }

    [Fact]
    public async Task A_campaign_doubles_both_shares_up_to_the_limit_and_a_paid_post_fills_the_in_box()
    {
        var (a, b) = (await Join(), await Join());
        await Do(a, ProposeFriendships, b.UserId);
        await Do(b, AcceptFriendshipProposals, a.UserId);
        var (before, most) = (await a.GetClub(), Work.Constant("MAX_FRIEND_POINT"));
        // Leaves room for 15 points, so the first doubled share fits and the second has to be cut.
        await stage.Change(work => work.Sql.Run($"update clubs set greeting_point = {most - 15} where id = {b.UserId}"));
        var switches = Array.ConvertAll(
            ["FRIENDPOINT_POINT_CAMPAIGN", "VK_ENABLE_INCENTIVIZED_SHARING_ANDROID", "SPREAD_BONUS_ITEM_AMOUNT"],
            name => GameConstantDataManager.Get(name));
        Array.ForEach(switches, row => row.intValue = 1);
        // Anything but 0 turns the campaign on.
        switches[0].intValue = 2;
        try
        {
            await Do(a, Greeting, b.UserId);
            // The receiver's share of 5 is doubled to 10: most - 15 becomes most - 5.
            Assert.Equal(most - 5, (await b.GetClub()).greeting_point);
            await Do(b, Greeting, a.UserId);
            var waiting = (await a.GetClub()).user_box_cnt;
            var post = (await a.Ask(SpreadResult, new() { [Key.target_id] = 1 })).Data;
            Assert.Equal((1, waiting + 1), (post.Get<int>(Key.bonus), post.Record<UserData>(Key.user).user_box_cnt));
        }
        finally
        {
            // These rows are static data that outlive the stage of this test, so they are switched
            // off even after a failure.
            Array.ForEach(switches, row => row.intValue = 0);
        }
        // One club earned 20 for its greeting and 10 for the one it received. The other would have
        // got 20 for answering, but only 5 fitted under the limit.
        Assert.Equal((before.greeting_point + 30, most), ((await a.GetClub()).greeting_point, (await b.GetClub()).greeting_point));
    }

    [Fact]
    public async Task Friends_lend_a_footballer_and_clubs_that_were_only_asked_do_not()
    {
        var (a, friend, asked) = (await Join(), await Join(), await Join());
        await Do(a, ProposeFriendships, asked.UserId);
        await Do(a, ProposeFriendships, friend.UserId);
        await Do(friend, AcceptFriendshipProposals, a.UserId);
        var reply = await a.Ask(GetUserCupHelperFootballer, query: $"&user_id={friend.UserId},{asked.UserId}");
        // Both clubs are asked about and only one may answer, so an open proposal is not enough to
        // borrow a man.
        Assert.Equal(friend.UserId, Assert.Single(reply.Data.Objects(Key.user_cup_helper_footballer_info)).Record<UserData>(Key.user).id);
    }

    [Fact]
    public async Task Names_are_searched_in_any_case_and_without_wildcards()
    {
        var (a, b) = (await Join(), await Join());
        // The name has a letter outside ASCII, to test that case is ignored there too, and a
        // percent sign that must be found as plain text.
        await stage.Change(work => work.Sql.Run($"update clubs set club_name = 'Über 100%' where id = {b.UserId}"));
        foreach (var text in new[] { "üBER", "%" }) Assert.Equal([b.UserId], await Search(a, 3, text));
        // As a wildcard the underscore would match any name, but no name contains it.
        Assert.Empty(await Search(a, 3, "_"));
        foreach (var query in new[] { "&type=4&value=1", "&type=1&value=x", "&type=2&value=0", "&type=3&value=" })
            Assert.Equal(INVALID_REQUEST_PARAMETER, (await a.Ask(GetFriendCandidates, query: query)).Code);
    }

    [Fact]
    public async Task A_code_counts_once_and_not_both_ways_and_a_post_once_a_day()
    {
        var (a, b, c) = (await Join(), await Join(), await Join());
        var (host, guest) = (await a.GetClub(), await b.GetClub());
        // A club cannot use its own code, and is told that there is no such code.
        Assert.Equal(INVITATION_ID_NOT_FOUND, await Enter(a, host.invitation_id!));
        // Spaces around the code and small letters do no harm.
        Assert.Equal(Success, await Enter(b, $" {host.invitation_id!.ToLowerInvariant()} "));
        Assert.Equal(INVITATION_BONUS_ALREADY_RECEIVED, await Enter(b, (await c.GetClub()).invitation_id!));
        // The guest already used this club's code, so the two cannot invite each other for a
        // second bonus.
        Assert.Equal(ALREADY_INVITING, await Enter(a, guest.invitation_id!));
        Assert.Equal(guest.user_box_cnt + 3, (await b.GetClub()).user_box_cnt);

        // Anybody could found guests for himself: they count when they have played for a while.
        await stage.Change(work => work.Sql.Run($"update clubs set level = 3 where id = {b.UserId}"));
        // Each round checks first and then moves the guest to another day. The host gets nothing
        // for the first sign-in and is rewarded after the second, which the round for day 3 sees.
        // Day 4 shows that a further sign-in adds nothing. The friend count stays 0, as a code
        // makes no friendship.
        for (var day = 1; day <= 4; day++)
        {
            var (count, after) = (day < 3 ? 0 : 1, await a.GetClub());
            Assert.Equal((count, count, host.user_box_cnt + count, 0),
                (after.invitation_count, after.invitation_point, after.user_box_cnt, after.friend_count));
            stage.Clock.Ahead = TimeSpan.FromDays(day);
            await b.SignIn();
        }
        stage.Clock.Ahead = TimeSpan.Zero;

        // The first post of the day is accepted, but brings no bonus while the switches are off.
        Assert.Equal(0, (await a.Ask(SpreadResult, new() { [Key.target_id] = 1 })).Data.Get<int>(Key.bonus));
        var again = await a.Ask(SpreadResult, new() { [Key.target_id] = 1 });
        // Posting is free again when the next day begins, at four o'clock.
        Assert.Equal((ALREADY_SPREAD, "04:00:00"), (again.Code, again.Data.Text(Key.release_time)![^8..]));

        static async Task<StatusCode> Enter(Player player, string code) =>
            (await player.Ask(Invite, new() { [Key.invitation_id] = code })).Code;
    }

    [Fact]
    public async Task Computer_run_clubs_accept_greet_back_and_come_as_guests()
    {
        var (a, neighbour, best) = (await Join(), 0, 0);
        // The computer's clubs must exist before one can be chosen.
        await stage.WaitForClubs();
        await stage.Change(work => neighbour = work.Sql.Find<int>($"select id from clubs where is_computer = 1"));
        await Do(a, ProposeFriendships, neighbour);
        await Do(a, Greeting, neighbour);
        // One of the best clubs has nothing to gain from a newcomer.
        await stage.Change(work => best = work.Sql.Find<int>($"select id from clubs where is_computer = 1 order by level desc"));
        await Do(a, ProposeFriendships, best);
        // The answers do not come at once, so the clock is moved ahead before they are looked for.
        stage.Clock.Ahead = TimeSpan.FromMinutes(6);
        // Tells of a rise from level 4 to 10, which brings the two guests counted below.
        await stage.Change(work => Neighbours.HearOfGrowth(work, new() { id = a.UserId, level = 10 }, levelBefore: 4));

        var (club, news) = (await a.GetClub(), (await a.Ask(GetActivity)).Data.Records<ActivityData>(Key.activity));
        // Two clubs were asked but only the neighbour became a friend; the best club did not
        // accept.
        Assert.Equal((1, 2, 4), (club.friend_count, club.invitation_count, news.Count));
        Assert.Single(news, entry => entry.message_type == ActivityDataMessageType.GREETING_COMMENT && entry.from_user_id == neighbour);
        // Nobody has to know other players to get all prizes.
        Assert.Equal(
            InviteAwardDataManager.MakeList(InviteAwardDataManager.ForInviter).Max(award => award.condition_cnt),
            Neighbours.CountGuests(ClubLevelDataManager.LevelMax));

        stage.Clock.Ahead = TimeSpan.FromDays(40);
        await stage.Change(work =>
        {
            var ages = Enumerable.Range(1, 480).Select(id =>
                (work.Now - ServerTime.ToDevice(Neighbours.LastPlayed(work, new() { id = id, played_at = "" }))).TotalDays).ToArray();
            // Even after 40 days without a real player, these clubs seem to have played within the
            // last three days. The margin of .05 days is 72 minutes.
            Assert.All(ages, age => Assert.InRange(age, -.05, 3.05));
            // Between about 35 and 65 percent of the 480 clubs played within the last day, so they
            // neither all look busy nor all look idle.
            Assert.InRange(ages.Count(age => age < 1), 170, 310);
        });
    }

    /// <summary>
    /// One body serves friendships and greetings alike, so the comment is sent with both.
    /// </summary>
    private static async Task<StatusCode> Do(Player player, Command command, int other) =>
        (await player.Ask(command, new() { [Key.user_id] = other, [Key.comment_id] = 1 })).Code;

    /// <summary>
    /// The text must be escaped, or a percent sign would not reach the server as typed.
    /// </summary>
    private static async Task<IEnumerable<int>> Search(Player player, int type, string value) =>
        (await player.Ask(GetFriendCandidates, query: $"&type={type}&value={Uri.EscapeDataString(value)}")).Data
        .Records<UserData>(Key.friend_candidates).Select(club => club.id);

    /// <summary>Opened behind its player's back, so that no neighbours come to welcome it.</summary>
    private async Task<Player> Join(bool isOpen = true)
    {
        var player = await stage.NewClub();
        // Remembered before it is opened, so that it is disposed even if opening fails.
        players.Add(player);
        if (isOpen) await stage.Open(player);
        return player;
    }
}
