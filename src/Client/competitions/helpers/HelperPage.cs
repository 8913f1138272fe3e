using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using static Zel.Competitions.HelperChoice;
using static Zel.Competitions.HelperScene;
using static Zel.GameStateManager;

namespace Zel.Competitions;

/// <summary>The page of a <see cref="HelperScene"/>: three panels above one foot.</summary>
internal sealed class HelperPage
{
    private const float ListTop = 56, Line = 24, PagerWidth = 624, ColumnWidth = 300, ColumnGap = 16;

    private readonly PageFrame frame;
    private readonly TabBar modes;
    private readonly FootballerPagerBar friendBar, playerBar;
    private readonly Dictionary<State, Area> panels = [];
    private readonly Area friendControls = Hidden("Controls"), playerControls = Hidden("Controls"), friends = Hidden("Friends");
    private readonly FootballerPreview figure = new() { Height = 250 };
    private long? lentMan;

    private HelperPage(HelperScene scene)
    {
        scene.Page = this;
        frame = new()
        {
            Title = scene.Kind.Names.Title,
            HasMenu = false,
            Back = scene.OnClickBackButton,
            Tabs = scene.Kind.CreateTabs((_, tab) => scene.ClickTab(tab)),
            Primary = LabelButton.InDialog("C_CUP_DISPATCH_NOT_SELECT_BUTTON", 220, scene.Decide, ButtonKind.Primary),
        };
        modes = new()
        {
            Texts = [TextDataManager.Change("C_HELPER_TAB_AUTOMATIC"), TextDataManager.Change("C_HELPER_TAB_BY_HAND")],
            Chosen = mode => scene.Choice.ClickMode((RADIO_STATE)mode),
        };
        friendBar = new() { Pager = scene.Choice.Pager, Width = PagerWidth, Changed = scene.Choice.FetchCandidates };
        playerBar = new() { Pager = scene.Dispatch.Pager, Width = ColumnWidth, Changed = scene.Dispatch.UpdatePlayerList };
        var refill = new HealItemButton(scene.Guard, scene.Kind.Stamina).Button;
        frame.Foot.Put(Edge.Left, refill.Size.X / 2 + Slant.Overhang(refill.Size.Y), 0, refill)
            .Put(Edge.Right, frame.Primary.Size.X + Theme.PanelPadding, 0, Hint);

        if (scene.IsFromNightCup)
            frame.Head.Put(Edge.Right, 0, 0, TextLine.Right(TextDataManager.Change("C_HELPER_LABEL_OTHER_CUPS"), TextStyles.Body, 400));

        Cover(AddPanel(State.FRIEND_SELECT), friendControls, friends.Fill(friendList, top: ListTop));
        friendControls.Put(Edge.TopLeft, modes.Size.X / 2, Line, modes).Put(Edge.TopRight, PagerWidth / 2, Line, friendBar);
        AddPanel(State.FRIEND_DECI).Put(Edge.TopLeft, 0, Line, RentalTitleLabel).Fill(ListSelectFriend, top: ListTop);
        Cover(AddPanel(State.DISPATCH).Fill(playerList, top: ListTop, left: ColumnWidth + ColumnGap), playerControls);
        playerControls.Put(Edge.TopLeft, 0, Line, dispatchTitleLabel)
            .Put(Edge.TopLeft, ColumnWidth / 2, ListTop + playerBar.Height / 2, playerBar)
            .Put(Edge.BottomLeft, ColumnWidth / 2, Theme.PanelGap, figure);
    }

    public ListPane friendList { get; } = new();
    public ListPane ListSelectFriend { get; } = new() { Empty = new("users", "C_HELPER_LABEL_NONE_CHOSEN") };
    public ListPane playerList { get; } = new();
    public Label RentalTitleLabel { get; } = TextLine.Left("", TextStyles.Heading, 800);
    public Label dispatchTitleLabel { get; } = TextLine.Left("", TextStyles.Heading, 800);

    /// <summary>Says at the foot what the choice means.</summary>
    public Label Hint { get; } = TextLine.Right("", TextStyles.Body with { Colour = Theme.Muted }, 480);

    public void Show(State panel)
    {
        foreach (var (state, area) in panels) area.Root.ActiveSelf = state == panel;
        frame.Tabs!.Selected = (int)(panel == State.DISPATCH ? RepresentationType.DISPATCH : RepresentationType.FRIENDSELECT);
    }

    /// <summary>Until the server has answered there is nothing to see or to decide.</summary>
    public void Clear()
    {
        foreach (var list in (ListPane[])[friendList, ListSelectFriend, playerList]) list.Clear();
        friendControls.Root.ActiveSelf = playerControls.Root.ActiveSelf = false;
        friends.Root.ActiveSelf = true;
        Hint.Text = "";
        Offer(false, "");
    }

    /// <param name="hasList">False hides even the words of an empty list.</param>
    public void ShowMode(RADIO_STATE mode, bool hasList)
    {
        (friendControls.Root.ActiveSelf, friends.Root.ActiveSelf, modes.Selected) = (true, hasList, (int)mode);
        friendBar.UpdateView();
    }

    public void ShowLentMan(OwnedFootballerData? man)
    {
        playerControls.Root.ActiveSelf = true;
        playerBar.UpdateView();
        if (lentMan != man?.id) figure.Show(man is null ? [] : [FootballerLook.Of(man)]);
        lentMan = man?.id;
    }

    /// <summary>The main button, which says why when there is nothing to decide.</summary>
    public void Offer(bool isOpen, string caption, string otherwise = "C_CUP_DISPATCH_NOT_SELECT_BUTTON") =>
        (frame.Primary!.controlIsEnabled, frame.Primary.textId) = (isOpen, isOpen ? caption : otherwise);

    [Level("RepresentationFriendSelect")]
    private static IEnumerable<SceneObject> ForCups() => Build(new RepresentationFriendSelectScene());

    [Level("LegendMissionFriendSelect")]
    private static IEnumerable<SceneObject> ForLegends() => Build(new LegendMissionFriendSelectScene());

    private static SceneObject[] Build(HelperScene scene) => [InterfaceCamera.Create(), new HelperPage(scene).frame.Create(scene)];

    private static Area Hidden(string name) => new(new SceneObject(name) { ActiveSelf = false, IsSwitchedAlone = true });

    /// <summary>Lays areas over the whole of another.</summary>
    private static void Cover(Area ground, params Area[] layers)
    {
        foreach (var layer in layers) ground.Put(Edge.Middle, 0, 0, layer.Root).Fit(size => layer.Size = size);
    }

    private Area AddPanel(State state)
    {
        Cover(frame.Body, panels[state] = Hidden($"{state}"));
        return panels[state];
    }
}
