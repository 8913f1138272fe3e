/*
 * Checks the life of objects in a world: the order of calls in a frame, switching on, destroying,
 * errors, change of level and places under parents. Witness writes each call it gets into the log
 * shared with the test, under its object's name, and Faulty throws on purpose. Tests clear the log
 * once the setup is done, so that a comparison shows just the frame in question. The length of a
 * step matters: a very short one brings no fixed step.
 */
using System.Collections;
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class WorldTests
{
    private readonly World world = new(new());
    private readonly List<string> log = [];

    [Fact]
    public void A_frame_runs_in_its_order()
    {
        var child = new SceneObject("child") { Components = { new Witness(log) } };
        world.Add(new SceneObject("parent") { Components = { new Witness(log) }, Children = { child } });
        // Both objects are created before either is enabled, so OnEnable of the parent can already
        // rely on its child.
        Assert.Equal(["parent create", "child create", "parent enable", "child enable"], log);
        log.Clear();
        // Exactly one fixed step long, so the fixed calls come once. The routine begun in OnStart
        // goes on in this same frame, between the frame and the late calls.
        world.Step(World.FixedStep);
        Assert.Equal(
            ["parent start", "child start", "parent fixed", "child fixed", "parent frame", "child frame",
                "parent routine", "child routine", "parent late", "child late"],
            log);
    }

    [Fact]
    public void An_inactive_object_is_created_and_started_when_it_is_first_switched_on()
    {
        var hidden = world.Add(new SceneObject("hidden") { ActiveSelf = false, Components = { new Witness(log) } });
        // A thousandth of a second is too short for a fixed step, which is why none is listed
        // below.
        world.Step(.001f);
        Assert.Empty(log);
        hidden.ActiveSelf = true;
        world.Step(.001f);
        Assert.Equal(["hidden create", "hidden enable", "hidden start", "hidden frame", "hidden routine", "hidden late"], log);
    }

    [Fact]
    public void What_is_destroyed_counts_as_gone_at_once_and_leaves_at_the_end_of_the_frame()
    {
        var gone = world.Add(new SceneObject("gone") { Components = { new Witness(log) } });
        world.Step(.01f);
        log.Clear();
        gone.Destroy();
        Assert.Null(world.Find("gone"));
        // Either answer will do, no component or one that is no longer alive.
        Assert.False(gone.Get<Witness>() is { IsAlive: true });
        // Disable and destroy are not called until the next step, though the object can no longer
        // be found.
        Assert.Empty(log);
        world.Step(.01f);
        Assert.Equal(["gone disable", "gone destroy"], log);
        Assert.Empty(world.Roots);
        var neverSeen = new SceneObject("never seen") { Children = { new SceneObject("a"), new SceneObject("b") } };
        // Destroying must also work for a tree that was never added to a world.
        neverSeen.Destroy();
        Assert.True(neverSeen.IsDestroyed);
    }

    [Fact]
    public void An_error_stops_only_the_one_who_made_it_and_names_his_path()
    {
        var errors = new List<string>();
        world.Failed += (path, error) => errors.Add($"{path}: {error.Message}");
        world.Add(new SceneObject("bar") { Children = { new SceneObject("faulty") { Components = { new Faulty(), new Witness(log) } } } });
        for (var i = 0; i < 3; i++) world.Step(.001f);
        // Three frames pass but the frame error comes once, so a method that has thrown is not
        // called again. The failed routine does not keep OnFrame of the same component from
        // running, and the witness beside it gets all three frames.
        Assert.Equal(["bar/faulty: Faulty: routine", "bar/faulty: Faulty: frame"], errors);
        Assert.Equal(3, log.Count(l => l == "faulty frame"));
    }

    [Fact]
    public void A_level_replaces_everything_but_what_is_kept()
    {
        world.Catalogue.AddLevel("Next", () => [new SceneObject("new") { Components = { new Witness(log) } }]);
        world.Add(new SceneObject("old"));
        world.Add(new SceneObject("kept") { KeepAcrossLevels = true, Children = { new SceneObject("with child") } });
        // The name differs in case from the one added and must be found all the same. Nothing
        // changes before the step.
        world.LoadLevel("next");
        Assert.NotNull(world.Find("old"));
        world.Step(.01f);
        Assert.Equal(["kept", "new"], world.Roots.Select(r => r.Name));
        // The level arrives too late in the step for its objects to start, so there is no start
        // entry yet.
        Assert.Equal(["new create", "new enable"], log);
        Assert.NotNull(world.Find("kept/with child"));

        // On top means that the objects already there stay, so a second "new" joins the first.
        world.LoadLevel("Next", onTop: true);
        world.Step(.01f);
        Assert.Equal(["kept", "new", "new"], world.Roots.Select(r => r.Name));
    }

    [Fact]
    public void Places_go_through_turned_scaled_and_mirrored_parents()
    {
        var child = new SceneObject("child") { LocalPosition = new(1, 0, 0) };
        var parent = new SceneObject("parent")
        {
            LocalPosition = new(10, 0, 0), LocalAngles = new(0, 90, 0), LocalScale = new(2, 2, -2), Children = { child },
        };
        world.Add(parent);
        // The child's 1 is doubled to (2, 0, 0), the turn by 90 degrees makes it (0, 0, -2), and
        // the parent's 10 is added. The mirrored z plays no part until the next lines.
        Near(new(10, 0, -2), child.Position);
        child.Position = new(0, 1, 5);
        Near(new(0, 1, 5), child.Position);
        // The new parent lies 7 higher, and the child must not move with it.
        parent.SetParent(world.Add(new SceneObject("above") { LocalPosition = new(0, 7, 0) }), keepWorldPlace: true);
        Near(new(0, 1, 5), child.Position);
        // Angles are expected back as they were given, 350 and not -10, with a wider margin for
        // rounding.
        Near(new(350, 20, 95), new SceneObject { LocalAngles = new(350, 20, 95) }.LocalAngles, .001f);
    }

    private static void Near(Vector3 expected, Vector3 actual, float by = .0001f) =>
        Assert.True(Vector3.Distance(expected, actual) < by, $"{expected} expected, {actual} found");

    /// <summary>
    /// Starts a routine in OnStart as well, so the log also shows where routines have their turn in
    /// a frame.
    /// </summary>
    private sealed class Witness(List<string> log) : Component
    {
        protected override void OnCreate() => Write("create");
        protected override void OnEnable() => Write("enable");
        protected override void OnStart()
        {
            Write("start");
            Run(Steps());
        }
        protected override void OnFixedStep() => Write("fixed");
        protected override void OnFrame() => Write("frame");
        protected override void OnLateFrame() => Write("late");
        protected override void OnDisable() => Write("disable");
        protected override void OnDestroy() => Write("destroy");

        private IEnumerator Steps()
        {
            yield return null;
            Write("routine");
        }

        private void Write(string what) => log.Add($"{Name} {what}");
    }

    private sealed class Faulty : Component
    {
        protected override void OnStart() => Run(Steps());

        protected override void OnFrame() => throw new InvalidOperationException("frame");

        /// <summary>
        /// There is no yield here, so this is no iterator: it throws as soon as it is called,
        /// inside OnStart.
        /// </summary>
        private static IEnumerator Steps() => throw new InvalidOperationException("routine");
    }
}
