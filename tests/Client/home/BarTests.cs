/*
 * Checks the menu bar and the status bar around the top page of an invented club. The constructor
 * opens the page anew for each test, and the tests then change game constants through Set or the
 * club's data directly and wait for the bars to follow. Both are static and shared, so Dispose
 * loads the constants again and leaves the game.
 */
using Zel.Engine;
using Zel.Home;

namespace Zel.Tests;

/// <summary>Menu and status bar, around the top page of a club.</summary>
public sealed class BarTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly GameMenuBar menu;

    public BarTests()
    {
        InventedClub.OpenTopPage(stage.World);
        // The menu is looked up after this wait, when the page has had time to appear.
        stage.Wait(2.2f);
        menu = stage.World.Find<GameMenuBar>()!;
    }

    public void Dispose()
    {
        GameConstantDataManager.Instance.LocalSetup();
        GameStateManager.ExitGame(force: true);
    }

    /// <summary>
    /// The shift is what has to be added to a scene's number to get its place in the menu. Barcode
    /// is 7: without cup and legend it is at 7 - 2 = 5, and once the board is over one more item is
    /// gone, so it is at 7 - 3 = 4.
    /// </summary>
    [Theory]
    [InlineData(Tutorial2State.PROGRESS.START, 5, -2)]
    [InlineData(Tutorial2State.PROGRESS.END, 4, -3)]
    public void Items_come_and_go_and_the_others_keep_their_scenes(Tutorial2State.PROGRESS board, int place, int shift)
    {
        Set("DISPLAY_CUP", 0);
        Set("LEGEND_ONOFF", 0);
        Set("DISPLAY_BARCODE", 1);
        GameStateManager.UserData.Value!.tutorial2.progress = board;
        stage.Wait();
        Assert.Equal((GameScene.Barcode, shift),
            (((MenuItem)menu.menuList.GetItem(place)).Scene, menu.GetAdjustIdx((int)GameScene.Barcode)));
        Assert.Equal(GameScene.Top, Chosen);

        Set("DISPLAY_CUP", 1);
        Set("LEGEND_ONOFF", 1);
        stage.Wait();
        // Cup and legend are back in front of Barcode, so its shift grows by two, to 0 or -1.
        Assert.Equal(shift + 2, menu.GetAdjustIdx((int)GameScene.Barcode));
    }

    [Fact]
    public void An_arrow_leads_only_where_more_items_are_in_windows_of_any_width()
    {
        for (var width = 1000; width <= 2800; width += 50)
        {
            stage.World.Screen.Resize(width, 1000);
            // From then on there is room for all of them.
            var hasMore = width < 2650;
            foreach (var scene in (GameScene[])[GameScene.Config, GameScene.Top])
            {
                // The pair stands for back and forward. At Config there can be more items behind,
                // at Top more ahead, and in a window wide enough for all of them neither arrow
                // shows.
                var arrows = scene == GameScene.Config ? (hasMore, false) : (false, hasMore);
                menu.Select((int)scene + menu.GetAdjustIdx((int)scene));
                stage.Wait(1);
                // Width and scene stand on both sides so that a failure tells where it happened.
                Assert.Equal((width, scene, arrows), (width, scene, (menu.Back.ActiveSelf, menu.Forward.ActiveSelf)));
            }
        }
    }

    [Fact]
    public void Every_item_of_the_menu_has_a_level_behind_it()
    {
        var levels = new Catalogue(typeof(Theme).Assembly);
        // The board of missions opens over the scene on show.
        var shown = menu.Items.Where(item => item.List is not null && item.Scene != GameScene.Tutorial2).ToList();
        // Assert.All passes on an empty list, so this makes sure that there is something to check.
        Assert.NotEmpty(shown);
        Assert.All(shown, item => Assert.True(levels.HasLevel(item.Scene.GetLabel()), item.Scene.ToString()));
    }

    [Fact]
    public void Who_can_not_go_on_is_told_so_and_stays()
    {
        // The constant turns the restriction on and the next line makes the club a newcomer; the
        // test sets both.
        Set("NEWBIE_ENALBE", 1);
        GameStateManager.UserData.Value!.is_newbie = 1;
        // The item has to be scrolled into view before it can be clicked.
        menu.menuList.ScrollToItem(menu.Items[(int)GameScene.Trade]);
        stage.Wait();
        Assert.True(stage.Click(menu.Items[(int)GameScene.Trade]));
        Assert.Equal(TextDataManager.Change("ERROR_MSG_NEWBIE_RESTRICT_TRADE"), stage.World.Find<SystemDialog>()!.pageMessage);
        Assert.Equal(GameScene.Top, Chosen);
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(-5, null)]
    [InlineData(7, 7)]
    [InlineData(1000, 999)]
    public void A_badge_counts_up_to_three_digits(int number, int? shown)
    {
        menu.SetInboxNum(number);
        var badge = menu.labelInbox.Get<BadgeFace>()!;
        // The count says nothing while the badge is off, so it is read only when the badge is
        // enabled. Zero and less turn the badge off, and more than 999 is shown as 999.
        Assert.Equal(shown, badge.Enabled ? badge.Count : null);
    }

    [Fact]
    public void The_status_bar_follows_the_club_and_rests_while_a_popup_is_open()
    {
        var bar = GameStatusBar.Instance!;
        var club = GameStateManager.UserData.Value!;
        (club.game_point, club.training_point, club.seconds_to_recover_training_point) = (999999, 3, 3725);
        bar.UpdateView();
        stage.Wait(1);
        Assert.Equal("999,999", bar.gamePointValue.Get<TextDrawing>()!.Text);
        Assert.Equal("03/20", string.Concat(bar.Training.Value.Parts!.Select(part => part.Text)));
        // 3725 seconds are 1 hour, 2 minutes and 5 seconds, and 3 of 20 points fill .15 of the
        // meter.
        Assert.Equal(("01:02:05", .15f), (bar.Training.Heal.Text, bar.Training.Meter.Value));

        bar.OnButtonClickDescriptionTraining();
        Assert.False(bar.IsButtonEnabled);
        // Called while the description is open, this has to do nothing; Escape closes the
        // description and the buttons work again.
        bar.OnButtonClickChangeDivision();
        Assert.Null(stage.World.Find<SystemDialog>());
        stage.Press(Key.Escape);
        Assert.True(bar.IsButtonEnabled);
    }

    /// <summary>
    /// Null when nothing is selected or the selected entry is no MenuItem.
    /// </summary>
    private GameScene? Chosen => (menu.menuList.SelectedItem as MenuItem)?.Scene;

    /// <summary>
    /// Writes into the shared table, so the value lasts until Dispose loads the constants again.
    /// </summary>
    private static void Set(string constant, int value) => GameConstantDataManager.Get(constant).intValue = value;
}
