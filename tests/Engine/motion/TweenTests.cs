/*
 * Checks movements that run on a scene object while a world is stepped by hand, so that time here
 * is the sum of the seconds given to Step. A test starts movements on the shared box, steps the
 * world and compares place, angles, scale or colour with a value worked out from the share of time
 * gone. The constructor puts the box into the world first, and xUnit makes a new instance for each
 * test, so nothing carries over.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class TweenTests
{
    private readonly World world = new(new());
    private readonly SceneObject box;

    public TweenTests() => box = world.Add(new SceneObject("box"));

    [Fact]
    public void Every_easing_goes_from_start_to_end()
    {
        foreach (var ease in Enum.GetValues<EaseType>())
        {
            Assert.Equal(0, ease.At(0), 1e-4);
            Assert.Equal(ease == EaseType.Punch ? 0 : 1, ease.At(1), 1e-4);
        }
        Assert.Equal(33, Enum.GetValues<EaseType>().Length);
    }

    /// <summary>
    /// The number is cast straight to EaseType, so reordering the enum breaks these rows. Circular
    /// easing in gives 1 - √(1 - .5²) = .1339 at half time, and easing out gives √(1 - .5²) =
    /// .8660.
    /// </summary>
    [Theory]
    [InlineData(18, .1339f)]                                            // in, circular
    [InlineData(19, .8660f)]                                            // out, circular
    [InlineData(21, .5f)]                                               // linear
    [InlineData(26, -.0875f)]                                           // in, swinging back first
    [InlineData(24, .7656f)]                                            // out, bouncing
    public void Easings_keep_the_numbers_that_layouts_store(int number, float half) => Assert.Equal(half, ((EaseType)number).At(.5f), 1e-3);

    [Fact]
    public void Moves_after_its_delay_and_keeps_what_it_is_told_to()
    {
        var ends = 0;
        box.LocalPosition = new(0, 7, 0);
        box.MoveTo(new(10, SceneObject.Keep, 4), 1).After(.5f).Then(() => ends++);
        world.Step(.4f);
        // The box is shifted during the delay, and the movement starts from there: at 1 s half of
        // it has run, so x is (2 + 10) / 2 = 6 and z is 2, while y keeps its 7.
        box.LocalPosition = new(2, 7, 0);
        world.Step(.6f);
        Near(new(6, 7, 2), box.LocalPosition);
        Assert.True(box.HasTweens());
        world.Step(.6f);
        Near(new(10, 7, 4), box.LocalPosition);
        Assert.Equal((1, false), (ends, box.HasTweens()));
    }

    [Fact]
    public void A_new_move_replaces_the_running_one_but_not_one_that_waits()
    {
        var ends = new List<string>();
        box.MoveTo(new(10, 0, 0), 1).Then(() => ends.Add("first"));
        box.ScaleTo(new(3), 1);
        world.Step(.5f);
        box.MoveTo(new(5, 10, 0), 1).Then(() => ends.Add("second"));
        // The delay is set only after MoveTo has returned, so the call itself must not stop the
        // second movement. The third begins at 2.5 s and ends at 3.5 s.
        box.MoveTo(Vector3.Zero, 1).After(2).Then(() => ends.Add("third"));
        // The second started from x = 5, where the first was cut off, so half way it stands at (5,
        // 5, 0). The scale is another kind of movement and runs on to 3.
        world.Step(.5f);
        Near(new(5, 5, 0), box.LocalPosition);
        Near(new(3), box.LocalScale);
        world.Step(3);
        Assert.Equal(["second", "third"], ends);
    }

    [Fact]
    public void From_shows_at_once_and_comes_back()
    {
        var plate = new Picture { Tint = new(1, 0, 0, .8f) };
        box.Add(plate);
        box.ScaleFrom(new(.5f, .5f, SceneObject.Keep), 1).After(1);
        box.AlphaFrom(0, 1).After(1);
        Near(new(.5f, .5f, 1), box.LocalScale);
        Assert.Equal(new Colour(1, 0, 0, 0), plate.Tint);
        world.Step(1.5f);
        Near(new(.75f, .75f, 1), box.LocalScale);
        Assert.Equal(.4f, plate.Tint.A, 1e-4);
        world.Step(1);
        Near(Vector3.One, box.LocalScale);
        Assert.Equal(new Colour(1, 0, 0, .8f), plate.Tint);
    }

    [Fact]
    public void Fades_each_material_and_child_from_its_own_colour()
    {
        var shirt = new Material("shirt") { Colour = new(1, .5f, 0) };
        box.Add(new MeshRenderer { Materials = [shirt] });
        var child = new Picture();
        box.Children.Add(new SceneObject { Components = { child } });
        box.AlphaTo(0, 1);
        world.Step(1);
        // Without withChildren the child keeps its alpha of 1.
        Assert.Equal((new Colour(1, .5f, 0, 0), 1), (shirt.Colour, child.Tint.A));
        box.ColourTo(new(0, 0, 0, 1), 1, withChildren: true);
        world.Step(1);
        Assert.Equal((Colour.Black, Colour.Black), (shirt.Colour, child.Tint));
    }

    /// <summary>
    /// At 10 units a round, 2.5 s of Loop is half of the third round, x = 5; 1.25 s of PingPong is
    /// a quarter of the way back, x = 7.5.
    /// </summary>
    [Theory]
    [InlineData(LoopType.Loop, 2.5f, 5, 2)]
    [InlineData(LoopType.PingPong, 1.25f, 7.5f, 1)]
    [InlineData(LoopType.PingPong, 2.25f, 2.5f, 2)]
    public void Loops_tell_the_end_of_each_round(LoopType loop, float seconds, float x, int rounds)
    {
        var ends = 0;
        box.MoveBy(new(10, 0, 0), 1).Looping(loop).Then(() => ends++);
        for (var time = 0f; time < seconds; time += .25f) world.Step(.25f);
        Near(new(x, 0, 0), box.LocalPosition);
        Assert.Equal(rounds, ends);
    }

    [Fact]
    public void Turns_by_the_shorter_way_or_by_as_much_as_told()
    {
        box.LocalAngles = new(0, 350, 0);
        // From 350 to 20 the short way is 30 degrees, and half of it ends at 365, which is 5.
        box.RotateTo(new(0, 20, 0), 1);
        world.Step(.5f);
        Near(new(0, 5, 0), box.LocalAngles, .01f);
        box.RotateBy(new(0, 720, 0), 1);
        world.Step(.25f);
        Near(new(0, 185, 0), box.LocalAngles, .01f);
    }

    [Fact]
    public void Rests_while_its_object_is_off_and_ends_with_it()
    {
        var child = new SceneObject("child");
        box.Children.Add(child);
        var move = child.MoveTo(new(10, 0, 0), 1);
        world.Step(.25f);
        box.ActiveSelf = false;
        // Five seconds would finish the movement if it ran on; it has to wait at 2.5 instead.
        world.Step(5);
        box.ActiveSelf = true;
        Near(new(2.5f, 0, 0), child.LocalPosition);
        Assert.Equal((false, true), (box.HasTweens(), box.HasTweens(orBelow: true)));
        world.Step(.25f);
        Near(new(5, 0, 0), child.LocalPosition);
        child.Destroy();
        Assert.Equal((true, false), (move.IsOver, box.HasTweens(orBelow: true)));
        world.Step(1);
    }

    [Fact]
    public void An_error_in_a_step_ends_only_that_movement()
    {
        var errors = new List<string>();
        world.Failed += (path, error) => errors.Add($"{path}: {error.Message}");
        box.Count(0, 1, 1, _ => throw new InvalidOperationException("no"));
        box.MoveTo(new(1, 0, 0), .1f);
        for (var i = 0; i < 5; i++) world.Step(.1f);
        Assert.Equal(["box: no"], errors);
        Near(new(1, 0, 0), box.LocalPosition);
    }

    [Fact]
    public void Follows_a_path_through_its_nodes_at_an_even_pace()
    {
        var path = new MotionPath { PathName = "Run", Nodes = [new(0, 0, 0), new(10, 0, 0), new(10, 0, 10), new(11, 0, 10)] };
        world.Add(new SceneObject { Components = { path } });
        // The nodes are changed after the path has joined the world, so the walk must use them as
        // they are when it starts.
        for (var i = 0; i < path.Nodes.Count; i++) path.Nodes[i] *= new Vector3(1, 1, -1);
        box.Position = new(0, 0, 5);
        box.FollowPathAt(5, "run", looksAhead: true);
        var (last, passed) = (box.Position, new HashSet<int>());
        while (box.HasTweens())
        {
            world.Step(.01f);
            var step = Vector3.Distance(last, box.Position);
            // 5 units a second make .05 in a step of .01 s. The step that ends the walk may be
            // shorter, so it is left out.
            if (box.HasTweens()) Assert.InRange(step, .047f, .053f);
            last = box.Position;
            // With .05 between two places, one of them lies within about .025 of a node on the
            // way, so .03 is enough to notice it.
            for (var i = 0; i < 4; i++)
                if (Vector3.Distance(last, path.Nodes[i]) < .03f)
                    passed.Add(i);
        }
        Assert.Equal(4, passed.Count);
        Near(new(11, 0, -10), last);
        Near(new(1, 0, 0), box.Forward, .3f);
        box.FollowPath("run", 0, fromHere: false);
        box.Position = default;
        world.Step(.001f);
        Near(new(11, 0, -10), box.Position);
    }

    [Fact]
    public void Running_movements_make_no_garbage()
    {
        world.Add(new SceneObject { Components = { new MotionPath { PathName = "way", Nodes = [default, new(9, 0, 0), new(9, 9, 0)] } } });
        box.Add(new Picture());
        box.FollowPath("way", 100, looksAhead: true).Looping(LoopType.PingPong);
        box.RotateBy(new(0, 0, 90), 100, EaseType.InOutBounce);
        box.AlphaTo(0, 100);
        box.Count(0, 1, 100, _ => { });
        // The first step stays outside the count, with what the movements allocate when they
        // begin. They last 100 s, so none runs out in the 2 s that are measured.
        world.Step(.02f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) world.Step(.02f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static void Near(Vector3 expected, Vector3 actual, float by = .001f) =>
        Assert.True(Vector3.Distance(expected, actual) < by, $"{expected} expected, {actual} found");
}
