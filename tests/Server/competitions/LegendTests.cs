/*
 * Plays the legend competition as a client against a server shared by the collection: entering a
 * visit, starting and saving matches, drawing prizes and wearing titles. InitializeAsync moves the
 * stage's clock to just after the start of a scheduled visit and founds a club; each test that
 * plays then calls Enter before it can start a match. Report builds a save the server should
 * accept, Start supplies its transaction id, and Save or Play sends it, with an optional callback
 * to spoil it. Results are mostly read back through commands, while stage.Change reaches into the
 * database to set up stamina, strength or leagues.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class LegendTests(ServerStage stage) : IAsyncLifetime
{
    /// <summary>
    /// Each entry spoils one field of a save that would otherwise be booked. The values are
    /// measured against Report's: six finishes stand against its five goals, and one point of
    /// experience is added to exactly what a win awards. The level is raised by two because one
    /// more can be legitimate after a match.
    /// </summary>
    private static readonly Dictionary<string, Action<SaveLegendMatchParameter>> forgeries = new()
    {
        ["another visit"] = match => match.legend_schedule_id++,
        ["a level far too high"] = match => match.legend_level += 2,
        ["no level"] = match => match.legend_level = 0,
        ["an unknown formation"] = match => match.formation_id = 999,
        ["ten stars"] = match => match.rarity_sum = 10,
        ["more stars than the squad has"] = match => match.rarity_sum = 77,
        ["more finishes than goals"] = match => match.finish_pattern_ids = new int[6],
        ["eleven goals"] = match => match.user_score = 11,
        ["lessons"] = match => match.experiences[0].experience++,
    };

    private Player player = null!;
    /// <summary>
    /// The clock's lead before the test. The clock belongs to the shared stage, so DisposeAsync has
    /// to put it back for the tests that follow.
    /// </summary>
    private TimeSpan ahead;
    private int visit;

    private DateTime Now => stage.Clock.GetLocalNow().DateTime;

    /// <summary>Begins just after a visit has.</summary>
    public async Task InitializeAsync()
    {
        ahead = stage.Clock.Ahead;
        (await stage.NewClub()).Dispose();
        // Takes the first future row in table order, so this finds the nearest visit only as long
        // as the rows are sorted by start. It throws when no visit lies ahead.
        var next = LegendScheduleDataManager.AllData.First(row => ServerTime.ToDevice(row.start_at) > Now);
        // Until gives the distance from the clock's present time, hence it is added to the lead
        // and doesn't replace it. The player is founded only after the jump.
        stage.Clock.Ahead += stage.Clock.Until(ServerTime.ToDevice(next.start_at).AddMinutes(5));
        (player, visit) = (await stage.NewClub(), next.id);
    }

    public async Task DisposeAsync()
    {
        player.Dispose();
        stage.Clock.Ahead = ahead;
        (await stage.NewClub()).Dispose();
    }

    [Fact]
    public async Task A_match_needs_the_running_visit_its_notice_and_stamina()
    {
        // Nobody has entered yet, and that alone refuses the start.
        Assert.Equal(StatusCode.LEGEND_NOT_PARTICIPATION, (await Start()).Code);
        await Enter();
        Assert.Equal(StatusCode.LEGEND_NOT_OPEN, (await Start(visit + 1)).Code);
        // Stamina is kept as the time at which it will be full, so a moment far ahead means there
        // is too little now. Play does the reverse with 0.
        await stage.Change(work => work.Sql.Run($"update clubs set legend_full_at = {work.Time + 99999} where id = {player.UserId}"));
        Assert.Equal(StatusCode.NOT_ENOUGH_MATCH_POINT, (await Start()).Code);
    }

    [Fact]
    public async Task Forged_saves_change_nothing_and_two_honest_ones_book_once()
    {
        await Enter();
        // The tuple is evaluated from left to right: the club is read before the match starts, so
        // the comparison below includes the cost whether it is taken at the start or at the save.
        var (before, id) = (await player.GetClub(), (await Start()).Id);
        // All forgeries use the same transaction, which a refused save must leave open for the
        // honest one below. The name stands on both sides so that a failure tells which forgery
        // got through.
        foreach (var (name, forge) in forgeries)
            Assert.Equal((name, StatusCode.INCONSISTENT), (name, (await Save(await Report(id, forge))).Code));
        // Here the fields are honest and only the digest is wrong: it comes from a report of the
        // same match with no goals.
        var wrong = await Report(id);
        wrong.legend_mission_result = (await Report(id, match => match.user_score = 0)).legend_mission_result;
        Assert.Equal(StatusCode.INCONSISTENT, (await Save(wrong)).Code);
        // Makes the squad much stronger, so that level 1 is now too low. Understating the level
        // has to be refused just like overstating it.
        await stage.Change(work => work.Sql.Run($"update footballers set bonus_point = 200 where user_id = {player.UserId}"));
        Assert.Equal(StatusCode.INCONSISTENT, (await Save(await Report(id, match => match.legend_level = 1))).Code);
        Assert.Equal(0, (await Stages())[0].challenge_cnt);

        // Has to be built anew, because Report measures the level and the squad has changed since.
        var honest = await Report(id);
        // Either save may come first, so the codes are sorted before they are compared.
        var codes = (await Task.WhenAll(Save(honest), Save(honest))).Select(reply => reply.Code).Order();
        Assert.Equal([StatusCode.Success, StatusCode.TRANSACTION_ALREADY_COMMITTED], codes);
        var (club, circle) = (await player.GetClub(), LegendCirclesDataManager.GetData(visit, 1)!);
        Assert.Equal((before.legend_point - circle.legend_point_cost, before.user_box_cnt + 1), (club.legend_point, club.user_box_cnt));
        // The win is counted once on the first stage and opens a second, still untouched one.
        Assert.Equal([(1, 1), (0, 0)], (await Stages()).Select(row => (row.challenge_cnt!.Value, row.success_cnt!.Value)));
        // The match may have taught his men enough for one level more.
        Assert.Equal(StatusCode.INCONSISTENT, (await Play(match => match.legend_level += 2)).Code);
    }

    [Fact]
    public async Task A_match_that_misses_a_task_brings_its_prize_and_no_stamp()
    {
        await Enter();
        var before = await player.GetClub();
        // A draw at 1:1 misses the task, and the experience that Report enters for a win is
        // emptied to match.
        var reply = await Play(match => (match.user_score, match.opponent_score, match.experiences) = (1, 1, []));
        Assert.True(reply.Data.Record<UserData>(Key.user).game_point > before.game_point);
        // A won stage would have opened the next one; a single row shows that the player still
        // stands at the first.
        var (card, circle) = (Assert.Single(await Stages()), Assert.Single(await Circles()));
        Assert.Equal((1, 0, 1), (card.challenge_cnt, card.success_cnt, circle.draw));
    }

    [Fact]
    public async Task A_draw_is_made_once_for_a_finished_circle_and_outlasts_its_visit_but_not_its_rows()
    {
        await Enter();
        Assert.Equal(StatusCode.LEGEND_NOT_PARTICIPATION, (await Draw(1)).Code);
        while ((await Circles()).Count < 3) Assert.Equal(StatusCode.Success, (await Play()).Code);
        // Play takes the last stage each time, so the loop goes through two circles and stops when
        // the third appears. The finished two carry a draw and a level, the new one neither.
        Assert.Equal([(1, true), (1, true), (0, false)], (await Circles()).Select(row => (row.slot_flg!.Value, row.legend_level > 0)));

        stage.Clock.Ahead += TimeSpan.FromDays(4);
        await player.SignIn();
        // Enters the visit that is running by now, so that the first one becomes a past visit with
        // draws still owed.
        await Enter((await Info()).Get<int>(Key.current_legend_schedule_id));
        stage.Clock.Ahead += TimeSpan.FromDays(3.5);
        await player.SignIn();
        Assert.Equal(visit, (await Info()).Get<int>(Key.previous_legend_schedule_id));

        var box = (await player.GetClub()).user_box_cnt;
        var draws = await Task.WhenAll(Draw(1), Draw(1));
        // Both replies must name the same skill and title: after Distinct one pair is left. The
        // late request gets the first result again, not a second draw.
        var (skill, title) =
            Assert.Single(draws.Select(one => (one.Data.Get<int>(Key.skill_id), one.Data.Get<string>(Key.nickname))).Distinct());
        Assert.Contains(skill, LegendCirclesDataManager.GetData(visit, 1)!.GetSkills());
        Assert.Equal(title, NicknameDataManager.GetNickname(draws[0].Data.Ints(Key.nickname_ids)));
        Assert.All(draws, draw => Assert.Equal(box + 1, draw.Data.Record<UserData>(Key.user).user_box_cnt));
        var owned = Assert.Single((await player.Ask(Command.GetNickNames)).Data.Records<CNickNameData>(Key.nicknames));
        var club = await player.GetClub();
        // The title is owned but not yet worn, hence the club's empty nickname beside it.
        Assert.Equal((title, box + 1, ""), (owned.nickname, club.user_box_cnt, club.nickname));
        await stage.Change(work => Assert.Equal(
            SkillDataManager.Get(skill).item_id,
            work.Sql.Find<int>($"select target_id from box where user_id = {player.UserId} order by id desc")));
        await ShowTitle(owned);

        // The other one waits for a year.
        stage.Clock.Ahead += TimeSpan.FromDays(340);
        await player.SignIn();
        Assert.Equal(visit, (await Info()).Get<int>(Key.previous_legend_schedule_id));
        // Its likeliest skill has been taken off the table since.
        var row = LegendCirclesDataManager.GetData(visit, 2)!;
        (var (id, ratio), row.skill_id1, row.skill_id1_ratio) = ((row.skill_id1, row.skill_id1_ratio), 0, int.MaxValue / 2);
        // The row now has skill 0 with a weight of over a billion. A draw that still counted it
        // would almost surely return 0 and fail here.
        Assert.Contains((await Draw(2)).Data.Get<int>(Key.skill_id), row.GetSkills()[1..]);
        (row.skill_id1, row.skill_id1_ratio) = (id, ratio);
        // Nobody says goodbye now for the visit that owes nothing.
        Assert.Equal(0, (await Info()).Get<int>(Key.previous_legend_schedule_id));
        // With the earlier jumps this comes to 407.5 days after the visit began, and the info must
        // still answer.
        stage.Clock.Ahead += TimeSpan.FromDays(60);
        await player.SignIn();
        Assert.Equal(0, (await Info()).Get<int>(Key.previous_legend_schedule_id));
    }

    [Fact]
    public Task Computer_run_clubs_of_the_higher_leagues_get_one_title_of_thirty_letters_at_most() => stage.Change(work =>
    {
        // Clears only even ids, so that clubs without a title stand beside untouched ones. Among
        // the higher leagues club 12 must get one again, 9 must have one and 8 must stay without.
        work.Sql.Run($"update clubs set user_nickname_id = null where is_computer = 1 and id % 2 = 0");
        Titles.HandToComputerClubs(work);
        var clubs = work.Sql.All<int>($"select id from clubs where is_computer = 1 and league_id >= 5");
        Assert.All(clubs, id => Assert.Equal(id % 3 == 0, Clubs.Get(work, id).nickname != ""));
        var last = LegendMissionsDataManager.AllData[^1];
        // The seeds are fixed, so a title of the wrong length turns up again in the next run.
        for (var seed = 0; seed < 200; seed++)
            Assert.InRange(NicknameDataManager.GetNickname(Titles.Draw(work, 0, last, new(seed))).Length, 5, 30);
    });

    /// <summary>Another player sees it on his league opponent while it is worn, and can't wear it himself.</summary>
    private async Task ShowTitle(CNickNameData title)
    {
        using var other = await stage.NewClub();
        Assert.NotEqual(StatusCode.Success, (await other.Ask(Command.SaveNickName, new() { [Key.id] = title.id })).Code);
        await MoveBoth(league: LeagueDataManager.AllData.Count + 1);
        // Id 0 takes the title off again, and the opponent list must follow at once.
        foreach (var (id, seen) in ((int, string)[])[(title.id, title.nickname), (0, "")])
        {
            await player.Ask(Command.SaveNickName, new() { [Key.id] = id });
            var offered = (await other.Ask(Command.GetLeagueMatchOpponents)).Data.Records<OpponentData>(Key.opponents);
            Assert.Equal(seen, Assert.Single(offered).user!.nickname);
        }
        await MoveBoth(league: 1);

        // In a league of their own they can only be offered each other.
        Task MoveBoth(int league) => stage.Change(work => work.Sql.Run(
            $"""
            update clubs set league_id = {league}, tutorial = {TutorialState.COMPLETION} where id in ({player.UserId}, {other.UserId})
            """));
    }

    /// <summary>
    /// Asserts success itself, so a test stops here and not at a later, less telling refusal.
    /// </summary>
    private async Task Enter(int? schedule = null) => Assert.Equal(
        StatusCode.Success, (await player.Ask(Command.SaveLegendEntryViewed, new() { [Key.legend_schedule_id] = schedule ?? visit })).Code);

    private async Task<Payload> Info() => (await player.Ask(Command.GetLegendInfo)).Data;

    private async Task<List<ResLegendCircleResult>> Circles() =>
        (await Info()).Records<ResLegendCircleResult>(Key.current_legend_circle_result);

    private async Task<List<ResLegendMissionResult>> Stages() =>
        (await Info()).Records<ResLegendMissionResult>(Key.current_legend_mission_result);

    /// <summary>
    /// Translates the circle's number within the first visit to its row id, so it also works when
    /// that visit is over.
    /// </summary>
    private Task<Reply> Draw(int circle) =>
        player.Ask(Command.GetPlaySkillSlot, new() { [Key.legend_circle_id] = LegendCirclesDataManager.GetData(visit, circle)!.id });

    /// <summary>
    /// Opens a transaction and then starts the match under it. The id comes back even if the start
    /// is refused; the code tells which.
    /// </summary>
    private async Task<(string Id, StatusCode Code)> Start(int? schedule = null)
    {
        var id = (await player.Ask(Command.BeginLegendMatchTransaction)).Data.Get<string>(Key.transaction_id);
        var start = new StartLegendMatchParameter { transaction_id = id, legend_schedule_id = schedule ?? visit };
        return (id, (await player.Ask(Command.StartLegendMatch, JsonHelper.ToJson(start))).Code);
    }

    private Task<Reply> Save(SaveLegendMatchParameter match) => player.Ask(Command.SaveLegendMatch, JsonHelper.ToJson(match));

    /// <summary>With stamina refilled.</summary>
    private async Task<Reply> Play(Action<SaveLegendMatchParameter>? change = null)
    {
        await stage.Change(work => work.Sql.Run($"update clubs set legend_full_at = 0 where id = {player.UserId}"));
        return await Save(await Report((await Start()).Id, change));
    }

    /// <summary>A clear win that meets all tasks; the digest is made after the change.</summary>
    private async Task<SaveLegendMatchParameter> Report(string id, Action<SaveLegendMatchParameter>? change = null)
    {
        // The last stage is the one to be played. The level is only a placeholder until the work
        // below has measured the squad.
        var (card, level, man) = ((await Stages())[^1], 0, (await player.GetFootballers())[0].id);
        var (row, circle) =
            (LegendMissionsDataManager.Get(card.legend_mission_id!.Value), LegendCirclesDataManager.Get(card.legend_circle_id!.Value));
        // Task numbers from 1001 to 1099 ask for a formation: 1004 means formation 4. Without such
        // a task the default 1001 gives formation 1.
        var formation = row.GetTasks().FirstOrDefault(task => task is > 1000 and < 1100, 1001) - 1000;
        await stage.Change(work =>
        {
            level = LegendPower.GetLevel(Footballers.Meet(work, player.UserId).Values);
            // The formation must be one the club has mastered, or the save would be refused for
            // that alone.
            if (!Teams.Formations(work, player.UserId).Contains(formation))
                Trainings.Master(
                    work, Clubs.Get(work, player.UserId), TacticalTrainingDataManager.AllData.First(one => one.formation_id == formation));
        });
        var match = new SaveLegendMatchParameter
        {
            transaction_id = id, legend_schedule_id = visit, legend_level = level, user_score = 5, rarity_sum = 22, formation_id =
                formation,
            finish_pattern_ids = [.. row.GetTasks().Where(task => task is > 2000 and < 2100).Select(task => task - 2000)],
            skill_ids = [.. row.GetTasks().Where(task => task is > 2100 and < 3000).Select(task => task - 2100)],
            experiences = [new(man, circle.award_win_exp)],
        };
        change?.Invoke(match);
        // The replay sees the altered match, so a forged field arrives with a digest that fits it
        // and has to be caught by another check.
        match.legend_mission_result = LegendMatch.Replay(match, row).GetMissionResultHash();
        return match;
    }
}
