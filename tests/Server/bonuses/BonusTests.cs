/*
 * Checks the daily login bonus and the card of consecutive days through the requests of a new
 * club. Days pass by setting stage.Clock.Ahead, an offset on the stage that the collection shares,
 * so Dispose puts it back to zero for whichever test comes next.
 */
using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class BonusTests(ServerStage stage) : IDisposable
{
    public void Dispose() => stage.Clock.Ahead = TimeSpan.Zero;

    [Fact]
    public async Task Every_day_of_play_brings_a_bonus_once()
    {
        using var player = await stage.NewClub();
        var first = (await player.GetClub()).user_box_cnt;
        stage.Clock.Ahead = TimeSpan.FromDays(1);
        var login = (await player.SignIn()).Data;
        // Each entry of the list must show up as one more gift in the box.
        var items = login.Objects(Key.login_bonus_items).Count();
        Assert.Equal(1, login.Get<int>(Key.login_bonus));
        Assert.Equal(first + items, (await player.GetClub()).user_box_cnt);
        Assert.Equal(0, (await player.SignIn()).Data.Get<int>(Key.login_bonus));
        // The club has signed in twice on the second day, yet only two days count.
        Assert.Equal(2, (await player.Ask(Command.GetUser)).Data.Get<int>(Key.total_login_count));
    }

    /// <param name="hasEmptyDay">The table leaves one day out, as none does at present.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_card_fills_day_by_day_until_it_is_full_or_a_day_is_missed(bool hasEmptyDay)
    {
        using var player = await stage.NewClub();
        var fourth = ContinuousLoginBonusAwardDataManager.GetDataByLevelID(1)[4];
        var usual = fourth.level_id;
        try
        {
            // The row is shared by the process, hence the finally that gives it back its level_id.
            if (hasEmptyDay) fourth.level_id = 0;
            for (var day = 1; day <= 7; day++) Assert.Equal((day, null, true), await Stamp(day));
            Assert.Equal((7, null, false), await Stamp(7));
            // The full card comes back as the old one with status 2, and the new one starts at day
            // 1.
            Assert.Equal((1, (7, 2), true), await Stamp(8));
            Assert.Equal((2, null, true), await Stamp(9));
            // Days 10 and 11 were missed after two stamps, so the old card names day 3 with status
            // 0.
            Assert.Equal((1, (3, 0), true), await Stamp(12));
        }
        finally
        {
            fourth.level_id = usual;
        }

        async Task<(int Days, (int Days, int Status)? Old, bool IsNew)> Stamp(int day)
        {
            stage.Clock.Ahead = TimeSpan.FromDays(day);
            var reply = (await player.Ask(Command.GetContinuousLoginBonuses)).Data;
            var old = reply.RecordOrNull<UserContinuousLoginBonusData>(Key.previous_user_continuous_login_bonus);
            return (reply.Record<UserContinuousLoginBonusData>(Key.user_continuous_login_bonus).day_num,
                old == null ? null : (old.day_num, old.status),
                reply.Get<bool>(Key.is_new_stamp));
        }
    }
}
