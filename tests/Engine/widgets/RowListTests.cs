/*
 * Checks scrolling, selecting, snapping, keyboard focus and the coming and going of rows in a
 * RowList. The constructor puts the list on a Stage, which plays the user's clicks, drags and keys
 * and lets frames pass; Fill adds rows and waits a frame, so that they stand in place before a
 * test acts. Its rows are 100 high in a window of 300, so n rows scroll by n · 100 - 300, and
 * ScrollPosition is the share of that from 0 to 1. The window reaches from y = 150 down to -150,
 * with the first row at 100.
 */
using Zel.Engine;

namespace Zel.Tests;

public class RowListTests
{
    private readonly RowList list = new() { ViewSize = new(200, 300) };
    private readonly Stage stage;

    public RowListTests() => stage = new(new SceneObject("List") { Components = { list } });

    [Fact]
    public void Only_rows_in_or_next_to_the_window_are_awake()
    {
        Fill(1000);
        Assert.Equal([0, 1, 2, 3, 4], Awake());
        list.ScrollPosition = .5f;
        stage.Wait();
        // Half of 99,700 is 49,850, so the window shows rows 498 to 501, and at least one more on
        // either side is awake.
        Assert.Equal([497, 498, 499, 500, 501, 502], Awake()[..6]);
        Assert.True(Awake().Length <= 7);
        // Whoever switches a whole panel on wakes all rows; they fall asleep again.
        list.Object.SetActiveRecursively(true);
        stage.Wait();
        Assert.True(Awake().Length <= 7);
        list.ScrollPosition = 1;
        stage.Wait();
        Assert.Equal(999, Awake()[^1]);
        Assert.Equal(-100, list.GetItem(999).Object.Position.Y, .01f);
    }

    [Fact]
    public void A_drag_that_begins_on_a_row_scrolls_and_a_tap_selects()
    {
        Fill(10);
        stage.Drag(new(0, -100), new(0, 50));
        Assert.Null(list.SelectedItem);
        Assert.InRange(list.ScrollPosition * 700, 130, 150);
        stage.Click(0, 100);
        // The list has scrolled by about 140, so the point 50 below the window's top lies on row
        // 1.
        Assert.Equal(1, list.SelectedItem?.Index);
        list.touchScroll = false;
        var before = list.ScrollPosition;
        stage.Drag(new(0, -100), new(0, 50));
        Assert.Equal(before, list.ScrollPosition);
    }

    [Fact]
    public void The_second_half_of_a_double_click_picks_no_row_but_may_begin_a_drag()
    {
        var cover = new TouchButton { Size = new(200, 300) };
        // Lies in front and takes the first click. Once it is hidden, the second click falls on
        // the row behind it.
        stage.World.Add(new("Cover") { LocalPosition = new(0, 0, -10), Components = { cover } });
        Fill(10);
        stage.Click(0, -100);
        cover.Object.ActiveSelf = false;
        stage.Click(0, -100);
        Assert.Null(list.SelectedItem);
        stage.Drag(new(0, -100), new(0, 50));
        Assert.InRange(list.ScrollPosition * 700, 130, 150);
    }

    [Fact]
    public void A_tap_that_stops_running_rows_is_no_first_half()
    {
        Fill(30);
        // Without a hold before the release the rows run on, and the next click only stops them.
        stage.Drag(new(0, -100), new(0, 0), frames: 5, hold: 0);
        stage.Click(0, 50);
        Assert.Null(list.SelectedItem);
        list.ScrollPosition = .5f;
        // Comes right after the stopping click and in the same place, yet must count as a click of
        // its own.
        stage.Click(0, 50);
        Assert.NotNull(list.SelectedItem);
    }

    [Fact]
    public void A_quick_click_after_a_notch_of_the_wheel_picks_the_row_that_has_come()
    {
        Fill(10);
        stage.Click(0, 0);
        Assert.Equal(1, list.SelectedItem?.Index);
        // One notch scrolls by 90, so the middle of the window goes from 150 to 240, from row 1 to
        // row 2.
        stage.World.Input.Turn(-1);
        stage.WaitSeconds(.2f);
        stage.Click(0, 0);
        Assert.Equal(2, list.SelectedItem?.Index);
    }

    [Fact]
    public void A_throw_runs_on_and_a_snapping_list_rests_on_a_row()
    {
        Fill(30);
        stage.Drag(new(0, -100), new(0, 0), frames: 5, hold: 0);
        var released = list.ScrollPosition * 2700;
        stage.WaitSeconds(3);
        Assert.False(list.Scroller.IsMoving);
        Assert.True(list.ScrollPosition * 2700 > released + 50);

        ListItem? snapped = null;
        list.ItemSnapped = row => snapped = row;
        list.Snaps = true;
        stage.Drag(new(0, -100), new(0, 20));
        stage.WaitSeconds(2);
        // 30 rows leave 27 steps of one row, so a whole number means that a row begins at the top
        // edge.
        Assert.Equal(0, list.ScrollPosition * 27 % 1, .001f);
        // The snapped row is the middle one of the three in view, one after the top row.
        Assert.Equal((int)MathF.Round(list.ScrollPosition * 27) + 1, snapped?.Index);

        // Also when something takes the touch away in the middle of it.
        stage.Point(0, -100);
        stage.World.Input.Press();
        stage.Wait();
        stage.Point(0, -30);
        // The button is still down here, so no release tells the list to let go; it must end the
        // drag and snap all the same.
        stage.World.Touches.Mask = 0;
        stage.WaitSeconds(2);
        Assert.False(list.IsDragged);
        Assert.Equal(0, list.ScrollPosition * 27 % 1, .001f);
    }

    [Fact]
    public void Rows_that_come_and_go_leave_the_others_numbered_and_in_place()
    {
        Fill(5);
        list.SetSelectedItem(1);
        list.RemoveItem(1, animate: true);
        Assert.Null(list.SelectedItem);
        stage.Wait();
        // The row below moves up from -100 to 0, and after one frame it is under way.
        Assert.InRange(list.GetItem(1).Object.Position.Y, -99, -1);
        stage.WaitSeconds(1);
        Assert.Equal(0, list.GetItem(1).Object.Position.Y, .01f);
        list.InsertItem(Row("new"), 0);
        stage.Wait();
        Assert.Equal(["new", "0", "2", "3", "4"], Enumerable.Range(0, list.Count).Select(i => list.GetItem(i).Name));
        var rows = Enumerable.Range(0, 5).Select(list.GetItem);
        Assert.All(rows, (row, i) => Assert.Equal((i, 100 - i * 100f), (row.Index, row.Object.Position.Y)));
        Assert.Equal(rows.Take(3), stage.World.Focus.FindStops().Take(3));
        list.ClearList();
        stage.Wait();
        Assert.Empty(list.Content.Children);
    }

    [Fact]
    public void The_wheel_and_the_arrow_keys_go_through_the_rows()
    {
        Fill(20);
        stage.Point(0, 0);
        stage.World.Input.Turn(-1);
        stage.WaitSeconds(.5f);
        Assert.Equal(90, list.ScrollPosition * 1700, .1f);
        stage.Click(0, 0);
        for (var i = 0; i < 10; i++) stage.Press(Key.Down);
        stage.Press(Key.Enter);
        // The click falls at 90 + 150 = 240, on row 2, and ten steps from there lead to 12.
        Assert.Equal(12, list.SelectedItem?.Index);
        Assert.InRange(list.SelectedItem!.Object.Position.Y, -100, 100);
    }

    [Theory]
    [InlineData(false, false, 90, 0)]
    [InlineData(false, true, 100, 0)]
    [InlineData(true, false, 90, 90)]
    [InlineData(true, true, 100, 100)]
    public void Parts_of_a_notch_add_up_and_only_lying_lists_answer_a_wheel_that_is_turned_sideways(
        bool isHorizontal, bool snaps, float byWheel, float bySwipe)
    {
        (list.IsHorizontal, list.Snaps, list.ViewSize) = (isHorizontal, snaps, new(300));
        for (var i = 0; i < 20; i++) list.InsertItem(new($"{i}") { Components = { new ListItem { Size = new(100) } } });
        stage.Point(0, 0);
        // Ten parts of -.1 make one notch, which is 90, or 100 when the list snaps to a row. The
        // smaller sideways part must not change the sum, in a lying list either.
        Assert.Equal(byWheel, Turn(-.1f, .05f), .1f);
        Assert.Equal(bySwipe, Turn(.05f, -.1f), .1f);

        float Turn(float notches, float sideways)
        {
            list.Scroller.JumpTo(0);
            for (var part = 0; part < 10; part++)
            {
                stage.World.Input.Turn(notches, sideways);
                stage.Wait();
            }
            stage.WaitSeconds(.5f);
            return list.Scroller.Offset;
        }
    }

    [Fact]
    public void The_keyboard_stays_in_its_row_when_all_rows_are_made_anew()
    {
        Fill(3);
        stage.Press(Key.Tab);
        stage.Press(Key.End);
        list.ClearList();
        Fill(2);
        stage.Wait();
        // The focus was on row 2, which no longer exists, so the last row takes its place.
        Assert.Same(list.GetItem(1), stage.World.Focus.Current);
    }

    [Fact]
    public void The_keyboard_does_not_leave_the_one_row_that_stands_before_a_mask()
    {
        Fill(20);
        stage.World.Add(new("Mask") { LocalPosition = new(0, 0, -5), Components = { new TouchButton { Size = new(1000) } } });
        var lit = list.GetItem(1);
        // A smaller z is nearer: -10 brings this row before the mask at -5, which still covers the
        // others.
        lit.Object.Position = lit.Object.Position with { Z = -10 };
        stage.World.Focus.Show(lit);
        foreach (var key in new[] { Key.End, Key.Down, Key.Home })
        {
            stage.Press(key);
            Assert.Same(lit, stage.World.Focus.Current);
            Assert.True(stage.World.Touches.CanReach(lit));
        }
    }

    [Fact]
    public void The_keyboard_sees_whole_rows_and_keeps_to_its_column()
    {
        Fill(20);
        for (var i = 0; i < 20; i++)
            foreach (var x in new[] { 20f, 70f })
                list.GetItem(i).Object.Children.Add(new SceneObject($"{i} at {x}")
                {
                    LocalPosition = new(x, 0, -1), Components = { new TouchButton { Size = new(30) } },
                });
        list.ScrollPosition = 60 / 1700f;
        stage.Wait();
        // An offset of 60 cuts row 0, so Tab starts at row 1. Each row gives three stops, itself
        // and two buttons; the ninth is the second button of row 3, and the list scrolls 40
        // further to show that row whole.
        Assert.Equal("3 at 70", After(Key.Tab, 9));
        Assert.Equal(100, list.ScrollPosition * 1700, .1f);
        // Tab goes round the rows in view instead of on to row 4.
        Assert.Equal("1", After(Key.Tab));
        Assert.Equal("1 at 70", After(Key.Tab, 2));
        Assert.Equal("2 at 70", After(Key.Down));
        // A page is three rows: 2, 5, 8.
        Assert.Equal("8 at 70", After(Key.PageDown, 2));
        Assert.Equal("19 at 70", After(Key.End, 2));
        Assert.Equal("18 at 70", After(Key.Up));
        // The heading takes index 18 and has nothing to press, so Up passes over it from the row
        // named 18 to 17.
        list.InsertItem(new("Heading") { Components = { new ListItem { Size = new(200, 40), IsTouchable = false } } }, 18);
        Assert.Equal("17 at 70", After(Key.Up));

        string? After(Key key, int times = 1)
        {
            for (var i = 0; i < times; i++) stage.Press(key);
            return (stage.World.Focus.Current as Component)?.Object.Name;
        }
    }

    [Theory]
    [InlineData(Key.Home, 2, 0)]
    [InlineData(Key.Up, 30, 0)]
    [InlineData(Key.PageUp, 15, 0)]
    [InlineData(Key.End, 2, 1)]
    [InlineData(Key.Down, 30, 1)]
    [InlineData(Key.PageDown, 15, 1)]
    public void The_keyboard_brings_also_rows_into_view_that_have_nothing_to_press(Key key, int presses, float end)
    {
        // Rows 0 and 29 lie beyond the outermost touchable ones, 1 and 28, so the keys must go on
        // scrolling when no further stop is left.
        for (var i = 0; i < 30; i++)
            list.InsertItem(new($"{i}") { Components = { new ListItem { Size = new(200, 100), IsTouchable = i is 1 or 12 or 28 } } });
        stage.Wait();
        list.FocusRow(12);
        for (var i = 0; i < presses; i++)
        {
            stage.Press(key);
            stage.WaitSeconds(.2f);
        }
        Assert.Equal(end, list.ScrollPosition);
    }

    private void Fill(int count)
    {
        for (var i = 0; i < count; i++) list.InsertItem(Row($"{i}"));
        stage.Wait();
    }

    private static SceneObject Row(string name) => new(name) { Components = { new ListItem { Size = new(200, 100) } } };

    private int[] Awake() => [.. Enumerable.Range(0, list.Count).Where(i => list.GetItem(i).IsWorking)];
}
