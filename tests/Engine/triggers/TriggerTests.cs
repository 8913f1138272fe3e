/*
 * Checks that trigger boxes tell who enters them, whether the visitor moves, is put there or is
 * switched on. A Watcher beside each box made by AddBox adds its name to the shared log, which so
 * keeps the order of entries. Step clears the log, moves the world on by .02 s and compares;
 * longer runs step the world themselves and look at the log at the end. Colliders are also asked
 * directly about points and rays.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class TriggerTests
{
    private readonly World world = new(new());
    private readonly List<string> log = [];

    /// <summary>
    /// At 60 units a second a frame covers .24, about 1 or 18 units, and the boxes stand 3.14
    /// apart, so the longest frame passes several at once.
    /// </summary>
    [Theory]
    [InlineData(.004f)]
    [InlineData(.0166f)]
    [InlineData(.3f)]
    public void The_fastest_ball_enters_each_thin_box_once_and_in_order(float frame)
    {
        // A quarter of a circle, so that a straight line between two frames would miss boxes that lie on it.
        Vector3 Place(float turn) => new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * 40;
        for (var i = 1; i < 20; i++)
        {
            AddBox($"{i}", Place(i * MathF.PI / 40), new(.01f, 1, 1)).Object.LocalAngles = new(0, 90 - i * 4.5f, 0);
        }
        // The nodes lie 9 degrees apart and the boxes 4.5, so the boxes with odd numbers stand
        // between two nodes, where the path has to bend.
        AddPath("shot", [.. Enumerable.Range(0, 11).Select(i => Place(i * MathF.PI / 20))]);
        var ball = AddBall(Place(0), .11f);
        ball.FollowPathAt(60, "shot");
        while (ball.HasTweens()) world.Step(frame);
        world.Step(.02f);
        Assert.Equal(Enumerable.Range(1, 19).Select(i => $"{i}"), log);
    }

    [Fact]
    public void Who_is_put_or_switched_on_inside_enters_once_for_each_visit()
    {
        AddBox("start", new(0, 0, 0), Vector3.One);
        AddBox("between", new(5, 0, 0), Vector3.One);
        var man = AddBall(new(10, 0, 0), .2f);
        Step();
        // An object that is put somewhere is not swept: it goes from 10 to 0 without entering the
        // box at 5.
        man.Position = default;
        Step("start");
        man.Position = new(.3f, 0, 0);
        Step();
        // Switching the collider off ends the visit, so switching it on in the same place begins a
        // new one. The same goes for taking the Body away and adding another.
        man.Get<SphereCollider>()!.Enabled = false;
        Step();
        man.Get<SphereCollider>()!.Enabled = true;
        Step("start");
        man.Position = new(10, 0, 0);
        Step();
        man.Position = default;
        Step("start");
        man.Get<Body>()!.Remove();
        Step();
        man.Add(new Body());
        Step("start");
    }

    [Fact]
    public void Who_turns_on_the_edge_of_a_trigger_does_not_enter_again()
    {
        AddBox("edge", default, Vector3.One);
        var man = world.Add(new SceneObject { LocalPosition = new(1.1f, 0, 0), Components = { new BoxCollider(), new Body() } });
        for (var angle = 0; angle < 720; angle += 15)
        {
            man.LocalAngles = new(0, angle, 0);
            world.Step(.02f);
        }
        Assert.Equal(["edge"], log);
    }

    [Fact]
    public void A_movement_begins_without_sweeping_the_jump_to_its_start()
    {
        AddBox("between", new(5, 0, 0), Vector3.One);
        AddBox("on the way", new(10, 0, 5), Vector3.One);
        AddPath("run", [new(10, 0, 0), new(10, 0, 9)]);
        // Jumps from 0 to the first node at x = 10, past the box at 5, and then runs along z from
        // 0 to 9 through the other box.
        AddBall(default, .2f).FollowPath("run", .1f, fromHere: false);
        for (var i = 0; i < 10; i++) world.Step(.02f);
        Assert.Equal(["on the way"], log);
    }

    [Fact]
    public void Layers_decide_who_enters_what()
    {
        world.Layers.SetMeet(3, 4, false);
        AddBox("box", default, Vector3.One).Object.Layer = 3;
        var man = AddBall(default, .2f);
        man.Layer = 4;
        Step();
        // The man has not moved: the change of layer alone makes him enter.
        man.Layer = 5;
        Step("box");
    }

    [Fact]
    public void Boxes_lie_where_turned_scaled_and_mirrored_parents_put_them()
    {
        // A box of 2 by 2 by 8 at (3, 0, -10), turned by 45 degrees the other way than its own angles say.
        var box = new BoxCollider { IsTrigger = true, Centre = new(0, 0, .5f), Size = new(1, 1, 4) };
        var child = new SceneObject("box") { LocalPosition = new(1.5f, 0, 5), LocalAngles = new(0, 45, 0), Components = { box } };
        world.Add(new SceneObject("mirror") { LocalAngles = new(0, 180, 180), LocalScale = new(2, -2, 2), Children = { child } });
        // The centre lies .5 along the child's z, doubled by the mirror's scale, which gives 1
        // along (1, 0, -1) / √2.
        var middle = child.Position + new Vector3(1, 0, -1) * MathF.Sqrt(.5f);
        Assert.Equal(new Vector3(3, 0, -10), child.Position, (a, b) => Vector3.Distance(a, b) < .001f);
        Assert.True(box.Contains(middle));
        // 2.7 · √2 = 3.82 along the box is inside its half length of 4; the next point lies √2 =
        // 1.41 across, outside the half width of 1.
        Assert.True(box.Contains(middle + new Vector3(1, 0, -1) * 2.7f));
        Assert.False(box.Contains(middle + new Vector3(1, 0, 1)));
        Assert.Equal(19, box.Hit(new(middle + new Vector3(0, 20, 0), -Vector3.UnitY))!.Value, 1e-3);
        Assert.Equal(9, AddBall(new(0, 0, 10), 1).Get<SphereCollider>()!.Hit(new(default, Vector3.UnitZ))!.Value, 1e-3);
        Assert.Null(box.Hit(new(middle + new Vector3(3, 20, 3), -Vector3.UnitY)));
    }

    [Fact]
    public void Looking_for_visitors_makes_no_garbage()
    {
        for (var i = 0; i < 60; i++) AddBox("", new(i % 10 * 4, 0, i / 10 * 4), new(2));
        AddPath("run", [default, new(36, 0, 20), new(36, 0, 0), new(0, 0, 20)]);
        for (var i = 0; i < 30; i++) AddBall(default, .3f).FollowPath("run", 5 + i).Looping(LoopType.PingPong);
        // 40 seconds are longer than the slowest walk of 34, so what grows on first use can grow
        // before the count. The log gets its room beforehand for the same reason.
        for (var i = 0; i < 2000; i++) world.Step(.02f);
        log.Clear();
        log.Capacity = 100_000;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 500; i++) world.Step(.02f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // An empty log would mean that the count had covered no entries.
        Assert.NotEmpty(log);
    }

    private void Step(params string[] entered)
    {
        log.Clear();
        world.Step(.02f);
        Assert.Equal(entered, log);
    }

    private BoxCollider AddBox(string name, Vector3 place, Vector3 size)
    {
        var box = new BoxCollider { IsTrigger = true, Size = size };
        world.Add(new SceneObject(name) { LocalPosition = place, Components = { box, new Watcher(log) } });
        return box;
    }

    private void AddPath(string name, List<Vector3> nodes) =>
        world.Add(new SceneObject { Components = { new MotionPath { PathName = name, Nodes = nodes } } });

    private SceneObject AddBall(Vector3 place, float radius) =>
        world.Add(new SceneObject("ball") { LocalPosition = place, Components = { new SphereCollider { Radius = radius }, new Body() } });

    private sealed class Watcher(List<string> log) : Component
    {
        protected override void OnEnter(Collider own, Collider other) => log.Add(Name);
    }
}
