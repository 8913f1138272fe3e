/*
 * Tests the rules for items, missions and growth by calling the server's classes directly, without
 * requests. With founds a club, loads it inside one unit of work and hands both to the test.
 * Changes are made on the loaded club, and where storage matters the club is read a second time
 * and compared.
 */
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public class GiveAndTakeTests(ServerStage stage)
{
    [Theory]
    [InlineData(1, 999)]
    [InlineData(3, 99_999)]
    [InlineData(7, 999_999)]
    [InlineData(8, 999_999_999)]
    public Task What_passes_a_holding_limit_waits_in_the_in_box_and_nobody_pays_what_he_lacks(int item, int limit) => With((work, club) =>
    {
        // Empties the holding first, so that the numbers below do not depend on what a new club
        // starts with.
        Assert.True(Items.Take(work, club, item, Items.Count(work, club, item)));
        Items.Give(work, club, item, limit - 2);
        Assert.Equal((true, false), (Items.Fits(work, club, item, 2), Items.Fits(work, club, item, 3)));
        // With a limit of 999 the club holds 997. Of the 7 given, 2 fill the holding up and 5 go
        // to the in-box.
        Items.Give(work, club, item, 7);
        Assert.Equal(5, work.Sql.Find<int>($"select cnt from box where user_id = {club.id} and target_id = {item} order by id desc"));
        Assert.False(Items.Take(work, club, item, limit + 1));
        Assert.True(Items.Take(work, club, item, 9));

        var stored = Clubs.Get(work, club.id);
        Assert.Equal((limit - 9, club.user_box_cnt), (Items.Count(work, stored, item), stored.user_box_cnt));
        // Of the four items only item 1 is listed as a stack; the amounts of the others are still
        // found by Count.
        Assert.Equal(item == 1, Items.All(work, club.id).Exists(stack => stack.item_id == item));
    });

    [Fact]
    public Task Missions_send_their_awards_once_and_the_last_one_brings_more() => With((work, club) =>
    {
        var before = club.user_box_cnt;
        // Eighteen turns clear missions 1 to 9 twice. The second round must add nothing to the
        // in-box.
        for (var turn = 0; turn < 18; turn++) Missions.Clear(work, club, (Tutorial2State.MISSION)((turn % 9) + 1));
        var stored = Clubs.Get(work, club.id);
        Assert.True(stored.tutorial2.IsComplete());
        Assert.Equal(before + Tutorial2AwardsDataManager.Count, stored.user_box_cnt);
    });

    [Fact]
    public Task Level_by_level_a_footballer_gets_the_points_that_experience_would_bring() => With((work, club) =>
    {
        // Two calls of Meet give two separate objects, so one can be raised by levels and the
        // other by experience.
        var (raised, trained) = (Footballers.Meet(work, club.id).Values.First(), Footballers.Meet(work, club.id).Values.First());
        raised.level_experience = 3;
        Assert.False(Growth.LevelUpBeyondTop(raised));
        // LevelUp returns false at the top, which ends the loop. The 3 points of experience set
        // above must still be there afterwards.
        while (Growth.LevelUp(raised)) { }
        Growth.Learn(trained, 10_000_000);
        Assert.Equal((trained.levelMax, trained.bonus_point, 3), (raised.level, raised.bonus_point, raised.level_experience));
        // Going beyond the top works once, and only from the top: the same call was refused before
        // the loop.
        Assert.Equal((true, false), (Growth.LevelUpBeyondTop(raised), Growth.LevelUpBeyondTop(raised)));
        Assert.Equal((trained.level + 1, trained.bonus_point + 1), (raised.level, raised.bonus_point));
    });

    private async Task With(Action<Work, Club> test)
    {
        using var player = await stage.NewClub();
        await stage.Change(work => test(work, Clubs.Get(work, player.UserId)));
    }
}
