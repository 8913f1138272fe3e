/*
 * Loads the Gallery level and uses its pieces as a player would, finding them by type or by the
 * text they show. One test goes through the single controls, the other scrolls a long list in four
 * ways and compares its offsets. Each test gets its own stage from the constructor, so the order
 * of steps matters only within a test.
 */
using Zel.Engine;

namespace Zel.Tests;

/// <summary>A player tries everything on the gallery's page.</summary>
public class GalleryTests
{
    private readonly GameStage stage = new();

    public GalleryTests()
    {
        stage.World.LoadLevel("Gallery");
        stage.Wait(.1f);
    }

    [Fact]
    public void Everything_on_the_page_answers()
    {
        var name = stage.World.Find<TextField>()!;
        Assert.True(stage.Click(name));
        // Selecting the old name first makes the typed one replace it. Cancel later brings the old
        // name back, even though Enter has confirmed the new one.
        stage.Press(Key.SelectAll);
        stage.World.Input.Type("สโมสร 東京");
        stage.Wait();
        stage.Press(Key.Enter);
        Assert.Equal("สโมสร 東京", name.Text);
        Assert.True(stage.Click(Button("Cancel")));
        Assert.Equal("Merrow Bay", name.Text);

        Assert.True(stage.Click(Button("ไทย")));
        Assert.Equal((1, true), (stage.World.Find<PanelManager>()!.CurrentIndex, Button("ไทย").IsSelected));

        var town = stage.World.Find<Choice>()!;
        stage.Click(town.Get<LabelButton>()!);
        // The list of the choice is read only now, after the click above has opened it. Index 2 is
        // its third row.
        stage.Click(town.list!.GetItem(2));
        Assert.Equal("Vellmark", town.Get<LabelButton>()!.Text);

        var news = stage.World.FindAll<CheckBox>().Last();
        stage.Click(news);
        Assert.False(news.IsSelected);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_thousand_footballers_scroll_by_drag_wheel_bar_and_key()
    {
        var list = stage.World.Find<GalleryFootballers>()!.List!;
        var (x, y) = (480 + list.Object.Position.X, 320 + list.Object.Position.Y);
        var offsets = new List<float>();

        Drag((x, y - 100), (x, y + 100));
        Note();
        stage.World.Input.Turn(-3);
        stage.Wait(.5f);
        Note();
        var bar = stage.World.Find<ScrollBar>()!.Object.Position;
        // Pulls the bar from near its upper end to the middle of the list, which must give a
        // scroll position of about a half.
        Drag((480 + bar.X, y + 279), (480 + bar.X, y));
        Assert.Equal(.5f, list.ScrollPosition, .03f);
        Note();
        stage.Click(list.GetItem(500));
        // From row 500 twenty steps down lead to 520, which Enter selects. The list has to scroll
        // along to keep that row in view.
        for (var i = 0; i < 20; i++) stage.Press(Key.Down);
        Note();
        stage.Press(Key.Enter);
        Assert.Equal(520, list.SelectedItem?.Index);
        // Each of the four ways scrolls further down than the one before, so the offsets must
        // already be in order, and no two may be equal.
        Assert.Equal(offsets.Order(), offsets);
        Assert.Equal(4, offsets.Distinct().Count());

        void Note() => offsets.Add(list.Scroller.Offset);
    }

    private LabelButton Button(string text) => stage.World.FindAll<LabelButton>().First(b => b.Text == text);

    /// <summary>
    /// Moves in twenty equal parts, a frame each, then rests for .2 seconds before the release, so
    /// the list does not run on from the speed of the drag.
    /// </summary>
    private void Drag((float X, float Y) from, (float X, float Y) to)
    {
        var input = stage.World.Input;
        input.Pointer = new(from.X, from.Y);
        input.Press();
        for (var i = 0; i <= 20; i++)
        {
            stage.Wait();
            input.Pointer = new(from.X + (to.X - from.X) * i / 20, from.Y + (to.Y - from.Y) * i / 20);
        }
        stage.Wait(.2f);
        input.Release();
        stage.Wait(.5f);
    }
}
