/*
 * Checks that pay days, waits, the time zone and deadlines hold when the clock is turned or was
 * wrong. The first two tests move the shared stage's clock through Ahead and ask as a player
 * would; the others use a database or a Work of their own with a fixed time. Dispose puts the
 * shared clock right again, as other tests use the same stage.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class ClockTests(ServerStage stage) : IDisposable
{
    public void Dispose() => stage.Clock.Ahead = TimeSpan.Zero;

    [Fact]
    public async Task A_day_is_paid_once_however_the_clock_is_turned()
    {
        using var player = await stage.NewClub();
        (int Day, bool IsPaid)[] visits = [(1, true), (0, false), (1, false), (2, true), (9, true), (3, false), (4, true), (9, false)];
        foreach (var (day, isPaid) in visits)
        {
            stage.Clock.Ahead = TimeSpan.FromDays(day);
            var bonus = (await player.SignIn()).Data.Get<bool>(Key.login_bonus);
            var stamp = (await player.Ask(Command.GetContinuousLoginBonuses)).Data.Get<bool>(Key.is_new_stamp);
            // The day is on both sides only so that a failure tells which visit it was.
            Assert.Equal((day, isPaid, isPaid), (day, bonus, stamp));
        }
    }

    [Fact]
    public async Task A_clock_that_was_far_ahead_freezes_nothing()
    {
        stage.Clock.Ahead = TimeSpan.FromDays(10);
        using var player = await stage.NewClub();
        await new PlayedMatch(player).Play(0, 0);

        stage.Clock.Ahead = TimeSpan.Zero;
        var club = await player.GetClub();
        Assert.Equal(0, club.match_point);
        // The league day was filed under a clock ten days ahead and must now be due at the coming
        // midnight.
        await stage.Change(work => Assert.Equal(work.ToTime(work.Now.Date.AddDays(1)), Agenda.Find(work, new LeagueDay())));
        Assert.Equal(StatusCode.Success, (await player.Ask("save_user_password", new() { ["password"] = "Halftime45" })).Code);
        // Going ahead by just the wait that the club was told must fill its match points.
        stage.Clock.Ahead = TimeSpan.FromSeconds(club.seconds_to_recover_match_point);
        Assert.Equal(club.max_match_point, (await player.GetClub()).match_point);
    }

    [Fact]
    public async Task A_world_keeps_the_zone_that_it_was_made_in()
    {
        using var world = new ScratchWorld();
        using var database = new Database(world.File);
        // The zone is +9 at the first opening and -5 at the second, yet the world keeps +9.
        foreach (var hours in (int[])[9, -5])
        {
            var clock = await database.Write(sql => WorldClock.Open(sql, new Abroad(hours)));
            Assert.Equal(TimeSpan.FromHours(9), clock.Now.Local.Offset);
        }
    }

    /// <summary>
    /// The present is Sunday 21 June, whose week began on Monday the 15th. A first day later than
    /// that is drawn back to it, and the earlier Monday, the 8th, stays.
    /// </summary>
    [Theory]
    [InlineData("2026-06-22T12:00:00Z", "2026-06-15")]
    [InlineData("2026-07-01T12:00:00Z", "2026-06-15")]
    [InlineData("2026-06-08T12:00:00Z", "2026-06-08")]
    public async Task A_world_that_was_made_by_a_clock_ahead_begins_in_the_week_that_it_is(string made, string expected)
    {
        using var world = new ScratchWorld();
        using var database = new Database(world.File);
        await Settle(made);
        Assert.Equal(DateTime.Parse(expected), await Settle("2026-06-21T12:00:00Z"));

        Task<DateTime> Settle(string now) =>
            database.Write(sql => WorldFacts.SettleFirstDay(new Work(sql, new(DateTimeOffset.Parse(now), TimeZoneInfo.Utc))));
    }

    /// <summary>
    /// Both times are ten minutes before 01:00 UTC, when European clocks change on those days. The
    /// deadline lies 20 minutes ahead, beyond the change, and must not be an hour off.
    /// </summary>
    [Theory]
    [InlineData("2026-03-29T00:50:00Z")]
    [InlineData("2026-10-25T00:50:00Z")]
    public void The_clock_may_be_changed_for_summer_time_before_a_deadline(string now)
    {
        // This reckoning needs only the moment and its zone, so there is no database behind the
        // work.
        var work = new Work(null!, new(DateTimeOffset.Parse(now), SummerTime.Zone));
        Assert.Equal(TimeSpan.FromMinutes(20), DateTime.Parse(work.ToDeadline(work.Time + 1200)) - work.Now);
    }

    private sealed class Abroad(int hours) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone =>
            TimeZoneInfo.CreateCustomTimeZone($"Abroad{hours}", TimeSpan.FromHours(hours), "", "");
    }
}
