/*
 * Plays league and friendly matches by requests to a server stage and compares the club before and
 * after with what the league's row in the tables says. Most tests take a new club and lead a
 * PlayedMatch through Begin, Start and Save; Begin has to come first, because it stores the
 * transaction id that the other two send. The stage with its database and clock is shared by the
 * tests, so one that shifts the clock or moves clubs for a trial also puts them back. Offer asks
 * for opponents, and Write turns answers into text that can be compared.
 */
using System.Text.RegularExpressions;
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public partial class MatchTests(ServerStage stage)
{
    /// <summary>
    /// Start and Save are each sent twice at the same time, and the club must look as if each had
    /// come once.
    /// </summary>
    [Fact]
    public async Task A_match_costs_once_and_counts_once_however_often_it_is_told()
    {
        using var player = await stage.NewClub();
        // Club and squad are read before Begin, so they are the baseline for all sums below.
        var (match, before, squad) = (new PlayedMatch(player), await player.GetClub(), await player.GetFootballers());
        Assert.Equal(StatusCode.Success, await match.Begin());
        // The transaction exists after Begin but has not been started, so a result for it is
        // refused.
        Assert.Equal(StatusCode.INVALID_TRANSACTION_STATE, (await match.Save(await match.Report())).Code);
        // Which of two simultaneous requests comes first is open. The answers are therefore sorted
        // by code, with Success before TRANSACTION_ALREADY_COMMITTED.
        StatusCode[] onceAndAgain = [StatusCode.Success, StatusCode.TRANSACTION_ALREADY_COMMITTED];
        Assert.Equal(onceAndAgain, (await Task.WhenAll(match.Start(), match.Start())).Order());

        var report = await match.Report();
        // Sorting puts the booking answer at index 0 and the repeated one at index 1.
        var answers = (await Task.WhenAll(match.Save(report), match.Save(report))).OrderBy(reply => reply.Code).ToArray();
        Assert.Equal(onceAndAgain, answers.Select(reply => reply.Code));
        var (first, again) = (answers[0], answers[1]);
        // Time and result code may differ between the two answers. Everything else the first one
        // told must be told again, so that a player who lost it misses nothing.
        string[] news = [.. first.Json.Keys.Except([Key.time, Key.result_code])];
        Assert.Equal(news.Select(key => Write(first.Json[key])), news.Select(key => Write(again.Json[key])));

        var (league, club) = (LeagueDataManager.Get(1), first.Data.Record<UserData>(Key.user));
        // The report is the default 2:1, so the awards of a win in league 1 are expected, and the
        // cost is taken off once in spite of two starts.
        Assert.Equal(before.match_point - league.match_point_cost, club.match_point);
        Assert.Equal(before.game_point + league.award_game_point, club.game_point);
        Assert.Equal(before.supporter_cnt + league.award_win_supporter_cnt, club.supporter_cnt);
        var footballers = first.Data.Records<OwnedFootballerData>(Key.user_footballers);
        var scorer = footballers.Single(footballer => footballer.id == squad[0].id);
        Assert.Equal(squad.Count, footballers.Count);
        // Report names squad[0] as scorer and gives him the experience for finishing plus that for
        // a win, which must lift him by exactly one level and one bonus point.
        Assert.Equal(squad[0].experience + league.award_win_exp + league.award_finish_exp, scorer.experience);
        Assert.Equal((squad[0].level + 1, squad[0].bonus_point + 1), (scorer.level, scorer.bonus_point));

        var record = first.Data.Record<LeagueMatchState>(Key.league_match_stats);
        var history = first.Data.Record<LeagueMatchHistory>(Key.league_match_history);
        Assert.Equal((1, 1, 0, 0), (record.league_id, record.win_cnt, record.draw_cnt, record.lose_cnt));
        Assert.All([history.user_scorer_footballer_name, history.opponent_scorer_footballer_name], name => Assert.NotEqual("", name));
        Assert.Equal("1", first.Data.Get<string>(Key.match_count));
        // Two saves leave one entry in the history.
        Assert.Single((await player.Ask(Command.GetLeagueMatchStats)).Data.Records<LeagueMatchHistory>(Key.league_match_histories));
    }

    /// <summary>The player never learned that the first one began, and tries again.</summary>
    [Fact]
    public async Task A_match_whose_start_got_lost_is_paid_already()
    {
        // The first match is started and never saved. Play then begins and starts anew, and this
        // second start takes no points because the lost one was paid and still open.
        using var player = await stage.NewClub();
        var (match, points) = (new PlayedMatch(player), (await player.GetClub()).match_point);
        var cost = LeagueDataManager.Get(1).match_point_cost;
        await match.Begin();
        await match.Start();
        await match.Play(2, 1);
        Assert.Equal(points - cost, (await player.GetClub()).match_point);
        await match.Begin();
        await match.Start();
        // Play saved its match, which used up the payment, so the next start costs again: two
        // payments for three starts.
        Assert.Equal(points - (2 * cost), (await player.GetClub()).match_point);
    }

    [Fact]
    public async Task A_match_that_was_left_with_its_session_is_credited_once_a_day_but_always_in_the_lessons()
    {
        // Each round starts a match and then signs in again, which breaks the match off. The
        // answer to the sign-in tells how many points were given back.
        using var player = await stage.NewClub();
        var (match, points) = (new PlayedMatch(player), (await player.GetClub()).match_point);
        var cost = LeagueDataManager.Get(1).match_point_cost;
        // Paid counts the costs missing after the start, credit is what the next sign-in returns.
        // Rounds one to three get the cost back, so each following start finds the full points and
        // shows one cost missing. Round four gets nothing, so round five shows two.
        foreach (var (isPupil, paid, credit) in new[] { (true, 1, cost), (true, 1, cost), (false, 1, cost), (false, 1, 0), (false, 2, 0) })
        {
            if (!isPupil) await stage.Open(player);
            await match.Begin();
            await match.Start();
            Assert.Equal(points - (paid * cost), (await player.GetClub()).match_point);
            // Signing in replaces the session in which the match was started; the match is then
            // reported as broken and not as booked.
            var login = (await player.SignIn()).Data;
            var told = login.Records<BrokenMatch>(Key.broken_matches).Single();
            Assert.Equal((TransactionKind.LeagueMatch, 1, credit), (told.kind, told.is_news, told.credit));
            Assert.Empty(login.Values<string>(Key.booked_transactions));
            // A broken match cannot be saved later, or the player would have both the credit and
            // the awards.
            Assert.Equal(StatusCode.TRANSACTION_NOT_FOUND, (await match.Save(await match.Report())).Code);
        }
        // For contrast, a match that was saved before the sign-in is listed among the booked ones.
        await match.Play(2, 1);
        Assert.Equal([match.Id], (await player.SignIn()).Data.Values<string>(Key.booked_transactions));
    }

    [Fact]
    public async Task What_a_mastered_formation_brings_on_a_double_weekend_is_told_as_it_is_booked()
    {
        // The clock belongs to the whole stage, so its lead is kept here and put back at the end.
        var ahead = stage.Clock.Ahead;
        (await stage.NewClub()).Dispose();
        var kind = GameConstantDataManager.Get("CAMPAIGN_TYPE_SUPPORT_UP").intValue;
        var campaign = CampaginSchedulesDataManager.AllData.First(row => row.campaign_type == kind);
        // One hour after its start the campaign is running. The loop below adds 28 days until the
        // time is no longer past, so the clock is only moved ahead: a start 30 days ago ends up 26
        // days and one hour from now.
        var weekend = ServerTime.ToDevice(campaign.start_at).AddHours(1);
        while (weekend < stage.Clock.GetLocalNow().DateTime) weekend = weekend.AddDays(28);
        stage.Clock.Ahead += stage.Clock.Until(weekend);
        // The block disposes of this player before the clock goes back.
        using (var player = await stage.NewClub())
        {
            var (match, training) = (new PlayedMatch(player), TacticalTrainingDataManager.AllData[0].id);
            var mastered = new TrainingTeamState(training) { status = TrainingTeamState.Status.Master };
            // The mastered training is written straight into the database, which spares the test
            // the playing that would lead there.
            await stage.Change(work => work.Sql.Save("trainings", mastered, ("user_id", player.UserId)));
            // The supporters are counted before the match, and both training slots of the report
            // name the mastered formation.
            var (before, report) = ((await player.GetClub()).supporter_cnt, await match.Report());
            (report.tactical_training_id_1st, report.tactical_training_id_2nd) = (training, training);
            await match.Begin();
            await match.Start();
            var told = (await match.Save(report)).Data.Get<int>(Key.bonus_supporter_count);
            var gained = (await player.GetClub()).supporter_cnt - before;
            // The campaign doubles the supporters for the win, and the formation's bonus comes on
            // top. With 10 for a win and 3 told as bonus, the club must have gained 23.
            Assert.Equal((true, gained), (told > 0, (2 * LeagueDataManager.Get(1).award_win_supporter_cnt) + told));
        }
        stage.Clock.Ahead = ahead;
        (await stage.NewClub()).Dispose();
    }

    [Fact]
    public async Task Nobody_plays_without_stamina_or_in_anothers_match()
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        var (match, cost) = (new PlayedMatch(player), LeagueDataManager.Get(1).match_point_cost);
        // Plays as many matches as the points can pay: 10 points at a cost of 3 give three matches
        // and leave 1. The cost is that of league 1, so the count relies on the club staying
        // there.
        for (var left = (await player.GetClub()).match_point; left >= cost; left -= cost) await match.Play(0, 1);
        await match.Begin();
        // Begin hands out an id without taking points; the shortage shows at Start, where the cost
        // is due.
        Assert.Equal(StatusCode.NOT_ENOUGH_MATCH_POINT, await match.Start());
        // The id is real but belongs to the first player. The other one gets the same answer as
        // for an id that does not exist.
        var stolen = JsonHelper.ToJson(new StartMatchParameter { transaction_id = match.Id });
        Assert.Equal(StatusCode.TRANSACTION_NOT_FOUND, (await other.Ask(Command.StartLeagueMatch, stolen)).Code);
    }

    /// <summary>
    /// Serves as the measure for a forged amount that is far too high for one footballer.
    /// </summary>
    private static int Lesson => LeagueDataManager.Get(1).award_finish_exp;

    /// <summary>
    /// Each row has a name, shown when the test fails, and a change that spoils an honest report in
    /// one respect. The second argument is a footballer of another club. The rows reach up to
    /// experiences[14], so Report has to list at least 15 footballers.
    /// </summary>
    public static TheoryData<string, Action<SaveLeagueMatchParameter, OwnedFootballerData>> Forged => new()
    {
        { "more goals than chances", (match, _) => match.user_score = 10 },
        { "a score below nothing", (match, _) => match.opponent_score = -1 },
        { "another club's scorer", (match, other) => match.user_scorer_footballer_id = other.id },
        { "another club's footballer", (match, other) => match.experiences[3].user_footballer_id = other.id },
        { "a footballer twice", (match, _) => match.experiences[3].user_footballer_id = match.experiences[4].user_footballer_id },
        { "too much experience", (match, _) => match.experiences[3].experience += 500 },
        { "a side's experience for one man", (match, _) => match.experiences[14].experience += 40 * Lesson },
        { "a club never offered", (match, other) => (match.opponent_type, match.opponent_id) = (OpponentType.UserTeam, other.user_id) },
        { "experience taken away", (match, _) => match.experiences[3].experience = -50 },
        { "a loss paid like a win", (match, _) => match.opponent_score = 3 },
        { "a club of another league", (match, _) => match.opponent_id = LeagueNpcMatchDataManager.MakeList(20)[0].npc_club_id },
        { "a legend club in the league", (match, _) => match.opponent_type = OpponentType.LegendTeam },
    };

    /// <summary>
    /// Runs once for each row of Forged.
    /// </summary>
    [Theory]
    [MemberData(nameof(Forged))]
    public async Task A_forged_result_changes_nothing(string what, Action<SaveLeagueMatchParameter, OwnedFootballerData> forge)
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        var match = new PlayedMatch(player);
        await match.Begin();
        await match.Start();
        // Report is asked twice because forge changes its object in place, and the honest one is
        // needed afterwards. The look is taken after Start, so the cost is already in it.
        var (honest, forged, before) = (await match.Report(), await match.Report(), await Look());
        forge(forged, (await other.GetFootballers())[0]);
        Assert.True((await match.Save(forged)).Code is StatusCode.INCONSISTENT, what);
        Assert.Equal(before, await Look());
        // The refusal must not use up the match: the true result still counts under the same
        // transaction.
        Assert.Equal(StatusCode.Success, (await match.Save(honest)).Code);

        // Club and footballers as one text, so that a change in any field shows; Write leaves out
        // the countdowns, which move by themselves.
        async Task<string> Look() => Write((await player.Ask(Command.GetUser)).Json[Key.user])
            + Write((await player.Ask(Command.GetUserTeam)).Json[Key.user_footballers]);
    }

    [Fact]
    public async Task Whoever_has_the_points_goes_up_with_the_awards_of_the_league_that_he_leaves()
    {
        // The first win leaves the club in league 1 and the second takes it to league 2.
        using var player = await stage.NewClub();
        var match = new PlayedMatch(player);
        var before = (await match.Play(2, 0)).Data.Record<UserData>(Key.user);
        var reply = (await match.Play(3, 1)).Data;
        var (club, record) = (reply.Record<UserData>(Key.user), reply.Record<LeagueMatchState>(Key.league_match_stats));
        Assert.Equal((1, 2), (before.league_id, club.league_id));
        // The record in the answer is still that of league 1 with both wins, although the club in
        // the same answer is already in league 2.
        Assert.Equal((1, 2), (record.league_id, record.win_cnt));
        Assert.True(club.tutorial2.GetState((int)Tutorial2State.MISSION.M7_PROMOTED_AMA_LEAGUE));
        var awards = LeagueAwardDataManager.MakeList(LeagueDataManager.Get(1).award_id);
        // At least the awards must have arrived; further presents in the box do not disturb the
        // test.
        Assert.True(club.user_box_cnt >= before.user_box_cnt + awards.Length);
        var gifts = (await player.Ask(Command.GetUserBoxItems)).Data.Records<InBoxItemData>(Key.items);
        Assert.All(awards, award => Assert.Contains((award.item_id, award.cnt), gifts.Select(gift => (gift.target_id, gift.cnt))));
        // The draw is played before the defeat, since a tuple is evaluated from left to right. The
        // differences below build on this order: the draw is measured from the promotion, the
        // defeat from the draw.
        var (draw, defeat) = ((await match.Play(1, 1)).Data, (await match.Play(0, 1)).Data.Record<UserData>(Key.user));
        Assert.Equal(2, draw.Record<LeagueMatchState>(Key.league_match_stats).league_id);
        var (league, supporters) = (LeagueDataManager.Get(2), draw.Record<UserData>(Key.user).supporter_cnt);
        Assert.Equal(
            (league.award_draw_supporter_cnt, league.award_lose_supporter_cnt),
            (supporters - club.supporter_cnt, defeat.supporter_cnt - supporters));
    }

    [Fact]
    public async Task A_league_offers_clubs_of_its_own_with_all_who_play()
    {
        using var player = await stage.NewClub();
        // Fewer than five clubs may be on offer at first, so the question is repeated every 50
        // milliseconds until there are enough.
        List<OpponentData> opponents;
        while ((opponents = await Offer(player, "&cnt=5")).Count < 5) await Task.Delay(50);
        foreach (var one in opponents)
        {
            Assert.Equal(1, one.user!.league_id);
            // The line-up holds ids only; each must lead to a footballer who came along in the
            // same answer and has some strength.
            long[] eleven = [.. one.user_team!.fieldPlayers, one.user_team.goalKeeper];
            Assert.All(eleven, id => Assert.True(one.userFootballers[id].GetTotal() > 0));
        }

        var (match, opponent) = (new PlayedMatch(player), opponents[0]);
        await match.Begin();
        await match.Start();
        // Another player's club may go up while this one still plays against it.
        await stage.Change(work => work.Sql.Run($"update clubs set league_id = league_id + 2 where id = {opponent.user!.id}"));
        // Report fills in a computer-run club of the tables, so the opponent's type, id and scorer
        // are replaced by those of the offered club. The scorer has to be one of its own men.
        var (report, scorer) = (await match.Report(), opponent.userFootballers[opponent.user_team!.fieldPlayers[9]]);
        (report.opponent_type, report.opponent_id) = (OpponentType.UserTeam, opponent.user!.id);
        report.opponent_scorer_footballer_id = scorer.id;
        var history = (await match.Save(report)).Data.Record<LeagueMatchHistory>(Key.league_match_history);
        Assert.Equal(opponent.user.club_name, history.opponent_name);
        Assert.Equal(scorer.GetNameInSafeWay(), history.opponent_scorer_footballer_name);
    }

    [Fact]
    public async Task The_next_opponent_stays_until_a_match_is_played_or_an_hour_has_passed()
    {
        // Waits until twenty clubs are on offer, so that a new draw has others to choose from. The
        // visitor comes afterwards and has no offers yet.
        using var player = await stage.NewClub();
        while ((await Offer(player, "&cnt=20")).Count < 20) await Task.Delay(50);
        using var visitor = await stage.NewClub();
        Assert.Equal(1, await CountMet(() => Task.CompletedTask));
        // Each match leads to a new draw. Chance may bring a club twice, so two to four different
        // ones in four visits are accepted.
        Assert.InRange(await CountMet(() => new PlayedMatch(visitor).Play(0, 0)), 2, 4);
        // Setting the offers back by 3601 seconds makes them one second older than an hour,
        // without waiting.
        Assert.InRange(await CountMet(() => stage.Change(work => work.Sql.Run($"update offers set offered_at = offered_at - 3601"))), 2, 4);

        // Counts the different opponents of four visits, with the given action after each: ids 7,
        // 9, 7, 7 count as 2.
        async Task<int> CountMet(Func<Task> between)
        {
            HashSet<int> met = [];
            for (var visit = 0; visit < 4; visit++)
            {
                // Without a number in the query exactly one opponent is offered.
                met.Add(Assert.Single(await Offer(visitor)).user!.id);
                await between();
            }
            return met.Count;
        }
    }

    /// <summary>
    /// In a league that leaves nothing to chance: all its clubs were met before, and the half met last is as strong as the other.
    /// </summary>
    [Fact]
    public async Task Whoever_wins_meets_stronger_clubs_and_nobody_again_before_half_the_league()
    {
        const int League = 0, Half = 10;
        using var player = await stage.NewClub();
        await stage.WaitForClubs();
        await stage.Change(work =>
        {
            var (sql, club, power) = (work.Sql, Clubs.Get(work, player.UserId), Strength.OfPlayer(work, player.UserId));
            // Ordered by id, so that the slices by Half can be compared with sorted draws below;
            // they rely on all twenty clubs being found.
            var league = sql.All<int>($"select id from clubs where is_computer = 1 order by id limit {2 * Half}");
            // The changes to the clubs are only for this trial and are undone by the rollback at
            // the end, because other tests use the same clubs.
            sql.Run($"savepoint untouched");
            club.league_id = League;
            foreach (var (place, id) in league.Index())
            {
                // Both halves get the same range of strengths: places 0 and 10 equal the player's
                // power, places 9 and 19 lie 180 below it.
                sql.Run($"update clubs set league_id = {League}, power = {power - (20 * (place % Half))} where id = {id}");
                // The offers are entered in the order of the places, so the first ten clubs are
                // those met longest ago.
                sql.Run($"insert into offers (user_id, opponent_id) values ({club.id}, {id})");
            }
            // The defeats come first. Their draw brings the ten clubs met longest ago, which
            // thereby become the latest met, so the draw after the wins must bring the other ten.
            var (afterDefeats, afterWins) = (Meet(0, 1), Meet(1, 0));
            Assert.Equal(league[..Half], afterDefeats.Order());
            Assert.Equal(league[Half..], afterWins.Order());
            // Both halves are equally strong, so a stronger first opponent can only come from the
            // results.
            Assert.True(Clubs.Get(work, afterWins[0]).power > Clubs.Get(work, afterDefeats[0]).power);
            sql.Run($"rollback to untouched");

            List<int> Meet(int own, int others)
            {
                // Twenty equal results in a row outweigh what was there before; the wins are added
                // on top of the twenty defeats.
                for (var match = 0; match < 20; match++)
                {
                    var played = new LeagueMatchHistory { opponent_name = "", user_score = own, opponent_score = others };
                    sql.Save("league_matches", played, ("user_id", club.id));
                }
                return Opponents.Draw(work, club, Half);
            }
        });
    }

    [Fact]
    public async Task A_friendly_brings_what_its_table_says()
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        await stage.Open(other);
        var (rules, before) = (FriendMatchDataManager.Get(1), await player.GetClub());
        var opponent = (await player.Ask(Command.GetFriendMatchOpponents, query: $"&user_id={other.UserId}")).Data;
        var id = (await player.Ask(Command.BeginFriendMatchTransaction)).Data.Get<string>(Key.transaction_id);
        await player.Ask(Command.StartFriendMatch, JsonHelper.ToJson(new StartMatchParameter { transaction_id = id }));
        // A friendly is reported with eleven footballers, whereas PlayedMatch reports up to
        // sixteen for a league match.
        var eleven = (await player.GetFootballers()).Take(11);
        // No score is given, which counts as a draw: the footballers get the experience for a draw
        // and the club half the game points.
        var reply = await player.Ask(Command.SaveFriendMatch, JsonHelper.ToJson(new SaveFriendMatchParameter
        {
            transaction_id = id,
            opponent_type = OpponentType.UserTeam,
            opponent_id = opponent.Record<OpponentData>(Key.opponent).user!.id,
            experiences = [.. eleven.Select(footballer => new OwnedFootballerExperienceData(footballer.id, rules.award_draw_exp))],
        }));
        var club = reply.Data.Record<UserData>(Key.user);
        Assert.Equal(StatusCode.Success, reply.Code);
        Assert.Equal(before.match_point - rules.match_point_cost, club.match_point);
        Assert.Equal(before.game_point + (rules.award_game_point / 2), club.game_point);
    }

    /// <summary>
    /// The query is added to the request as it stands and therefore begins with an ampersand.
    /// </summary>
    private static async Task<List<OpponentData>> Offer(Player player, string query = "") =>
        (await player.Ask(Command.GetLeagueMatchOpponents, query: query)).Data.Records<OpponentData>(Key.opponents);

    /// <summary>Without the seconds that pass in between.</summary>
    private static string Write(object? tree) => Seconds().Replace(JsonWriter.Write(tree), "");

    /// <summary>
    /// Takes out name and number but leaves the comma: {"seconds_to_full":59,"id":3} becomes
    /// {,"id":3}. The rest is no longer valid JSON and serves only for comparing.
    /// </summary>
    [GeneratedRegex("\"seconds_to_[a-z_]+\":[0-9]+")]
    private static partial Regex Seconds();
}
