using Zel.Network;
using Zel.Server;
using static Zel.Network.Command;
using static Zel.Network.StatusCode;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class HelperTests : IAsyncLifetime
{
    private readonly ServerStage stage = new();

    public async Task InitializeAsync()
    {
        await stage.InitializeAsync();
        await stage.WaitForClubs();
    }

    public Task DisposeAsync() => stage.DisposeAsync();

    [Fact]
    public async Task A_setting_names_friends_once_each_and_forgets_who_has_left()
    {
        using var player = await stage.NewClub();
        var friends = await Befriend(player, 3);
        var (a, b, stranger) = (friends[0], friends[1], friends[2]);
        await stage.Change(work => Relations.End(work, player.UserId, stranger));
        Assert.Equal("0: 0 0 0 0 0", await Read());

        Assert.Equal(Success, await Save(player, 1, b, 0, a, 0, 0));
        int[][] wrong =
            [[2, a, 0, 0, 0, 0], [-1, 0, 0, 0, 0, 0], [1, a, a, 0, 0, 0], [0, stranger, 0, 0, 0, 0], [1, player.UserId, 0, 0, 0, 0]];
        foreach (var setting in wrong) Assert.Equal(INVALID_REQUEST_PARAMETER, await Save(player, setting[0], setting[1..]));
        Assert.Equal($"1: {b} 0 {a} 0 0", await Read());
        Assert.Equal([b, a], (await GetHelpers(player)).Select(man => man.user_id));
        var ofCups = (await player.Ask(GetUserCupHelperSetting)).Data.Record<CupHelperSettingData>(Key.user_cup_helper_setting);
        Assert.Equal((0, 0), (ofCups.Mode, ofCups.Lenders.Sum()));

        await stage.Change(work => Relations.End(work, b, player.UserId));
        Assert.Equal($"1: 0 0 {a} 0 0", await Read());
        Assert.Equal(a, Assert.Single(await GetHelpers(player)).user_id);

        async Task<string> Read()
        {
            var setting = (await player.Ask(GetUserLegendHelperSetting)).Data
                .Record<LegendHelperSettingData>(Key.user_legend_helper_setting);
            return $"{setting.Mode}: {string.Join(' ', setting.Lenders)}";
        }
    }

    [Fact]
    public async Task The_game_picks_the_strongest_lent_men_that_have_no_more_stars_than_allowed()
    {
        using var player = await stage.NewClub();
        Assert.Empty(await GetHelpers(player));
        var friends = await Befriend(player, 12);
        var picked = (await GetHelpers(player)).Select(man => man.id);

        await stage.Change(work =>
        {
            var lent = Helpers.LentBy(work, friends, HelperKind.Cup).OrderByDescending(man => man.GetTotal()).ToList();
            Assert.All(lent, man => Assert.Equal(Footballers.Meet(work, man.user_id).Values.Max(one => one.GetTotal()), man.GetTotal()));
            Assert.True(lent.DistinctBy(man => man.commonData!.position_id).Count() > 1);
            Assert.Equal(lent.Take(5).Select(man => man.id), picked);
            var fewest = lent.Min(man => man.GetRarity());
            Assert.NotEqual(fewest, lent[0].GetRarity());
            Assert.Equal([lent.First(man => man.GetRarity() == fewest)], Helpers.For(work, player.UserId, HelperKind.Cup, 1, fewest));
        });
    }

    [Fact]
    public async Task Helpers_for_a_cup_are_told_only_to_who_plays_in_it_and_no_more_than_it_allows()
    {
        var now = DateTime.Now;
        stage.Clock.Ahead = now.Date.AddDays(7 + DayOfWeek.Monday - now.DayOfWeek).AddHours(12) - now;
        using var player = await stage.NewClub();
        await player.Ask(ClubSignUp, player.Club("Borrowers"));
        await Befriend(player, 12);
        var round = CupScheduleDataManager.Get((await player.Ask(GetCupInfo)).Data.Get<int>(Key.current_cup_schedule_id));
        using var outsider = await stage.NewClub();

        Assert.Equal(USER_NOT_JOINED_CUP, (await Ask(outsider, round.id, 5)).Code);
        Assert.Equal(CUP_NOT_OPEN, (await Ask(player, round.next_cup_schedule_id, 5)).Code);
        foreach (var (limit, count) in new[] { (1, 1), (99, round.max_friends) })
        {
            var helpers = (await Ask(player, round.id, limit)).Data.Objects(Key.helpers).ToList();
            Assert.Equal(count, helpers.Count);
            Assert.All(helpers, helper => Assert.Equal(round.cup_number, helper.Record<ResCupResultInfo>(Key.cup_result).cup_number));
        }

        static Task<Reply> Ask(Player who, int id, int limit) => who.Ask(GetCupHelpers, query: $"&cup_schedule_id={id}&limit={limit}");
    }

    [Fact]
    public async Task A_club_lends_one_of_its_own_men_for_each_kind()
    {
        using var player = await stage.NewClub();
        using var other = await stage.NewClub();
        var men = await player.GetFootballers();
        await stage.Change(work => work.Sql.Run(
            $"update footballers set footballer_type = {OwnedFootballerType.Center} where id = {men[^1].id}"));

        foreach (var man in men[..2]) Assert.Equal(Success, await Lend(man.id));
        await player.Ask(SaveUserLegendHelperFootballer, new() { [Key.legend_helper_user_footballer_id] = men[2].id });
        foreach (var id in (long[])[(await other.GetFootballers())[0].id, men[^1].id, -1])
            Assert.Equal(USER_FOOTBALLER_NOT_FOUND, await Lend(id));
        Assert.Equal([men[1]], (await player.GetFootballers()).Where(man => man.is_cup_helper == 1));

        Assert.Equal(Success, await Lend(0));
        Assert.Equal([men[2]], (await player.GetFootballers()).Where(man => man.is_cup_helper + man.is_legend_helper > 0));

        async Task<StatusCode> Lend(long id) =>
            (await player.Ask(SaveUserCupHelperFootballer, new() { [Key.cup_helper_user_footballer_id] = id })).Code;
    }

    private static async Task<StatusCode> Save(Player player, int mode, params int[] lenders) => (await player.Ask(
        SaveUserLegendHelperSetting, JsonHelper.ToJson(new SaveLegendHelperSettingData { Mode = mode, Lenders = lenders }))).Code;

    private static async Task<List<OwnedFootballerData>> GetHelpers(Player player) => (await player.Ask(GetLegendHelpers))
        .Data.Objects(Key.helpers).Select(one => one.Record<OwnedFootballerData>(Key.user_footballer)).ToList();

    /// <summary>With computer-run clubs from the weakest to the strongest.</summary>
    private async Task<List<int>> Befriend(Player player, int count)
    {
        List<int> friends = [];
        await stage.Change(work =>
        {
            var clubs = work.Sql.All<int>($"select id from clubs where is_computer = 1 order by level, id");
            friends = [.. clubs.Chunk(clubs.Count / count).Take(count).Select(some => some[0]).Order()];
            foreach (var id in friends) work.Sql.Run($"insert into relations values ({id}, {player.UserId}, 1)");
        });
        return friends;
    }
}
