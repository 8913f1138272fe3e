/*
 * Checks page parts that must adapt to their surroundings: a list that follows the window width, a
 * list that reports being empty, and a preview that builds figures when it becomes visible. Each
 * test changes the size, rows or visibility on the stage and then reads positions or child
 * objects.
 */
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Tests;

public class PageFrameTests
{
    private readonly GameStage stage = new();

    [Fact]
    public void Rows_and_buttons_follow_the_width_of_the_window()
    {
        var (list, sell) = (new ListPane(), new LabelButton { Text = "Sell", Size = new(100, 40) });
        var page = new PageFrame { Title = "C_COMMON_GET_ALL", SideWidth = PageFrame.Column };
        page.Body.Fill(list);
        stage.World.Add(page.Create());
        list.Show([sell], button => ListRow.Create(row => row.Put(Edge.Right, 66, 0, button)));
        foreach (var (width, margin) in (ReadOnlySpan<(int, float)>)[(1138, Theme.Margin), (960, Theme.MarginNarrow)])
        {
            stage.World.Screen.Resize(width, 640);
            stage.Wait(.1f);
            // X counts from the middle of the screen. At width 1138 the button stands at 569 - 66
            // = 503 less the margin, at 960 at 414 less the narrow margin.
            Assert.Equal(width / 2 - margin - 66, sell.Object.Position.X, .01f);
            Assert.True(stage.World.Touches.CanReach(sell));
            // The scroll bar must lie in the margin, between the edge of the list and the edge of
            // the window.
            Assert.InRange(stage.World.Find<ScrollBar>()!.Object.Position.X, width / 2 - margin, width / 2);
        }
    }

    [Fact]
    public void A_list_says_that_it_is_empty_only_when_it_knows_and_can_keep_its_place()
    {
        var list = stage.World.Add(new("List")).Add(new ListPane { Size = new(400, 200), Empty = new("gift", "C_COMMON_GET_ALL") });
        // Before the first Show the list does not yet know its content, so it must not claim to be
        // empty.
        Assert.False(list.Empty.IsWorking);
        Show(0);
        Assert.True(list.Empty.IsWorking);
        Show(30);
        list.List.Scroller.JumpTo(500);
        Show(29, keepPlace: true);
        Assert.Equal((false, 500), (list.Empty.IsWorking, list.List.Scroller.Offset));

        void Show(int count, bool keepPlace = false)
        {
            list.Show(Enumerable.Range(0, count), _ => ListRow.Create(_ => { }), keepPlace);
            stage.Wait();
        }
    }

    [Fact]
    public void A_preview_builds_its_men_when_it_is_seen_and_keeps_only_the_last_ones()
    {
        var people = PcFootballerDataManager.AllData;
        // The preview starts inactive, so the looks and the animation are handed over before it
        // can be seen and must be remembered.
        var preview = stage.World.Add(new("Place") { ActiveSelf = false }).Add(new FootballerPreview());
        preview.Show(people.Take(3).Select(man => FootballerLook.Of(man))).Play(PlayerAvatar.AnimationId.F_Joy);
        // Hiding and showing again must leave three figures, all of them playing the animation.
        foreach (var isSeen in (bool[])[true, false, true]) preview.Object.ActiveSelf = isSeen;
        Assert.Equal(3, preview.Figures.Count(figure => figure.IsPlayingAnimation(PlayerAvatar.AnimationId.F_Joy)));
        preview.Show(people.First(man => man.position_id == FootballerPositionType.GK));
        // Single fails if any of the three earlier figures is still among the children.
        var keeper = Assert.Single(preview.Object.GetAllInChildren<PlayerAvatar.AvatarController>());
        Assert.Equal(PlayerAvatar.PlayerType.GoalKeeper, keeper.Infomation.playerType);
        Assert.Empty(stage.Errors);
    }
}
