/*
 * Moves a hand-set clock forward five minutes, then by a given shift, and checks the session
 * clock's verdict: ten seconds back is tolerated, eleven is not, and a repeated update keeps the
 * verdict.
 */
using Zel.Engine;

namespace Zel.Tests;

public class SessionClockTests
{
    [Theory]
    [InlineData(-10, false)]
    [InlineData(-11, true)]
    [InlineData(86400, false)]
    public void Only_a_clock_that_is_set_back_is_wrong(int seconds, bool isWrong)
    {
        var device = new HandClock { Now = new(2025, 1, 31, 23, 59, 0, TimeSpan.Zero) };
        _ = new World(new() { Clock = device });
        var clock = new SessionClock();
        clock.Start();
        device.Now += TimeSpan.FromMinutes(5);
        clock.Update();
        device.Now += TimeSpan.FromSeconds(seconds);
        clock.Update();
        clock.Update();
        Assert.Equal(isWrong, clock.IsWrong);
    }
}
