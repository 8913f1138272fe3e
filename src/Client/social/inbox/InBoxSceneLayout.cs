/*
 * Builds the in-box level: the page frame, the scene component and its four panels. Build creates
 * the frame first, because the scene's panel stack needs the frame's body, then the scene, and
 * then the panels, which need the scene's guard and handlers. The Put methods each lay out one
 * region and return what the caller has to pass on or store. Positions in the head and foot are
 * counted leftwards from the right edge, hence the many negative offsets.
 */
using Zel.Engine;
using Zel.Network;
using static Zel.Piece;
using Panels = Zel.Social.InBoxScene.Panel;

namespace Zel.Social;

internal static class InBoxSceneLayout
{
    private const float TabWidth = 104, AllWidth = 148, FilterWidth = 108, Gap = 12, CaptionWidth = 60;
    private const float FootHeight = 56, FieldWidth = 72, GiftHeight = 76, PulseTime = 1.2f;

    /// <summary>
    /// The order must follow the Panel enum from LIST on, since a tab's index is added to LIST: tab
    /// 2 gives 1 + 2 = 3, which is SENDHISTORY. FRIEND has no tab.
    /// </summary>
    private static readonly string[] tabs = ["C_INBOX_TAB_LIST", "C_INBOX_TAB_RECEIVED", "C_INBOX_TAB_SENT"];

    [Level("Inbox")]
    private static IEnumerable<SceneObject> Build()
    {
        // Declared ahead of the frame because the tab handler captures the variable. It is read
        // only when a tab is chosen, and by then it has been assigned.
        InBoxScene scene = null!;
        var page = new PageFrame
        {
            Title = "C_MENUBAR_LABEL_INBOX",
            Tabs = new()
            {
                Texts = [.. tabs.Select(TextDataManager.Change)], TabSize = new(TabWidth, Theme.TabHeight),
                Chosen = tab => scene.ClickTab(Panels.LIST + tab),
            },
        };
        scene = new()
        {
            mPanelManager = new(page.Body),
            Tabs = page.Tabs,
            Waiting = new() { Write = count => $"{count:N0}" },
            FilterMark = At(FilterWidth / 2 - 4, Theme.TabHeight / 2 - 4, -.5f, new Panel { Fill = Theme.Success, Size = new(12) }),
            ListButtons = new("Buttons") { IsSwitchedAlone = true },
        };
        // PutHead runs as an argument here, so the button that collects everything exists before
        // the list panel, which switches it on and off. It also uses FilterMark, Waiting and
        // ListButtons, which must be set by now.
        scene.mInBoxListPanel = PutList(scene.mPanelManager.Add(Panels.LIST), scene, PutHead(page.Head, scene));
        // Both histories share one panel class and differ only in the request and the text for an
        // empty list.
        scene.mInBoxHistoryListPanel = PutHistory(
            scene.mPanelManager.Add(Panels.HISTORY), InBoxHistoryListPanel.Of(
                scene.Guard, (done, number) => new MessageGetUserBoxHistoryItems(done, number), "C_INBOX_LABEL_NOTHING_RECEIVED"));
        scene.mInBoxSendHistoryListPanel = PutHistory(
            scene.mPanelManager.Add(Panels.SENDHISTORY), InBoxHistoryListPanel.Of(
                scene.Guard, (done, number) => new MessageGetUserBoxSendHistoryItems(done, number), "C_INBOX_LABEL_NOTHING_SENT"));
        scene.mInBoxFriendPanel = PutFriends(scene.mPanelManager.Add(Panels.FRIEND), scene);
        // The panels have to be assigned before the scene starts, because OnStart fetches the
        // in-box and fills the list panel.
        return [InterfaceCamera.Create(), page.Create(scene)];
    }

    /// <summary>Returns the button that collects everything.</summary>
    private static LabelButton PutHead(Area head, InBoxScene scene)
    {
        var all = new LabelButton
        {
            Kind = ButtonKind.Primary, Size = new(AllWidth, Theme.TabHeight), textId = "C_COMMON_GET_ALL",
            Clicked = scene.receiveMultiInBoxItem, IsWary = true,
        };
        // Its centre lies at -148 - 12 - 54 = -214, so it spans -268 to -160 and leaves a gap of
        // 12 before the button on the right.
        var filter = At(-AllWidth - Gap - FilterWidth / 2, 0, new LabelButton
        {
            Icon = "filter", Size = new(FilterWidth, Theme.TabHeight), textId = "C_INBOX_BUTTON_FILTER", Clicked = scene.onClickFilter,
        });
        // Hidden until the scene applies the filter and finds that it isn't the default.
        scene.FilterMark.ActiveSelf = false;
        filter.Children.Add(scene.FilterMark);

        // -148 - 108 - 24 - 60 = -340 is the left edge of the caption, which ends at -280, one gap
        // short of the filter button.
        var captionX = -AllWidth - FilterWidth - 2 * Gap - CaptionWidth;
        // The pivot at the right edge lets the number grow leftwards, away from the caption, as it
        // gains digits.
        var hero = new TextDrawing { Style = TextStyles.BoardValue with { Colour = Theme.Accent }, Pivot = new(1, .5f) };
        SceneObject[] pieces =
        [
            At(captionX - Gap / 2, 0, hero, scene.Waiting),
            At(captionX, -12, TextLine.Left(TextDataManager.Change("C_INBOX_LABEL_WAITING"), TextStyles.Label, CaptionWidth)),
            filter, At(-AllWidth / 2, 0, all, new EnterKey()),
        ];
        // Gathered under one object, so that BringIn can hide them all at once when another panel
        // than the list is shown.
        foreach (var piece in pieces) scene.ListButtons.Children.Add(piece);
        head.Put(Edge.Right, Slant.Overhang(Theme.TabHeight), 0, scene.ListButtons);
        return all;
    }

    private static InBoxListPanel PutList(Area area, InBoxScene scene, LabelButton all)
    {
        // Four digits let the player go beyond page 999, where the arrows stop. A number that is
        // too high is clamped to the last page by goToPage.
        var field = new TextField { Size = new(FieldWidth, Theme.HitMinimum), IsNumber = true, MaxLength = 4, IsInForm = false };
        var words = TextDataManager.Change("C_INBOX_LABEL_GO_TO");
        var caption = At(-FieldWidth - Gap, 0, TextLine.Right(words, TextStyles.Label with { Colour = Theme.Text }, 120));
        caption.Add(new AtStart(() => caption.ColourTo(Theme.Muted, PulseTime, withChildren: true).Looping(LoopType.PingPong)));
        // Starts hidden; the list panel shows it once there is more than one page.
        var jump = new SceneObject("Jump")
        {
            ActiveSelf = false,
            Children =
            {
                caption,
                At(-FieldWidth / 2, 0, -1, field),
            },
        };
        // The panel's constructor hooks itself to the field and disables the button, so neither
        // needs a handler for paging here.
        var panel = new InBoxListPanel(entry => InBoxRows.Waiting(entry, scene), field, all) { Jump = jump };
        // The jump's parts extend left from its origin, so it is set one pager width and two gaps
        // in from the right, clear of the pager.
        PutPages(area, panel.List, panel.Range, panel.Pages).Put(Edge.BottomRight, PagerBar.Width + 2 * Gap, FootHeight / 2, jump);
        return panel;
    }

    private static InBoxHistoryListPanel PutHistory(Area area, InBoxHistoryListPanel panel)
    {
        PutPages(area, panel.List, panel.Range, panel.Pages);
        return panel;
    }

    /// <summary>
    /// The list stops FootHeight above the bottom, and the range and pager are centred in that
    /// strip. The area is returned so that PutList can add the jump to the same strip.
    /// </summary>
    private static Area PutPages(Area area, ListPane list, Label range, PagerBar pages) => area
        .Fill(list, bottom: FootHeight)
        .Put(Edge.BottomLeft, 0, FootHeight / 2, range)
        .Put(Edge.BottomRight, PagerBar.Width / 2, FootHeight / 2, pages);

    private static InBoxFriendPanel PutFriends(Area area, InBoxScene scene)
    {
        var panel = new InBoxFriendPanel(scene);
        // Goes back without a new fetch, so the list keeps its page.
        var back = new LabelButton { Icon = "arrow-left", Size = new(Theme.HitMinimum), Clicked = scene.LeaveFriends };
        var question = TextLine.Left(TextDataManager.Change("C_INBOX_LABEL_CHOOSE_FRIEND"), TextStyles.Heading, 260);
        var line = Theme.RowHeight / 2;
        // The list begins GiftHeight below the top, which leaves a band for the way back, the
        // question, the footballer and the fee, all on one line.
        area.Fill(panel.List, top: GiftHeight)
            .Put(Edge.TopLeft, Theme.HitMinimum / 2, line, back, new EscapeKey())
            .Put(Edge.TopLeft, Theme.HitMinimum + Gap, line, question)
            .Put(Edge.TopLeft, 360, line, panel.Gift)
            .Put(Edge.TopRight, 0, line, panel.Fee);
        return panel;
    }
}
