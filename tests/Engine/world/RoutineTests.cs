/*
 * Checks when coroutines run and what ends them, by comparing a log of words after each step of
 * the world. Host is an empty component that owns the routines. Step moves the world on by a
 * quarter of a second and hands over to Expect, which compares the log and empties it, so each
 * expectation covers one step alone.
 */
using System.Collections;
using Zel.Engine;

namespace Zel.Tests;

public class RoutineTests
{
    private readonly World world = new(new());
    private readonly List<string> log = [];
    private readonly Host host = new();

    public RoutineTests() => world.Add(new SceneObject { Components = { host } });

    [Fact]
    public void Runs_at_once_to_its_first_wait_and_goes_on_when_the_wait_is_over()
    {
        var task = new TaskCompletionSource();
        var ready = false;
        host.Run(Steps());
        Expect("begun");
        // The nested routine begins in the same step in which the outer one reaches it.
        Step("next frame", "nested begun");
        Step("nested done");
        // Half a second is two steps of .25, so the first of them logs nothing.
        Step();
        Step("half a second");
        Step();
        // The condition is asked again during a step, so setting it has no effect until the next
        // one.
        ready = true;
        Step("ready");
        Step();
        task.SetResult();
        Step("task");

        IEnumerator Steps()
        {
            log.Add("begun");
            yield return null;
            log.Add("next frame");
            yield return Nested();
            log.Add("nested done");
            yield return Wait.Seconds(.5f);
            log.Add("half a second");
            yield return Wait.Until(() => ready);
            log.Add("ready");
            yield return task.Task;
            log.Add("task");
        }

        IEnumerator Nested()
        {
            log.Add("nested begun");
            yield return null;
        }
    }

    [Fact]
    public void Ends_with_its_owner_or_by_its_name_and_tells_who_waits_for_it()
    {
        var slow = host.Run(Count("slow"), "slow");
        host.Run(Count("fast"), "fast");
        host.Run(WaitFor(slow));
        Step("slow", "fast");
        // Stopping a routine counts as its end for whoever waits for it, so the waiting one goes
        // on in the next step.
        host.StopRoutines("slow");
        Step("fast", "slow is over");
        host.Object.Destroy();
        Step();
        Step();

        IEnumerator Count(string what)
        {
            while (true)
            {
                yield return null;
                log.Add(what);
            }
        }

        IEnumerator WaitFor(Routine other)
        {
            yield return other;
            log.Add("slow is over");
        }
    }

    private void Step(params string[] expected)
    {
        world.Step(.25f);
        Expect(expected);
    }

    private void Expect(params string[] expected)
    {
        Assert.Equal(expected, log);
        log.Clear();
    }

    private sealed class Host : Component;
}
