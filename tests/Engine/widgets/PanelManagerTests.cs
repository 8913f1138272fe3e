/*
 * Checks that PanelManager shows a single panel, chosen by name or index, and how the change from
 * one to the next looks. A Stage runs a scene whose children are the panels; BringIn switches
 * panels at once, while sliding and fading take the frames that Wait and WaitSeconds let pass.
 * That is why the tests look both right after a call and some frames later.
 */
using Zel.Engine;

namespace Zel.Tests;

public class PanelManagerTests
{
    [Fact]
    public void Shows_one_panel_at_a_time_and_all_of_it()
    {
        var hint = new SceneObject("hint");
        var manager = new PanelManager();
        var stage = new Stage(new SceneObject("Panels")
        {
            Components = { manager },
            Children = { new SceneObject("a"), new SceneObject("b") { Children = { hint } }, new SceneObject("c") },
        });
        Assert.Equal("a", Shown());
        // A set-up only hides what does not apply, so it must find everything shown.
        manager.BroughtIn = _ =>
        {
            // The callback hides a part of the panel; if the panel is brought in again, that part
            // must be on again before this runs.
            Assert.True(hint.ActiveSelf);
            hint.ActiveSelf = false;
        };
        manager.BringIn("b");
        manager.BringIn(1);
        stage.Wait();
        Assert.Equal(("b", 1, false), (Shown(), manager.CurrentIndex, hint.IsActive));
        // After one frame the panel is still sliding towards x = 0.
        Assert.InRange(manager.CurrentPanel!.Position.X, 1, 24);
        manager.BroughtIn = null;
        manager.BringIn(2);
        Assert.Equal("c", Shown());
        manager.BringIn(0);
        Assert.Equal("a", Shown());
        stage.WaitSeconds(.3f);
        Assert.All(manager.Panels, p => Assert.Equal((0f, 1f), (MathF.Round(p.LocalPosition.X, 3), p.Get<Opacity>()?.Value ?? 1)));
        manager.Dismiss();
        Assert.Equal("", Shown());

        string Shown() => string.Join(' ', manager.Panels.Where(p => p.IsActive).Select(p => p.Name));
    }

    [Fact]
    public void What_a_panel_showed_fades_when_it_is_gone_already()
    {
        var (manager, left, next) = (new PanelManager(), new Picture(), new Picture());
        var stage = new Stage(new SceneObject("Panels")
        {
            Components = { manager },
            Children = { new SceneObject("a") { Components = { left } }, new SceneObject("b") { Components = { next } } },
        });
        manager.BringIn("b");
        stage.Wait(2);
        // The panel is off, yet its picture is still drawn while it fades.
        Assert.Equal((false, true), (left.IsWorking, left.IsSeen));
        Assert.InRange(left.GroupOpacity, .1f, .9f);
        Assert.Contains(left, stage.World.Renderers);
        stage.WaitSeconds(.12f);
        Assert.Equal([next], stage.World.Renderers);
        manager.BringIn("a");
        manager.BringIn("b");
        // A press cuts the fade short, so one frame is enough to leave only the new picture.
        stage.World.Input.Press();
        stage.Wait();
        Assert.Equal([next], stage.World.Renderers);
        manager.BringIn("a", atOnce: true);
        Assert.Equal([left], stage.World.Renderers);
        Assert.Equal(1, left.GroupOpacity);
    }
}
