/*
 * Takes clubs through the cups of one week by moving the stage's clock instead of waiting.
 * InitializeAsync waits for the stage's clubs and goes to six o'clock on the coming Monday; from
 * there the tests call Move, play through CupClub, and read or alter the stored data through Look
 * and stage.Change. Found registers its players for DisposeAsync, which also empties the cups'
 * tables and sets the clock back, so that the next test can use the same week afresh. Tests that
 * change rows of the static tables restore them themselves.
 */
using Zel.Network;
using Zel.Server;
using static Zel.CupResultBase;

namespace Zel.Tests;

/// <summary>Each test has the coming week to itself.</summary>
[Collection(ServerCollection.Name)]
public sealed class CupTests(ServerStage stage) : IAsyncLifetime
{
    /// <summary>
    /// Days counted from monday, which Move adds to it.
    /// </summary>
    private const int Monday = 0, Tuesday = 1, Thursday = 3, Friday = 4, Saturday = 5, NextMonday = 7;

    private readonly List<Player> players = [];
    private DateTime monday;

    public async Task InitializeAsync()
    {
        await stage.WaitForClubs();
        monday = await Look(work => WorldFacts.FirstDay(work).AddDays(7));
        await Move(Monday, 6);
    }

    public async Task DisposeAsync()
    {
        players.ForEach(player => player.Dispose());
        // The next test plays the same rounds, so a seat, a group or a closing still on the agenda
        // would get in its way.
        await stage.Change(work => work.Sql.RunScript(
            """
            delete from cup_matches; delete from cup_seats; delete from cup_groups; delete from cup_prizes; delete from cup_rounds;
            delete from agenda where kind = 'close cup round';
            """));
        stage.Clock.Ahead = TimeSpan.Zero;
    }

    /// <summary>
    /// Levels 10 and 11 lie on either side of the border between two cups. Only the win in the
    /// higher one brings the emblem.
    /// </summary>
    [Theory]
    [InlineData(10, "cup_debut", 0)]
    [InlineData(11, "cup_varrow", 1)]
    public async Task A_club_wins_the_cup_of_its_level_in_four_evenings(int level, string cup, int emblems)
    {
        var (club, rounds) = (await Found(level), new List<CupScheduleData>());
        // The day is also the index into rounds, and the phase is one more than it.
        for (var day = Monday; day <= Thursday; day++)
        {
            await Move(day, 6);
            await club.TurnUp();
            rounds.Add(CupScheduleDataManager.Get(club.Round));
            Assert.Equal((cup, day + 1), (rounds[day].icon, rounds[day].phase_number));
            var morning = await club.GetTable();
            // At six nothing has been played, so the club stands in its group with no rank, games
            // or points.
            Assert.Equal(new(club.Id, 0, 0, 0), morning.Single(place => place.Club == club.Id));
            // A club that moves house keeps its group.
            Assert.Equal(StatusCode.Success, (await club.Player.Ask(Command.RequestSwitchHometown, new() { [Key.hometown_id] = 1 })).Code);
            await club.TurnUp();
            Assert.Equal(morning.Select(place => place.Club).Order(), (await club.GetTable()).Select(place => place.Club).Order());
            await Move(day, 20);
            // By eight in the evening the rivals have played by themselves: at least one match
            // more than in the morning, and at most 45, which is nine rivals with five matches
            // each.
            Assert.InRange((await club.GetTable()).Sum(place => place.Games), morning.Sum(place => place.Games) + 1, 9 * 5);
            await club.WinRound();
            // With max_games used up, both asking for an opponent and starting are refused, though
            // the round still runs.
            Assert.Equal((StatusCode.CUP_NOT_OPEN, StatusCode.CUP_NOT_OPEN), ((await club.GetOpponent()).Code, await club.Start()));
            Assert.Equal(1, (await club.GetResult(Key.current_cup_result)).ranking[day]);
            // A round cannot be marked as viewed before it is closed.
            Assert.Equal(StatusCode.INVALID_REQUEST_PARAMETER, await club.View(club.Round));
            // The history lists a cup only when its last phase is over, so it stays empty on all
            // four evenings.
            Assert.Empty(await GetHistory(club));
            // The club now has the level of a higher cup, but must go on in the one it has begun;
            // the icon checked next morning shows it.
            await stage.Change(work => work.Sql.Run($"update clubs set level = 30 where id = {club.Id}"));

            await Move(day + 1, 1);
            var result = await club.GetResult(Key.previous_cup_result);
            // The result keeps town 38, although the club asked to move to town 1 in the morning.
            Assert.Equal((PASSED.WIN, false, 38), (result.passed[day], result.result_viewed[day], result.hometown_id));
            var flags = await club.Player.Ask(Command.GetCupCalculatedFlags, query: $"&cup_number={result.cup_number}");
            // A flag is true for each phase already closed: after the second day they are true,
            // true, false, false.
            Assert.Equal(Enumerable.Range(0, 4).Select(phase => phase <= day), flags.Data.Values<bool>(Key.flags));
            // Viewing the same result twice does no harm and succeeds both times.
            Assert.Equal((StatusCode.Success, StatusCode.Success), (await club.View(rounds[day].id), await club.View(rounds[day].id)));
            var table = await club.GetTable(rounds[day].id);
            Assert.Equal(Enumerable.Range(1, 10), table.Select(place => place.Rank));
            // The sort is stable, so the lists are equal only if the table already runs from most
            // points to fewest; ties may stand in any order.
            Assert.Equal(table.OrderByDescending(place => place.Points), table);
            // The closing fills up what the rivals had not yet played.
            Assert.All(table, place => Assert.Equal(rounds[day].max_games, place.Games));
        }
        var won = Assert.Single(await GetHistory(club));
        Assert.Equal([1, 1, 1, 1], won.ranking);
        Assert.DoesNotContain(false, won.result_viewed);
        // First prizes of the four rounds, in the order in which they were won and with nothing
        // twice.
        Assert.Equal(rounds.SelectMany(round => CupAwardDataManager.GetAwards(round.id, 1)).Select(Prize), await GetBox(club));
        var lantern = EmblemDataManager.AllData.Single(emblem => emblem.condition_id == EmblemConditionId.Representative1Rank).item_id;
        Assert.Equal(emblems, (await GetBox(club, InBoxReason.EMBLEM)).Count(gift => gift.Id == lantern));
        // Counts seats in a later phase than one whose passed is 1. The winner has a seat in all
        // four phases, so 1 is not the value of a win, and whoever has it must not go on.
        Assert.Equal(0, await Look(work => work.Sql.Find<int>(
            $"select count(*) from cup_seats a join cup_seats b using (user_id, kind, cup) where a.passed = 1 and b.phase > a.phase")));

        // The first cup of the month, had it come to the tables later.
        const int Added = 1_000_000;
        // The first seat is moved to a cup with a very high number but the early round 1. It has
        // to be listed first, so the history must not be sorted by cup number.
        await stage.Change(work =>
        {
            var seat = Seats.Stored(work, club.Id, CupKind.Day)[0];
            (seat.cup, seat.round) = (Added, 1);
            work.Sql.Save(Seats.Table, seat);
        });
        Assert.Equal([Added, won.cup_number], (await GetHistory(club)).Select(cup => cup.cup_number));
    }

    [Fact]
    public async Task Who_is_out_or_late_only_watches_the_final()
    {
        var (idle, late) = (await Found(), await Found());
        // NewClub has not sent ClubSignUp, as Found does, and such a club gets no place in a cup.
        using var provisional = await stage.NewClub();
        await idle.TurnUp();
        Assert.Equal(0, (await new CupClub(provisional).GetResult(Key.current_cup_result)).cup_number);

        await Move(Tuesday, 12);
        var result = await idle.GetResult(Key.current_cup_result);
        // The idle club turned up but played nothing: it has no rank, is out, and gets no group in
        // the second phase.
        Assert.Equal((0, PASSED.LOSE, 0), (result.ranking[0], result.passed[0], result.group_number[1]));
        await late.TurnUp();
        // The two codes tell apart a club that was in the cup and dropped out from one that came
        // after its start.
        Assert.Equal(StatusCode.USER_NOT_REACHED_PHASE, (await idle.GetOpponent()).Code);
        Assert.Equal(StatusCode.USER_NOT_JOINED_CUP, await late.Start());
        Assert.Empty(await idle.GetTable());

        await Move(Friday, 1);
        // Even a club that never joined may read the table of the final, in which ten clubs are
        // ranked.
        Assert.Equal(10, (await late.GetTable(CupScheduleDataManager.GetData(result.cup_number, 4)!.id)).Count(place => place.Rank > 0));
        Assert.Empty(await GetHistory(idle));
        Assert.Empty(await GetBox(idle));
    }

    [Fact]
    public async Task The_night_cup_takes_everybody_and_the_weekend_cup_those_with_a_deck()
    {
        var (club, without) = (await Found(30), await Found());
        var night = new CupClub(club.Player, isNight: true);
        await Move(Friday, 19);
        await night.TurnUp();
        await night.WinRound();
        // The night's round is kept now, because turning up on Saturday replaces it in
        // night.Round.
        var (evening, weekend) = (night.Round, CupScheduleDataManager.Get((await club.TurnUp()).Get<int>(Key.next_cup_schedule_id)));
        var team = (JsonObject?)(await club.Player.Ask(Command.GetUserTeam)).Json[Key.user_team];
        // Saving a team under the cup's number is what signs the club up for it.
        Assert.Equal(StatusCode.Success, (await club.Player.Ask(Command.SaveUserTeam, team, $"&cup_number={weekend.cup_number}")).Code);

        await Move(Saturday, 19);
        var result = NightCupResultInfo.From((await night.TurnUp()).Record<ResNightCupResultInfo>(Key.previous_night_cup_result));
        Assert.Equal((evening, 1, PASSED.WIN, 18), (result.cup_number, result.ranking, result.passed, result.win_point));
        var flag = await club.Player.Ask(Command.GetNightCupCalculatedFlags, query: $"&night_cup_schedule_id={evening}");
        // The flag was asked for before View, so it depends on the closing and not on the viewing.
        Assert.Equal((1, StatusCode.Success), (flag.Data.Get<int>(Key.flags), await night.View(evening)));
        var history = await club.Player.Ask(Command.GetUserNightCupResults);
        Assert.True(Assert.Single(history.Data.Records<ResNightCupResultInfo>(Key.cup_results)).result_viewed);
        Assert.Equal(NightCupAwardDataManager.GetAwards(evening, 1).Select(Prize), await GetBox(club));

        await Task.WhenAll(club.TurnUp(), without.TurnUp());
        // Without a saved team the club may turn up but does not take part.
        Assert.Equal(StatusCode.USER_NOT_JOINED_CUP, (await without.GetOpponent()).Code);
        var group = await club.GetTable();
        Assert.Equal(weekend.group_user_count, group.Count);
        // The limit on the deck's cost binds the rivals that fill the group as well as the player.
        await stage.Change(work => Assert.All(group, place => Assert.InRange(
            Deck.Of(Teams.Find(work, place.Club)!, Server.Footballers.Meet(work, place.Club)).GetMaxRearityCost(), 11, weekend.deck_cost)));
        await club.Play(1);
        await Move(NextMonday, 12);
        Assert.Equal(weekend.cup_number, (await club.GetResult(Key.previous_cup_result)).cup_number);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Nobody_leads_a_table_by_losing_the_first_match(bool isEndless)
    {
        // The dictionary remembers each row's max_games before the loop below can set it to 0.
        var (club, rounds) = (await Found(), CupScheduleDataManager.AllData.ToDictionary(row => row, row => row.max_games));
        foreach (var row in rounds.Keys) row.max_games = isEndless ? 0 : row.max_games;
        await club.TurnUp();
        // The limits go back as soon as the club has turned up, so only the drawing up of the
        // round has seen the changed rows.
        foreach (var (row, shipped) in rounds) row.max_games = shipped;
        var round = CupScheduleDataManager.Get(club.Round);
        Assert.Equal(round.award_lose_supporter_cnt, await GainSupporters(0, 5));
        var table = await club.GetTable();
        // After 0:5 the club must be last, with a rank equal to the number of places, and every
        // rival must have a match to its name by then.
        Assert.Equal((table.Count, true), (table.Single(place => place.Club == club.Id).Rank, table.TrueForAll(place => place.Games > 0)));
        Assert.Equal(round.award_draw_supporter_cnt, await GainSupporters(1, 1));

        // Returns what a single match adds to the supporters, so the order of the calls does not
        // matter to the sums.
        async Task<long> GainSupporters(int score, int opponentScore)
        {
            var before = (await club.Player.GetClub()).supporter_cnt;
            await club.Play(score, opponentScore);
            return (await club.Player.GetClub()).supporter_cnt - before;
        }
    }

    [Fact]
    public async Task A_club_that_outgrows_the_cup_it_has_signed_up_for_keeps_its_place()
    {
        // Takes the first round of the week that needs a deck; its row gets a level limit for this
        // test alone.
        var (weekend, clubs) = (CupKind.Day.Rounds.First(round => round.NeedsDeck && round.Start > monday).Rules, new List<CupClub>());
        while (clubs.Count < 2) clubs.Add(await Found(10));
        var (early, late) = (clubs[0], clubs[1]);
        weekend.max_level = 10;
        try
        {
            await Move(Friday, 12);
            Assert.Equal(StatusCode.Success, await SignUp(early));
            // Both clubs pass the limit of 10, but only the early one has signed up before.
            await stage.Change(work => work.Sql.Run($"update clubs set level = 11 where id in ({early.Id}, {late.Id})"));
            Assert.Equal((weekend.id, StatusCode.Success), (await GetNext(early), await SignUp(early)));
            Assert.NotEqual(weekend.id, await GetNext(late));
            Assert.Equal(StatusCode.CANNOT_JOIN_REGISTRATION_CUP_MATCH, await SignUp(late));

            await Move(Saturday, 19);
            await Task.WhenAll(early.TurnUp(), late.TurnUp());
            // The late club finds no round to play at all, which shows as 0.
            Assert.Equal((weekend.id, 0), (early.Round, late.Round));
            // A club that is in may still send another team while the cup runs.
            Assert.Equal(StatusCode.Success, await SignUp(early));
            await early.Play(1);
            // Once it has played, the next cup offered must be a different one.
            Assert.NotEqual(weekend.cup_number, CupScheduleDataManager.Get(await GetNext(early)).cup_number);
        }
        finally
        {
            weekend.max_level = 0;
        }

        // Asking for the next cup turns the club up, so this also sets its Round.
        static async Task<int> GetNext(CupClub club) => (await club.TurnUp()).Get<int>(Key.next_cup_schedule_id);

        // The club sends back the very team that the server has for it.
        async Task<StatusCode> SignUp(CupClub club) => (await club.Player.Ask(
            Command.SaveUserTeam, (JsonObject?)(await club.Player.Ask(Command.GetUserTeam)).Json[Key.user_team],
            $"&cup_number={weekend.cup_number}")).Code;
    }

    /// <summary>Clubs could once sign up for the next higher cup, too.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(11)]
    public async Task Of_two_cups_that_a_club_has_signed_up_for_it_plays_that_of_its_level_and_stays_in_it(int level)
    {
        var (club, rounds) = (await Found(level), CupKind.Day.Rounds.Where(round => round.Start.Date == monday.Date).ToList());
        Assert.Equal(2, rounds.Count);
        // Both rounds now ask for a registration, and the teams saved below register the club for
        // the two of them.
        rounds.ForEach(round => round.Rules.registration = 1);
        try
        {
            await stage.Change(work => rounds.ForEach(round => Teams.Save(work, Teams.Find(work, club.Id)!, TeamKind.Cup, round.Cup)));
            for (var now = level; now <= level + 1; now++)
            {
                await stage.Change(work => work.Sql.Run($"update clubs set level = {now} where id = {club.Id}"));
                await club.TurnUp();
                // Admits is asked with the level at the start, not with now: a club that began at
                // 10 stays in its round when it reaches 11.
                Assert.Equal(rounds.Single(round => round.Admits(level)).Id, club.Round);
            }
        }
        finally
        {
            rounds.ForEach(round => round.Rules.registration = 0);
        }
    }

    [Fact]
    public async Task Players_of_a_town_share_a_group_until_it_is_half_theirs()
    {
        // Seven clubs are founded. Five are half a group of ten, so at least one of the others has
        // to go elsewhere.
        var clubs = new List<CupClub>();
        while (clubs.Count < 7) clubs.Add(await Found(30));
        var (first, stronger) = (clubs[0], clubs[6]);
        await stage.Change(work => work.Sql.Run($"update footballers set level = 150 where user_id = {stronger.Id}"));
        await first.TurnUp();
        await stronger.TurnUp();
        // Each club turns up twice at the same time, which must not give it two seats.
        await Task.WhenAll(clubs.Concat(clubs).Select(club => club.TurnUp()));
        // No match comes to light between two looks at a table.
        await stage.Change(work => work.Sql.Run($"update cup_matches set played_at = {work.Time}"));
        var tables = await Task.WhenAll(clubs.Select(club => club.GetTable()));
        // Equal tables are the same group. Five clubs share one, and two are in groups of their
        // own: the one too many and the stronger one.
        Assert.Equal([1, 1, 5], tables.CountBy(table => string.Join(' ', table.Select(place => place.Club))).Select(n => n.Value).Order());
        // Three groups of ten make 30 different clubs, so none sits in two of them.
        Assert.Equal(30, tables.SelectMany(table => table).DistinctBy(place => place.Club).Count());
        Assert.Single(tables[6], place => clubs.Exists(club => club.Id == place.Club));

        var other = clubs.First(club => club != first && tables[0].Exists(place => place.Club == club.Id));
        // Makes a fellow player's club the opponent, where it would otherwise be left to the
        // server.
        await stage.Change(work => work.Sql.Run($"update cup_seats set opponent_id = {other.Id} where user_id = {first.Id}"));
        Assert.Equal(other.Id, await first.Play(2));
        var table = await other.GetTable();
        // The win gives first 3 points, but the other player has not spent one of his own matches
        // on it.
        Assert.Equal((3, 0), (table.Single(place => place.Club == first.Id).Points, table.Single(place => place.Club == other.Id).Games));
    }

    /// <summary>At night the whole country is to choose from. By day neighbours come first, and few of them may be as strong.</summary>
    [Fact]
    public async Task Rivals_are_as_strong_as_the_men_that_a_club_has()
    {
        var (club, stronger) = (await Found(30), await Found(30));
        await stage.Change(work => work.Sql.Run($"update footballers set level = 150 where user_id = {stronger.Id}"));
        await Move(Friday, 19);
        // With its footballers at level 150 a club draws clearly stronger rivals, though both
        // clubs have level 30.
        Assert.InRange(await GetPower(stronger) - await GetPower(club), 80, 170);

        async Task<double> GetPower(CupClub founded)
        {
            var player = new CupClub(founded.Player, isNight: true);
            await player.TurnUp();
            // The club itself is left out, as only the strength of its rivals is measured.
            var rivals = (await player.GetTable()).Select(place => place.Club).Where(id => id != player.Id).ToList();
            return await Look(work => rivals.Average(id => Clubs.Get(work, id).power));
        }
    }

    /// <summary>
    /// At level 10 the rivals may lie on average from 20 below to 10 above the club; at level 11
    /// they are 20 to 50 stronger.
    /// </summary>
    [Theory]
    [InlineData(10, -20, 10)]
    [InlineData(11, 20, 50)]
    public async Task A_young_club_meets_its_equals_also_where_stars_are_limited(int level, int weakest, int strongest)
    {
        const int Eleven = 420;
        var (club, cup) = (await Found(level), CupKind.Day.Rounds.First(round => round.MostStars > 0));
        // A weekend cup with a limit of its own makes no club young.
        var weekend = CupKind.Day.Rounds.Last(round => round.IsNationwide).Rules;
        weekend.max_level = level;
        // The strength of 420 is passed in, so the founded club's own men do not matter. One place
        // of the group is the club's own, hence the - 1.
        var rivals = await Look(work => new Rivals(work, cup).Around(Clubs.Get(work, club.Id), Eleven, cup.Row.group_user_count - 1));
        // Put back before the assertion, so that a failure does not leave the limit in the shared
        // table.
        weekend.max_level = 0;
        Assert.InRange(rivals.Average(rival => rival.power) - Eleven, weakest, strongest);
    }

    /// <summary>What it has signed up tells nothing: it could send others later.</summary>
    [Fact]
    public async Task A_club_is_as_strong_as_the_best_men_whom_the_rules_admit()
    {
        const int Stars = 5;
        var club = await Found();
        await stage.Change(work =>
        {
            // Zeros mean no limit, as the star must count in the same call further down.
            var before = Ask(0, 0);
            var star = PcFootballerDataManager.AllData.First(man => man.rarity_id == Stars && man.position_id != FootballerPositionType.GK);
            Server.Footballers.Add(work, Server.Footballers.Make(star, club.Id));
            var after = Ask(0, 0);
            // The new man replaces one of the eleven, so the gain is real but small.
            Assert.InRange(after, before + 1, before + 50);
            // All the others have one.
            Assert.Equal((before, after), (Ask(Stars - 1, 0), Ask(Stars, 0)));
            // The sum allows ten men with one star and the new one: 10 + 4 = 14 keeps him out, and
            // 10 + 5 = 15 lets him in.
            Assert.Equal((before, after), (Ask(0, 10 + Stars - 1), Ask(0, 10 + Stars)));
            work.Sql.Run(
                $"""
                update footballers set footballer_type = {OwnedFootballerType.Center}
                where user_id = {club.Id} and footballer_id = {star.id}
                """);
            // The change of type must leave the strength as it was.
            Assert.Equal(after, Ask(0, 0));

            int Ask(int starsOfOne, int starsInAll) => Strength.OfPlayer(work, club.Id, starsOfOne, starsInAll);
        });
    }

    [Fact]
    public async Task A_club_is_stronger_when_it_does_well_in_the_league_and_hardly_weaker_when_it_loses()
    {
        var club = await Found();
        await stage.Change(work =>
        {
            var men = Strength.OfPlayer(work, club.Id);
            // Picks the computer-run club whose power is nearest to that of the men, so that
            // results against it speak for an equal.
            var equal = work.Sql.Find<int>($"select id from clubs where is_computer = 1 order by abs(power - {men})");
            // The matches pile up over the three calls: first 20 wins, then 100, then 100 defeats
            // on top. The gain ends at 20 and the loss stays at 8.
            Assert.InRange(Play(20, 0) - men, 10, 19);
            Assert.Equal(men + 20, Play(80, 0));
            Assert.Equal(men - 8, Play(0, 100));

            int Play(int wins, int defeats)
            {
                for (var match = 0; match < wins + defeats; match++)
                {
                    var played = new LeagueMatchHistory
                    {
                        opponent_type = OpponentType.UserTeam,
                        opponent_id = equal,
                        opponent_name = "",
                        user_score = match < wins ? 1 : 0,
                        opponent_score = match < wins ? 0 : 1,
                    };
                    work.Sql.Save("league_matches", played, ("user_id", club.Id));
                }
                return Strength.OfPlayer(work, club.Id);
            }
        });
    }

    [Fact]
    public async Task A_save_that_races_the_end_is_in_the_final_table_or_refused()
    {
        var clubs = new List<CupClub>();
        while (clubs.Count < 6) clubs.Add(await Found());
        await Task.WhenAll(clubs.Select(club => club.TurnUp()));
        var reports = await Task.WhenAll(clubs.Select(club => club.KickOff(1)));
        // One save comes surely before the end, four race it, and the sixth, number 5, comes after
        // it.
        var early = await Save(0);
        // ToList starts the four saves at once; without it they would run only when enumerated.
        var racing = Enumerable.Range(1, 4).Select(Save).ToList();
        // With one save finished, the clock moves while the others may still be under way.
        await Task.WhenAny(racing);
        await Move(Tuesday, 0);
        StatusCode[] codes = [early, .. await Task.WhenAll(racing), await Save(5)];

        Assert.Equal((StatusCode.Success, StatusCode.CUP_NOT_OPEN), (codes[0], codes[5]));
        foreach (var (club, code) in clubs.Zip(codes))
        {
            var games = (await club.GetTable()).Single(place => place.Club == club.Id).Games;
            // Reply and table must agree: a save that was told Success counts as a game, and a
            // refused one leaves no trace.
            Assert.Contains((code, games), new[] { (StatusCode.Success, 1), (StatusCode.CUP_NOT_OPEN, 0) });
        }
        // A report already booked is answered as such, even after the round has closed.
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, await Save(0));
        await Move(Monday, 12);
        // Turning the clock back to Monday does not open a closed round again.
        Assert.Equal(StatusCode.CUP_NOT_OPEN, await Save(5));

        // It was not broken off: whatever else was today, its stamina goes towards the next match.
        await stage.Change(work => OnceADay.Claim(work, clubs[5].Id, "credit"));
        // The day's credit has been claimed above, yet this match is marked late and still brings
        // some.
        var late = (await clubs[5].Player.SignIn()).Data.Records<BrokenMatch>(Key.broken_matches).Single();
        Assert.Equal((0, 1, true), (late.is_news, late.is_late, late.credit > 0));

        async Task<StatusCode> Save(int number) => (await clubs[number].Save(reports[number])).Code;
    }

    [Fact]
    public async Task A_forged_match_changes_nothing()
    {
        var club = await Found();
        await club.TurnUp();
        var honest = (SaveCupMatchParameter)await club.KickOff(2, 1);
        var before = await club.Player.GetClub();
        var others = (await club.GetTable()).Select(place => place.Club).Except([club.Id]).ToList();
        Assert.Equal(honest.opponent_id, (await club.GetOpponent()).Data.Record<OpponentData>(Key.opponent).user!.id);
        var foreigner = await Look(work => Server.Footballers.All(work, others[0])[0].id);
        // Each has one thing wrong against an honest 2:1. A half-time score of 3 is above the
        // final 2; helpers with 2 and 1 goals make 3; those with 3 and -1 do add up to 2, but one
        // is negative. Four helpers, the same lender twice and the club as its own lender must be
        // refused as well.
        Action<SaveCupMatchParameter>[] forgeries =
        [
            match => match.opponent_id = others.First(id => id != honest.opponent_id),
            match => match.cup_schedule_id++,
            match => match.user_score_half = 3,
            match => match.opponent_score_half = -1,
            match => match.user_scorer_footballer_id = foreigner,
            match => (match.user_scorer_footballer_id, match.helpers) = (foreigner, [Helper(others[1], 0)]),
            match => match.helpers = [.. others.Take(4).Select(id => Helper(id, 0))],
            match => match.helpers = [Helper(others[0], 2), Helper(others[1], 1)],
            match => match.helpers = [Helper(others[0], 3), Helper(others[1], -1)],
            match => match.helpers = [Helper(others[0], 0), Helper(others[0], 0)],
            match => match.helpers = [Helper(club.Id, 0)],
        ];
        foreach (var (number, forge) in forgeries.Index())
        {
            // A fresh copy keeps one forgery from spilling over into the next.
            var match = SendParameter.Copy(honest);
            forge(match);
            // The number is on both sides only to show in a failure which forgery got through.
            Assert.Equal((number, StatusCode.INCONSISTENT), (number, (await club.Save(match)).Code));
        }

        // The honest report still goes through, so the refused ones have not used up its
        // transaction.
        var (booked, again) = (await club.Save(honest), await club.Save(honest));
        Assert.Equal((StatusCode.Success, StatusCode.TRANSACTION_ALREADY_COMMITTED), (booked.Code, again.Code));
        var money = CupScheduleDataManager.Get(club.Round).award_game_point
            * await Look(work => Campaigns.Factor(work, "CAMPAIGN_TYPE_MONEY_UP"));
        // Taken from the second reply, this shows that the money was paid once and not again.
        Assert.Equal(before.game_point + money, again.Data.Record<UserData>(Key.user).game_point);
        Assert.Equal(0, again.Data.Get<int>(Key.bonus_game_point));
        Assert.Equal(1, (await club.GetTable()).Single(place => place.Club == club.Id).Games);
    }

    [Theory]
    [InlineData("stays", true)]
    [InlineData("is sold", true)]
    [InlineData("is given away", true)]
    [InlineData("is unfriended", false)]
    public async Task A_helper_may_score_first_and_his_club_is_paid_once(string fate, bool isPaid)
    {
        var (club, friend, third) = (await Found(), await Found(), await Found());
        await stage.Change(work => work.Sql.Run($"insert into relations values ({club.Id}, {friend.Id}, 1)"));
        // The report names the helper by type and footballer_id, so he must be one whom the friend
        // has only once.
        var man = (await friend.Player.GetFootballers()).GroupBy(one => one.footballer_id).First(same => same.Count() == 1).Single();
        await club.TurnUp();
        var report = await club.KickOff(3);
        (report.user_scorer_footballer_id, report.helpers) = (man.id, [new(friend.Id, man.footballer_type, man.footballer_id, 2)]);
        // His fate is settled between kick-off and save, when the club has already borrowed him.
        await stage.Change(work =>
        {
            if (fate == "is sold") Server.Footballers.Remove(work, man);
            if (fate == "is given away") work.Sql.Run($"update footballers set user_id = {third.Id} where id = {man.id}");
            if (fate == "is unfriended") Relations.End(work, club.Id, friend.Id);
        });

        Assert.Equal(StatusCode.Success, (await club.Save(report)).Code);
        Assert.Equal(StatusCode.TRANSACTION_ALREADY_COMMITTED, (await club.Save(report)).Code);
        // Two goals give 10 + 2 * 5 = 20 points, paid once although the report is saved twice.
        // Only the end of the friendship stops them, not the loss of the man.
        Assert.Equal(isPaid ? [(FriendPoints.Item, 10 + (2 * 5))] : [], await GetBox(friend));
    }

    [Fact]
    public async Task A_club_left_alone_has_a_walkover_and_its_prizes()
    {
        var club = await Found();
        // Lifted by 20 levels, the computer-run clubs do not suit this one while its group is made
        // up, so it stays alone. They come down again straight after.
        await stage.Change(work => work.Sql.Run($"update clubs set level = level + 20 where is_computer = 1"));
        await club.TurnUp();
        await stage.Change(work => work.Sql.Run($"update clubs set level = level - 20 where is_computer = 1"));
        Assert.Equal(StatusCode.USER_PASSED_BY_DEFAULT, (await club.GetOpponent()).Code);
        // No row of the tables is for a walkover at present.
        await stage.Change(work => work.Sql.Run($"update cup_prizes set rank_start = -1, rank_end = -1 where rank_start = 1"));
        // The round is read now, before GetResult turns the club up for the next one.
        var prizes = CupAwardDataManager.GetAwards(club.Round, 1).Select(Prize);

        await Move(Tuesday, 12);
        Assert.Equal(PASSED.WIN_BY_DEFAULT, (await club.GetResult(Key.current_cup_result)).passed[0]);
        Assert.Equal(prizes, await GetBox(club));
        // The walkover leads on into the second phase, where there are opponents again.
        await club.Play(1);
    }

    private static HelperFootballerResultData Helper(int lender, int goals) => new(lender, OwnedFootballerType.Pc, 1, goals);

    /// <summary>
    /// The sum stands for whichever id the award has, as long as the other one is 0, and so can be
    /// compared with a gift's target_id.
    /// </summary>
    private static (int Id, int Count) Prize(CupAwardBase award) => (award.footballer_id + award.item_id, award.cnt);

    private static async Task<List<CupResultInfo>> GetHistory(CupClub club) =>
        (await club.Player.Ask(Command.GetUserCupResults)).Data.Records<ResCupResultInfo>(Key.cup_results).ConvertAll(CupResultInfo.From);

    /// <summary>
    /// Ordered by id, the gifts come in the order in which they were stored, which the comparisons
    /// with lists of prizes need.
    /// </summary>
    private Task<List<(int Id, int Count)>> GetBox(CupClub club, InBoxReason reason = InBoxReason.REWARD) => Look(work =>
        work.Sql.All<Gift>($"select * from box where user_id = {club.Id} and reason_id = {reason} order by id")
            .ConvertAll(gift => (gift.target_id, gift.cnt)));

    private async Task<CupClub> Found(int level = 1)
    {
        // Registered before the founding, so that the player is disposed of even if that fails.
        players.Add(stage.NewPlayer());
        var club = await CupClub.Found(players[^1]);
        await stage.Change(work => work.Sql.Run($"update clubs set level = {level} where id = {club.Id}"));
        // Founding it has earned an award, which is not the cups'.
        await stage.Change(work => work.Sql.Run($"delete from box where user_id = {club.Id}"));
        return club;
    }

    /// <summary>
    /// Adds the distance from the server's present moment to the wanted one, so it can also lead
    /// backwards.
    /// </summary>
    private async Task Move(int day, double hour) =>
        stage.Clock.Ahead += await Look(work => work.Moment.At(monday.AddDays(day).AddHours(hour)).Instant - work.Moment.Instant);

    /// <summary>
    /// Change returns nothing, so the value is carried out in a variable. It must be complete by
    /// then, as the work belongs to the call.
    /// </summary>
    private async Task<T> Look<T>(Func<Work, T> look)
    {
        T seen = default!;
        await stage.Change(work => seen = look(work));
        return seen;
    }

    private sealed class Gift
    {
        /// <summary>
        /// The names are those of the columns that the query fills in.
        /// </summary>
        public int target_id = 0, cnt = 0;
    }
}
