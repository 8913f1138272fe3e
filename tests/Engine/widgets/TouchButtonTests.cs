/*
 * Checks which clicks and key presses reach a button, and where the keyboard focus goes when
 * pieces vanish, are covered or are replaced. The helper at the end builds buttons that report to
 * one shared Screen, whose list of names is what most tests compare. Stage supplies the pointer,
 * the keys and the frames, and since it steps 60 frames a second, the pauses between presses are
 * exact. Several tests depend on such pauses, because a press soon after another can be taken for
 * the second half of a double one.
 */
using Zel.Engine;

namespace Zel.Tests;

public class TouchButtonTests
{
    /// <summary>
    /// The test framework makes a new instance of the class for each test, so the list of calls
    /// starts empty.
    /// </summary>
    private readonly Screen screen = new();

    [Fact]
    public void A_click_calls_the_target_once_and_a_press_that_ends_elsewhere_calls_nobody()
    {
        var button = Button("a");
        var stage = new Stage(new("Screen") { Components = { screen } }, button.Object);
        stage.Click(button);
        Assert.Equal(["a"], screen.Calls);
        // The button reaches 50 units to each side, so this pull begins on it and lets go far
        // outside.
        stage.Drag(new(0, 0), new(300, 0));
        button.controlIsEnabled = false;
        stage.Click(button);
        Assert.Equal(["a"], screen.Calls);
    }

    /// <summary>
    /// The second click is swallowed just when it comes soon, at the same place and after a real
    /// click: half a second, 12 units of distance or a drag before it each let it through to the
    /// lower button.
    /// </summary>
    [Theory]
    [InlineData(.1f, 0, false, "above")]
    [InlineData(.5f, 0, false, "above below")]
    [InlineData(.1f, 12, false, "above below")]
    [InlineData(.1f, 0, true, "below")]
    public void The_second_half_of_a_double_click_presses_nothing_that_the_first_has_uncovered(
        float pause, float way, bool isAfterDrag, string pressed)
    {
        var (above, below) = (Button("above"), Button("below"));
        // The camera looks from z -500, so -10 is nearer to it and this button covers the other at
        // the same place.
        above.Object.LocalPosition = new(0, 0, -10);
        var stage = new Stage(new("Screen") { Components = { screen } }, above.Object, below.Object);
        // The drag begins on the upper button and ends 200 units away, so it calls nothing and is
        // no first half of a double click.
        if (isAfterDrag) stage.Drag(new(0, 0), new(0, 200), frames: 3, hold: 0);
        else stage.Click(0, 0);
        stage.Wait();
        above.Object.ActiveSelf = false;
        stage.WaitSeconds(pause);
        stage.Click(way, 0);
        stage.Wait();
        Assert.Equal(pressed, string.Join(' ', screen.Calls));
    }

    /// <summary>
    /// The guard against double clicks must not slow down a player who presses the same button
    /// again and again: five clicks and five keys make ten calls.
    /// </summary>
    [Fact]
    public void Quick_clicks_and_presses_of_Enter_on_one_button_all_count()
    {
        var button = Button("a");
        var stage = new Stage(new("Screen") { Components = { screen } }, button.Object);
        for (var i = 0; i < 5; i++) stage.Click(button);
        stage.World.Focus.Show(button);
        for (var i = 0; i < 5; i++) stage.Press(Key.Enter);
        stage.Wait();
        Assert.Equal(10, screen.Calls.Count);
    }

    /// <summary>
    /// A pause of .1 seconds swallows the second Enter and one of .35 does not. Another key between
    /// them shows that the player has moved on purpose, so even the short pause counts.
    /// </summary>
    [Theory]
    [InlineData(.1f, null, "first")]
    [InlineData(.35f, null, "first second")]
    [InlineData(.1f, Key.Right, "first second")]
    public void The_second_half_of_a_double_press_is_for_the_same_button_unless_another_key_came_between(
        float pause, Key? between, string pressed)
    {
        var (first, second) = (Button("first"), Button("second", 0, 100));
        var stage = new Stage(new("Screen") { Components = { screen } }, first.Object, second.Object);
        stage.World.Focus.Show(first);
        stage.Press(Key.Enter);
        stage.World.Focus.Show(second);
        // Both buttons stand at x 0, so there is none to the right, and the focus is expected to
        // stay on the second.
        if (between is { } key) stage.Press(key);
        stage.WaitSeconds(pause);
        stage.Press(Key.Enter);
        stage.Wait();
        Assert.Equal(pressed, string.Join(' ', screen.Calls));
    }

    [Fact]
    public void A_wary_button_takes_a_double_click_for_one_and_none_that_was_meant_for_the_button_before_it()
    {
        var button = Button("a");
        button.IsWary = true;
        var stage = new Stage(new("Screen") { Components = { screen } }, button.Object);
        // The button has only just appeared, so this click may have been aimed at whatever stood
        // there before.
        stage.Click(button);
        Assert.Empty(screen.Calls);
        // Two rounds of a rest and a double click; each gives one call, so the button recovers
        // after half a second.
        foreach (var _ in (int[])[1, 2])
        {
            stage.WaitSeconds(.5f);
            stage.Click(button);
            stage.Click(button);
        }
        Assert.Equal(["a", "a"], screen.Calls);
    }

    /// <summary>
    /// The last number says how many of the ten presses at the end are taken.
    /// </summary>
    [Theory]
    [InlineData(Key.Enter, false, 1)]
    [InlineData(Key.Space, false, 1)]
    [InlineData(Key.Enter, true, 3)]
    public void A_wary_button_answers_the_first_key_at_once_and_none_that_follows_another_too_soon(Key key, bool isHarmless, int taken)
    {
        var (before, button) = (Button("before", 0, 100), Button("a"));
        (button.IsWary, button.IsHarmless, button.Object.ActiveSelf) = (true, isHarmless, false);
        var stage = new Stage(new("Screen") { Components = { screen } }, before.Object, button.Object);
        stage.World.Focus.Show(before);
        stage.Press(key);
        button.Object.ActiveSelf = true;
        stage.World.Focus.Show(button);
        // This key follows the one for the button before it within a few frames, so the newly
        // shown button must ignore it.
        stage.Press(key);
        stage.Wait();
        Assert.Equal(["before"], screen.Calls);

        // It has just come, but nobody has pressed anything for a while.
        button.Object.ActiveSelf = false;
        stage.WaitSeconds(.5f);
        button.Object.ActiveSelf = true;
        stage.World.Focus.Show(button);
        // The presses come 8 frames apart, about .13 seconds, and span 1.2 seconds in all. A plain
        // wary button takes just the first, so ignored presses hold it back too, for half a second
        // of rest was enough before. A harmless one lets a press through now and then, three in
        // all.
        for (var i = 0; i < 10; i++)
        {
            stage.Press(key);
            stage.Wait();
            // Checked from the first round on, since the first key must be answered without delay.
            Assert.Contains("a", screen.Calls);
            stage.WaitSeconds(.1f);
        }
        Assert.Equal(taken, screen.Calls.Count(call => call == "a"));
    }

    [Fact]
    public void A_space_that_is_typed_does_not_hold_up_the_Enter_behind_it()
    {
        var (field, button) = (new TextInput { Size = new(100, 40) }, Button("a"));
        button.IsWary = true;
        var place = new SceneObject("Field") { LocalPosition = new(0, 100, 0), Components = { field } };
        var stage = new Stage(new("Screen") { Components = { screen } }, place, button.Object);
        stage.World.Focus.Show(field);
        // The space goes into the text, so it must not count as a press that makes the wary button
        // refuse the Enter.
        stage.Press(Key.Space);
        stage.World.Focus.Show(button);
        stage.Press(Key.Enter);
        stage.Wait();
        Assert.Equal(["a"], screen.Calls);
    }

    [Fact]
    public void The_keyboard_reaches_what_a_click_could_reach_as_the_tree_is_written_and_the_level_first()
    {
        // The right button stands 4 units higher than the left one and still comes second, so
        // small differences in height do not decide the order.
        var (left, right) = (Button("left", -200, 100), Button("right", 200, 104));
        var (below, covered) = (Button("below", -300, -100), Button("covered", 200, -100));
        var mask = Button("mask", 200, -100);
        // Moved nearer to the camera, this button hides the covered one, which the keyboard must
        // then skip as a click would.
        mask.Object.LocalPosition += new System.Numerics.Vector3(0, 0, -10);
        below.Object.KeepAcrossLevels = true;
        // The kept button is written first but expected after those of the level.
        var buttons = new[] { below, covered, left, right, mask }.Select(b => b.Object);
        var stage = new Stage([new("Screen") { Components = { screen } }, .. buttons]);
        for (var i = 0; i < 5; i++)
        {
            stage.Press(Key.Tab);
            stage.Press(Key.Enter);
        }
        // The fifth Tab goes round to the beginning again.
        Assert.Equal(["left", "right", "mask", "below", "left"], screen.Calls);
        Assert.True(left.State.HasFlag(FaceState.Focused));
        stage.Click(left);
        // A click takes the focus mark away again, leaving only the pointer's own.
        Assert.Equal(FaceState.Hovered, left.State);
    }

    [Fact]
    public void The_keyboard_goes_on_near_a_piece_that_is_gone()
    {
        var rows = new[] { Button("first", 0, 100), Button("second"), Button("third", 0, -100) };
        var list = new SceneObject("List");
        foreach (var row in rows) list.Children.Add(row.Object);
        var stage = new Stage(new("Screen") { Components = { screen } }, Button("top", 0, 200).Object, list);
        // Each row is focused and then destroyed before Tab: the first leads to the second, the
        // second to the third, and the third, with the list now empty, round to the top button.
        foreach (var row in rows)
        {
            stage.World.Focus.Set(row);
            row.Object.Destroy();
            stage.Press(Key.Tab);
            stage.Press(Key.Enter);
        }
        Assert.Equal(["second", "third", "top"], screen.Calls);
    }

    [Fact]
    public void The_keyboard_goes_through_the_rows_as_they_lie_and_on_at_the_same_one_when_they_are_made_anew()
    {
        var list = new RowList { ViewSize = new(200, 400) };
        var stage = new Stage(new("Screen") { Components = { screen } }, new SceneObject("List") { Components = { list } });
        Fill("old", 4);
        Assert.Equal([0, 1, 2, 3], stage.World.Focus.FindStops().Cast<ListItem>().Select(row => row.Index));
        // Row 2 is focused and all rows are made anew. Tab must land on the new row 2, neither on
        // the one after it nor back at the start.
        stage.World.Focus.Set(list.GetItem(2));
        list.ClearList();
        Fill("new", 3);
        stage.Press(Key.Tab);
        Assert.Same(list.GetItem(2), stage.World.Focus.Current);

        // Each row is inserted at index 0, so the rows lie in the reverse of the order they were
        // made in; an order taken from their making would show up as 3, 2, 1, 0.
        void Fill(string name, int count)
        {
            for (var i = 0; i < count; i++) list.InsertItem(new(name) { Components = { new ListItem { Size = new(200, 100) } } }, 0);
            stage.Wait();
        }
    }

    [Fact]
    public void After_a_choice_from_the_menu_the_keyboard_goes_on_in_the_page()
    {
        var (chosen, other, page) = (Button("chosen"), Button("other", 0, -100), Button("page", 0, 100));
        var stage = new Stage(new("Screen") { Components = { screen } }, chosen.Object, other.Object);
        // The screen and both menu buttons outlive the change of level, so the other menu button
        // is still there to compete for the focus.
        foreach (var root in stage.World.Roots) root.KeepAcrossLevels = true;
        stage.World.Catalogue.AddLevel("Page", () => [page.Object]);
        stage.Click(chosen);
        // The level is exchanged during a step, so the page exists only after the wait.
        stage.World.LoadLevel("Page");
        stage.Wait();
        stage.Press(Key.Tab);
        stage.Press(Key.Enter);
        Assert.Equal(["chosen", "page"], screen.Calls);
    }

    [Fact]
    public void The_keyboard_comes_back_to_what_lay_behind_a_window()
    {
        var (top, row, below, window) = (Button("top", 0, 200), Button("row"), Button("below", 0, -200), Button("window"));
        (window.Object.LocalPosition, window.Object.ActiveSelf) = (new(0, 0, -10), false);
        var stage = new Stage(new("Screen") { Components = { screen } }, top.Object, row.Object, below.Object, window.Object);
        // The focus goes from the row to the window that covers it. Once the window is gone, Tab
        // must count from the row, not from the top, and so reaches the button below.
        stage.World.Focus.Set(row);
        window.Object.ActiveSelf = true;
        stage.World.Focus.Set(window);
        window.Object.Destroy();
        stage.Press(Key.Tab);
        stage.Press(Key.Enter);
        Assert.Equal(["below"], screen.Calls);
    }

    /// <summary>
    /// The bar is a sibling of the dialog and would be its nearest neighbour, yet the first Tab
    /// must go to the page. The disabled button is passed over, and later Tabs alternate between
    /// page and bar.
    /// </summary>
    [Fact]
    public void After_a_dialog_the_keyboard_goes_to_the_page_and_not_to_the_bars_beside_the_dialog()
    {
        var (bar, dialog, off, page) = (Button("bar", 0, 200), Button("dialog"), Button("off", 0, -100), Button("page", 0, -200));
        off.controlIsEnabled = false;
        var keeper = new SceneObject("Keeper") { KeepAcrossLevels = true, Children = { bar.Object, dialog.Object } };
        var kept = new SceneObject("Kept page") { KeepAcrossLevels = true, Children = { off.Object, page.Object } };
        var stage = new Stage(new("Screen") { Components = { screen } }, keeper, kept);
        stage.World.Focus.Set(dialog);
        dialog.Object.Destroy();
        for (var i = 0; i < 3; i++)
        {
            stage.Press(Key.Tab);
            stage.Press(Key.Enter);
        }
        Assert.Equal(["page", "bar", "page"], screen.Calls);
    }

    [Fact]
    public void Nothing_is_touched_outside_its_window_or_while_the_interface_is_off()
    {
        var button = Button("a", 60, 0);
        var stage = new Stage(
            new("Screen") { Components = { screen } },
            new("Window") { Components = { new ClipArea { Size = new(100, 100) } }, Children = { button.Object } });
        // The window ends at x 50 and the button reaches from 10 to 110, so 70 hits the button
        // outside the window and 40 hits it inside.
        stage.Click(70, 0);
        stage.Click(40, 0);
        Assert.Single(screen.Calls);
        // With an empty mask the same click that has just counted reaches nothing.
        stage.World.Touches.Mask = 0;
        stage.Click(40, 0);
        Assert.Single(screen.Calls);
    }

    /// <summary>
    /// Every button calls the same method of the screen, so Clicked first leaves the button's name
    /// there for OnClick to record. This needs Clicked to run before the method is invoked. The
    /// object made here is reached through the button's Object.
    /// </summary>
    private TouchButton Button(string name, float x = 0, float y = 0)
    {
        var button = new TouchButton { Size = new(100, 40), scriptWithMethodToInvoke = screen, methodToInvoke = nameof(Screen.OnClick) };
        button.Clicked = () => screen.Next = name;
        _ = new SceneObject(name) { LocalPosition = new(x, y, 0), Components = { button } };
        return button;
    }

    private sealed class Screen : Component
    {
        public string Next = "";
        public List<string> Calls { get; } = [];

        public void OnClick() => Calls.Add(Next);
    }
}
