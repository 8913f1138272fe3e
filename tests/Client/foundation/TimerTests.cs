/*
 * Checks helpers that depend on time or on the life of a world: stop watches, a timer, singletons
 * and tweens. Two times run separately here. The HandClock is real time and moves only when a test
 * sets it, while world.Step moves game time.
 */
using Zel.Engine;

namespace Zel.Tests;

public class TimerTests
{
    private readonly HandClock clock = new();
    private readonly World world;

    public TimerTests() => world = new(new() { Clock = clock });

    [Fact]
    public void A_stop_watch_measures_real_time_across_levels_up_to_a_day()
    {
        world.Catalogue.AddLevel("Next", () => []);
        StopWatch.Start("poll");
        clock.Now += TimeSpan.FromSeconds(5);
        // Without isUpdate the last measured lap comes back, still 0; with it the lap is measured
        // now.
        Assert.Equal(0, StopWatch.LapTime("poll", isUpdate: false));
        Assert.Equal(5, StopWatch.LapTime("poll", isUpdate: true));
        world.LoadLevel("Next");
        world.Step(.02f);
        clock.Now += TimeSpan.FromDays(3);
        world.Step(.02f);
        // Three days are 259200 seconds, cut to 86400. The value is only read here, so the step
        // before must have measured it.
        Assert.Equal(86400, StopWatch.LapTime("poll", isUpdate: false));
        StopWatch.Start("poll");
        Assert.Equal(0, StopWatch.LapTime("poll", isUpdate: true));
        // The new level is empty and the second Start reused the watch, so a single object is
        // left.
        Assert.Single(world.Roots);
        StopWatch.Stop("poll");
        clock.Now += TimeSpan.FromDays(3);
        Assert.Equal(0, StopWatch.LapTime("poll", isUpdate: true));
    }

    [Fact]
    public void A_timer_runs_over_the_end_of_a_month_and_shows_a_clock_set_back()
    {
        clock.Now = new(2025, 1, 31, 23, 59, 50, TimeSpan.Zero);
        var timer = new StopWatchTimer();
        timer.Start();
        // Ten of these seconds lie in January and ten in February.
        clock.Now += TimeSpan.FromSeconds(20);
        Assert.Equal(20, timer.GetElapsed().TotalSeconds);
        clock.Now -= TimeSpan.FromHours(1);
        // The clock now stands 20 - 3600 = -3580 seconds from the start, and the negative value is
        // passed on as it is.
        Assert.True(timer.GetElapsed() < TimeSpan.Zero);
    }

    [Fact]
    public void A_singleton_comes_when_asked_for_and_stays_away_once_it_is_gone()
    {
        var only = Only.Instance!;
        Assert.Same(only, Only.Instance);
        only.Object.Destroy();
        Assert.Equal((null, true), (Only.Instance, Only.WasDestryed));
        // A new world lifts the ban, so the singleton can be made again.
        _ = new World(new());
        Assert.NotNull(Only.Instance);
    }

    [Fact]
    public void Helpers_remove_their_object_when_its_movement_is_over()
    {
        var anchor = world.Add(new SceneObject { LocalPosition = new(100, 0, 0) });
        world.Catalogue.AddTemplate("Effect", () => new()
        {
            LocalPosition = new(0, 5, 0),
            Components =
            {
                new TweenHelper
                {
                    mMethod = TweenHelper.Method.MoveTo, mElements = [new("x", 10)], mDelay = .5f, mFadeType = TweenHelper.FadeType.Out,
                },
            },
        });
        var effect = TweenHelper.Create("Effect", anchor);
        world.Step(.5f);
        world.Step(.5f);
        // The first step uses up the delay and the second covers half the way to 10: 100 from the
        // anchor plus 5. The third completes the movement, which removes the object.
        Assert.Equal((new(105, 5, 0), false), (effect.Position, effect.IsDestroyed));
        world.Step(.5f);
        Assert.True(effect.IsDestroyed);
    }

    private sealed class Only : ComponentSingleton<Only>;
}
