using Zel.Engine;

namespace Zel.Home;

/// <summary>The way from any screen to any other. There is one for the whole game.</summary>
public sealed class GameMenuBar : Component, IMenuBar
{
    private const float ICON_BLINK_SPEED = 12, BlinkStep = .04f;
    private const int HalfBlink = 10;

    /// <summary>The menu first shows its far end, then runs to its beginning: so one sees how much there is.</summary>
    private const float OpeningWait = .5f, OpeningTime = 1.5f;

    private OptionalItems optional = null!;
    private bool blActiveBlinkNightCup, blActiveBlinkLegendMission;
    private float wait = OpeningWait, timer;
    private (MenuItem? Item, float Place) marked;
    private (float Room, float Share) shown;

    public required MenuStrip menuList { get; init; }

    /// <summary>All items by scene, also those that are not shown.</summary>
    public required MenuItem[] Items { get; init; }

    /// <summary>The plate under the sign of the scene on show.</summary>
    public required SceneObject Mark { get; init; }

    public required MenuNum labelInvited { get; init; }
    public required MenuNum labelInbox { get; init; }
    public required MenuIcon labelTrade { get; init; }

    public required SceneObject Back { get; init; }
    public required SceneObject Forward { get; init; }

    public int GetAdjustIdx(int index) => -optional.CountHidden((GameScene)index);

    public void Select(int index)
    {
        menuList.SetSelectedItem(index);
        if (wait < 0) menuList.SetPositionToSelectedItem(smooth: true);
    }

    /// <summary>Brings an item into view at once, and keeps the opening run from carrying it off.</summary>
    public SceneObject Reveal(GameScene scene)
    {
        (wait, menuList.ScrollPosition) = (-1, 0);
        menuList.ScrollToItem(Items[(int)scene]);
        menuList.ClipItems();
        return Items[(int)scene].Object;
    }

    public void SetEnableTouchScroll(bool enable) => menuList.touchScroll = enable;

    public void SetInvitedNum(int num) => labelInvited.SetNumber(num);

    public void SetInboxNum(int num) => labelInbox.SetNumber(num);

    public void SetTradeIcon(bool show) => labelTrade.SetIcon(show);

    public void SetBlinkNightCupFlg(bool enable) => blActiveBlinkNightCup = enable;

    public void SetBlinkLegendMissionFlg(bool enable) => blActiveBlinkLegendMission = enable;

    /// <summary>The player has picked an item.</summary>
    public void OnListSelectGotoScene()
    {
        if (menuList.SelectedItem is MenuItem item && !PopupManager.Instance.isPopUpExist()) Goto(item.Scene);
        // Whoever stays where he is also sees it in the menu.
        GameStateManager.UpdateNowScene();
        // The keyboard goes along to the page: its first piece is the next stop, and Enter belongs to its main button.
        World.Focus.Set(null);
    }

    protected override void OnCreate()
    {
        foreach (var item in Items) menuList.InsertItem(item.Object);
        optional = new(menuList, Items, Object);
        optional.Update();
        menuList.ScrollPosition = 1;
        menuList.ValueChanged = OnListSelectGotoScene;
    }

    protected override void OnFrame()
    {
        optional.Update();
        if (wait >= 0 && (wait -= World.Delta) < 0 && menuList.SelectedItem is { } selected) menuList.ScrollToItem(selected, OpeningTime);
        KeepSelectedInView();
        Blink();
        MoveMark();
        Back.ActiveSelf = menuList.ScrollPosition > 0;
        Forward.ActiveSelf = menuList.ShownShare < 1 && menuList.ScrollPosition < 1;
    }

    private static void Goto(GameScene scene)
    {
        var isRookie = GameStateManager.UserData.Value is { IsEstablished: false };
        if (scene == GameScene.Tutorial2) MissionBoard.StartScene();
        else if (scene == GameScene.Trade && isRookie && GameConstantDataManager.Get("NEWBIE_ENALBE").intValue == 1)
            DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change("ERROR_MSG_NEWBIE_RESTRICT_TRADE"));
        else GameStateManager.GotoSceneFromMenuBar(scene);
    }

    /// <summary>A window that gets narrower could push it out.</summary>
    private void KeepSelectedInView()
    {
        var now = (menuList.ViewLength, menuList.ShownShare);
        if (shown == now) return;
        shown = now;
        if (wait < 0) menuList.SetPositionToSelectedItem(smooth: false);
    }

    private void Blink()
    {
        timer += World.Delta;
        var step = (int)(timer * ICON_BLINK_SPEED) % (2 * HalfBlink);
        var alpha = Math.Abs(HalfBlink - step) * BlinkStep;
        Show(GameScene.Tutorial2, true);
        Show(GameScene.Legend, blActiveBlinkLegendMission);
        Show(GameScene.NightRepresentationGame, blActiveBlinkNightCup);

        void Show(GameScene scene, bool isBlinking) => Items[(int)scene].Mask!.Tint = Colour.White with { A = isBlinking ? alpha : 0 };
    }

    /// <summary>The plate glides to another item, but goes along at once when its own is moved.</summary>
    private void MoveMark()
    {
        var item = menuList.SelectedItem as MenuItem;
        var x = item?.Object.LocalPosition.X ?? 0;
        if (marked == (item, x)) return;
        Mark.ActiveSelf = item is not null;
        if (item is not null)
        {
            var place = Mark.LocalPosition with { X = x };
            Mark.MoveTo(place, marked.Item is null || marked.Item == item ? 0 : Theme.TabTime, EaseType.InOutCubic);
        }
        marked = (item, x);
    }
}
