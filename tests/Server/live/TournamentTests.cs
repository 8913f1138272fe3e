/*
 * Checks tournaments from kick-off to the prizes: what a match costs, how a pair is decided, what
 * happens to clubs that break off, leave or come too late, and how coins, trophies and campaigns
 * are booked. Most tests get a started tournament from Begin or build it from Create, Enter and
 * StartTournament. They then send results with KickOff and Save, or with Play, and let deadlines
 * run out by moving the shared clock with Pass. Scores are given from the sender's side, his own
 * goals first, and each club of a pair plays and reports its own match.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class TournamentTests(ServerStage stage) : LiveTests(stage)
{
    /// <summary>
    /// Both are in seconds, as Pass wants them. Term is the time a pair has for one match, and each
    /// rematch gets a new one.
    /// </summary>
    private const int Term = 15 * 60, Day = 24 * 3600;

    [Fact]
    public async Task A_match_costs_once_and_counts_once_and_the_goals_of_both_matches_decide()
    {
        var clubs = await Begin(players: 2, seats: 2, stake: 5);
        var (one, other, terms) = (clubs[0], clubs[1], Terms(5));
        var before = await one.Player.GetClub();
        await one.KickOff();
        var first = one.Match.transaction_id;
        // A repeated kick-off continues the running match: the transaction stays the same and the
        // points are not charged again.
        await one.KickOff();
        Assert.Equal((first, before.match_point - terms.match_point_cost),
            (one.Match.transaction_id, (await one.Player.GetClub()).match_point));

        // He comes back without a result.
        Assert.Equal((before.match_point, MatchState.Waiting), ((await one.ComeBack()).user.match_point, await one.GetState()));
        // Coming back has closed the transaction, so there is no match left to which a score could
        // belong.
        Assert.Equal(StatusCode.TRANSACTION_NOT_FOUND, (await one.Save(9, 0)).Code);
        await one.KickOff();
        // A refused score does not end the match, which is why the real one can still be saved
        // below.
        Assert.Equal(StatusCode.INCONSISTENT, (await one.Save(8, 8)).Code);
        Assert.Equal(StatusCode.TRANSACTION_NOT_FOUND,
            (await other.Player.Ask(Command.SaveRealtimeMatch, JsonHelper.ToJson(one.Match))).Code);
        var saved = (await one.Save(1, 2)).Data.As<ResponseSaveRealtimeMatch>().user;
        // A repeated save is answered with success, as if it had been the first, but the 5:0 is
        // not counted and brings no points.
        var again = await one.Save(5, 0);
        Assert.Equal((StatusCode.Success, saved.game_point), (again.Code, again.Data.As<ResponseSaveRealtimeMatch>().user.game_point));
        Assert.True(saved.game_point > before.game_point);
        Assert.Equal(StatusCode.CUP_NOT_OPEN, await one.KickOff());
        // One has 1 goal from his own match and 2 from this one, other has 2 and 0, so one wins
        // 3:2 although he lost his own match.
        await other.Play(0, 2);

        Assert.Equal((MatchState.Won, MatchState.Lost), (await one.GetState(), await other.GetState()));
        // One gets his stake back and wins the other's 5 coins, and the prizes for taking part and
        // for the title come on top.
        Assert.Equal(Purse + 5 + terms.award_coin_participant + terms.award_coin_champion, await Count(one));
        Assert.Equal((Purse - 5 + terms.award_coin_participant, 1), (await Count(other), await Count(one, LiveRules.Ticket)));
    }

    /// <summary>Two clubs of one player could else win against each other all day.</summary>
    [Fact]
    public async Task Every_trophy_costs_a_match_even_if_the_opponent_leaves()
    {
        var (host, guest) = (await NewClub(), await NewClub());
        var (points, cost) = ((await host.Player.GetClub()).match_point, Terms(0).match_point_cost);
        // The opponent leaves during the match and no score is saved, yet the match points must
        // fall by the full cost for each trophy.
        for (var trophies = 1; trophies <= 3; trophies++)
        {
            await Win();
            Assert.Equal((points - trophies * cost, trophies), await Look());
        }
        // He breaks the match off and gets his points back: nothing was played.
        var before = await Look();
        // Arriving breaks the match off before the guest leaves. The host still wins the pair, but
        // neither trophies nor points may change.
        await Win(then: host.Arrive);
        Assert.Equal(before, await Look());
        // He can hold no more.
        var limit = GameConstantDataManager.Get("REALTIME_MATCH_REWARD_POSSESSION_LIMIT_CNT");
        var shipped = limit.longValue;
        // The limit is set to what the host already holds, so the next trophy goes to his box
        // instead, as the count there shows.
        limit.longValue = before.Trophies;
        await Win();
        limit.longValue = shipped;
        Assert.Equal(before.Trophies, (await Look()).Trophies);
        await Stage.Change(work => Assert.Equal(1, InBox.CountOf(work, host.Id, LiveRules.Ticket)));

        // Wins one tournament of two by the guest's leaving. What is passed as then runs between
        // kick-off and leaving, when the host's match is open.
        async Task Win(Func<Task>? then = null)
        {
            await guest.Enter(KeyOf(await host.Create()));
            await host.StartTournament();
            Assert.Equal(StatusCode.Success, await host.KickOff());
            if (then != null) await then();
            await guest.Leave();
            Assert.Equal(MatchState.Won, await host.GetState());
        }

        async Task<(int Points, int Trophies)> Look() =>
            ((await host.Player.GetClub()).match_point, await Count(host, LiveRules.Ticket));
    }

    [Fact]
    public async Task A_club_that_is_sent_on_during_its_match_pays_only_for_the_next()
    {
        var clubs = await Begin(players: 4, seats: 4, stake: 20);
        // Full is read before anybody kicks off; it is the measure for each later check of what
        // was paid or returned.
        var (one, full, cost) = (clubs[0], (await clubs[0].Player.GetClub()).match_point, Terms(20).match_point_cost);
        foreach (var club in clubs) await club.KickOff();
        // His game has crashed twice, and then his opponent leaves.
        await one.ComeBack();
        await one.KickOff();
        // The first break-off returned the points, the second does not, so one match stays paid.
        Assert.Equal(full - cost, (await one.ComeBack()).user.match_point);
        var opponent = (await one.GetTournament()).current_opponent_user!.user!.id;
        await clubs.Single(club => club.Id == opponent).Leave();
        // The opponent's leaving sends the club on without a finished match, so what it paid for
        // this pair comes back.
        Assert.Equal(full, (await one.Arrive()).user.match_point);

        // The others both play on when their time ends.
        Pass(Term);
        // Of the other pair just one club goes on, and which one is open. Single fails if there is
        // none or more than one; it cannot await, hence Result.
        var other = clubs[1..].Single(club => club.Id != opponent && club.GetState().Result == MatchState.Waiting);
        // Read after the time ran out. This club has paid for a match that was cut short, and that
        // payment covers the next one, so playing it changes nothing.
        var left = (await other.Player.GetClub()).match_point;
        await other.Play(0, 1);
        Assert.Equal(left, (await other.Arrive()).user.match_point);
        await one.KickOff();
        Assert.Equal(full - cost, (await one.Player.GetClub()).match_point);
        // A new pair brings a new chance to break off: the points come back once more.
        Assert.Equal((full, MatchState.Waiting), ((await one.ComeBack()).user.match_point, await one.GetState()));
    }

    /// <summary>Whoever closed the game at half-time could else play until he liked the score.</summary>
    [Fact]
    public async Task A_match_that_breaks_off_is_played_again_once_in_a_pair_and_its_rematches()
    {
        var clubs = await Begin(players: 2, seats: 2);
        await clubs[0].KickOff();
        await clubs[0].ComeBack();
        // Both report 1:1, which makes 2:2 over the two matches and so leads to a rematch.
        foreach (var club in clubs) await club.Play(1, 1);
        await clubs[0].KickOff();
        // The one repetition was used up before the tie, and a rematch does not renew it.
        await clubs[0].ComeBack();
        // As a rematch his game would not let him give it up.
        Assert.Equal((MatchState.Playing, StatusCode.CUP_NOT_OPEN), (await clubs[0].GetState(), await clubs[0].KickOff()));
        await clubs[1].Play(0, 5);
        // The second club conceded five goals but has a result. The first has none when the time
        // ends, and that decides.
        Pass(Term);
        Assert.Equal((MatchState.Lost, MatchState.Won), (await clubs[0].GetState(), await clubs[1].GetState()));
    }

    [Fact]
    public async Task A_running_tournament_takes_no_deck_over_its_limits_with_or_without_a_session()
    {
        const int FewLegends = 4;
        var (host, guest) = (await NewClub(), await NewClub());
        await guest.Enter(KeyOf(await host.Create(rules: FewLegends)));
        await host.StartTournament();
        // Makes each field player of the guest the same legend, far beyond what the rules of the
        // room allow. The change comes after the start, when the deck he entered with has already
        // been accepted.
        await Stage.Change(work =>
        {
            var legend = PcFootballerDataManager.AllData.First(row => row is { legend: 1, position_id: FootballerPositionType.FW });
            foreach (var man in Teams.Find(work, guest.Id)!.fieldPlayers)
                work.Sql.Run($"update footballers set footballer_id = {legend.id} where id = {man}");
        });
        guest.Session = "";
        Assert.Equal((StatusCode.Success, StatusCode.IRREGULAR_REALTIME_MATCH_TEAM), (await host.SignUp(), await guest.SignUp()));
    }

    [Fact]
    public async Task A_tie_brings_two_rematches_that_cost_and_bring_nothing_and_then_the_lot()
    {
        var clubs = await Begin(players: 2, seats: 2);
        // Round 0 is the ordinary match, rounds 1 and 2 are the rematches. Costs and game points
        // may move in round 0 only.
        for (var match = 0; match < 3; match++)
        {
            var (before, tournament) = (await clubs[0].Player.GetClub(), await clubs[0].GetTournament());
            Assert.Equal((TournamentState.InProgress, Math.Min(match, 1)), (tournament.tournament_state, tournament.is_rematch));
            await clubs[0].KickOff();
            Assert.Equal(match == 0 ? MatchState.Playing : MatchState.PlayingInRematch, await clubs[0].GetState());
            Assert.Equal(match == 0, (await clubs[0].Player.GetClub()).match_point < before.match_point);
            await clubs[0].Save(2, 1);
            Assert.Equal(match == 0, (await clubs[0].Player.GetClub()).game_point > before.game_point);
            // Three rounds of 14 minutes make 42, so the test passes only if the time starts anew
            // with each rematch. The second club adds 1:0 to the first one's 2:1, which is 2:2
            // each time.
            Pass(Term - 60);
            await clubs[1].Play(1, 0);
        }
        // The lot may fall on either club; sorting the states leaves only the demand that one has
        // won and one has lost.
        Assert.Equal([MatchState.Lost, MatchState.Won], new[] { await clubs[0].GetState(), await clubs[1].GetState() }.Order());
    }

    [Fact]
    public async Task Who_is_late_loses_and_who_is_left_alone_still_has_his_match_booked()
    {
        var clubs = await Begin(players: 2, seats: 2);
        await clubs[0].Play(0, 5);
        await clubs[1].KickOff();
        // The match was begun in time, but only a saved result counts. So the club that lost 0:5
        // wins, and the late one gets no prize for taking part.
        Pass(Term);
        Assert.Equal(StatusCode.CUP_NOT_OPEN, (await clubs[1].Save(5, 0)).Code);
        Assert.Equal(StatusCode.CUP_NOT_OPEN, (await clubs[1].Ask(Command.GetRealtimeMatchTournamentInfo)).Code);
        Assert.Equal((MatchState.Lost, Purse, MatchState.Won),
            (await clubs[1].GetState(), await Count(clubs[1]), await clubs[0].GetState()));

        clubs = await Begin(players: 2, seats: 2);
        await clubs[0].KickOff();
        // The match of the club left behind is still open. Its 0:1 is accepted and brings the
        // prize for taking part, besides the title.
        await clubs[1].Leave();
        Assert.Equal((StatusCode.Success, MatchState.Quit), ((await clubs[0].Save(0, 1)).Code, await clubs[1].GetState()));
        Assert.Equal(Purse + Terms(0).award_coin_participant + Terms(0).award_coin_champion, await Count(clubs[0]));
    }

    /// <summary>His league tells little: who started with many free seats would win at will.</summary>
    [Fact]
    public async Task Free_seats_go_to_clubs_that_are_a_match_for_the_host()
    {
        var (strong, weak) = (await NewClub(), await NewClub());
        await Strengthen(strong);
        Assert.All(await Draw(strong, weak), league => Assert.InRange(league, 12, 18));
        // The strong guest does not raise the level: the strength of a host who plays decides.
        Assert.All(await Draw(weak, strong), league => Assert.InRange(league, 1, 3));
        Assert.All(await Draw(strong, weak, await NewClub()), league => Assert.InRange(league, 1, 3));

        // With two guests the host only watches.
        static async Task<IEnumerable<int>> Draw(LiveClub host, params LiveClub[] guests)
        {
            // Either way two clubs play, host and guest or two guests, so six of the eight seats
            // are free.
            var role = guests.Length == 1 ? RoomOwnerRole.Player : RoomOwnerRole.Spectator;
            var key = KeyOf(await host.Create(clubs: 8, change: wishes => wishes[Key.room_owner_observer] = (int)role));
            foreach (var guest in guests) await guest.Enter(key);
            await host.StartTournament();
            var free = (await host.GetTournament()).realtime_match_tournament_info.ToArray()
                .Where(slot => slot?.opponent_type == OpponentType.NpcTeam).ToList();
            Assert.Equal(6, free.Count);
            // For a seat filled by the server, user_id is a key into the table of league
            // opponents, from which the league is read.
            return free.Select(slot => LeagueNpcMatchDataManager.Get(slot!.user_id).league_id);
        }
    }

    [Fact]
    public async Task A_tournament_that_all_desert_is_off_and_a_day_ends_and_forgets_every_other()
    {
        var deserters = await Begin(players: 2, seats: 8, stake: 10);
        var sleepers = await Begin(players: 4, seats: 4, stake: 10);
        await sleepers[0].Play(1, 0);
        // Should they have drawn each other, the second is in the next round by now.
        foreach (var club in deserters) await club.Leave();
        Pass(Day);

        // With nobody left there is no winner, so both stakes of 10 are returned.
        foreach (var club in deserters) Assert.Equal(Purse, await Count(club));
        Assert.Equal(TournamentState.Ended, (await sleepers[1].GetRoom()).tournament_state);
        // The stakes of 40 stay among the four clubs, so only prizes show: 2 for the one who
        // played, and the title prize if the champion is a club that has kicked off.
        Assert.InRange((await Task.WhenAll(sleepers.Select(club => Count(club)))).Sum() - 4 * Purse, 2, 2 + Terms(10).award_coin_champion);
        Pass(Day);
        Assert.Equal(StatusCode.TOURNAMENT_NOT_FOUND, (await sleepers[1].Ask(Command.GetRealtimeMatchTournamentInfo)).Code);
    }

    [Fact]
    public async Task Of_clubs_that_begin_one_tournament_after_another_only_the_last_is_kept()
    {
        LiveClub[] clubs = [await NewClub(), await NewClub()];
        // A started tournament is still kept after both have left; it goes when its clubs begin
        // the next one. So three rounds leave one row for this host.
        for (var round = 0; round < 3; round++)
        {
            await clubs[1].Enter(KeyOf(await clubs[0].Create()));
            await clubs[0].StartTournament();
            await clubs[1].Leave();
            await clubs[0].Leave();
        }
        await Stage.Change(work => Assert.Single(work.Sql.All<int>($"select id from live_rooms where host_id = {clubs[0].Id}")));
    }

    [Fact]
    public async Task Over_many_tournaments_the_coins_change_by_the_prizes_alone()
    {
        const int Stake = 2;
        // The fixed seed gives the same order of deeds in each run.
        var dice = new Random(23);
        var clubs = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => NewClub()));
        var expected = clubs.Length * Purse;
        for (var round = 0; round < 12; round++)
        {
            dice.Shuffle(clubs);
            // Shifting 2 by 0, 1 or 2 gives 2, 4 or 8 players, so the players fill all seats.
            // Twelve stakes of 2 are at most 24 coins, which a purse of 50 can bear.
            var players = clubs[..(2 << dice.Next(3))];
            var key = KeyOf(await players[0].Create(players.Length, Stake));
            foreach (var guest in players[1..]) await guest.Enter(key);
            await players[0].StartTournament();
            HashSet<LiveClub> started = [], saved = [];
            for (var deed = 0; deed < 5 * players.Length; deed++)
            {
                var (club, whim) = (players[dice.Next(players.Length)], dice.Next(20));
                // Of twenty whims one leaves and one lets the time run out. The others kick off if
                // the club is still in, and 2 to 4 stop there without a result.
                if (whim == 0) await club.Leave();
                else if (whim == 1) Pass(Term);
                else if ((await club.Ask(Command.GetRealtimeMatchTournamentInfo)).Code == StatusCode.Success
                    && await club.KickOff() == default)
                {
                    started.Add(club);
                    if (whim > 4 && (await club.Save(dice.Next(3), dice.Next(3))).Code == default) saved.Add(club);
                }
            }
            // Enough to end any of these tournaments: three rounds of up to three matches of 15
            // minutes take 135 minutes, and this is 240.
            Pass(4 * 3600);
            var champion = 0;
            await Stage.Change(work =>
                champion = new Bracket(work, LiveRooms.FindByKey(work, key)!)[BracketPlan.Champion(players.Length)]?.entrant_id ?? 0);
            // The title prize is due only if the champion has kicked off at least once. He then
            // also gets the prize for taking part, even without a saved score; the set keeps him
            // from being counted twice.
            if (started.FirstOrDefault(club => club.Id == champion) is { } winner)
            {
                saved.Add(winner);
                expected += Terms(Stake).award_coin_champion;
            }
            expected += saved.Count * Terms(Stake).award_coin_participant;
            // Stakes only pass from club to club and cancel out in the sum. Expected is carried on
            // over the rounds, so a coin lost in one shows at once.
            Assert.Equal(expected, (await Task.WhenAll(clubs.Select(club => Count(club)))).Sum());
        }
    }

    [Fact]
    public async Task A_campaign_pays_once_and_is_told_once()
    {
        var club = await NewClub();
        var campaign = RealtimeMatchCampaignSchedulesDataManager.Get((await club.Arrive()).campaign_id);
        var goal = (LiveCampaigns.Goal)campaign.goal_achievement_type;
        var waiting = (await club.Player.GetClub()).user_box_cnt;
        // One short of the goal, so that the next count crosses it.
        await Stage.Change(work => LiveCampaigns.Count(work, club.Id, goal, campaign.goal_achievement_cnt - 1));
        Assert.Equal(0, (await club.Arrive()).campaign_success_flag);
        // The first step reaches the goal and the second goes past it; the reward must come only
        // once.
        for (var step = 0; step < 2; step++) await Stage.Change(work => LiveCampaigns.Count(work, club.Id, goal, 3));

        var (first, second) = (await club.Arrive(), await club.Arrive());
        Assert.Equal((1, 0, waiting + 1), (first.campaign_success_flag, second.campaign_success_flag, second.user.user_box_cnt));
        // The counts add up to five more than the goal, but the progress shown stops at the goal.
        Assert.Equal(campaign.goal_achievement_cnt, second.user_campaign_progress);
    }

    [Theory]
    [InlineData(400, 1.35)]
    [InlineData(360, .72)]
    [InlineData(800, 5)]
    public void Computers_score_by_their_power(int power, double mean)
    {
        // The seed makes the average of the 10,000 draws repeatable. The opponent's power is 400
        // throughout: equal power gives 1.35 goals, a tenth less gives .72, twice as much gives 5.
        var dice = new Random(23);
        Assert.Equal(mean, Enumerable.Range(0, 10_000).Average(_ => ComputerGoals.Draw(power, 400, dice)), tolerance: .04);
    }
}
