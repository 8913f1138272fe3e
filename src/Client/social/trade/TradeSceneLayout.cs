/*
 * Builds the trade level: the step line and the help button in the page's head, and in its body
 * one area for each panel that the scene switches between. The scene is made before the panels,
 * because their buttons are bound to its methods, and it joins the page only when all four panels
 * are set, as its start already uses the friend panel. PutExit, PutSentence, PutSecond and PutMain
 * give the later panels a common foot, from left to right.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using static Zel.Social.TradeScene;

namespace Zel.Social;

internal static class TradeSceneLayout
{
    /// <summary>
    /// FootLine is half the foot's height, 34 of 68, so whatever is put on it stands in the middle
    /// of the foot.
    /// </summary>
    private const float StepsLeft = 132, TitleHeight = 44, PagerHeight = 48, FootHeight = 68, FootLine = FootHeight / 2;
    private const float MainWidth = 200, SecondWidth = 148, Gap = 16, FeeWidth = 176;

    /// <summary>
    /// The order must follow the numbers of PANEL_TYPE, because ChangePanel uses them to mark the
    /// step: PANEL_ITEM is 2 and marks C_TRADE_STEP_ITEMS.
    /// </summary>
    private static readonly string[] steps =
        ["C_TRADE_STEP_FRIEND", "C_TRADE_STEP_FOOTBALLERS", "C_TRADE_STEP_ITEMS", "C_TRADE_STEP_CONFIRM"];

    [Level("Trade")]
    private static IEnumerable<SceneObject> Build()
    {
        TradeScene scene = null!;
        var page = new PageFrame { Title = "C_MENUBAR_LABEL_TRADE" };
        var news = World.Current.Catalogue.Template(NewsViewLayout.Template)!;
        // The step line needs a way back to a scene that does not exist yet. The lambda reads the
        // variable only on a press, when it is set; the bare method would be bound to null here.
        // The news view is needed by now as well, since the scene requires it at creation.
        scene = new() { panelManager = new(page.Body), Steps = new(steps, () => scene.ClickFriendTab()), newsView = news.Get<NewsView>()! };
        var help = new LabelButton { Icon = "help-circle", Size = new(Theme.HitMinimum), Clicked = scene.OnClickCalcTrade };
        page.Head.Put(Edge.Left, StepsLeft, 0, scene.Steps).Put(Edge.Right, Theme.HitMinimum / 2, 0, Named("Help", help));

        scene.Friends = new(scene.CallBackClickShortCutButton);
        // The title has its middle at 22 and the list begins at 44, right below it.
        scene.panelManager.Add(PANEL_TYPE.PANEL_FRIEND)
            .Put(Edge.TopLeft, 0, TitleHeight / 2, scene.Friends.FriendTitleLabel).Fill(scene.Friends.friendList, top: TitleHeight);
        scene.Players = PutPlayers(scene.panelManager.Add(PANEL_TYPE.PANEL_PLAYER), scene);
        scene.Items = PutItems(scene.panelManager.Add(PANEL_TYPE.PANEL_ITEM), scene);
        scene.Confirmation = PutConfirmation(scene.panelManager.Add(PANEL_TYPE.PANEL_CONFIRM), scene);
        return [InterfaceCamera.Create(), page.Create(scene), news];
    }

    private static TradePlayerChoice PutPlayers(Area area, TradeScene scene)
    {
        var choice = new TradePlayerChoice(scene);
        // The pager's width follows the area whenever this is called with a size. The list takes
        // what is left between the pager and the foot.
        area.Fit(size => choice.Pager.Width = size.X)
            .Put(Edge.Top, 0, PagerHeight / 2, choice.Pager)
            .Fill(choice.playerList, top: PagerHeight + Theme.RowGap, bottom: FootHeight)
            .Put(Edge.BottomLeft, Theme.HitMinimum + Gap, FootLine, choice.Count);
        PutExit(area, scene);
        PutSecond(area, "C_TRADE_BUTTON_RESET", choice.onClickCheckReset);
        choice.playerDeciButton = PutMain(area, "C_TRADE_BUTTON_NONE", scene.onClickPlayerDeci);
        return choice;
    }

    private static TradeItemChoice PutItems(Area area, TradeScene scene)
    {
        var choice = new TradeItemChoice();
        // There is no second button here, yet PutSentence still leaves room for one, so the
        // sentence has the same width as on the confirmation.
        PutExit(area.Fill(choice.itemList, bottom: FootHeight), scene);
        PutSentence(area).textId = "C_TRADE_MESSAGE_ITEMS";
        PutMain(area, "C_TRADE_BUTTON_NEXT", scene.OnClickItemDecide);
        return choice;
    }

    private static TradeConfirmPanel PutConfirmation(Area area, TradeScene scene)
    {
        // Most of these calls put their control into the area and also return it, so the
        // initialiser both builds the panel and wires it. Fee and descriptionLabel1 are only
        // created here and are put in below.
        var panel = new TradeConfirmPanel
        {
            Proposer = PutSide(area, -1, scene),
            Receiver = PutSide(area, 1, scene),
            Fee = new() { Write = fee => $"{fee:N0}" },
            descriptionLabel1 = TextLine.Centre("", TextStyles.BodyLarge, FeeWidth - Gap),
            ExitButton = PutExit(area, scene),
            BottomLabel = PutSentence(area),
            confirmCancelButton = PutSecond(area, "C_TRADE_CANCEL", scene.OnClickConfirmCancel),
            confirmOkButton = PutMain(area, "C_TRADE_OK", scene.OnClickConfirmOk),
        };
        // 176 - 16 = 160 wide, which leaves 8 free on either side of the middle column.
        var unit = TextLine.Centre(TextDataManager.Change("C_TRADE_LABEL_YOU_PAY"), TextStyles.Label, FeeWidth - Gap);
        area.Put(Edge.Top, 0, 42, new Icon { Symbol = "arrows-exchange", Size = new(44), Tint = Theme.Muted })
            .Put(Edge.Top, 0, 136, panel.descriptionLabel1)
            .Put(Edge.Top, 0, 184, new TextDrawing { Style = TextStyles.SubjectName with { Colour = Theme.Accent } }, panel.Fee)
            .Put(Edge.Top, 0, 230, unit);
        return panel;
    }

    private static TradeSideView PutSide(Area area, int side, TradeScene scene)
    {
        var view = new TradeSideView(side, scene.OpenProfile);
        // Both sides share what the fee column leaves. In an area 1000 wide each gets (1000 - 176)
        // / 2 = 412; the left one begins at 0, the right one at 588, and it ends at 1000.
        view.PutInto(area.Inside(side < 0 ? "Proposer" : "Receiver", size =>
            (side < 0 ? 0 : (size.X + FeeWidth) / 2, Theme.RowGap, (size.X - FeeWidth) / 2, size.Y - FootHeight - Theme.RowGap)));
        return view;
    }

    private static Label PutSentence(Area area)
    {
        const float Left = Theme.HitMinimum + Gap;
        // The pivot is at the left edge and half the height, so the text grows to the right from
        // Left and stays centred on the foot line.
        var sentence = new Label { Style = TextStyles.Body, VerticalAlign = VerticalAlign.Middle, textHeight = 44, Pivot = new(0, .5f) };
        // Both buttons and three gaps take 200 + 148 + 48 = 396. If 900 remain after Left, the
        // sentence gets 504; if 500 remain, the 104 left over are raised to the minimum of 200.
        area.Fit(size => sentence.textWidth = MathF.Max(size.X - Left - MainWidth - SecondWidth - 3 * Gap, MainWidth))
            .Put(Edge.BottomLeft, Left, FootLine, sentence);
        return sentence;
    }

    private static LabelButton PutExit(Area area, TradeScene scene)
    {
        // No target is passed: onClickExit works out from the current panel and situation how far
        // back to go, so every panel can use the same button.
        var exit = new LabelButton { Icon = "arrow-left", Size = new(Theme.HitMinimum), Clicked = scene.onClickExit };
        area.Put(Edge.BottomLeft, Theme.HitMinimum / 2, FootLine, Named("Back", exit, new EscapeKey()));
        return exit;
    }

    private static LabelButton PutMain(Area area, string text, Action click)
    {
        var button = new LabelButton
        {
            Kind = ButtonKind.Primary, Size = new(MainWidth, Theme.ButtonHeight), textId = text, Clicked = click,
        };
        // The overhang is added so that the button's slanted end has room at the right edge.
        // PutSecond counts from the same point.
        area.Put(Edge.BottomRight, Slant.Overhang(Theme.ButtonHeight) + MainWidth / 2, FootLine, button, new EnterKey());
        return button;
    }

    private static LabelButton PutSecond(Area area, string text, Action click)
    {
        var button = new LabelButton { Size = new(SecondWidth, Theme.ButtonHeight), textId = text, Clicked = click };
        // The middle lies 200 + 16 + 74 = 290 beyond the overhang, which leaves a gap of 16 beside
        // the main button. The place is the same on a panel whose main button is changed, as it
        // rests on the constants alone.
        area.Put(Edge.BottomRight, Slant.Overhang(Theme.ButtonHeight) + MainWidth + Gap + SecondWidth / 2, FootLine, button);
        return button;
    }

    private static SceneObject Named(string name, params Component[] components) =>
        new(name) { LocalPosition = new(0, 0, -1), Components = { components } };
}
